/*
 * Tests of transfers to accounts at other banks. The immediate transfer is tried first, and the
 * deferred one is offered where the first is refused or its receiver can not be checked. The
 * helpers build on each other: open leads to the account field, fill goes on to the amount, and
 * the test itself presses on, so that it can lay sandbox rules between the steps. Results are read
 * both from the page and from the sandbox's own entries, because a page may claim one thing while
 * the money did another.
 */
import type { Page } from '@playwright/test';
import { KELVO_PIN, openKelvoPhone } from './support/kelvo-phone.ts';
import type { Sandbox } from './support/sandbox.ts';
import { expect, signIn, test, typeInto } from './support/test.ts';

/** Accounts at other banks, each with a holder of its own. */
const NORA = '04100312345678901234';
const INES = '05200312345678900012';
/**
 * The customer's own dollar account, chosen as source where a test has to show that a choice other
 * than the preselected account is kept.
 */
const DOLLARS = '3107741268';

/**
 * Both ways of sending have a get-widget-token call before the approval and a
 * validate-widget-token call after it. Rules on the first act before the customer approves, rules
 * on the second afterwards.
 */
const IMMEDIATE = '/cashmanagement/immediate-interbanktransfer';
const DEFERRED = '/cashmanagement/v2/interbanktransfer';
const CHECK = `${IMMEDIATE}/validate-receiver-cci`;

const next = (page: Page) => page.getByRole('button', { name: 'Continuar' });
const account = (page: Page) => page.getByLabel('Ingresa código de cuenta (CCI)');
const amount = (page: Page) => page.getByLabel('Ingresa un monto');
/**
 * Unlike its neighbours this one acts instead of returning a locator, so it has to be awaited. The
 * exact name keeps out buttons that merely contain the word.
 */
const approve = (page: Page) => page.getByRole('button', { name: 'KELVO', exact: true }).click();
const unavailable = (page: Page) => page.getByText('Transferencia inmediata no disponible');
const message = (page: Page) => page.locator('app-generic-modal');

async function open(page: Page): Promise<void> {
  await signIn(page);
  await page.goto('/home/transfers');
  await page.getByRole('button', { name: 'Cuenta de otro banco' }).click();
}

/**
 * Stops with the amount typed but not sent. Rules for the token request can therefore still be set
 * after this call.
 */
async function fill(page: Page, cci = NORA): Promise<void> {
  await open(page);
  await account(page).fill(cci);
  await next(page).click();
  await typeInto(amount(page), '100.00');
}

/**
 * The dialog and the page beneath both have a button of this name, so the search is limited to the
 * dialog. Waiting until it is gone keeps the next click from landing on it.
 */
async function accept(page: Page): Promise<void> {
  await message(page).getByRole('button', { name: 'Continuar' }).click();
  await expect(message(page)).toHaveCount(0);
}

/**
 * Changes source, receiver or both, and leaves the other as it is. It waits for the dialog to
 * close, so it suits accepted changes; a refused account code keeps the dialog open and has to be
 * tried by hand.
 */
async function change(page: Page, { from, to }: { from?: string; to?: string }): Promise<void> {
  await page.getByRole('button', { name: 'Cambiar las cuentas' }).click();
  if (from) await page.getByLabel('Desde').selectOption(from);
  if (to) await page.getByLabel('Para', { exact: true }).fill(to);
  await page.getByRole('button', { name: 'Guardar cambios' }).click();
  await expect(page.locator('app-transfer-modal-options')).toHaveCount(0);
}

/**
 * What the bank has booked, whatever the page shows. Amounts are in hundredths: 100.00 appears as
 * 10_000. Matched against an array, the entries must also agree in number, which is how the tests
 * notice a second transfer.
 */
async function transfersOf(sandbox: Sandbox) {
  return (await sandbox.state()).entries.filter(({ kind }) => kind === 'transfer');
}

/**
 * The bodies of the requests that opened an approval on the given way, in the order in which they
 * were sent.
 */
