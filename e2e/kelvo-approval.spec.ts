/*
 * Drives a simulated phone and a desktop browser through approvals with Kelvo, then checks both
 * screens and what the sandbox recorded. In a typical test the phone is opened first, a transfer
 * is asked for in a second browser context, and the approval that appears on the phone is answered
 * there. The helpers read a notification's data back from the approval's URL, so that a test can
 * leave that page and deliver the same notification again. Sandbox rules that hold, drop or fail
 * an answer must be set before the click that causes the request. The later tests cover changing
 * the PIN, losing or removing Kelvo, and finding a way through its pages.
 */
import type { Browser, Page } from '@playwright/test';
import { askForTransfer, KELVO_PIN, openKelvoPhone } from './support/kelvo-phone.ts';
import type { Sandbox } from './support/sandbox.ts';
import { expect, signIn, test, typeInto } from './support/test.ts';

/**
 * Without a trailing slash: `answersOf` cuts one character more than this prefix, and the rules
 * append their own slash.
 */
const API = '/widgets/authorization/api/v1';
const WRONG_PIN = '111222';

/**
 * A locator looks for its element anew at each use, so the same helper finds the button of
 * whichever approval is open by then, even after a page load.
 */
const authorize = (phone: Page) => phone.getByRole('button', { name: 'Autorizar' });
const pin = (phone: Page) => phone.getByLabel('Ingresa tu Kelvo para autorizar');

// The default size is that of a phone. Tests that need a wider or lower page set it themselves,
// and `openDesktop` gives its own context another size.
test.use({ viewport: { width: 390, height: 844 } });

/** Ana's phone, on which nobody is signed in. */
async function openPhone(page: Page, sandbox: Sandbox): Promise<void> {
  // The phone has to be set up before the first navigation, and the visible button shows that the
  // login page is ready before a transfer can arrive.
  await openKelvoPhone(page, sandbox);
  await page.goto('/login');
  await page.getByRole('button', { name: 'Ingresar' }).waitFor();
}

async function openDesktop(browser: Browser, sandbox: Sandbox): Promise<Page> {
  // A context of its own has separate cookies and storage, so signing in here leaves the phone's
  // page without a session of its own, as on two real devices.
  const context = await browser.newContext({
    baseURL: sandbox.url,
    viewport: { width: 1280, height: 800 },
  });
  const page = await context.newPage();
  await signIn(page);
  return page;
}

/** In place of the PIN. Call it before `openPhone`. */
async function useFinger(phone: Page): Promise<void> {
  // The stored factor decides how the phone approves: `valorBIOMETRIC` here, where a phone with a
  // PIN holds `valorPIN`.
  const secrets = JSON.stringify({ valorFACTOR: 'valorBIOMETRIC', ENROLLMENT: 'DEVICE_ACTIVE' });
  // An init script runs at every page load from then on, hence the order. `??=` keeps what is
  // already stored; a plain assignment would undo the app's own changes at each reload.
  await phone.addInitScript((kept) => (localStorage['phone.security.secrets'] ??= kept), secrets);
}

async function transferWithKelvo(page: Page, amount?: string): Promise<void> {
  // Without an amount the default of `askForTransfer` applies, which the tests expect to see as S/
  // 350.00.
  await askForTransfer(page, amount);
  await page.locator('app-widget-auth').getByText('KELVO').click();
}

/** Leaves the approval that the phone shows, and taps its notification once more. */
async function openApprovalAgain(phone: Page, leave = () => restart(phone)): Promise<void> {
  // The message must be read before leaving, because it is taken from the URL of the approval that
  // is still open.
  const message = await readMessage(phone);
  await leave();
  await receive(phone, message, true);
}

/** What the phone was sent for the approval that it shows. */
async function readMessage(phone: Page): Promise<Record<string, string>> {
  // Waiting for the approval's URL also makes this wait for a notification that is still on its
  // way.
  await phone.waitForURL('**/kelvo-auth;*');
  // The data are matrix parameters, set off by semicolons; the first piece is the address itself
  // and is dropped.
  const parameters = phone.url().split(';').slice(1);
  // Decoding comes after both splits, so that an encoded `;` or `=` inside a value does not cut
  // it. For example, `authId=7;extraData=a%3Db` becomes authId '7' and extraData 'a=b'.
  return Object.fromEntries(parameters.map((one) => one.split('=').map(decodeURIComponent)));
}

