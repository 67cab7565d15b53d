import { readdirSync, readFileSync } from 'node:fs';
import { enterCredentials, expect, openFromMenu, signIn, test } from './support/test.ts';

const LOGIN_LIMIT_KB = 220;
const BUILT_APP = 'dist/app/browser';

/** Which address the code of a page has in this build. */
function findCode(selector: string): string {
  const name = new RegExp(`["'\`]${selector}["'\`]`);
  const holdsIt = (file: string) =>
    file.startsWith('chunk-') && name.test(readFileSync(`${BUILT_APP}/${file}`, 'utf8'));
  return `**/${readdirSync(BUILT_APP).find(holdsIt)}`;
}

test('a customer can type before much is loaded', async ({ page }) => {
  await page.addInitScript(() => {
    const lookForForm = () =>
      document.querySelector('input') ? performance.mark('form') : requestAnimationFrame(lookForForm);
    lookForForm();
  });
  await page.goto('/');
  await page.getByLabel('Número de documento').fill('4');
  // The rest follows a little later. On a busy machine that may be before this line.
  const bytes = await page.evaluate(() => {
    const [form] = performance.getEntriesByName('form');
    return ['navigation', 'resource']
      .flatMap((type) => performance.getEntriesByType(type) as PerformanceResourceTiming[])
      .filter(({ startTime }) => startTime < form.startTime)
      .reduce((sum, { transferSize }) => sum + transferSize, 0);
  });
  const kilobytes = Math.round(bytes / 1000);
  console.log(`Fetched until a customer can type: ${kilobytes} KB`);
  expect(kilobytes).toBeLessThan(LOGIN_LIMIT_KB);
});

test('the bank is asked while the app is still on its way', async ({ page, sandbox }) => {
  await page.route('**/main-*.js', (route) => route.abort());
  await page.goto('/');
  for (const path of ['/config', '/rsa']) await sandbox.receive(path);
});

test('the font leaves the line to the scripts', async ({ page }) => {
  const fonts: string[] = [];
  page.on('request', (request) => request.resourceType() === 'font' && fonts.push(request.url()));
  await page.route('**/main-*.js', (route) => route.abort());
  await page.goto('/');
  await page.evaluate(() => document.fonts.ready);
  expect(fonts).toHaveLength(0);
  await page.unrouteAll();
  await page.reload();
  await expect.poll(() => fonts).toHaveLength(1);
});

test('a bank that can not open leads to the maintenance page', async ({ page, sandbox }) => {
  for (const rule of [
    { path: '/config', drop: 'request' },
    { path: '/config', body: null },
    { path: '/rsa', status: 500 },
    { path: '/rsa', body: { PUBLIC_KEY: 'nonsense' } },
  ] as const) {
    await sandbox.rule({ ...rule, times: 99 });
    await page.goto('/home/transfers');
    await expect(page.getByText('Estamos en mantenimiento.')).toBeVisible();
    await sandbox.reset();
  }
});

test('a start that failed is made up for, a maintenance is not', async ({ page, context, sandbox }) => {
  const maintenance = page.getByText('Estamos en mantenimiento.');
  await page.clock.install();
  await sandbox.rule({ path: '/config', drop: 'request', times: 3 });
  await page.goto('/home/transfers');
  await expect(maintenance).toBeVisible();
  await expect(async () => {
    await page.clock.runFor(3000);
    expect(page.url()).toMatch(/\/login\?returnUrl=%2Fhome%2Ftransfers$/);
  }).toPass();

  await sandbox.rule({ path: '/config', body: { MAINTENANCE: true } });
  await page.goto('/login');
  await expect(maintenance).toBeVisible();
  await context.setOffline(true);
  await context.setOffline(false);
  await page.clock.runFor(10_000);
  await expect(maintenance).toBeVisible();
  const asked = (await sandbox.calls()).filter(({ path }) => path === '/config');
  expect(asked).toHaveLength(5);
});

test('a bank that never answers leads to the maintenance page', async ({ page, sandbox }) => {
  await sandbox.rule({ path: '/config', delayMs: 60_000 });
  await page.clock.install();
  await page.goto('/');
  await expect(page.getByRole('img', { name: 'Riraz Zelmar' })).toBeVisible();
  await page.clock.runFor(16_000);
  await expect(page.getByText('Estamos en mantenimiento.')).toBeVisible();
});

test('an address that does not exist leads to the login page', async ({ page }) => {
  await page.goto('/nowhere/at/all');
  await expect(page).toHaveURL(/\/login$/);
  await expect(page.getByRole('button', { name: 'Ingresar' })).toBeVisible();
});

