import type { Page, Request } from '@playwright/test';
import { expect, openFromMenu, openWindowsOnlyInTaps, signIn, test, waitForRest } from './support/test.ts';

const warning = (page: Page) => page.getByText(/Se cerrará la sesión en \d+ segundos/);
const setBack = async (page: Page, seconds: number) =>
  page.clock.setSystemTime((await page.evaluate(() => Date.now())) - seconds * 1000);
const closedByInactivity = (page: Page) => page.getByText('Por motivos de inactividad');

test('an app left alone warns, and signs out a minute later', async ({ page }) => {
  await page.clock.install();
  await signIn(page);
  await expect(page.getByText('¡Hola Ana Lucía!')).toBeAttached();

  await page.clock.runFor(150_000);
  await expect(warning(page)).toHaveCount(0);
  await page.clock.runFor(50_000);
  await expect(warning(page)).toBeVisible();
  await page.getByRole('button', { name: 'Quedarme' }).click();
  await expect(page.locator('ion-modal')).toHaveCount(0);
  await setBack(page, 7200);
  await page.clock.runFor(150_000);
  await expect(warning(page)).toHaveCount(0);

  await page.clock.runFor(95_000);
  await expect(page).toHaveURL(/\/login$/);
  await expect(closedByInactivity(page)).toBeVisible();
  await expect(warning(page)).toHaveCount(0);
});

test('an app left alone on a page of Kelvo signs out, too, and leaves the page as it is', async ({
  page,
}) => {
  await page.clock.install();
  await page.goto('/login?phone=ios');
  await signIn(page);
  await page.getByRole('button', { name: 'No, gracias' }).click();
  await openFromMenu(page, 'Kelvo');
  await page.getByRole('button', { name: 'Activar Kelvo' }).click();
  await page.getByLabel('DNI azul').waitFor();
  await page.clock.runFor(200_000);
  await expect(warning(page)).toBeVisible();
  await page.clock.runFor(60_000);
  await expect(page.locator('ion-modal')).toHaveCount(0);
  await page.getByRole('button', { name: 'Volver' }).last().click();
  await page.getByRole('button', { name: 'Salir' }).click();
  await expect(page).toHaveURL(/\/login/);
  await expect(closedByInactivity(page)).toBeVisible();
});

test('a laptop that slept for hours wakes up signed out, whoever touches it first', async ({ page }) => {
  await page.clock.install();
  await signIn(page);
  await page.clock.pauseAt(Date.now() + 3_600_000);
  await page.mouse.move(100, 100);
  await page.clock.resume();
  await expect(closedByInactivity(page)).toBeVisible();
});

test("a phone's app keeps its session for twenty seconds out of sight", async ({ page }) => {
  await page.clock.install();
  await page.goto('/login?phone=android');
  await signIn(page);
  const leaveFor = async (seconds: number) => {
    await page.evaluate('phone.pause()');
    await setBack(page, 1);
    await page.clock.runFor(seconds * 1000);
    await page.evaluate('phone.resume()');
  };
  await leaveFor(10);
  await page.clock.runFor(10_000);
  await expect(page).toHaveURL(/\/home$/);
  await leaveFor(21);
  await expect(page).toHaveURL(/\/login$/);
});

test("a phone's customer is invited to rate the app, and then left alone for a while", async ({ page }) => {
  await page.clock.install();
  await page.goto('/login?phone=android');
  await page.evaluate("phone.fingerprint = 'none'");
  const invitation = page.getByText('evaluarnos en Play Store');
  const leave = async () => {
    await signIn(page);
    await page.getByRole('button', { name: 'Menú' }).last().click();
    await page.getByRole('button', { name: 'Cerrar sesión' }).last().click();
  };
  await leave();
  await expect(invitation).toBeVisible();
  await page.getByRole('button', { name: 'No, gracias.' }).click();
  await expect(page).toHaveURL(/\/login$/);
  await leave();
  await expect(page).toHaveURL(/\/login$/);
  await page.clock.fastForward(15 * 24 * 3_600_000);
  await leave();
  await expect(invitation).toBeVisible();
});