async function receive(phone: Page, message: Record<string, string>, tapped = false): Promise<void> {
  // The function runs inside the page and sees no variables of the test, so message and flag are
  // handed over as one serialised argument. The approval's URL names two fields differently from
  // the notification, and they are renamed back here.
  await phone.evaluate(
    ([{ extraData: dataSdk, uuidTransaction: uuidTrx, authId }, tapped]) => {
      const { phone: hands } = window as unknown as { phone: SimulatedPhone };
      hands.receive({ isIdNowSDKMsg: true, dataSdk, uuidTrx, authId }, tapped);
    },
    [message, tapped] as const,
  );
}

async function restart(phone: Page): Promise<void> {
  // A full page load discards what the app holds in memory and keeps its local storage, so
  // whatever still applies afterwards was not just a variable in the page.
  await phone.goto('/login');
  await phone.getByRole('button', { name: 'Ingresar' }).waitFor();
}

async function answersOf(sandbox: Sandbox): Promise<string[]> {
  // Wrong PINs show up here too if the app sends them to this API, which is why tests compare the
  // whole list and not just look for one entry.
  const calls = (await sandbox.calls()).filter(({ path }) => path.startsWith(API));
  // The extra 1 removes the slash: `/widgets/authorization/api/v1/autorizar-transaccion` becomes
  // `autorizar-transaccion`.
  return calls.map(({ path }) => path.slice(API.length + 1));
}

async function transfersOf(sandbox: Sandbox) {
  // Reads the state once, without retrying. Callers first wait for a screen that proves the
  // outcome, or poll.
  return (await sandbox.state()).entries.filter(({ kind }) => kind === 'transfer');
}

test('a transfer in a browser waits for the yes of the customer’s phone', async ({
  page: phone,
  browser,
  sandbox,
}) => {
  await openPhone(phone, sandbox);
  const desktop = await openDesktop(browser, sandbox);
  await transferWithKelvo(desktop);

  await expect(phone.getByText('S/ 350.00')).toBeVisible();
  await expect(phone.getByText('Transferencia Inmediata')).toBeVisible();
  // Accepts a countdown from 01:00 to 02:59, so the check does not depend on how many seconds have
  // already passed.
  await expect(phone.getByText(/^0[12]:\d\d$/)).toBeVisible();
  await expect(authorize(phone)).toBeDisabled();
  // Asking for the transfer must not book anything; the entry may appear after the approval and
  // not before.
  expect(await transfersOf(sandbox)).toEqual([]);

  await typeInto(pin(phone), WRONG_PIN);
  await authorize(phone).click();
  await expect(phone.getByText('El código ingresado es incorrecto.')).toBeVisible();
  await typeInto(pin(phone), KELVO_PIN);
  // The second click of the pair must not send a second approval; the list with one answer and the
  // single transfer below prove it.
  await authorize(phone).dblclick();

  await expect(phone.getByText('¡Listo! Transacción autorizada')).toBeVisible();
  // The desktop's receipt is awaited before the sandbox is read, since that page learns of the
  // approval separately from the phone.
  await expect(desktop.getByText('Transferiste')).toContainText('S/ 350.00');
  expect(await answersOf(sandbox)).toEqual(['autorizar-transaccion']);
  expect(await transfersOf(sandbox)).toHaveLength(1);
});

test('whoever signs in on the phone before they approve is told that the transfer may not happen', async ({
  page: phone,
  browser,
  sandbox,
}) => {
  await openPhone(phone, sandbox);
  await transferWithKelvo(await openDesktop(browser, sandbox));
  // The sign-in on the phone falls between the request on the desktop and its approval, and the
  // same notification is opened again afterwards. Signing in is followed by an offer that has to
  // be declined first.
  await openApprovalAgain(phone, async () => {
    await restart(phone);
    await signIn(phone);
    await phone.getByRole('button', { name: 'No, gracias' }).click();
  });
  await typeInto(pin(phone), KELVO_PIN);
  await authorize(phone).click();
  await expect(phone.getByText('No sabemos si tu autorización llegó.')).toBeVisible();
  // This time the approval is left inside the app, without a reload. The doubt must reappear on
  // its own, with no PIN typed: the phone remembers that this approval was already sent.
  await openApprovalAgain(phone, async () => {
    await phone.getByRole('button', { name: 'Cerrar' }).click();
    await phone.waitForURL('**/home');
  });
  await expect(phone.getByText('No sabemos si tu autorización llegó.')).toBeVisible();
});

