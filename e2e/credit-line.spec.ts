import { expect, signIn, test } from './support/test.ts';

test('a campaign raises the credit line once, and a lost answer invites no second try', async ({
  page,
  sandbox,
}) => {
  const path = '/creditlinehbk/increase';
  await signIn(page);
  await page.goto('/kit');
  const modal = page.locator('ion-modal');
  const approve = async () => {
    await page.getByRole('button', { name: 'Incremento de línea' }).click();
    await modal.getByText('KELVO').dblclick();
  };

  await sandbox.rule({ path, delayMs: 500 });
  await approve();
  await expect(modal.getByText('Autorización exitosa')).toBeVisible();
  await page.keyboard.press('Escape');
  await expect(modal.getByText('¡Muy bien!')).toBeVisible();
  await expect(modal.getByRole('definition')).toHaveText([
    /6457/,
    'S/12.000',
    'S/6.000',
    /./,
    /./,
    / [ap]m$/,
  ]);
  await page.keyboard.press('Escape');
  await expect(modal).toHaveCount(0);
  expect((await sandbox.calls()).filter((call) => call.path === path)).toHaveLength(1);

  await sandbox.rule({ path, drop: 'answer' });
  await approve();
  await expect(modal.getByText('Ha ocurrido un error durante la validación.')).toBeVisible();
  await expect(modal.getByText('Volver a intentar')).toBeHidden();
});