test('each tab has a session of its own, and loses it when it was gone for long', async ({
  page,
  context,
}) => {
  await context.clock.install();
  // Browsers of 2023 don't have it.
  await context.addInitScript(() => Reflect.deleteProperty(AbortSignal, 'any'));
  await signIn(page);
  const other = await context.newPage();
  await signIn(other, '41530762');
  await page.reload();
  await expect(page.getByText('¡Hola Ana Lucía!')).toBeAttached();

  const opening = context.waitForEvent('page');
  await page.evaluate(() => void window.open('/home'));
  const duplicate = await opening;
  await expect(duplicate).toHaveURL(/\/login\?returnUrl=%2Fhome$/);

  const leaveFor = async (minutes: number) => {
    await page.goto('about:blank');
    await page.clock.fastForward(minutes * 60_000);
    await page.goBack();
  };
  await leaveFor(3);
  await expect(page.getByText('¡Hola Ana Lucía!')).toBeAttached();
  await leaveFor(5);
  await expect(page).toHaveURL(/\/login\?returnUrl=%2Fhome$/);
});

test.describe('on a wide screen', () => {
  test.use({ viewport: { width: 1280, height: 800 } });

  test('nothing of a session that another device ends reaches the login page or the next customer', async ({
    page,
    browser,
    sandbox,
  }) => {
    await signIn(page);
    await sandbox.rule({ path: '/benefits', status: 500, held: true, times: 99 });
    await sandbox.rule({ path: '/productshbk', status: 500, held: true, times: 99 });
    await page.reload();
    await page.getByRole('button', { name: 'Cerrar sesión' }).click();
    await expect(page.getByText('¿Estás seguro?')).toBeVisible();

    const elsewhere = await browser.newPage({ baseURL: sandbox.url });
    await signIn(elsewhere);
    await expect(page).toHaveURL(/\/login$/);
    await sandbox.recover();
    await expect(page.getByText('Detectamos un inicio de sesión en otro dispositivo')).toBeVisible();
    await expect(page.locator('ion-modal')).toHaveCount(1);
    await page.getByRole('button', { name: 'Entendido' }).click();
    await expect(page.locator('app-main')).toHaveCount(0);

    await signIn(page, '41530762');
    await expect(page.getByText('¡Hola Carmen')).toBeVisible();
    await expect(page.locator('app-main')).toHaveCount(1);
    await expect(page.locator('ion-modal')).toHaveCount(0);

    await page.getByRole('button', { name: 'Emergencias' }).click();
    await expect(page.getByRole('heading', { name: 'Emergencias' })).toBeVisible();
    await page.getByRole('button', { name: 'Cerrar sesión' }).last().click();
    await page.getByRole('button', { name: 'Sí', exact: true }).click();
    await expect(page).toHaveURL(/\/login$/);
    await page.goBack();
    await expect(page).toHaveURL(/\/login\?/);
  });
});

test("the list of KasNet's agents gets its window with the tap, and no window stays empty", async ({
  page,
  sandbox,
}) => {
  await openWindowsOnlyInTaps(page);
  await signIn(page);
  const press = async (name: string) => {
    const opened = page.waitForEvent('popup');
    await page.getByRole('button', { name }).click();
    return opened;
  };
  const see = async () => {
    await page.getByRole('button', { name: 'Menú' }).last().click();
    return press('Agencias KasNet');
  };
  const isList = (request: Request) => request.url().endsWith('/CPKS.pdf');
  const path = '/parameterhbk/CPKS';
  await sandbox.rule({ path, held: true });
  const list = await see();
  await expect(list.getByText('Cargando')).toBeVisible();
  const shown = list.waitForRequest(isList);
  await sandbox.release();
  await shown;

  await sandbox.rule({ path, body: {} });
  const nothing = await see();
  await expect(page.getByRole('button', { name: 'Reintentar' })).toBeVisible();
  await expect.poll(() => nothing.isClosed()).toBe(true);
  const shownAgain = page.context().waitForEvent('request', isList);
  await press('Reintentar');
  await shownAgain;
});

test('without motion, the menu closes though a window that opens has swallowed the end of every animation', async ({
  page,
}) => {
  await signIn(page);
  await page.evaluate(() => (Animation.prototype.play = () => undefined));
  await page.getByRole('button', { name: 'Menú' }).last().click();
  const list = page.waitForEvent('popup');
  await page.getByRole('button', { name: 'Agencias KasNet' }).click();
  await (await list).close();
  await page.getByRole('link', { name: 'Transferencias' }).click();
  await expect(page).toHaveURL(/\/home\/transfers$/);
});

test('at home, the code of the pages behind it comes before anybody asks for it', async ({ page }) => {
  await signIn(page);
  await waitForRest(page);
  await page.route('**/*.js', (route) => route.abort());
  await page.getByRole('button', { name: 'Menú' }).last().click();
  await page.getByRole('button', { name: 'Transferencias' }).click();
  await page.getByRole('button', { name: 'Entre mis cuentas' }).click();
  await expect(page.getByLabel('Monto')).toBeVisible();
});
