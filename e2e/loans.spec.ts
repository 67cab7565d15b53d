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
  const late = { sessionId: '1', quotaAmount: 482.3, numberOfDuesPending: 4 };
  await sandbox.rule({ path: '/product/loans/quota-pending', body: late });
  await page.getByRole('button', { name: 'Ver detalles de Préstamo Personal' }).click();
  await expect(details.locator('.notice.error')).toContainText('en mora por más de 90 días');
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

test('whoever comes back from a simulator finds the page as they left it', async ({ page, sandbox }) => {
  await page.setViewportSize({ width: 390, height: 600 });
  await signIn(page);
  await page.goto('/home/credit');
  const offer = page.locator('app-offer-card', { hasText: 'Préstamo Tiramo' });
  await page.getByRole('row', { name: 'Préstamo Estudios' }).waitFor();
  await offer.evaluate((card) => card.scrollIntoView());
  const place = await offer.boundingBox();
  await offer.getByRole('button').click();
  await page.getByLabel('Monto').waitFor();
  await sandbox.rule({ path: '/financialsoffers/ruooffers', held: true });
  await page.goBack();
  await expect(offer).toBeVisible();
  await expect.poll(() => offer.boundingBox()).toEqual(place);
});

test('what the bank leaves out hides neither a debt nor an offer', async ({ page, sandbox }) => {
  await signIn(page);
  const renewal = { codeProduct: '032', nameProduct: 'TIRAMO_REENGANCHE', originLoan: '2' };
  await sandbox.rule({
    path: '/financialsoffers/ruooffers',
    times: 9,
    body: [{ ...renewal, maximumAmount: 5000 }],
  });
  await sandbox.rule({
    path: LOANS,
    body: { code: 0, loansList: [{ accountNumber: '1', description: 'Préstamo Hogar' }] },
  });
  await sandbox.rule({ path: '/financialsoffers/loans/reengagementtiramo/detail-debt', body: { code: 0 } });
  await page.goto('/home/credit');
  await expect(page.getByRole('row', { name: 'Préstamo Hogar' })).toBeVisible();
  await page.getByRole('button', { name: 'Simular' }).click();
  await expect(page.getByRole('button', { name: '¡Solicítalo aquí!' })).toBeVisible();
});

test('a renewal that can not be shown without a connection says so', async ({ page, context }) => {
  await signIn(page, '41530762');
  await page.goto('/home/credit');
  const renewal = page.locator('app-offer-card', { hasText: 'Renovación' }).getByRole('button');
  await renewal.waitFor();
  await context.setOffline(true);
  await renewal.click();
  await expect(page.getByText('En estos momentos no podemos atender tu solicitud')).toBeVisible();
  await page.getByRole('button', { name: 'Cerrar' }).last().click();
  await context.setOffline(false);
  await renewal.click();
  await expect(page.getByText('Detalle actual del Tiramo')).toBeVisible();
});
