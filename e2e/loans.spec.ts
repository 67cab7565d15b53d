import { expect, signIn, test } from './support/test.ts';

const LOANS = '/product/loans/information';

test('the loans page shows offers and debts as they are at each visit', async ({ page, sandbox }) => {
  await signIn(page);
  await page.getByRole('link', { name: 'Préstamos' }).last().click();
  const offers = page.locator('app-offer-card');
  await expect(offers).toContainText([
    /Kwanta.*3,200.*Hasta en 36 cuotas/s,
    /Tiramo.*18,000/s,
    /TASA ESPECIAL.*2,500.*Solo en 12 cuotas/s,
  ]);
  await page.getByRole('button', { name: 'Ver detalles de Préstamo Estudios' }).dblclick();
  const details = page.locator('app-credit-info-modal');
  await expect(details).toContainText('0070023306');
  await details.getByRole('button', { name: 'Volver' }).click();

  await page.getByRole('link', { name: 'Promociones' }).click();
  await expect(page.getByRole('heading', { name: 'Promociones' })).toBeVisible();
  await sandbox.rule({ path: '/financialsoffers/ruooffers', body: [] });
  await sandbox.rule({ path: LOANS, status: 500 });
  await page.getByRole('link', { name: 'Préstamos' }).last().click();
  await expect(page.getByText('Ocurrió un error al cargar tus préstamos, ¿reintentar?')).toBeVisible();
  await expect(offers).toHaveCount(0);
  await page.getByRole('button', { name: '¿reintentar?' }).click();
  await expect(page.getByRole('row')).toHaveCount(3);
});