async function requests(sandbox: Sandbox, path: string) {
  const calls = (await sandbox.calls()).filter((call) => call.path === `${path}/get-widget-token`);
  return calls.map(({ body }) => body as Record<string, unknown>);
}

test('money reaches another bank at once, at the person and bank that the customer saw last', async ({
  page,
  sandbox,
}) => {
  await fill(page);
  // Both accounts change after the first receiver was checked, so the approval, the receipt and
  // the booking must all carry the later choice.
  await change(page, { from: DOLLARS, to: INES });
  await expect(page.getByText('Saldo disponible $ 1,820.40')).toBeVisible();
  // The second click must not start a second transfer; the single entry expected below would show
  // it.
  await next(page).dblclick();
  const widget = page.locator('app-widget-auth');
  await expect(widget).toContainText('Monto en dólares$ 100.00');
  await expect(widget).toContainText('INÉS ROLDÁN');
  await expect(widget).toContainText('BANCO MARÍTIMO DE ZORA');
  await approve(page);

  await expect(page.getByText('Transferiste')).toContainText(
    '$ 100.00 desde tu Ahorro Dólares a INÉS ROLDÁN',
  );
  await expect(page.getByText('BANCO MARÍTIMO DE ZORA')).toBeVisible();
  await expect(
    page.getByText('La transferencia inmediata puede tardar un máximo de 10 minutos'),
  ).toBeVisible();
  expect(await transfersOf(sandbox)).toMatchObject([
    { from: DOLLARS, to: INES, amount: 10_000, currency: 'USD' },
  ]);
  await page.getByRole('button', { name: 'Ir al inicio' }).click();
  // 1,820.40 less the 100.00 sent and a further 1.50 leaves 1,718.90.
  await expect(page.getByLabel('Tus productos')).toContainText('1,718.90');
});

test('a receiver that can not be checked gets the money within days, from whom the customer names', async ({
  page,
  sandbox,
}) => {
  await open(page);
  // The same digits as NORA, with hyphens as people copy them; the field has to take them.
  await account(page).fill('041-003-123456789012-34');
  await sandbox.rule({ path: CHECK, status: 500 });
  // Between an error and a list holding null, the check yields no name for the receiver. Being
  // held, it also lasts long enough for the notice about the delay to appear.
  await sandbox.rule({ path: CHECK, held: true, body: [null] });
  await next(page).click();
  await expect(page.getByText('Estamos tardando mas de lo habitual')).toBeVisible();
  await sandbox.release();
  await expect(unavailable(page)).toBeVisible();
  // The timetable fails in its contents at first. Closing the message and asking again has to
  // bring the real one, so the failed answer must not be kept.
  await sandbox.rule({ path: '/parameterhbk/transferSchedule', body: [null] });
  await page.getByRole('button', { name: 'Consultar horarios' }).click();
  await message(page).getByRole('button', { name: 'Cerrar' }).last().click();
  await page.getByRole('button', { name: 'Consultar horarios' }).click();
  await expect(page.getByText('Primer turno')).toBeVisible();
  await page.getByRole('button', { name: 'Volver' }).last().click();
  await accept(page);

  // Without a checked receiver the customer has to say whose account it is before going on.
  await expect(next(page)).toBeDisabled();
  await page.getByText('A la cuenta de otra persona').click();
  await page.getByLabel('Número de documento').fill('40.125.873');
  await page.getByLabel('Nombre').fill('Martín');
  await page.getByLabel('Apellido').fill('Salazar');
  // A new source account says nothing about the receiver, so the details typed above stay valid
  // and the button works without entering them again.
  await change(page, { from: DOLLARS });
  await next(page).click();
  await typeInto(amount(page), '100.00');
  await page.getByRole('button', { name: 'Volver' }).click();
  // Switches the answer to an own account, which goes on without name and document. This is the
  // answer that the next change of receiver has to discard.
  await page.getByText('A una cuenta propia').click();
  await next(page).click();
  await typeInto(amount(page), '100.00');

  // Nobody can say whose this account is, so the answers for the first one no longer count.
  await sandbox.rule({ path: CHECK, status: 500 });
  await change(page, { to: INES });
  // The button is disabled again: "own account" was said of NORA, and carried over to INES it
  // would be a false statement to the bank.
  await expect(next(page)).toBeDisabled();
  await page.getByText('A la cuenta de otra persona').click();
  await page.getByLabel('Número de documento').fill('40125873');
  await page.getByLabel('Nombre').fill('Martín');
  await page.getByLabel('Apellido').fill('Salazar');
  await next(page).click();
  await typeInto(amount(page), '100.00');
  await next(page).click();
  await approve(page);

  await expect(page.getByText('Transferiste')).toContainText(
    '$ 100.00 desde tu Ahorro Dólares a Martín Salazar',
  );
  await expect(page.getByText('Banco Marítimo de Zora')).toBeVisible();
  await page.getByRole('button', { name: 'Más detalle' }).click();
  await expect(page.getByText('Transferencia diferida', { exact: true })).toBeVisible();
  // One deferred request in all, with the details given for the second receiver. The earlier
  // passes stopped at the amount and asked for no approval.
  expect(await requests(sandbox, DEFERRED)).toMatchObject([
    { destinationAccount: INES, ownAccount: false, documentNumberBeneficiary: '40125873' },
  ]);
  expect(await transfersOf(sandbox)).toMatchObject([{ from: DOLLARS, to: INES }]);
});

