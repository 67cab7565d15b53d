import { expect, signIn, test } from './support/test.ts';

test.beforeEach(async ({ page }) => {
  await signIn(page);
  await page.goto('/kit');
});

test('a customer asks for a call about an offer, once', async ({ page, sandbox }) => {
  await sandbox.rule({ path: '/financialsoffers/loans/leadV2', held: true });
  await page.getByRole('button', { name: 'Detalles de Préstamo Tiramo' }).click();
  const modal = page.locator('app-offering-modal');
  await modal.getByRole('button', { name: '¡Solicítalo aquí!' }).dblclick();
  await page.keyboard.press('Escape');
  await expect(modal.getByRole('button', { name: 'Cancelar' })).toBeDisabled();
  await sandbox.release();

  await expect(page.getByText('¡Listo! Bien, Ana Lucía')).toBeVisible();
  const leads = (await sandbox.calls()).filter(({ path }) => path === '/financialsoffers/loans/leadV2');
  expect(leads.map(({ status }) => status)).toEqual([200]);
});

test('a lead that did not arrive is not taken for one that did', async ({ page, sandbox }) => {
  await sandbox.rule({ path: '/financialsoffers/loans/leadV2', drop: 'request' });
  await page.getByRole('button', { name: 'Llamada por Kwanta' }).click();
  await page.getByRole('button', { name: 'Quiero que me llamen' }).click();
  await expect(page.getByText('no podemos registrar tu solicitud')).toBeVisible();
});
