import { expect, test } from './support/test.ts';

test('whoever loses a card finds the numbers to call, signed in or not', async ({ page }) => {
  await page.goto('/emergency?phone=android');
  await expect(page.getByRole('link', { name: 'Desde otros países' })).toHaveAttribute(
    'href',
    'tel:+5115550100',
  );
  await expect(page.getByRole('link', { name: '+51 955 501 000' })).toHaveAttribute(
    'href',
    /\/send\?phone=51955501000$/,
  );
  await page.getByRole('link', { name: 'Tarjeta On/Off' }).click();
  await expect(page).toHaveURL(/\/login\?redirecTo=on-off$/);
});

test("where the bank's numbers can't be read, there is still one to call", async ({ page, sandbox }) => {
  await sandbox.rule({ path: '/cloud/documents/appData/data-emergency', status: 500, times: 99 });
  await page.goto('/emergency?phone=android');
  await expect(page.getByRole('link', { name: 'Desde celulares (01) 555-0100' })).toHaveAttribute(
    'href',
    'tel:015550100',
  );
});
