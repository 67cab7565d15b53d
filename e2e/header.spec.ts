import { expect, signIn, test } from './support/test.ts';

test.use({ viewport: { width: 1280, height: 800 } });

test('signing out asks first, and ends on login whatever the bank answers', async ({ page, sandbox }) => {
  await signIn(page);
  await page.evaluate(() => {
    sessionStorage.setItem('STEP', 'st1');
    sessionStorage.setItem('CODE', 'AC001013');
  });
  await page.goto('/kit');
  const reports = async () => (await sandbox.calls()).filter(({ path }) => path.endsWith('/openAccount/log'));

  await page.getByRole('button', { name: 'Cerrar sesión' }).first().click();
  await page.getByRole('button', { name: 'No', exact: true }).click();
  await expect(page.getByRole('dialog')).toHaveCount(0);
  expect(await reports()).toHaveLength(0);

  await sandbox.rule({ path: '/admin/user/revoke/token', status: 500 });
  await page.getByRole('button', { name: 'Cerrar sesión' }).first().click();
  await page.getByRole('button', { name: 'Sí', exact: true }).click();
  await expect(page).toHaveURL(/\/login$/);
  expect(await reports()).toMatchObject([
    { body: { reasonIdentification: 'rsn5', stepIdentification: 'st1' } },
  ]);
});
