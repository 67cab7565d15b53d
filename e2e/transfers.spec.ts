/*
 * Plays customers who approve a transfer in a widget or with an SMS code, and checks that money
 * moves once at most, whatever happens to the answer. For a transfer between own accounts,
 * `Continuar` asks for a token (`TOKEN`), and the widget's `KELVO` button leads to the validation
 * that moves the money (`VALIDATION`). The tests hold, drop or replace the answer to one of these
 * two, so each rule is set before the tap that sends the request. Afterwards they compare the
 * page, the balance and the notice to check it with the entries from `transfersOf`.
 */
import type { Page } from '@playwright/test';
import type { Sandbox } from './support/sandbox.ts';
import {
  expect,
  fillOwnTransfer,
  openFromMenu,
  signIn,
  signOut,
  test,
  typeInto,
  waitForRest,
} from './support/test.ts';

const SALARY = '3104872956';
const SAVINGS = '3109920481';
const DOLLARS = '3107741268';
const TOKEN = '/cashmanagement/v2/transferbetweenmyaccounts/get-widget-token';
const VALIDATION = '/cashmanagement/v2/transferbetweenmyaccounts/validate-widget-token';

test.use({ viewport: { width: 390, height: 844 } });

const next = (page: Page) => page.getByRole('button', { name: 'Continuar' });

async function openOwnTransfer(page: Page, amount: string): Promise<void> {
  await signIn(page);
  await beginOwnTransfer(page, amount);
}

async function beginOwnTransfer(page: Page, amount: string): Promise<void> {
  await page.goto('/home/transfers');
  await fillOwnTransfer(page, amount);
}

/**
 * Leaves out entries of other kinds, such as fees, so that the length is the number of transfers.
 * It asks the sandbox anew at each call, which lets `expect.poll` repeat it.
 */
async function transfersOf(sandbox: Sandbox) {
  return (await sandbox.state()).entries.filter(({ kind }) => kind === 'transfer');
}

test('all of an account moves to another one, not a cent more, and only once', async ({ page, sandbox }) => {
  // The account holds 2,315.90, so this is one cent too much, and the amount typed further down is
  // exactly all of it.
  await openOwnTransfer(page, '2315.91');
  await expect(page.getByText('Saldo insuficiente. El monto excede tu saldo disponible')).toBeVisible();
  await expect(next(page)).toBeDisabled();
  await page.getByLabel('Monto').clear();
  await expect(next(page)).toBeDisabled();

  await typeInto(page.getByLabel('Monto'), '2315.90');
  // Holding the token keeps the form in its busy state long enough to be looked at; a quick answer
  // could end it before the check.
  await sandbox.rule({ path: TOKEN, held: true });
  await next(page).dblclick();
  // While the token is on its way, exactly one element around the field is inert, which puts the
  // whole form out of reach and not just the button.
  await expect(page.getByLabel('Monto').locator('xpath=ancestor::*[@inert]')).toHaveCount(1);
  await sandbox.release();
  await page.getByRole('button', { name: 'KELVO' }).dblclick();

  await expect(page).toHaveURL(/\/home\/voucher-transfer$/);
  await expect(page.getByText('Transferiste')).toContainText('S/ 2,315.90');
  await expect(page.locator('app-side-menu [aria-current]')).toHaveText('Transferencias');
  await page.reload();
  await expect(page.getByText('Transferiste')).toContainText('S/ 2,315.90');
  // Back from the receipt leads to the start of a transfer, not to the widget that has already
  // been used.
  await page.goBack();
  await expect(page).toHaveURL(/\/home\/transfers$/);

  expect(await transfersOf(sandbox)).toMatchObject([
    { from: SALARY, to: SAVINGS, amount: 231_590, currency: 'PEN' },
  ]);
});