test('the third wrong PIN rejects the transaction, once, whenever typed; second thoughts are no try', async ({
  page: phone,
  browser,
  sandbox,
}) => {
  await openPhone(phone, sandbox);
  const desktop = await openDesktop(browser, sandbox);
  await transferWithKelvo(desktop);

  // Each round makes one try. Opening the rejection and going back is none, nor is deleting a
  // digit, so two tries are used up when the loop ends.
  for (const _ of [1, 2]) {
    await phone.getByRole('button', { name: 'Rechazar' }).click();
    await phone.locator('ion-modal').getByRole('button', { name: 'Volver' }).click();
    // The closing dialog must be gone before typing, or it could still cover the PIN field.
    await expect(phone.locator('ion-modal')).toHaveCount(0);
    await typeInto(pin(phone), WRONG_PIN);
    await authorize(phone).click();
    await expect(phone.getByText('El código ingresado es incorrecto.')).toBeVisible();
    await pin(phone).press('Backspace');
  }
  // The restart between the second and third try shows that the count outlives a page load.
  await openApprovalAgain(phone);
  await typeInto(pin(phone), WRONG_PIN);
  await authorize(phone).click();
  // The third try gets another message than the first two, and leads to a rejection instead of
  // back to the field.
  await expect(phone.getByText('El Kelvo ingresado es incorrecto.')).toBeVisible();
  await phone.getByRole('button', { name: 'Volver al inicio' }).click();

  await expect(phone.getByText('¡Listo! Transacción rechazada')).toBeVisible();
  await expect(desktop.getByText('La validación ha sido rechazada.')).toBeVisible();
  // One entry means that the rejection was sent once and that none of the three wrong PINs reached
  // this API as an approval.
  expect(await answersOf(sandbox)).toEqual(['rechazar-transaccion']);
  expect(await transfersOf(sandbox)).toEqual([]);
});

test('a security SDK that fails costs a try, and no transaction', async ({
  page: phone,
  browser,
  sandbox,
}) => {
  await openPhone(phone, sandbox);
  const breakOnce = () =>
    phone.evaluate(() => {
      const { idNowSecuritySuite: sdk } = window as unknown as Record<string, Record<string, unknown>>;
      const compare = sdk['compareSecureData'];
      // Stands in for one call only: it puts the real function back and then reports failure
      // through the last argument, the failure callback. Restoring first means that a retry
      // started from that callback already meets the working SDK.
      sdk['compareSecureData'] = (...args: ((failure: string) => void)[]) => {
        sdk['compareSecureData'] = compare;
        args.at(-1)!('broken');
      };
    });
  // Broken before the transfer is asked for, so that the failure hits the opening of the approval,
  // before a PIN is typed.
  await breakOnce();
  const desktop = await openDesktop(browser, sandbox);
  await transferWithKelvo(desktop);
  await openApprovalAgain(phone, async () => {
    await expect(phone.getByText('No se ha podido completar la autorización.')).toBeVisible();
    await phone.getByRole('button', { name: 'Aceptar' }).click();
    await phone.waitForURL('**/login*');
  });

  await typeInto(pin(phone), KELVO_PIN);
  // Broken again only once the approval is open and the PIN typed. Opening an approval uses the
  // SDK as well and would otherwise use up the single failure.
  await breakOnce();
  await authorize(phone).click();
  await expect(phone.getByText('Ha ocurrido un error al validar el Kelvo.')).toBeVisible();
  await phone.getByRole('button', { name: 'Entendido' }).click();
  // The PIN is not typed again: after the error the field still holds it, and the failed check has
  // not rejected the transaction.
  await authorize(phone).click();
  await expect(phone.getByText('¡Listo! Transacción autorizada')).toBeVisible();
  expect(await answersOf(sandbox)).toEqual(['autorizar-transaccion']);
});

