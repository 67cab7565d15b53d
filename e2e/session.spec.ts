import { expect, signIn, test } from './support/test.ts';

test('a customer signs in, reloads, and signs out', async ({ page, context, sandbox }) => {
  await signIn(page);
  await page.reload();
  await expect(page.getByRole('heading', { name: 'Inicio' })).toBeVisible();

  const otherTab = await context.newPage();
  await otherTab.goto('/home');
  await expect(otherTab).toHaveURL(/\/login\?returnUrl=%2Fhome/);

  await page.getByRole('button', { name: 'Cerrar sesión' }).click();
  await expect(page).toHaveURL(/\/login$/);
  await expect.poll(async () => (await sandbox.calls()).at(-1)?.path).toBe('/admin/user/revoke/token');
  await page.goto('/home');
  await expect(page).toHaveURL(/\/login\?returnUrl/);
});

for (const path of ['/config', '/rsa']) {
  test(`without ${path} the app opens in maintenance`, async ({ page, sandbox }) => {
    await sandbox.rule({ path, drop: 'request' });
    await page.goto('/login');
    await expect(page.getByText('Estamos en mantenimiento.')).toBeVisible();
  });
}