test('dollars reach another customer after an SMS code, and the receipt a typed address', async ({
  page,
  sandbox,
}) => {
  await signIn(page, '40125873');
  await page.goto('/home/transfers');
  await page.getByRole('button', { name: 'A otra cuenta' }).click();
  // Numbers arrive as people note them down, and keep their last digits.
  await page.getByLabel('Nº cuenta de destino').fill('310 774 1268');
  await next(page).click();
  await page.getByLabel('Cuenta de origen').selectOption('3201145870');
  await page.getByLabel('Tipo de documento').selectOption('DNI');
  await page.getByLabel('Número de documento').fill('45.871.236');
  await next(page).click();
  // The limit itself is allowed: 2600.01 is refused, and 2600.00 goes through as 260_000
  // hundredths.
  await typeInto(page.getByLabel('Monto'), '2600.01');
  await expect(page.getByText('El monto debe ser entre 1 y 2600 dólares por operación')).toBeVisible();
  await page.getByLabel('Monto').clear();
  await typeInto(page.getByLabel('Monto'), '2600.00');
  await page.getByLabel('Email').fill('martin@correo.example');
  // Two quick taps are one step, back and forth.
  await page.getByRole('button', { name: 'Volver' }).dblclick();
  await expect(page.getByLabel('Número de documento')).toBeVisible();
  // Were the second tap counted, it would press `Continuar` on the amount step as well, since the
  // amount and the address are still filled in, and `Monto` would be gone.
  await next(page).dblclick();
  await expect(page.getByLabel('Monto')).toBeVisible();
  await next(page).click();

  await expect(page.getByText('Ana Lucía Quispe Ñahui')).toBeVisible();
  await expect(page.getByText('Monto en dólares')).toBeVisible();
  await expect(next(page)).toBeHidden();
  await page.getByRole('button', { name: 'SMS' }).click();
  await expect(page.getByLabel('Código')).toBeVisible();
  // Takes the first SMS, which is enough here because a code is asked for once. The field is
  // awaited before, as without any message the destructuring throws.
  const [{ code }] = (await sandbox.messages()).filter(({ kind }) => kind === 'sms');
  await typeInto(page.getByLabel('Código'), code!);
  await page.getByRole('button', { name: 'Transferir' }).click();

  await expect(page.getByText('Transferiste')).toContainText('$ 2,600.00');
  await expect(page.getByText('martin@correo.example')).toBeVisible();
  expect(await transfersOf(sandbox)).toMatchObject([{ to: DOLLARS, amount: 260_000, currency: 'USD' }]);
  // The list also holds the SMS, so the mail is looked for among the messages rather than compared
  // with all of them.
  expect(await sandbox.messages()).toContainEqual(
    expect.objectContaining({ kind: 'email', to: 'martin@correo.example' }),
  );
});

test('a tap on a button that is still dead does not cost the next one', async ({ page }) => {
  await signIn(page);
  await page.goto('/home/transfers');
  await page.getByRole('button', { name: 'A otra cuenta' }).click();
  const account = page.getByLabel('Nº cuenta de destino');
  await account.fill('320114587');
  // Nine digits leave the button disabled. `force` is needed because an ordinary click would wait
  // for it to be enabled.
  await next(page).click({ force: true });
  await account.fill('3201145870');
  await expect(next(page)).toBeEnabled();
  // The mouse still rests on the button from the forced click. A `clickCount` of 2 makes the
  // browser report this press as the second of a double click, so whatever drops second taps must
  // not drop this one when the first had no effect.
  await page.mouse.down({ clickCount: 2 });
  await page.mouse.up({ clickCount: 2 });
  await expect(page.getByLabel('Cuenta de origen')).toBeVisible();
});

test('who has no account to transfer from reads so before they type', async ({ page }) => {
  await signIn(page, '47203915');
  for (const kind of ['A otra cuenta', 'Cuenta de otro banco', 'Entre mis cuentas']) {
    await page.goto('/home/transfers');
    await page.getByRole('button', { name: kind }).click();
    await expect(page.getByText('No tienes cuentas disponibles').last()).toBeVisible();
  }
});

test('when the answer is lost, the customer is sent to check the balance and can not try again', async ({
  page,
  sandbox,
}) => {
  await openOwnTransfer(page, '100.00');
  await next(page).click();
  // Set after `Continuar` and before the approval. The bank does its work and only the answer is
  // lost, hence the one transfer at the end.
  await sandbox.rule({ path: VALIDATION, drop: 'answer' });
  await page.getByRole('button', { name: 'KELVO' }).click();
  await expect(page.getByText('revisa si el monto a traspasar ya fue descontado de tu cuenta')).toBeVisible();
  await expect(next(page)).toHaveCount(0);
  await page.getByRole('button', { name: 'Cerrar', exact: true }).click();
  await expect(page.getByLabel('Tus productos')).toBeVisible();
  await page.goBack();
  await expect(page).toHaveURL(/\/home\/transfers$/);
  expect(await transfersOf(sandbox)).toHaveLength(1);
});

