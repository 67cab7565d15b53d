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
  const toSomebodyElse = expect(sandbox.push('40125873', message)).rejects.toThrow();
  await page.goto('/login?phone=android');
  await signIn(page);
  await sandbox.push('45871236', message);
  await expect
    .poll(() => page.evaluate('phone.calls().filter(({ plugin }) => plugin === "Browser")'))
    .toEqual([expect.objectContaining({ options: { url: link } })]);
  await toSomebodyElse;
});