test('an account code of this bank is refused at once, one that does not exist until it is edited', async ({
  page,
}) => {
  await open(page);
  // Passing through the empty field is no mistake yet, so it must not be marked as one.
  await account(page).focus();
  await account(page).blur();
  await expect(account(page)).toHaveAttribute('aria-invalid', 'false');
  // The page knows its own bank's codes and refuses this one while it is typed. The next code
  // looks well formed, so its refusal comes after the button is pressed.
  await account(page).fill('80900331048729561742');
  const ownBank = 'No puedes realizar Transferencias interbancarias al mismo banco de origen';
  await expect(page.getByText(ownBank)).toBeVisible();
  await expect(next(page)).toBeDisabled();
  await account(page).fill('99900312345678901234');
  await next(page).click();
  await expect(page.getByText('Nº de cuenta CCI inválido')).toBeVisible();
  await expect(next(page)).toBeDisabled();
  // The focus returns to the field, so the key press below edits the code without another click.
  // With the edit the old refusal no longer applies.
  await expect(account(page)).toBeFocused();
  await page.keyboard.press('Backspace');
  await expect(page.getByText('Nº de cuenta CCI inválido')).toBeHidden();

  await account(page).fill(NORA);
  await next(page).click();
  await page.getByRole('button', { name: 'Cambiar las cuentas' }).click();
  const receiver = page.getByLabel('Para', { exact: true });
  await receiver.fill('99900312345678901234');
  // Pressed by hand, because change() waits for the dialog to close, and here it must stay open
  // with the message tied to the field.
  await page.getByRole('button', { name: 'Guardar cambios' }).click();
  await expect(receiver).toHaveAccessibleDescription('Nº de cuenta CCI inválido');
  await expect(receiver).toBeFocused();
});