test.describe('while the bank takes its time', () => {
  const advice = 'revisa si el monto a traspasar ya fue descontado de tu cuenta';
  const close = (page: Page) => page.getByRole('button', { name: 'Cerrar', exact: true }).click();

  // Returns while the validation is still under way, so callers must first set the rule or route
  // that keeps its answer back. The disabled `Volver` marks the moment from which the app itself,
  // and no longer the widget, is waiting.
  async function approve(page: Page): Promise<void> {
    await openOwnTransfer(page, '15.90');
    await next(page).click();
    await page.getByRole('button', { name: 'KELVO' }).click();
    // The widget has a loader of its own, while the customer can still go back.
    await expect(page.getByRole('button', { name: 'Volver' })).toBeDisabled();
  }

  test('the receipt follows a customer to another page', async ({ page, sandbox }) => {
    await sandbox.rule({ path: VALIDATION, held: true });
    await approve(page);
    // Goes through the menu because `page.goto` would load the app afresh, and the page waiting
    // for the answer would be gone.
    await openFromMenu(page, 'Emergencias');
    await expect(page).toHaveURL(/\/home\/emergency$/);
    await sandbox.release();
    await expect(page.getByText('Transferiste')).toContainText('S/ 15.90');
    expect(await transfersOf(sandbox)).toHaveLength(1);
  });

  test('whoever loses patience and approves the same transfer again moves it once', async ({
    page,
    sandbox,
  }) => {
    await sandbox.rule({ path: VALIDATION, held: true });
    await approve(page);
    await openFromMenu(page, 'Transferencias');
    // Same accounts and same amount as the transfer still held. The second approval ends in an
    // error, and the answer to the first still brings the receipt.
    await fillOwnTransfer(page, '15.90');
    await next(page).click();
    await page.getByRole('button', { name: 'KELVO' }).click();
    await expect(page.getByText('Ha ocurrido un error durante la validación.')).toBeVisible();
    await sandbox.release();
    await expect(page.getByText('Transferiste')).toContainText('S/ 15.90');
    expect(await transfersOf(sandbox)).toHaveLength(1);
  });

  test('an approval that comes while the tab is out of sight does not move the same money again', async ({
    page,
    sandbox,
  }) => {
    await page.clock.install();
    await sandbox.rule({ path: VALIDATION, held: true });
    await approve(page);
    await openFromMenu(page, 'Transferencias');
    await fillOwnTransfer(page, '15.90');
    await next(page).click();
    let approveOnPhone!: () => void;
    // Takes the resolver out of the promise, so that the test decides when the route below lets
    // the second approval through.
    const approval = new Promise<void>((resolve) => (approveOnPhone = resolve));
    await page.route('**/widgets/authorization/approve', async (route) => {
      await approval;
      await route.continue();
    });
    await page.getByRole('button', { name: 'KELVO' }).click();
    // Nothing is drawn any more, and no page taken down.
    await page.evaluate(() => void (window.requestAnimationFrame = () => 0));
    await sandbox.release();
    await page.waitForURL('**/home/voucher-transfer');
    await page.clock.fastForward(1000);
    // The order counts: the first transfer must have reached its receipt before the second
    // approval comes in, while the widget may still be alive in the page that was not removed.
    // That late approval must not start another transfer.
    approveOnPhone();
    await waitForRest(page);
    expect(await transfersOf(sandbox)).toHaveLength(1);
  });

  test("the phone's back button turns no page whose arrow is dead", async ({ page, sandbox }) => {
    await page.addInitScript(() => sessionStorage.setItem('sandbox.phone', 'android'));
    await sandbox.rule({ path: VALIDATION, held: true });
    await approve(page);
    const opened: string[] = [];
    // Listens only after `approve`, so the pages opened on the way there are not recorded. A step
    // back would add its path before the receipt's, and the exact comparison would fail.
    page.on('framenavigated', (frame) => opened.push(new URL(frame.url()).pathname));
    await page.evaluate(() => document.dispatchEvent(new Event('backbutton')));
    await sandbox.release();
    await expect(page.getByText('Transferiste')).toContainText('S/ 15.90');
    expect(opened).toEqual(['/home/voucher-transfer']);
  });

  test('a customer who is called away hears of it, though the phone has ended the app meanwhile', async ({
    page,
    context,
    sandbox,
  }) => {
    await page.addInitScript(() => sessionStorage.setItem('sandbox.phone', 'android'));
    await sandbox.rule({ path: VALIDATION, held: true });
    await approve(page);
    // Passed as text because `phone` exists only in the page, where TypeScript does not know it.
    await page.evaluate('phone.pause()');
    await sandbox.release();
    await expect(page.getByText('Transferiste')).toBeVisible();
    await page.close();

    // A new page in the same context shares its local storage and cookies but not the session
    // storage, so the notice has to outlive the page that was closed. The receipt drawn during the
    // pause does not count as read.
    const restarted = await context.newPage();
    await restarted.goto('/login?phone=android');
    await signIn(restarted);
    await expect(restarted.getByText(advice)).toBeVisible();
  });

  test('whoever reloads is sent home, where the balance follows the money', async ({ page, sandbox }) => {
    await sandbox.rule({ path: VALIDATION, held: true });
    await approve(page);
    // The request must have reached the bank before the reload, or the reload might cancel it and
    // no money would ever move.
    await sandbox.receive(VALIDATION);
    await page.reload();
    await expect(page.getByText(advice)).toBeVisible();
    await close(page);
    await expect(page.getByLabel('Tus productos')).toContainText('2,315.90');
    expect(await transfersOf(sandbox)).toHaveLength(0);
    await sandbox.release();
    // 2,315.90 less 15.90 makes 2,300.00, and it appears without another reload. The reload that
    // follows shows that the notice comes only once.
    await expect(page.getByLabel('Tus productos')).toContainText('2,300.00');
    await page.reload();
    await expect(page.getByLabel('Tus productos')).toContainText('2,300.00');
    await expect(page.getByText(advice)).toBeHidden();
  });

  test('whose session ends reads at the next sign-in what to look at, and nobody else does', async ({
    page,
    sandbox,
  }) => {
    // The bank acts at once, and its answer never arrives.
    await page.route(`**${VALIDATION}`, async (route) => void (await route.fetch()));
    await approve(page);
    // The page can not tell when the money has moved, so the sandbox is asked until it has; only
    // then does the session end.
    await expect.poll(() => transfersOf(sandbox)).toHaveLength(1);
    await sandbox.document('activeSessions/45871236', { hash: 'another device' });
    await page.waitForURL('**/login');
    await page.getByRole('button', { name: 'Entendido' }).click();

    await signIn(page, '40125873');
    // Waiting for this customer's own balance comes first, because on a page still loading the
    // notice would be hidden in any case.
    await expect(page.getByLabel('Tus productos')).toContainText('5,400.00');
    await expect(page.getByText(advice)).toBeHidden();
    await signOut(page);

    await signIn(page);
    await expect(page.getByText(advice)).toBeVisible();
    await close(page);
    await expect(page.getByLabel('Tus productos')).toContainText('2,300.00');
  });
});