test('the bank hears of card data that a customer did not want to be shown in a browser', async ({
  page: phone,
  browser,
  sandbox,
}) => {
  await openPhone(phone, sandbox);
  const desktop = await openDesktop(browser, sandbox);
  await desktop.getByRole('button', { name: 'Ver datos' }).first().click();
  await desktop.locator('app-widget-auth').getByText('KELVO').click();
  await pin(phone).click();
  // Lowers the page while the PIN field has the focus, much as an on-screen keyboard does. A ratio
  // of 1 demands that the whole field stays visible, not just an edge.
  await phone.setViewportSize({ width: 390, height: 360 });
  await expect(pin(phone)).toBeInViewport({ ratio: 1 });
  await phone.setViewportSize({ width: 390, height: 844 });
  await phone.getByRole('button', { name: 'Rechazar' }).click();
  // The page and the dialog both have a button called Rechazar; the search within the dialog picks
  // the one that confirms.
  await phone.locator('ion-modal').getByRole('button', { name: 'Rechazar' }).click();
  await expect(phone.getByText('¡Listo! Transacción rechazada')).toBeVisible();
  const [{ cards }] = (await sandbox.state()).customers;
  // Polls because the report may arrive after the phone has shown its result. Calls are reduced to
  // three fields since `toContainEqual` compares whole objects and any further field would prevent
  // a match; `objectContaining` leaves the body open.
  await expect
    .poll(async () => (await sandbox.calls()).map(({ path, status, body }) => ({ path, status, body })))
    .toContainEqual({
      path: '/card/credit-card/visualization/monitor-viewcard-failure',
      status: 200,
      body: expect.objectContaining({ sessionId: '', keyCard: cards[0].number, typeAuth: 'KELVO' }),
    });
});

test('whoever forgot their PIN can activate Kelvo anew, and what waited for it is rejected', async ({
  page: phone,
  browser,
  sandbox,
}) => {
  await openKelvoPhone(phone, sandbox);
  // The phone is on another page of the app, not on the login page, when the transfer arrives; the
  // approval has to open from here too.
  await phone.goto('/intro-kelvo');
  await expect(phone.getByRole('heading', { name: 'Kelvo activo!' })).toBeVisible();
  const desktop = await openDesktop(browser, sandbox);
  await transferWithKelvo(desktop);
  await phone.getByRole('button', { name: 'Olvidé mi Kelvo' }).click();
  await phone.getByRole('button', { name: 'Volver a activar' }).click();
  // Names match as parts of a text, ignoring case, unless `exact` is set; without it, Volver a
  // activar would match as well.
  await expect(phone.getByRole('button', { name: 'Activar', exact: true })).toBeVisible();
  await expect(desktop.getByText('La validación ha sido rechazada.')).toBeVisible();
});

test('whoever is signed in on another customer’s phone does not get the Kelvo that is activated anew', async ({
  page: phone,
  browser,
  sandbox,
}) => {
  await openKelvoPhone(phone, sandbox);
  // The phone now has the session of one customer while its Kelvo approves for the one who signs
  // in on the desktop.
  await signIn(phone, '47203915');
  await phone.getByRole('button', { name: 'No, gracias' }).click();
  await transferWithKelvo(await openDesktop(browser, sandbox));
  await phone.getByRole('button', { name: 'Olvidé mi Kelvo' }).click();
  await phone.getByRole('button', { name: 'Volver a activar' }).click();
  await phone.getByRole('button', { name: 'Activar', exact: true }).click();
  // Being asked for the sign-in password shows that the session already open on this phone is not
  // used for the new activation.
  await expect(phone.getByLabel('Clave de ingreso')).toBeVisible();
});

test('a busy sensor lets the customer try again; a phone without a finger or face leads to another Kelvo', async ({
  page: phone,
  browser,
  sandbox,
}) => {
  await useFinger(phone);
  await openPhone(phone, sandbox);
  // Set after the page has loaded, because a load would replace the page's globals and this
  // setting with them.
  await phone.evaluate("phone.fingerprint = 'busy'");
  const desktop = await openDesktop(browser, sandbox);
  await transferWithKelvo(desktop);
  await authorize(phone).click();
  await phone.getByRole('button', { name: 'Entendido' }).click();
  // A busy sensor left the approval open for another try. This second value takes the other way,
  // to a new activation, and the waiting transfer is rejected.
  await phone.evaluate("phone.fingerprint = 'camera'");
  await authorize(phone).click();
  await expect(phone.getByText('Tu celular no tiene una huella o un rostro')).toBeVisible();
  await phone.getByRole('button', { name: 'Activar nuevamente' }).click();
  await expect(phone.getByRole('button', { name: 'Activar', exact: true })).toBeVisible();
  await expect(desktop.getByText('La validación ha sido rechazada.')).toBeVisible();
});

