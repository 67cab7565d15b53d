/*
 * Pays card debts and loan instalments through the browser and checks that the bank books each
 * payment once, or not at all. `chooseDebt` signs in and picks a debt from the list;
 * `openCardForm` goes on to the card form, and `enterCard` fills it in. Held, delayed and dropped
 * answers stretch the moments in which a second tap, a closed form or an ended session could do
 * harm. What counts in the end is `paymentsOf`, which reads the sandbox's entries instead of
 * trusting the page.
 */
import type { Page } from '@playwright/test';
import type { Sandbox } from './support/sandbox.ts';
import { expect, signIn, tapOnceDialogIsThere, test, typeInto, waitForRest } from './support/test.ts';

const CARD_EXECUTION = '/productshbk/product/payment/execution';
const CARD_CHECK = '/productshbk/product/payment/validate-card-bin';
/**
 * Where the page gets the time allowed for a payment, in seconds: a value of 30 brings the
 * countdown to its end after 30 seconds.
 */
const WAIT_TIME = '/parameterhbk/CTPAGNIUB';

const next = (page: Page) => page.getByRole('button', { name: 'Continuar' });
/**
 * The pattern asks for an amount after the word, so the plain "Pagar" below the list of debts is
 * not meant.
 */
const pay = (page: Page) => page.getByRole('button', { name: /^Pagar S\// });

/**
 * Without a document number, signIn gets undefined and uses the customer it has by default.
 */
async function chooseDebt(page: Page, name: string, documentNumber?: string): Promise<void> {
  await signIn(page, documentNumber);
  await page.goto('/home/payments');
  await page.getByText(name).click();
  await page.getByRole('button', { name: 'Pagar' }).click();
}

/**
 * Takes the month's total of the credit card, S/ 482.30 in the sandbox, as the amount to pay.
 */
async function openCardForm(page: Page): Promise<void> {
  await chooseDebt(page, 'Tarjeta de crédito');
  await page.getByText('Pago total del mes').click();
  await page.getByRole('checkbox').check();
  await next(page).click();
}

/**
 * fill replaces what a field held, so a test can call this again to put a refused card right.
 */
async function enterCard(page: Page): Promise<void> {
  await page.getByPlaceholder('Número de tarjeta de débito').fill('4213 5508 2716 9034');
  await page.getByPlaceholder('MM/AA').fill('1299');
  await typeInto(page.getByPlaceholder('CVV'), '123');
}

/**
 * Amounts in these entries are whole hundredths: S/ 1,650.00 stands there as 165_000.
 */
async function paymentsOf(sandbox: Sandbox) {
  return (await sandbox.state()).entries.filter(({ kind }) => kind === 'payment');
}

test('debts show as far as the bank tells them, and only what the customer may pay', async ({
  page,
  sandbox,
}) => {
  const debts = page.locator('app-payments .option-box');
  // Given as a list, the patterns must fit the rows in number and order. A missing debt, or one
  // too many, fails the check.
  const cards = [/Tarjeta de crédito.*6457.*482\.30.*Facturado/, /Tiramo.*444\.28/];
  const loans = [/Préstamo Personal.*Cuota 14 de 36.*504\.61/, /Préstamo Estudios.*437\.07/];

  // The cards fail while the loans arrive. The page must show what it has and offer to fetch the
  // rest; the retry then finds the rule spent.
  await sandbox.rule({ path: '/productshbk/product/payment/get-products', body: { code: 1 } });
  await signIn(page);
  await page.getByRole('link', { name: 'Pagos' }).click();
  await page.getByRole('button', { name: 'Reintentar', exact: true }).waitFor();
  await expect(debts).toContainText(loans);
  await page.getByRole('button', { name: 'Reintentar', exact: true }).click();
  await expect(debts).toContainText([...cards, ...loans]);
  await expect(page.getByRole('button', { name: 'Pagar' })).toBeDisabled();

  await sandbox.rule({ path: '/productshbk/product/payment/get-products', body: [] });
  await sandbox.rule({ path: '/product/loans/payment-information', body: { code: 99 } });
  await page.reload();
  // Waits for the offer to retry, because the check after it would also pass while the page is
  // still loading. With no cards and unknown loans, the page must not claim that nothing is owed.
  await page.getByRole('button', { name: 'Reintentar', exact: true }).waitFor();
  await expect(page.getByText('no tienes productos por pagar')).toBeHidden();

  // The menu switches option 6.3 off. The loans disappear from the list, while both entries of the
  // card request stay.
  const payments = { code: '6', subMenus: [{ code: '6.3', enable: false }] };
  const unbilled = { productType: 'TC', card: '4551708211236457', totalDebt: 1650 };
  const gorvanel = { productType: 'PRES', card: '0070019988', totalMonthPayment: 120 };
  await sandbox.rule({ path: '/admin/user/menu-options/authorization', body: [payments] });
  // The debts arrive in the other order, and the page still has to list the card first.
  await sandbox.rule({ path: '/productshbk/product/payment/get-products', body: [gorvanel, unbilled] });
  await page.reload();
  await expect(debts).toContainText([/Tarjeta de crédito.*6457/, /Gorvanel.*120\.00/]);
  await expect(debts).toHaveCount(2);
  await page.getByText('Gorvanel').click();
  await page.getByRole('button', { name: 'Pagar' }).click();
  await expect(page.getByText('No puedes pagarlo en la app')).toBeVisible();
});

test("any amount of a card's debt can be paid, from S/ 1.00 to all of it, with a debit card", async ({
  page,
  sandbox,
}) => {
  await chooseDebt(page, 'Tarjeta de crédito');
  await page.getByRole('checkbox').check();
  await expect(next(page)).toBeDisabled();
  const amount = page.getByLabel('Monto', { exact: true });
  // The limits are tried from both sides: 0.50 is below S/ 1.00, 1650.01 is one hundredth above
  // the debt, and exactly 1,650.00 is accepted.
  await typeInto(amount, '0.50');
  await expect(page.getByText('El mínimo a pagar es S/ 1.00')).toBeVisible();
  await expect(next(page)).toBeDisabled();
  await amount.clear();
  await typeInto(amount, '1650.01');
  await expect(page.getByText('El máximo a pagar: S/ 1,650.00')).toBeVisible();
  await expect(next(page)).toBeDisabled();
  await amount.clear();
  // The emptied field reads S/ 0.00, which must not cost a pasted amount its last digits.
  await page.keyboard.insertText('S/ 1,650.00');
  await expect(amount).toHaveValue('S/ 1,650.00');
  await next(page).click();

  // On a slow line, the payment waits to hear that this is a credit card.
  await sandbox.rule({ path: CARD_CHECK, delayMs: 1000, times: 2 });
  await enterCard(page);
  await page.getByPlaceholder('Número de tarjeta de débito').fill('4551 7082 1123 6457');
  // The tap comes while the card check is still on its way. The payment must wait for its result,
  // and then refuse the credit card.
  await pay(page).click();
  await expect(page.getByText('Debes ingresar una TARJETA DE DÉBITO válida')).toBeVisible();
  await expect(pay(page)).toBeDisabled();
  await enterCard(page);
  await page.getByLabel('Apellido').fill('Núñez');
  await expect(page.getByLabel('Apellido')).toHaveValue('Nunez');
  await sandbox.rule({ path: CARD_EXECUTION, delayMs: 300 });
  // The delay keeps the first payment under way when the second tap arrives.
  await pay(page).dblclick();

  await expect(page.getByText('Has realizado un pago a tu Tarjeta de Crédito')).toContainText('S/ 1,650.00');
  // toMatchObject also compares the length of the list, so a second payment would fail here.
  expect(await paymentsOf(sandbox)).toMatchObject([{ to: '4551708211236457', amount: 165_000 }]);
  await page.getByRole('button', { name: 'Volver a inicio' }).click();
  await expect(page.getByLabel('Tus productos')).toContainText('Utilizado: S/ 0.00');
});

test('a session that runs out asks who is still there, and brings a new form for the same amount', async ({
  page,
  sandbox,
}) => {
  // Comes before the sign-in, so that the countdown runs on a clock the test can move.
  await page.clock.install();
  await sandbox.rule({ path: WAIT_TIME, body: { value: '30' }, times: 3 });
  await openCardForm(page);
  await expect(page.getByText(/Tienes 00:\d\d minutos para realizar el pago\./)).toBeVisible();
  // Puts the focus into the form, so that the alert has to fetch it when it appears.
  await page.getByPlaceholder('CVV').focus();
  await page.clock.runFor(30_000);
  await expect(page.getByRole('alert')).toHaveText('¿Sigues ahí? Tu sesión expirará en 30 segundos.');
  await expect(page.getByRole('alert')).toBeFocused();
  // "Continuar" may also be on the page behind the alert. The last one in the document belongs to
  // the alert.
  await next(page).last().click();
  await expect(page.getByText(/Tienes 00:\d\d minutos/)).toBeVisible();
  await expect(pay(page)).toHaveText('Pagar S/ 482.30');

  // Time that runs out while the bank decides asks nothing. A check of the card that stays away refuses none.
  await sandbox.rule({ path: CARD_CHECK, held: true });
  await enterCard(page);
  await sandbox.rule({ path: CARD_EXECUTION, held: true });
  await pay(page).click();
  // Six seconds take the page past its wait for the card check, which never answers. Only then
  // does the payment go out, as the next line confirms.
  await page.clock.runFor(6000);
  await sandbox.receive(CARD_EXECUTION);
  // With the six seconds before, 31 have passed, more than the 30 allowed. The question must not
  // come while a payment is being decided, nor may the form be closed.
  await page.clock.runFor(25_000);
  await expect(page.getByRole('button', { name: 'Cerrar' })).toBeDisabled();
  await sandbox.release();
  await expect(page.getByText('Has realizado un pago')).toBeVisible();
  await expect(page.getByText('¿Sigues ahí?')).toHaveCount(0);
  expect(await paymentsOf(sandbox)).toHaveLength(1);
});

test('whoever closes the form pays nothing; a card without funds leads back to the debts', async ({
  page,
  sandbox,
}) => {
  await openCardForm(page);
  await enterCard(page);
  // Holds the step before the payment itself. The form can thus be closed while the card is being
  // prepared and nothing has been charged.
  await sandbox.rule({ path: '/widgets/payment-form/token', held: true });
  await pay(page).click();
  await sandbox.receive('/widgets/payment-form/token');
  await page.getByRole('button', { name: 'Cerrar' }).click();
  await expect(page.getByRole('dialog')).toHaveCount(0);
  await sandbox.release();
  // Once released, the token is answered, but no call may follow it: the closed form must not go
  // on to the payment.
  await expect
    .poll(async () => (await sandbox.calls()).at(-1))
    .toMatchObject({ path: '/widgets/payment-form/token', status: 200 });

  // Two rules for one path are used up one after the other, one in each round of the loop.
  await sandbox.rule({ path: CARD_EXECUTION, body: { code: 999 } });
  await sandbox.rule({ path: CARD_EXECUTION, status: 400, body: { code: 116 } });
  for (const answer of ['Salir', 'Ingresar otra tarjeta']) {
    // After the first refusal "Continuar" must be there again for another try. After the second,
    // the page ends on the list of debts.
    await next(page).click();
    await enterCard(page);
    await pay(page).click();
    await page.getByRole('button', { name: answer }).click();
  }
  await page.waitForURL('**/home/payments');
  expect(await paymentsOf(sandbox)).toHaveLength(0);
});

test('a payment without an answer offers no second try, but a look at the debt', async ({
  page,
  sandbox,
}) => {
  const payUnanswered = async () => {
    await enterCard(page);
    // Here the payment reaches the bank and only its answer is lost, so the debt does go down
    // although the page hears nothing.
    await sandbox.rule({ path: CARD_EXECUTION, drop: 'answer' });
    await pay(page).click();
    await expect(page.getByText('revisa si tu deuda ya bajó')).toBeVisible();
    await page.getByRole('button', { name: 'Cerrar' }).click();
  };
  await openCardForm(page);
  await payUnanswered();
  // The payment was booked: 1,650.00 less 482.30 leaves 1,167.70.
  await expect(page.getByLabel('Tus productos')).toContainText('Utilizado: S/ 1,167.70');
  await page.goBack();
  // If the form came back, the same debt could be paid a second time without knowing that the
  // first payment had worked.
  await expect(pay(page)).toHaveCount(0);

  // Home shows no loans.
  await page.goto('/home/payments');
  await page.getByText('Tiramo').click();
  await page.getByRole('button', { name: 'Pagar' }).click();
  await page.getByRole('checkbox').check();
  await next(page).click();
  await payUnanswered();
  await page.getByText(/Tiramo.*S\/ 0\.00/).click();
  await page.getByRole('button', { name: 'Pagar' }).click();
  await expect(page.getByText('¡Estás al día en tus pagos!')).toBeVisible();
});

test('an instalment is paid once, however often "Pagar" and "Confirmar" are tapped', async ({
  page,
  sandbox,
}) => {
  await chooseDebt(page, 'Préstamo Estudios');
  await page.getByRole('checkbox').check();
  await next(page).click();
  await page.getByText('Cuenta Sueldo').click();
  const confirm = page.getByRole('button', { name: 'Confirmar' });
  await pay(page).click();
  await confirm.waitFor();
  // Leaving the confirmation with Escape must count as a refusal, not as consent.
  await page.keyboard.press('Escape');
  await expect(confirm).toHaveCount(0);
  expect(await paymentsOf(sandbox)).toEqual([]);

  // The first try is refused by the bank before any money moves. The form has to stay usable for
  // the next one.
  await sandbox.rule({ path: '/product/loans/payment/validate-process', status: 400, body: { code: 28 } });
  await pay(page).click();
  await confirm.click();
  const refusal = page.locator('ion-modal', { hasText: 'Los datos son incorrectos' });
  await refusal.getByRole('button', { name: 'Aceptar' }).click();
  // The refusal must be gone before the next taps, or they could fall on it instead of the button.
  await expect(refusal).toHaveCount(0);

  await pay(page).dblclick();
  await confirm.waitFor();
  // The third tap falls on what nobody has read yet.
  await page.mouse.down({ clickCount: 3 });
  await page.mouse.up({ clickCount: 3 });
  // Holding the payment makes sure that the second tap on "Confirmar" comes while the first is
  // still being worked on. Until the answer, "Volver" is disabled too.
  await sandbox.rule({ path: '/product/loans/payment/execution', held: true });
  await confirm.dblclick();
  await expect(page.getByRole('button', { name: 'Volver' })).toBeDisabled();
  await sandbox.release();

  await expect(page.getByText('Realizaste el pago de')).toContainText('S/ 437.07');
  expect(await paymentsOf(sandbox)).toMatchObject([{ from: '3104872956', to: '0070023306', amount: 43_707 }]);
  // The list of debts, out of sight, has not disturbed the bank meanwhile.
  const calls = await sandbox.calls();
  // One request, from when the list was first opened, is all there may be. A list that kept
  // refreshing in the background would add more.
  expect(calls.filter(({ path }) => path === '/product/loans/payment-information')).toHaveLength(1);
  // Neither the form nor the receipt comes again.
  await page.getByRole('button', { name: 'Volver al inicio' }).click();
  await page.waitForURL('**/home');
  await page.goBack();
  await expect(page).toHaveURL(/\/home\/payments$/);
  await page.getByText(/Préstamo Estudios.*Próximo pago: .*Pagado/).click();
  await page.getByRole('button', { name: 'Pagar' }).click();
  await expect(page.getByText('¡Estás al día en tus pagos!')).toBeVisible();
});

test('a tap that was meant for the page pays nothing that nobody has read', async ({ page, sandbox }) => {
  await chooseDebt(page, 'Préstamo Estudios');
  await page.getByRole('checkbox').check();
  await next(page).click();
  await page.getByText('Cuenta Sueldo').click();
  // Starts to watch before the button is pressed, so that the tap can fall at the very moment the
  // dialog appears. It is awaited after the click.
  const tapped = tapOnceDialogIsThere(page);
  await pay(page).click();
  await tapped;
  await waitForRest(page);
  // The early tap must have no effect, yet the button has to work once the dialog has come to
  // rest.
  await expect(page.getByRole('button', { name: 'Confirmar' })).toBeEnabled();
  expect(await paymentsOf(sandbox)).toEqual([]);
});

test('an instalment whose total the bank leaves out is not shown as S/ 0.00', async ({ page, sandbox }) => {
  // The instalment has an amount but its total is null. Turned into a number, null would become 0,
  // so the page must stop here and lead back to the list.
  const instalment = { sessionId: '1', quotaAmount: 437.07, totalAmount: null };
  await sandbox.rule({ path: '/product/loans/quota-pending', body: instalment });
  await chooseDebt(page, 'Préstamo Estudios');
  await page.getByRole('button', { name: 'Salir' }).click();
  await expect(page).toHaveURL(/\/home\/payments$/);
});

test('an advance costs what the button, the last question and the receipt say', async ({ page, sandbox }) => {
  await chooseDebt(page, 'Préstamo Personal');
  await page.getByRole('checkbox').check();
  await page.getByText('Adelanto de cuota').click();
  await page.getByRole('button', { name: 'Aceptar' }).click();
  // One instalment more makes three: 3 × 504.61 = 1,513.83, the sum expected on the button, in the
  // question and in the entry.
  await page.getByRole('button', { name: 'Una cuota más' }).click();
  await next(page).click();
  await page.getByText('Ahorro Dalvero').click();
  await expect(pay(page)).toHaveText('Pagar S/ 1,513.83');
  await pay(page).click();
  await expect(page.locator('app-bottom-sheet')).toContainText('S/ 1,513.83');
  await page.getByRole('button', { name: 'Confirmar' }).click();

  await expect(page.locator('app-receipt')).toContainText(/S\/ 1,513\.83.*3 Cuotas/);
  expect(await paymentsOf(sandbox)).toMatchObject([{ to: '0070020917', amount: 151_383 }]);

  // Who has looked at an advance pays all, and not some instalments.
  await page.getByRole('button', { name: 'Volver a pagos' }).click();
  await page.getByText('Préstamo Personal').click();
  await page.getByRole('button', { name: 'Pagar' }).click();
  await page.getByRole('checkbox').check();
  await page.getByText('Adelanto de cuota').click();
  await page.getByRole('button', { name: 'Aceptar' }).click();
  await page.getByRole('radio', { name: 'Pago total' }).click();
  await next(page).click();
  await page.getByText('Ahorro Dalvero').click();
  // The price of the whole loan is read from the button and not written down here. Without "Pagar
  // " in front, it can be looked for in the question and on the receipt.
  const price = (await pay(page).innerText()).replace('Pagar ', '');
  await pay(page).click();
  await expect(page.locator('app-bottom-sheet')).toContainText(price);
  // A mention of instalments would mean that the advance looked at before is still in force.
  await expect(page.locator('app-bottom-sheet')).not.toContainText('cuotas');
  await page.getByRole('button', { name: 'Confirmar' }).click();
  await expect(page.locator('app-receipt')).toContainText(price);
});

test('a whole loan is paid after what is overdue, and only if an account covers it', async ({ page }) => {
  const DIEGO = '001482936';
  const total = page.getByRole('radio', { name: 'Pago total' });
  await chooseDebt(page, 'Préstamo Personal', DIEGO);
  await total.click();
  await expect(page.getByText('Tiene cuotas pendientes')).toBeVisible();
  await page.getByRole('button', { name: 'Entendido' }).click();
  // The choice must be taken back, because the whole loan cannot be paid while instalments are
  // overdue.
  await expect(total).not.toBeChecked();

  // Pays the two overdue instalments. Each round ends by opening the loan again, so the next
  // round, and the full payment after it, start from the same page.
  for (let instalment = 1; instalment <= 2; instalment++) {
    await page.getByRole('radio', { name: 'Cuota mes' }).click();
    await page.getByRole('checkbox').check();
    await next(page).click();
    // Both pages have a checkbox. Waiting for the second page's text keeps the next check from
    // landing on the page being left.
    await page.getByText('Pago total del mes').waitFor();
    await page.getByRole('checkbox').check();
    await next(page).click();
    await page.getByText('Cuenta Sueldo').click();
    await pay(page).click();
    await page.getByRole('button', { name: 'Confirmar' }).click();
    await page.getByRole('button', { name: 'Volver a pagos' }).click();
    await page.getByText('Préstamo Personal').click();
    await page.getByRole('button', { name: 'Pagar' }).click();
  }

  await total.click();
  await page.getByRole('checkbox').check();
  await next(page).click();
  // Now that nothing is overdue, the remaining obstacle is the balance: no account covers the
  // whole loan.
  await expect(page.getByText('Añade saldo a tu Cuenta Riraz Zelmar')).toBeVisible();
  await page.getByRole('button', { name: 'Aceptar' }).click();
  await expect(page).toHaveURL(/\/home\/payments$/);
});

test('whose session ends while the bank prepares a payment signs in again, and finds no page of before', async ({
  page,
  sandbox,
}) => {
  await chooseDebt(page, 'Préstamo Personal');
  await page.getByRole('radio', { name: 'Pago total' }).click();
  await page.getByRole('checkbox').check();
  // Keeps the answer back until the session has ended, so that it arrives when the customer is no
  // longer signed in.
  await sandbox.rule({ path: '/product/loans/payment/validate-total-debt', held: true });
  await next(page).click();
  // A different hash in this document tells the page that the session now belongs to another
  // device.
  await sandbox.document('activeSessions/45871236', { hash: 'another device' });
  await page.getByRole('button', { name: 'Entendido' }).click();
  // The late answer must not carry the page on to the payment: it stays at the login, without
  // anything left from the pages before.
  await sandbox.release();
  await expect(page).toHaveURL(/\/login$/);
  await expect(page.getByText('Mis productos')).toHaveCount(0);
});