test('whoever comes back to a transfer finds the new balance, and reads of a refusal nowhere else', async ({
  page,
  sandbox,
}) => {
  await openOwnTransfer(page, '100.00');
  await sandbox.rule({ path: TOKEN, held: true, body: { code: '736' } });
  // Starts listening before the tap and is awaited after the release, so that the refusal has
  // fully arrived before the test goes on.
  const refusal = page.waitForResponse(`**${TOKEN}`);
  await next(page).click();
  await openFromMenu(page, 'Emergencias');
  await page.getByRole('heading', { name: 'Emergencias' }).waitFor();
  await sandbox.release();
  await (await refusal).finished();

  // 99 is just below the 100.00 entered before. The amount is refused on the way back only if the
  // page keeps it and asks for the balance again.
  const poorer = { account: SALARY, codeCurrency: '001', symbolCurrency: 'S/', availableAmount: 99 };
  const accounts = [{ ...poorer, isAvailableForOwnAccountsTransfer: true }];
  await sandbox.rule({ path: '/productshbk/passive/detail/ctssaving', body: accounts });
  await page.goBack();
  await expect(page.getByText('Saldo insuficiente. El monto excede tu saldo disponible')).toBeVisible();
  await expect(page.getByRole('dialog')).toHaveCount(0);
});