test('a tap that was meant for one transfer approves no other that comes that moment', async ({
  page: phone,
  browser,
  sandbox,
}) => {
  await useFinger(phone);
  await openPhone(phone, sandbox);
  await transferWithKelvo(await openDesktop(browser, sandbox));
  // With a finger there is no PIN to type, so the button is ready at once and a misplaced tap
  // could approve straight away.
  await expect(authorize(phone)).toBeEnabled();
  // Deliberately not awaited: the loop has to run in the page while the second transfer is being
  // made from the test.
  const isTapped = phone.evaluate(async () => {
    const findButton = () =>
      [...document.querySelectorAll('button')].findLast((one) => one.textContent.trim() === 'Autorizar')!;
    const first = findButton();
    const nextFrame = () => new Promise(requestAnimationFrame);
    // Compares elements and not texts. As soon as the last Autorizar button is another one, the
    // second approval has opened; the tap follows one frame later, too soon for anyone to have
    // read the new amount.
    while (findButton() === first) await nextFrame();
    await nextFrame();
    findButton().click();
    return true;
  });
  // Somebody else who knows the password.
  await transferWithKelvo(await openDesktop(browser, sandbox), '999.00');
  // Makes sure that the tap has taken place. Otherwise the checks below, that nothing was sent,
  // would also hold if nobody had tapped.
  expect(await isTapped).toBe(true);
  await expect(phone.getByText('S/ 999.00')).toBeVisible();
  await expect(authorize(phone)).toBeEnabled();
  expect(await answersOf(sandbox)).toEqual([]);
  // The same button works for a deliberate tap later on, so the early one was ignored and did not
  // spoil the approval.
  await authorize(phone).click();
  await expect(phone.getByText('¡Listo! Transacción autorizada')).toBeVisible();
});

test('a lost answer to the approval is told as what it is, and nobody approves twice', async ({
  page: phone,
  browser,
  sandbox,
}) => {
  await openPhone(phone, sandbox);
  const desktop = await openDesktop(browser, sandbox);
  await transferWithKelvo(desktop);
  // Only the answer is lost: the sandbox still carries out the approval, as the desktop's receipt
  // shows, while the phone cannot know.
  await sandbox.rule({ path: `${API}/autorizar-transaccion`, drop: 'answer' });
  await typeInto(pin(phone), KELVO_PIN);
  await authorize(phone).click();
  await expect(phone.getByText('No sabemos si tu autorización llegó.')).toBeVisible();
  await expect(desktop.getByText('Transferiste')).toContainText('S/ 350.00');
  await openApprovalAgain(phone);
  await expect(phone.getByText('No sabemos si tu autorización llegó.')).toBeVisible();
  // After a restart the approval offers no button any more, which keeps a customer in doubt from
  // sending it a second time.
  await expect(authorize(phone)).toHaveCount(0);
});

test('a transfer on the phone itself leads over its approval to the receipt', async ({ page, sandbox }) => {
  await openKelvoPhone(page, sandbox);
  await signIn(page);
  await transferWithKelvo(page);
  // Goes back within the app instead of reloading, so that the transfer which waits for the
  // approval on this same page stays alive.
  await openApprovalAgain(page, async () => {
    await page.locator('app-digital-auth-form').getByRole('button', { name: 'Volver' }).click();
    await expect(page.getByText('Autoriza la operación en tu celular')).toBeVisible();
  });
  await typeInto(pin(page), KELVO_PIN);
  await authorize(page).click();
  // Here the approval ends on the receipt, and not on the closing message that a phone shows for a
  // transfer made elsewhere.
  await expect(page).toHaveURL(/\/home\/voucher-transfer$/);
  await expect(page.getByText('Transferiste')).toContainText('S/ 350.00');
  expect(await transfersOf(sandbox)).toHaveLength(1);
});

