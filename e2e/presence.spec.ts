import { enterCredentials, expect, signIn, test } from './support/test.ts';

test('whoever signs in on the way to the loans can simulate one', async ({ page }) => {
  await page.goto('/login?redirecTo=credit');
  await enterCredentials(page);
  await page.getByRole('button', { name: 'Ingresar' }).click();
  await page.locator('app-offer-card', { hasText: 'Tiramo' }).getByRole('button').click();
  await expect(page).toHaveURL(/\/home\/tiramo$/);
});

test('whoever signs in to switch off a lost card reads that its switches do not load', async ({
  page,
  sandbox,
}) => {
  await page.goto('/login?redirecTo=on-off');
  await enterCredentials(page);
  await sandbox.rule({ path: '/product/creditcardoperation/restrictions/retrieve', status: 500 });
  await page.getByRole('button', { name: 'Ingresar' }).click();
  await page.getByRole('button', { name: /6457/ }).click();
  await expect(page.locator('app-generic-modal')).toContainText('No fue posible procesar tu solicitud');
});

test('a page that was left says nothing on its successor', async ({ page, sandbox }) => {
  await signIn(page);
  await page.goto('/home/transfers');
  const card = page.getByRole('button', { name: 'Cuenta de otro banco' });
  await card.waitFor();
  await sandbox.rule({ path: '/productshbk/passive/detail/ctssaving', held: true, status: 500 });
  const failure = page.waitForResponse((answer) => answer.status() === 500);
  await card.click();
  await expect(card).toBeHidden();
  await page.goBack();
  await card.click();
  const cci = page.getByRole('textbox', { name: 'Ingresa código de cuenta (CCI)' });
  await expect(cci).toBeVisible();
  await sandbox.release();
  await failure;
  await cci.fill('04100312345678901234');
  await page.getByRole('button', { name: 'Continuar' }).click();
  await expect(page.getByLabel('Ingresa un monto')).toBeVisible();
});