test('only what the bank refuses may still go within days; what it did not answer may be done', async ({
  page,
  sandbox,
}) => {
  await fill(page);
  // A refusal with words of its own.
  await sandbox.rule({ path: `${IMMEDIATE}/get-widget-token`, body: { code: '736' } });
  await next(page).click();
  await expect(message(page)).toContainText('El monto excede tu saldo disponible');
  await page.getByRole('button', { name: 'Entendido' }).click();
  await expect(message(page)).toHaveCount(0);
  await expect(amount(page)).toHaveValue('100.00');

  await next(page).click();
  // Set after the approval is already open, so the refusal comes once the customer has approved.
  // The bank has said no, so nothing moved, and the deferred way may be offered.
  await sandbox.rule({ path: `${IMMEDIATE}/validate-widget-token`, body: { code: '999' } });
  await approve(page);
  await expect(unavailable(page)).toBeVisible();
  await accept(page);
  await amount(page).clear();
  await typeInto(amount(page), '50.00');
  // The list of banks is a help for the display; its failure must not stop the transfer.
  await sandbox.rule({ path: '/parameterhbk/bank', status: 500 });
  await next(page).click();
  // The sandbox carries out the transfer and loses the answer, as the booked entry below shows.
  // The customer is told to check their balance instead of being invited to send again.
  await sandbox.rule({ path: `${DEFERRED}/validate-widget-token`, drop: 'answer' });
  await approve(page);
  await expect(message(page)).toContainText('revisa si el monto a traspasar ya fue descontado');
  await message(page).getByRole('button', { name: 'Cerrar' }).click();
  await expect(page).toHaveURL(/\/home$/);

  // The name and document come from the check of the receiver, so the customer was not asked for
  // them on the deferred way.
  expect(await requests(sandbox, DEFERRED)).toMatchObject([
    { ownAccount: false, beneficiaryName: 'NORA VERA', documentNumberBeneficiary: '56789012' },
  ]);
  // Just the 50.00 was booked, as 5000. The refused 100.00 left no entry.
  expect(await transfersOf(sandbox)).toMatchObject([{ to: NORA, amount: 5000 }]);
});

test('where the bank closes the chosen account, the money leaves no other one', async ({ page, sandbox }) => {
  await fill(page);
  await change(page, { from: DOLLARS });
  // Passes the real answer on without the dollar account, as if the bank had closed it since the
  // page was loaded.
  await page.route('**/passive/detail/ctssaving', async (route) => {
    const response = await route.fetch();
    const accounts: { account: string }[] = await response.json();
    await route.fulfill({ response, json: accounts.filter(({ account }) => account !== DOLLARS) });
  });
  await sandbox.rule({ path: `${IMMEDIATE}/get-widget-token`, body: { code: '740' } });
  // Starts to listen before the click that leads to the new request; started later, the wait could
  // miss the answer. It is awaited further down, once the message is dismissed.
  const renewed = page.waitForResponse('**/passive/detail/ctssaving');
  await next(page).click();
  await page.getByRole('button', { name: 'Entendido' }).click();
  // The shortened list has arrived before the customer goes on, so the page had its chance to put
  // another account in place of the missing one.
  await renewed;
  await next(page).click();
  await approve(page);
  await expect(page).toHaveURL(/voucher/);
  // The source is still the one chosen. Falling back to the first account left in the list would
  // take money from where the customer did not want it.
  expect(await transfersOf(sandbox)).toMatchObject([{ from: DOLLARS, amount: 10_000 }]);
});

test('an account that the bank closes while it is being chosen gives way to no other one', async ({
  page,
  sandbox,
}) => {
  await fill(page);
  const salary = { account: '3104872956', codeCurrency: '001', symbolCurrency: 'S/', availableAmount: 2000 };
  const accounts = [{ ...salary, isAvailableForInterbankTransfer: true }];
  // The renewed list holds one account, and not the dollar one. It is held back so that it arrives
  // while the dialog for choosing is open.
  await sandbox.rule({ path: '/productshbk/passive/detail/ctssaving', held: true, body: accounts });
  await sandbox.rule({ path: `${IMMEDIATE}/get-widget-token`, body: { code: '740' } });
  const renewed = page.waitForResponse('**/passive/detail/ctssaving');
  await next(page).click();
  await page.getByRole('button', { name: 'Entendido' }).click();
  await page.getByRole('button', { name: 'Cambiar las cuentas' }).click();
  // Chosen from the old list, while the new one is still on its way.
  await page.getByLabel('Desde').selectOption(DOLLARS);
  await sandbox.release();
  // The response object exists once the headers are in; finished() waits for the body too, so that
  // saving comes after the list was delivered.
  await (await renewed).finished();
  await page.getByRole('button', { name: 'Guardar cambios' }).click();
  await next(page).click();
  await approve(page);
  await expect(page).toHaveURL(/voucher/);
  expect(await transfersOf(sandbox)).toMatchObject([{ from: DOLLARS, amount: 10_000 }]);
});