test('the receipt comes although an older request has opened over the approval', async ({
  page,
  sandbox,
}) => {
  const path = `${API}/autorizar-transaccion`;
  await openKelvoPhone(page, sandbox);
  await signIn(page);
  await transferWithKelvo(page);
  // Taken now because the second transfer's approval replaces this URL.
  const older = await readMessage(page);
  await transferWithKelvo(page, '35.00');
  await typeInto(pin(page), KELVO_PIN);
  // Keeps the answer back, so that the older request can open while the approval of the S/ 35.00
  // is still under way.
  await sandbox.rule({ path, held: true });
  await authorize(page).click();
  // Waits until the approval has reached the sandbox; only then may the older notification come,
  // or the order under test would be left to chance.
  await sandbox.receive(path);
  await receive(page, older);
  await expect(page.getByText('S/ 350.00')).toBeVisible();
  await sandbox.release();
  // The text 'S/ 35.00' does not occur in 'S/ 350.00', so the receipt cannot be mistaken for that
  // of the older transfer.
  await expect(page.getByText('Transferiste')).toContainText('S/ 35.00');
  expect(await transfersOf(sandbox)).toHaveLength(1);
});

test('whoever approves by SMS does not wait for the provider of Kelvo', async ({ page, sandbox }) => {
  await openKelvoPhone(page, sandbox);
  await signIn(page);
  for (const path of ['/enrollment/biometrics/token', '/widgets/onboarding/get-device-status']) {
    // Nothing releases these answers during the test, so the transfer has to succeed while both
    // requests are still open.
    await sandbox.rule({ path, times: 99, held: true });
  }
  await askForTransfer(page);
  const givenUp: string[] = [];
  page.on('requestfailed', (request) => givenUp.push(request.url()));
  await page.locator('app-widget-auth').getByText('SMS').click();
  // Checked right after the click: had the SMS option become usable only when the app gave up on a
  // held request, that request would be listed here.
  expect(givenUp).toEqual([]);
  await page.getByLabel('Código').waitFor();
  // Takes the newest message that carries a code, as messages without one may lie among them.
  await typeInto(page.getByLabel('Código'), (await sandbox.messages()).findLast(({ code }) => code)!.code!);
  await page.getByRole('button', { name: 'Transferir' }).last().click();
  await expect(page.getByText('Transferiste')).toContainText('S/ 350.00');
});

test('what the phone itself waits for no longer, nobody approves there', async ({
  page,
  browser,
  sandbox,
}) => {
  await openKelvoPhone(page, sandbox);
  await signIn(page);
  await transferWithKelvo(page);
  // The PIN is complete before the session ends, so it is the lost session and not an empty field
  // that prevents the approval.
  await typeInto(pin(page), KELVO_PIN);
  // Ends the session on the phone.
  await openDesktop(browser, sandbox);
  await expect(page.getByText('La operación no se realizó')).toBeVisible();
  await openApprovalAgain(page, async () => {
    // The page load finds the session gone and shows a notice, which must be dismissed before the
    // notification is tapped again.
    await page.goto('/login');
    await page.getByRole('button', { name: 'Entendido' }).click();
  });
  await expect(page.getByText('La operación no se realizó')).toBeVisible();
  await expect(authorize(page)).toHaveCount(0);
});

test('after minutes in a pocket, the tapped notification opens the approval over whatever became of the session', async ({
  page: phone,
  browser,
  sandbox,
}) => {
  await openKelvoPhone(phone, sandbox);
  // The clock is replaced before signing in, so that timers the app starts with the session
  // already run on the controlled one.
  await phone.clock.install();
  await signIn(phone);
  await phone.evaluate(() => {
    const { phone: hands } = window as unknown as { phone: SimulatedPhone };
    const open = hands.receive;
    // An arriving message no longer opens anything: it is kept in `tap`, to be opened later as a
    // tapped notification. It must be replaced before the transfer is asked for.
    hands.receive = (message) => (hands.tap = () => open(message, true));
    hands.pause();
  });
  await transferWithKelvo(await openDesktop(browser, sandbox));
  await phone.waitForFunction(() => !!(window as unknown as { phone: SimulatedPhone }).phone.tap);
  // Moves the time on by 300,000 ms without firing the timers in between, like a phone that slept.
  // It waits for the message first, so that the five minutes pass after its arrival.
  await phone.clock.setSystemTime(Date.now() + 5 * 60_000);
  await phone.evaluate(() => {
    const { phone: hands } = window as unknown as { phone: SimulatedPhone };
    hands.resume();
    hands.tap!();
  });
  // The sign-in on the desktop has ended the phone's session.
  await phone.getByRole('button', { name: 'Entendido' }).click();

  await typeInto(pin(phone), KELVO_PIN);
  await authorize(phone).click();
  await expect(phone.getByText('¡Listo! Transacción autorizada')).toBeVisible();
  // Polls since the desktop completes the transfer in its own time, after the phone has already
  // reported success.
  await expect.poll(() => transfersOf(sandbox)).toHaveLength(1);
  await phone.getByRole('button', { name: 'Cerrar' }).click();
  // With the session gone, closing leads to the login page; compare the test above in which a
  // signed-in phone returns to its home page.
  await expect(phone).toHaveURL(/\/login/);
});

