import type { Page } from '@playwright/test';
import { expect, signIn, test } from './support/test.ts';

async function openHub(page: Page, documentNumber?: string): Promise<void> {
  await signIn(page, documentNumber);
  await page.getByRole('link', { name: 'Pagos' }).click();
  await page.waitForURL('**/home/payments');
}

test('debts show as far as the bank tells them, and only what the customer may pay', async ({
  page,
  sandbox,
}) => {
  const debts = page.locator('app-payments .option-box');
  const cards = [/Tarjeta de crédito.*6457.*482\.30.*Facturado/, /Tiramo.*444\.28/];
  const loans = [/Préstamo Personal.*Cuota 14 de 36.*504\.61/, /Préstamo Estudios.*437\.07/];

  await sandbox.rule({ path: '/productshbk/product/payment/get-products', body: { code: 1 } });
  await openHub(page);
  await page.getByRole('button', { name: 'Reintentar' }).waitFor();
  await expect(debts).toContainText(loans);
  await page.getByRole('button', { name: 'Reintentar' }).click();
  await expect(debts).toContainText([...cards, ...loans]);
  await expect(page.getByRole('button', { name: 'Pagar' })).toBeDisabled();

  const payments = { code: '6', subMenus: [{ code: '6.3', enable: false }] };
  await sandbox.rule({ path: '/admin/user/menu-options/authorization', body: [payments] });
  await page.reload();
  await expect(debts).toContainText(cards);
  await expect(debts).toHaveCount(2);
});
