import { openKelvoPhone } from './support/kelvo-phone.ts';
import { expect, signIn, test } from './support/test.ts';

test('a sign-in on another device ends the session on this one', async ({ page, browser, baseURL }) => {
  await signIn(page);
  await page.reload();
  const otherDevice = await browser.newPage({ baseURL });
  await signIn(otherDevice);
  await expect(page).toHaveURL(/\/login$/);
  await expect(otherDevice.getByRole('heading', { name: 'Inicio' })).toBeVisible();
  await otherDevice.close();
});

test('whoever comes back to a page after a sign-in on another device is warned of it', async ({
  page,
  browser,
  baseURL,
}) => {
  await signIn(page);
  await page.goto('about:blank');
  const otherDevice = await browser.newPage({ baseURL });
  await signIn(otherDevice);
  await page.goto('/home/payments');
  await expect(page.getByText('Detectamos un inicio de sesión en otro dispositivo')).toBeVisible();
  await otherDevice.close();
});

test('a customer signs in while the cloud is unreachable', async ({ page, sandbox }) => {
  await sandbox.rule({ path: '/cloud', delayMs: 60_000, times: 1000 });
  await signIn(page);
  await expect(page.getByRole('heading', { name: 'Inicio' })).toBeVisible();
});

test('a push message reaches the phone of its customer, and leads where it says', async ({
  page,
  sandbox,
}) => {
  const link = 'https://www.zelmar.example/campana';
  const message = { title: 'Solo hoy', redirectType: 'openLink', redirectPath: link, tap: true };
  await page.goto('/login?phone=android');
  await signIn(page);
  await sandbox.push('45871236', message);
  await expect
    .poll(() => page.evaluate('phone.calls().filter(({ plugin }) => plugin === "Browser")'))
    .toEqual([expect.objectContaining({ options: { url: link } })]);
  expect(await sandbox.reach('40125873', message)).toBe(false);
});

test('the next customer on a phone gets no messages of the one before, whose Kelvo stays there', async ({
  page,
  context,
  sandbox,
}) => {
  const reminder = { title: 'Tu pago vence hoy' };
  await openKelvoPhone(page, sandbox);
  await signIn(page);
  await sandbox.push('45871236', reminder);

  // Neither "No soy Ana Lucía" nor the sign-in after it gets through to the cloud.
  const record = '**/notificationTokens/C-45871236';
  await context.route(record, (route) => route.abort());
  let phone = page;
  for (const documentNumber of ['40125873', '47203915']) {
    await phone.close();
    phone = await context.newPage();
    await phone.goto('/login?phone=android');
    await signIn(phone, documentNumber);
    await sandbox.push(documentNumber, { title: 'Hola' });
  }
  await expect.poll(() => sandbox.reach('40125873', reminder)).toBe(false);
  expect(await sandbox.reach('45871236', reminder)).toBe(true);
  await context.unroute(record);
  await phone.evaluate('phone.resume()');
  await expect.poll(() => sandbox.reach('45871236', reminder)).toBe(false);

  await sandbox.push('45871236', { isIdNowSDKMsg: true, dataSdk: 'e30=', uuidTrx: 'x', authId: 'y' });
  await expect(phone).toHaveURL(/kelvo-auth/);
});