test('whoever knows the PIN changes it; three wrong ones, whenever typed, remove Kelvo', async ({
  page,
  sandbox,
}) => {
  await openKelvoPhone(page, sandbox);
  const current = page.getByLabel('Clave actual');
  const change = page.getByRole('button', { name: 'Cambiar clave Kelvo' });
  // Waiting for the message makes sure that each guess has been judged before the next one is
  // typed.
  const enterWrongPin = async (wrong: string) => {
    await typeInto(current, wrong);
    await expect(page.getByText('El código ingresado es incorrecto')).toBeVisible();
  };

  await page.goto('/change-kelvo-password');
  await enterWrongPin(WRONG_PIN);
  // The same digits once more are no new guess.
  await current.press('Backspace');
  // Typing the last digit, '2', completes 111222 again. This leaves one counted guess; 111223
  // makes two, and the right PIN then still works.
  await enterWrongPin(WRONG_PIN.at(-1)!);
  await enterWrongPin('111223');
  await typeInto(current, KELVO_PIN);
  // A run of digits and a repeated digit each leave a rule marked as unmet, and the button stays
  // disabled.
  for (const weak of ['123456', '111111']) {
    await typeInto(page.getByLabel('Nueva clave'), weak);
    await expect(page.getByText('(no cumplido)')).toBeAttached();
    await expect(change).toBeDisabled();
  }
  await typeInto(page.getByLabel('Nueva clave'), '830617');
  await change.click();
  await expect(page.getByText('Tu Kelvo ha sido cambiado de forma exitosa')).toBeVisible();

  await page.goto('/change-kelvo-password');
  // The old PIN is a wrong one now. Two wrong guesses here, after two before the change, remove
  // nothing, so the change has started the count anew.
  await enterWrongPin(KELVO_PIN);
  await enterWrongPin(WRONG_PIN);
  await page.reload();
  // The third wrong guess, after a reload, is to block the device, and that request fails: the
  // customer sees an error and Kelvo is not yet removed.
  await sandbox.rule({ path: '/widgets/onboarding/block-device', status: 500 });
  await typeInto(current, '111223');
  await expect(page.getByText('No fue posible procesar tu solicitud.')).toBeVisible();
  await signIn(page);
  await page.goto('/home/unsubscribe-kelvo');
  await page.getByRole('link', { name: 'Cambiar Kelvo' }).click();
  // Even the right PIN no longer helps after three wrong ones; entering the page again completes
  // the removal that had failed.
  await typeInto(current, '830617');
  await expect(page.getByText('Por tu seguridad hemos dado de baja tu Kelvo.')).toBeVisible();
  await page.getByRole('button', { name: 'Activar nuevamente' }).click();
  await page.getByLabel('DNI azul').waitFor();
  await page.getByRole('button', { name: 'Volver' }).last().click();
  await page.getByRole('button', { name: 'Salir' }).click();
  await expect(page.getByRole('button', { name: 'Activar Kelvo' })).toBeVisible();
});

for (const platform of ['android', 'ios'] as const) {
  test(`only the word that it is gone takes Kelvo from a phone (${platform})`, async ({ page, sandbox }) => {
    await openKelvoPhone(page, sandbox, platform);
    const path = '/widgets/onboarding/get-device-status';
    // Reads the secrets as stored in the page at that moment. Removing Kelvo leaves an empty
    // object and not a missing entry, which `JSON.parse` could not read.
    const secrets = () => page.evaluate(() => JSON.parse(localStorage['phone.security.secrets']));
    // Four answers that do not say that the device is blocked, down to an empty one; after each of
    // them the secrets must still be there.
    for (const entries of [{ code: '99' }, { code: '00' }, { code: '07', status: 'R' }, {}]) {
      // Turns { code: '07', status: 'R' } into two name and value pairs, the form in which the
      // service answers; {} becomes an empty list.
      const contextData = Object.entries(entries).map(([nombreKey, valorKey]) => ({ nombreKey, valorKey }));
      await sandbox.rule({ path, body: { contextData } });
      await page.goto('/intro-kelvo');
      await expect(page.getByText('No fue posible procesar tu solicitud.')).toBeVisible();
      expect(await secrets()).toMatchObject({ valorFACTOR: 'valorPIN', ENROLLMENT: 'DEVICE_ACTIVE' });
    }
    // Status 'B' alone is the word that clears the phone, in contrast to 'R' above.
    await sandbox.rule({ path, body: { contextData: [{ nombreKey: 'status', valorKey: 'B' }] } });
    await page.goto('/intro-kelvo');
    await expect(page.getByRole('button', { name: 'Activar', exact: true })).toBeVisible();
    expect(await secrets()).toEqual({});
  });
}