test('an app that can not be loaded offers another try', async ({ page }) => {
  await page.route('**/main-*.js', (route) => route.abort());
  await page.goto('/');
  await page.evaluate(() => document.getAnimations().forEach((one) => (one.currentTime = 20_000)));
  const again = page.getByRole('button', { name: 'Reintentar' });
  await expect(again).toBeVisible();
  await page.unrouteAll();
  await again.click();
  await expect(page.getByRole('button', { name: 'Ingresar' })).toBeVisible();
});

test('a page that can not be loaded offers another try', async ({ page }) => {
  await page.goto('/kit');
  // The app fetches its dialogs soon after the start; this one proves that they are there.
  await page.getByRole('button', { name: 'Mensaje', exact: true }).click();
  await page.locator('ion-modal').getByRole('button', { name: 'Cerrar' }).click();

  await page.route('**/chunk-*.js', (route) => route.abort());
  await page.evaluate(() => {
    history.pushState({}, '', '/emergency');
    dispatchEvent(new PopStateEvent('popstate'));
  });
  const again = page.locator('ion-modal').getByRole('button', { name: 'Reintentar' });
  await expect(again).toBeVisible();
  await page.unrouteAll();
  await again.click();
  await expect(page.getByRole('heading', { name: 'Emergencias' })).toBeVisible();
});

test('a page opens by a new start when even the code of the question about it is gone', async ({ page }) => {
  const dialogs = findCode('app-generic-modal');
  await page.route(dialogs, (route) => route.abort());
  await page.route('**/enrollment', async (route) => {
    await page.unroute(dialogs);
    await route.continue();
  });
  await page.goto('/login');
  await page.getByText('¿Necesitas crear o recuperar tu contraseña?').click();
  await expect(page.getByRole('heading', { name: 'Crear o Recuperar tu contraseña' })).toBeVisible();
});

test('a transfer begins only once its receipt can be shown', async ({ page }) => {
  const receiptCode = findCode('app-voucher-transfer');
  await page.route(receiptCode, (route) => route.abort());
  await signIn(page);
  await openFromMenu(page, 'Transferencias');
  await page.getByRole('button', { name: 'Entre mis cuentas' }).click();
  const again = page.locator('ion-modal').getByRole('button', { name: 'Reintentar' });
  await expect(again).toBeVisible();
  await page.unroute(receiptCode);
  await again.click();
  await expect(page.getByLabel('Monto')).toBeVisible();
});

test('what a customer had chosen is still there after a page whose code was gone', async ({ page }) => {
  const [accountCode, transfersCode] = ['app-saving-accounts', 'app-transfers'].map(findCode);
  await page.route(accountCode, (route) => route.abort());
  await page.route(transfersCode, (route) => route.abort());
  const press = (name: string) => page.locator('ion-modal').getByRole('button', { name }).click();
  const account = page.getByRole('heading', { name: 'Cuenta Sueldo' });
  await signIn(page);
  await page.getByRole('button', { name: 'Siguiente' }).click();
  await page.getByRole('button', { name: 'Ver movimientos de Cuenta Sueldo' }).click();
  await page.locator('ion-modal').waitFor();
  await page.unroute(accountCode);
  await press('Reintentar');
  await expect(account).toBeVisible();

  await page.getByRole('button', { name: 'Menú' }).last().click();
  await page.getByRole('button', { name: 'Transferencias' }).click();
  await press('Salir');
  await page.route(accountCode, (route) => route.abort());
  await page.reload();
  await page.locator('ion-modal').waitFor();
  await page.unroute(accountCode);
  await press('Reintentar');
  await expect(account).toBeVisible();
});

test('whoever signs in while code is missing gets the page anew, once, and types the password alone', async ({
  page,
}) => {
  const dialogs = findCode('app-generic-modal');
  await page.route(dialogs, (route) => route.abort());
  await enterCredentials(page);
  await page.keyboard.press('Enter');
  await expect(page.getByText('Ingresa tu contraseña otra vez.')).toBeVisible();
  await expect(page.getByLabel('Número de documento')).toHaveValue('45871236');
  await expect(page.getByLabel('Contraseña', { exact: true })).toBeFocused();

  await page.keyboard.type('142536');
  await page.keyboard.press('Enter');
  await expect(page.getByText('En estos momentos no podemos atender tu solicitud')).toBeVisible();
  await page.unroute(dialogs);
  await page.getByRole('button', { name: 'Ingresar' }).click();
  await page.waitForURL('**/home');
});