test.describe('in Tokyo', () => {
  test.use({ timezoneId: 'Asia/Tokyo' });

  test('the receipt has the day on which the money moved in Lima', async ({ page }) => {
    // This is 04:30 UTC on 1 January, and 13:30 that day in Tokyo. A receipt dated by the
    // browser's time zone would say 01/01/2027.
    await page.clock.install({ time: '2026-12-31T23:30-05:00' });
    await openOwnTransfer(page, '100.00');
    await next(page).click();
    await page.getByRole('button', { name: 'KELVO' }).click();
    await expect(page.getByText('31/12/2026')).toBeVisible();
  });
});

test('the next customer does not go back to a receipt of the one before', async ({ page }) => {
  await openOwnTransfer(page, '100.00');
  await next(page).click();
  await page.getByRole('button', { name: 'KELVO' }).click();
  await page.getByRole('button', { name: 'Volver al inicio' }).click();
  await page.waitForURL('**/home');
  await signOut(page);
  await signIn(page, '40125873');
  // The tab's history still holds the steps of the first customer, so going back has to end at the
  // choice of transfer, without the receipt.
  await page.goBack();
  await expect(page.getByRole('button', { name: 'Entre mis cuentas' })).toBeVisible();
  await expect(page).toHaveURL(/\/home\/transfers$/);
});

test('a refusal says why and keeps what was entered; a failed authorization offers another try', async ({
  page,
  sandbox,
}) => {
  await openOwnTransfer(page, '100.00');
  // The button that closes the message differs with the code, hence the pattern. The dialog must
  // be gone before the next round, which sends the same form again without typing anything.
  for (const [code, text] of [
    ['740', 'tu cuenta se encuentra bloqueada'],
    ['728', 'No es posible transferir a la cuenta de destino'],
    ['999', 'Tu operación no pudo ser completada'],
  ]) {
    await sandbox.rule({ path: TOKEN, body: { code } });
    await next(page).click();
    await expect(page.getByText(text)).toBeVisible();
    await page.getByRole('button', { name: /Entendido|Aceptar/ }).click();
    await expect(page.getByRole('dialog')).toHaveCount(0);
    await expect(page.getByLabel('Monto')).toHaveValue('S/ 100.00');
  }

  await next(page).click();
  // Here the text comes from the bank's own `message`, and closing it leads back to the filled
  // form.
  await sandbox.rule({ path: VALIDATION, body: { code: '750', message: 'Hoy no es posible.' } });
  await page.getByRole('button', { name: 'KELVO' }).click();
  await expect(page.getByText('Hoy no es posible.')).toBeVisible();
  await page.getByRole('button', { name: 'Cerrar' }).first().click();
  await expect(page.getByLabel('Monto')).toHaveValue('S/ 100.00');

  await next(page).click();
  await page.getByRole('button', { name: 'Expirar' }).click();
  // Set after `Continuar` has already got its token, so the failure meets the one asked for by
  // `Volver a intentar`. The next try gets a token again and reaches the widget, where the
  // customer rejects.
  await sandbox.rule({ path: TOKEN, status: 500 });
  await page.getByRole('button', { name: 'Volver a intentar' }).click();
  await page.getByRole('button', { name: 'Aceptar' }).click();
  await page.getByRole('button', { name: 'Volver a intentar' }).click();
  await page.getByRole('button', { name: 'Rechazar' }).click();
  await expect(page.getByText('La validación ha sido rechazada.')).toBeVisible();
  await page.getByRole('button', { name: 'Volver' }).click();
  // After a rejected authorization `Volver` leads home, whereas the refusals above return to the
  // form. None of these attempts has moved money.
  await expect(page).toHaveURL(/\/home$/);
  expect(await transfersOf(sandbox)).toEqual([]);
});