test('a customer removes the phone that they have lost, once the bank has blocked it', async ({
  page,
  sandbox,
}) => {
  await signIn(page, '40125873');
  const remove = async () => {
    await page.goto('/home/unsubscribe-kelvo');
    await expect(page.getByText('Samsung Galaxy S21')).toBeVisible();
    await page.getByRole('button', { name: 'Dar de baja' }).click();
    await page.getByRole('button', { name: 'Desactivar' }).click();
  };
  // The answer arrives without an error but confirms nothing, so the phone must stay listed and
  // the customer be told to try again.
  await sandbox.rule({ path: '/widgets/onboarding/block-device', body: { contextData: [] } });
  await remove();
  await expect(
    page.getByText('No fue posible procesar tu solicitud. Por favor, vuelve a intentarlo más tarde.'),
  ).toBeVisible();
  // The rule above served for the first attempt alone; this one gets the sandbox's usual answer
  // and succeeds.
  await remove();
  await expect(page.getByRole('button', { name: 'Activar Kelvo' })).toBeVisible();
  await expect(page.getByText('Samsung Galaxy S21')).toBeHidden();
});

test('a customer who goes on while Kelvo loads is not fetched back when that fails', async ({
  page,
  sandbox,
}) => {
  await page.setViewportSize({ width: 1280, height: 800 });
  await signIn(page);
  await sandbox.rule({ path: '/cloud/documents/config/kelvo', held: true, status: 500 });
  // Started before the click and awaited later; a request sent at once could otherwise be missed.
  const asked = page.waitForRequest('**/config/kelvo');
  await page.getByRole('button', { name: 'Kelvo' }).click();
  // A promise and not yet an answer: awaiting it here would block, since the sandbox holds the
  // answer until `release`.
  const answer = (await asked).response();
  await page.getByRole('button', { name: 'Transferencias' }).click();
  await expect(page.getByRole('heading', { name: 'Transferencias' })).toBeVisible();
  await sandbox.release();
  // The failure must have reached the page before looking for a dialog, because the check for none
  // would pass at once while the answer is still held.
  await answer;
  await expect(page.getByRole('dialog')).toHaveCount(0);
  // The customer's next visit finds Kelvo all the same.
  await page.getByRole('button', { name: 'Kelvo' }).click();
  await expect(page.getByText('Activa tu Kelvo')).toBeVisible();
});

test('on a tablet, too, there are ways on from the pages outside the signed-in area', async ({
  page,
  sandbox,
}) => {
  await page.setViewportSize({ width: 1280, height: 800 });
  await openKelvoPhone(page, sandbox);
  await page.goto('/intro-kelvo');
  await page.getByRole('button', { name: 'Menú' }).click();
  await page.getByRole('button', { name: 'Ayuda' }).click();
  await page.getByRole('heading', { name: 'Preguntas Frecuentes' }).waitFor();
  // More than one Volver button can be on the page, and clicking a locator that matches several is
  // an error, so this step and the next name a position.
  await page.getByRole('button', { name: 'Volver' }).last().click();
  await page.waitForURL('**/intro-kelvo');
  await page.getByRole('button', { name: 'Volver' }).first().click();
  await page.waitForURL('**/login');
});

/** The hands of the phone's owner. */
interface SimulatedPhone {
  /**
   * Describes an object that the simulation puts on `window`. The functions run in the page reach
   * it through a cast, so the compiler does not notice if the two drift apart.
   */
  pause(): void;
  resume(): void;
  receive(message: object, tapped?: boolean): void;
  /** Opens the notification that came last. */
  tap?: () => void;
}