test('the answer to an approved transfer is lost: no other one is offered', async ({ page, sandbox }) => {
  await fill(page);
  await next(page).click();
  await sandbox.rule({ path: `${IMMEDIATE}/validate-widget-token`, drop: 'answer' });
  await approve(page);
  await expect(message(page)).toContainText('revisa si el monto a traspasar ya fue descontado');
  // A lost answer is no refusal. Offering the deferred way here could send the same money twice,
  // and the entry counted below shows that it has already moved.
  await expect(unavailable(page)).toHaveCount(0);
  await message(page).getByRole('button', { name: 'Cerrar' }).click();
  await expect(page).toHaveURL(/\/home$/);
  expect(await transfersOf(sandbox)).toHaveLength(1);
});

test("the phone's back button leads away from no transfer that the bank is making", async ({
  page,
  sandbox,
}) => {
  // Runs before the page's own scripts, so the app takes itself for one on a phone from its first
  // moment.
  await page.addInitScript(() => sessionStorage.setItem('sandbox.phone', 'android'));
  await fill(page);
  await next(page).click();
  const call = `${IMMEDIATE}/validate-widget-token`;
  await sandbox.rule({ path: call, held: true });
  await approve(page);
  // Waits until the call has reached the sandbox. Pressed earlier, the back button would meet a
  // transfer that has not begun.
  await sandbox.receive(call);
  const opened: string[] = [];
  // Also hears changes of address made by the app's router. Collected from here on, the list shows
  // a detour that the final page would hide.
  page.on('framenavigated', (frame) => opened.push(new URL(frame.url()).pathname));
  await page.evaluate(() => document.dispatchEvent(new Event('backbutton')));
  await sandbox.release();
  await expect(page.getByText('Transferiste')).toContainText('S/ 100.00');
  // One entry: the back button led nowhere, and the receipt is the first page opened afterwards.
  expect(opened).toEqual(['/home/voucher-transfer-new']);
});

test('an approval that comes after the back arrow moves nothing', async ({ page, sandbox }) => {
  await fill(page);
  await next(page).click();
  // Keeps the approval on its way while the customer leaves the step, so that it arrives for a
  // transfer already given up.
  await sandbox.rule({ path: '/widgets/authorization/approve', held: true });
  await approve(page);
  await sandbox.receive('/widgets/authorization/approve');
  await page.getByRole('button', { name: 'Volver' }).click();
  await expect(amount(page)).toHaveValue('');
  await sandbox.release();
  // Waits until the late approval has been answered with success as the latest call. Otherwise the
  // new transfer could start first and the test would prove nothing.
  await expect
    .poll(async () => (await sandbox.calls()).at(-1))
    .toMatchObject({ path: '/widgets/authorization/approve', status: 200 });
  await typeInto(amount(page), '70.00');
  await next(page).click();
  await approve(page);
  await expect(page.getByText('Transferiste')).toContainText('S/ 70.00');
  // The entry is the 70.00 of the second attempt; had the late approval counted, 10_000 would
  // stand here as well.
  expect(await transfersOf(sandbox)).toMatchObject([{ amount: 7000 }]);
});

test('from the phone that approves it, too, money for another bank leads to its receipt', async ({
  page,
  sandbox,
}) => {
  await openKelvoPhone(page, sandbox);
  await fill(page);
  await next(page).click();
  await approve(page);
  // This phone approves its own requests, so the PIN is asked for on the same page, after which
  // the transfer has to find its way back to the receipt.
  await typeInto(page.getByLabel('Ingresa tu Kelvo para autorizar'), KELVO_PIN);
  await page.getByRole('button', { name: 'Autorizar' }).click();
  await expect(page.getByText('Transferiste')).toContainText('S/ 100.00');
});
