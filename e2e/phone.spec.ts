import { enterCredentials, expect, signIn, test, waitForRest } from './support/test.ts';

test('with ?phone=android the tab is a phone, and the bank knows it as one', async ({ page, sandbox }) => {
  await page.goto('/login?phone=android');
  await signIn(page);
  const registration = (await sandbox.calls()).find(({ path }) => path === '/keyboard/deviceidentificator');
  expect(registration?.body).toMatchObject({ platform: 'android', wildField1: 'MOBILE', ip: '127.0.0.1' });

  const otherTab = await page.context().newPage();
  await otherTab.goto('/login');
  await expect(otherTab.locator('html')).not.toHaveClass(/plt-capacitor/);
});

test('a phone knows its customer from an earlier version, and when the system has emptied the web view', async ({
  page,
}) => {
  const greeting = page.getByRole('heading', { name: 'Hola Ana Lucía' });
  await page.goto('/login');
  await page.evaluate(() => {
    const user = { documentType: 'C', documentNumber: '45871236', userName: 'ANA LUCÍA' };
    for (const [key, value] of Object.entries(user)) localStorage[`device.${key}`] = JSON.stringify(value);
  });
  await page.goto('/login?phone=ios');
  await expect(greeting).toBeVisible();

  await page.evaluate(() => {
    const ofTheWebView = Object.keys(localStorage).filter((key) => !key.startsWith('phone.'));
    ofTheWebView.forEach((key) => localStorage.removeItem(key));
  });
  await page.reload();
  await expect(greeting).toBeVisible();
});

test('on a phone, a link out of the app opens over it', async ({ page }) => {
  await page.goto('/login?phone=ios');
  await page.evaluate("phone.fingerprint = 'none'");
  await signIn(page);
  await page.getByRole('button', { name: 'Ver movimientos' }).first().click();
  await page.getByRole('link', { name: 'Conoce las tasas de tu tarjeta' }).click();
  await expect
    .poll(() => page.evaluate('phone.calls().filter(({ plugin }) => plugin === "Browser")'))
    .toEqual([expect.objectContaining({ options: { url: 'https://www.zelmar.example/tarjetas/tasas' } })]);
});

test('the buttons make room for the keyboard of an iPhone, which can be closed, and stay on a tablet', async ({
  page,
}) => {
  await page.goto('/login?phone=ios');
  await signIn(page);
  await page.goto('/home/transfers');
  await page.getByRole('button', { name: 'A otra cuenta' }).click();
  const next = page.getByRole('button', { name: 'Continuar' });
  await expect(next).toBeVisible();
  await page.evaluate("dispatchEvent(new Event('keyboardWillShow'))");
  await expect(next).toBeHidden();
  await expect
    .poll(() => page.evaluate('phone.calls()'))
    .toContainEqual({
      plugin: 'Keyboard',
      method: 'setAccessoryBarVisible',
      options: { isVisible: true },
    });
  await page.setViewportSize({ width: 820, height: 1180 });
  await expect(next).toBeVisible();
});

test("Android's back gesture leads to the page before, to home without one, and from there out of the app", async ({
  page,
}) => {
  await page.goto('/login?phone=android&returnUrl=%2Fhome%2Fpayments');
  await page.evaluate("phone.fingerprint = 'none'");
  await enterCredentials(page);
  await page.getByRole('button', { name: 'Ingresar' }).click();
  await page.getByRole('heading', { name: 'Pagos' }).waitFor();
  const goBack = () => page.evaluate(() => document.dispatchEvent(new Event('backbutton')));
  const timesLeft = () =>
    page.evaluate('phone.calls().filter((call) => call.method === "minimizeApp").length');

  await goBack();
  await page.getByRole('button', { name: 'Ver movimientos' }).first().click();
  await expect(page.locator('app-credit-card-details')).toHaveClass(/can-go-back/);
  await goBack();
  await expect(page.locator('app-credit-card-details')).toHaveCount(0);
  expect(await timesLeft()).toBe(0);
  await goBack();
  await expect.poll(timesLeft).toBe(1);
});

test("a browser's back gesture closes what lies open, then takes back the last step, then leaves the page", async ({
  page,
}) => {
  await signIn(page);
  const menu = page.getByRole('button', { name: 'Menú' }).last();
  const exit = page.getByRole('button', { name: 'Cerrar sesión' });
  await menu.click();
  await expect(page.locator('ion-menu')).toBeFocused();
  await page.goBack();
  await expect(exit).not.toBeInViewport();
  await expect(page).toHaveURL(/\/home$/);

  await page.goto('/home/transfers');
  await page.getByRole('button', { name: 'A otra cuenta' }).click();
  const account = page.getByLabel('Nº cuenta de destino');
  await account.fill('3504187206');
  await page.getByRole('button', { name: 'Continuar' }).click();
  await expect(account).not.toBeEditable();

  await menu.click();
  await expect(page.locator('ion-menu')).toBeFocused();
  await page.goBack();
  await expect(exit).not.toBeInViewport();
  await expect(account).not.toBeEditable();
  await page.goBack();
  await expect(account).toBeEditable();
  await expect(account).toHaveValue('3504187206');
  await page.goBack();
  await expect(page).toHaveURL(/\/home\/transfers$/);
});

test.describe('for customers who like motion', () => {
  test.use({ contextOptions: { reducedMotion: 'no-preference' } });

  test('the first page that slides in without a connection offers another try', async ({ page, context }) => {
    await signIn(page);
    await expect(page.getByRole('button', { name: 'Ver movimientos' }).first()).toBeVisible();
    await waitForRest(page);
    await context.setOffline(true);
    await page.getByRole('link', { name: 'Pagos' }).click();
    const again = page.getByRole('button', { name: 'Reintentar', exact: true });
    await expect(again).toBeVisible();
    await context.setOffline(false);
    await again.click();
    await expect(page.getByRole('radio').first()).toBeVisible();
  });

  test('a thumb may be quicker than the menu', async ({ page }) => {
    await signIn(page);
    const entry = page.locator('app-side-menu').getByText('Transferencias', { exact: true });
    await entry.evaluate((element: HTMLElement) =>
      document.addEventListener('ionWillOpen', () => element.click(), { once: true }),
    );
    await page.getByRole('button', { name: 'Menú' }).last().click();
    await expect(page).toHaveURL(/\/home\/transfers$/);
    await page.getByRole('button', { name: 'Entre mis cuentas' }).click();
    await expect(page.getByLabel('Cuenta de origen')).toBeVisible();
  });
});
