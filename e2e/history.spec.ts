import type { Page } from '@playwright/test';
import { expect, fillOwnTransfer, signIn, test } from './support/test.ts';

const press = (page: Page, name: string) => page.getByRole('button', { name, exact: true }).last().click();

// At this width the menu stands beside each page, receipts too.
test.use({ viewport: { width: 1280, height: 800 } });

const choose = (page: Page, entry: string) =>
  page.locator('app-side-menu').getByText(entry, { exact: true }).click();

/** The page that the customer sees, not those that are kept. */
const shown = (page: Page) => page.locator('#signed-in-page > .ion-page:not(.ion-page-hidden)');

async function transfer(page: Page, amount: string): Promise<void> {
  await choose(page, 'Transferencias');
  await fillOwnTransfer(page, amount);
  await press(page, 'Continuar');
  await press(page, 'KELVO');
}

test('each transfer has a receipt of its own, and no way back leads to the form again', async ({ page }) => {
  await signIn(page);
  const receipt = page.locator('app-receipt').last();
  for (const amount of ['11.00', '22.00', '33.00']) {
    await transfer(page, amount);
    await expect(receipt).toContainText(`S/ ${amount}`);
  }
  await page.goBack();
  await expect(page).toHaveURL(/\/home\/transfers$/);
  await page.goForward();
  await expect(receipt).toContainText('S/ 33.00');
});

test('a receipt replaces the earlier one to which its customer has gone back meanwhile', async ({
  page,
  sandbox,
}) => {
  await signIn(page);
  await transfer(page, '11.00');
  await expect(page.locator('app-receipt')).toContainText('S/ 11.00');
  const path = '/cashmanagement/v2/transferbetweenmyaccounts/validate-widget-token';
  await sandbox.rule({ path, held: true });
  await transfer(page, '22.00');
  await sandbox.receive(path, 2);
  await page.goBack();
  await page.getByRole('button', { name: 'Entre mis cuentas' }).waitFor();
  await page.goBack();
  // One receipt slides out while the other comes in.
  const receipt = (amount: string) => page.locator('app-receipt', { hasText: `S/ ${amount}` });
  await expect(receipt('11.00')).toBeVisible();
  await sandbox.release();
  await expect(receipt('22.00')).toBeVisible();
});

async function openVoucher(page: Page, name: string): Promise<void> {
  await choose(page, 'ZelmarOltrea');
  await page.getByRole('link', { name: 'Salidas' }).click();
  await page.getByRole('button', { name }).click();
  await expect(page.locator('app-product:not(.ion-page-hidden)')).toContainText(name);
}

const waysBack: [string, (page: Page) => Promise<unknown>][] = [
  ['the way back', (page) => page.goBack()],
  [
    'a jump back from another one',
    async (page) => {
      await openVoucher(page, 'Cena para dos');
      await page.evaluate(() => history.go(-4));
    },
  ],
];
for (const [way, goBack] of waysBack) {
  test(`a voucher that was paid for with points is not offered again on ${way}`, async ({
    page,
    sandbox,
  }) => {
    await signIn(page);
    await openVoucher(page, 'Café y postre');
    await press(page, 'Continuar');
    const path = '/benefits/customer/redeempointsvalidatewidgettoken';
    await sandbox.rule({ path, held: true });
    await press(page, 'KELVO');
    await sandbox.receive(path);
    await choose(page, 'Promociones');
    await page.getByRole('heading', { name: 'Promociones' }).waitFor();
    await sandbox.release();
    await expect(page.locator('app-redeemed-code')).toBeVisible();
    await goBack(page);
    await expect(page).toHaveURL(/zelmar-points-dashboard$/);
    await page.reload();
    await expect(page).toHaveURL(/zelmar-points-dashboard$/);
  });
}

test('a form is as its customer has left it, however far they have gone back and forward', async ({
  page,
}) => {
  await signIn(page);
  await choose(page, 'Transferencias');
  await fillOwnTransfer(page, '77.00');
  const promotions = shown(page).getByRole('heading', { name: 'Promociones' });
  const payments = shown(page).getByRole('heading', { name: 'Pagos' });
  const amount = shown(page).getByLabel('Monto');
  await choose(page, 'Promociones');
  await promotions.waitFor();
  await choose(page, 'Pagos');
  await payments.waitFor();
  for (const [way, ...stops] of [
    ['goBack', promotions, amount],
    ['goForward', promotions, payments],
    ['goBack', promotions, amount],
  ] as const) {
    for (const stop of stops) {
      await page[way]();
      await stop.waitFor();
    }
  }
  await expect(amount).toHaveValue('S/ 77.00');
});

test('what a customer chooses is what opens, though a page of the same kind lies behind', async ({
  page,
}) => {
  await signIn(page);
  await openVoucher(page, 'Café y postre');
  // After a reload this page lies at the bottom of all that follows.
  await page.reload();
  await openVoucher(page, 'Cena para dos');
  await page.goBack();
  await page.getByRole('button', { name: 'Cena para dos' }).waitFor();
  await page.goBack();
  await page.getByRole('link', { name: 'Salidas' }).waitFor();
  await page.goBack();
  await expect(page.locator('app-product:not(.ion-page-hidden)')).toContainText('Café y postre');
});

test('the second account that a customer opens is told with its own number', async ({ page, sandbox }) => {
  await signIn(page, '47203915');
  for (const [index, name] of ['Dalvero', 'Zelmar Max'].entries()) {
    await choose(page, 'Ahorros');
    await expect(shown(page).getByRole('heading', { level: 2 }).first()).toHaveText(
      `CUENTA ${name.toUpperCase()}`,
    );
    await shown(page).getByRole('button', { name: 'Solicitar' }).first().click();
    await shown(page).getByRole('radio', { name: 'SI' }).first().check();
    await shown(page).getByRole('radio', { name: 'NO' }).last().check();
    await press(page, 'Continuar');
    if (index) {
      await shown(page).getByLabel('Moneda').selectOption('Soles');
      await press(page, 'Continuar');
    }
    await shown(page).getByLabel('Acepto que mis documentos').check();
    await shown(page).getByLabel('He leído y acepto').check();
    await press(page, 'KELVO');
    await expect(page.getByText(`¡Felicidades! Ya puedes usar tu cuenta ${name}`)).toBeVisible();
    const { customers } = await sandbox.state();
    const { accounts } = customers.find(({ documentNumber }) => documentNumber === '47203915')!;
    await expect(page.getByText(accounts[index].number, { exact: true })).toBeVisible();
  }
});

test('each loan that a customer pays has a receipt of its own', async ({ page }) => {
  await signIn(page);
  for (const [loan, paid] of [
    ['Préstamo Estudios', 'prestamo estudios'],
    ['Préstamo Personal', 'adelanto de cuotas'],
  ]) {
    await choose(page, 'Pagos');
    await shown(page).getByText(loan).click();
    await press(page, 'Pagar');
    await shown(page).getByRole('checkbox').first().check();
    if (loan === 'Préstamo Personal') {
      await shown(page).getByText('Adelanto de cuota').click();
      await press(page, 'Aceptar');
    }
    await press(page, 'Continuar');
    await shown(page).getByText('Cuenta Sueldo').click();
    await shown(page)
      .getByRole('button', { name: /^Pagar S/ })
      .click();
    await press(page, 'Confirmar');
    await expect(shown(page).locator('app-receipt')).toContainText(paid);
  }
});
