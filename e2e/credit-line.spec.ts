import { expect, signIn, test } from './support/test.ts';

const PATH = '/creditlinehbk/increase';

test('a campaign raises the credit line once, and home shows what can be spent now', async ({
  page,
  sandbox,
}) => {
  const modal = page.locator('ion-modal');
  const products = page.getByLabel('Tus productos');
  /** As the vendor's message does it. */
  const accept = async (line: string) => {
    await page.evaluate((offered) => {
      const detail = { type: 'widget', params: { line: offered, creditLine: '6000' } };
      document.dispatchEvent(new CustomEvent('synerise-route', { detail }));
    }, line);
    await modal.getByText('KELVO').dblclick();
  };
  await signIn(page);
  await expect(products).toContainText('4,350.00');

  await sandbox.rule({ path: PATH, delayMs: 500 });
  await accept('12000');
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
  await expect(products).toContainText('10,350.00');
  expect((await sandbox.calls()).filter((call) => call.path === PATH)).toHaveLength(1);

  await sandbox.rule({ path: PATH, drop: 'answer' });
  await accept('14000');
  await expect(page.getByText('revisa si el monto de tu línea ya aumentó')).toBeVisible();
  await page.getByRole('button', { name: 'Cerrar', exact: true }).click();
  await expect(modal).toHaveCount(0);
  await expect(products).toContainText('12,350.00');
});
