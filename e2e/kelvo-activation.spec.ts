/*
 * Tests of how a phone is given Kelvo, loses it and changes its PIN. An activation passes through
 * identity, photos and PIN, and the helpers cover these stages in that order: proveIdentity,
 * photographDni, createPin. A simulated phone on the window object supplies camera, notification
 * permission and pausing, and the tests steer it from outside. Whether a phone may approve is read
 * from the sandbox and not just from the page.
 */
import type { Page } from '@playwright/test';
import { askForTransfer, KELVO_PIN, openKelvoPhone } from './support/kelvo-phone.ts';
import type { Sandbox } from './support/sandbox.ts';
import { expect, signIn, test, typeInto } from './support/test.ts';

/**
 * Base path of the calls to the provider that checks identity; the name of a step is added to fail
 * one of them or to see whether it was sent.
 */
const step = '/widgets/onboarding/step';
const done = '¡Listo! tu Kelvo quedó activo';

/** The hands of the phone's owner. */
interface SimulatedPhone {
  /**
   * How the next picture ends. The setting serves one picture, after which the phone goes back to
   * 'ok'.
   */
  capture: 'ok' | 'cancel' | 'blank' | 'broken';
  notifications: PermissionState;
  /**
   * The app going to the background and coming back; leaveAppForLong calls them as a pair.
   */
  pause(): void;
  resume(): void;
}

/**
 * The stretch for somebody who is not signed in, from the intro page to the photos. A customer
 * with a session skips the password, so those tests call chooseDni alone.
 */
async function proveIdentity(page: Page): Promise<void> {
  await page.getByRole('button', { name: 'Activar' }).click();
  await enterPassword(page);
  await chooseDni(page);
}

async function enterPassword(page: Page, password = '142536'): Promise<void> {
  await page.getByLabel('DNI').fill('45871236');
  await typeInto(page.getByLabel('Clave de ingreso'), password);
  await page.getByRole('button', { name: 'Continuar' }).click();
}

async function chooseDni(page: Page): Promise<void> {
  await page.getByLabel('DNI azul').check();
  await page.getByLabel('Acepto los').check();
  await page.getByRole('button', { name: 'Continuar' }).click();
}

async function photographDni(page: Page): Promise<void> {
  // Checks in passing that the focus moves to the heading of the new step, which is what tells a
  // screen reader's user that the page has changed.
  await expect(page.getByRole('heading', { name: 'Fotografía tu DNI', level: 1 })).toBeFocused();
  await page.getByRole('button', { name: 'Tomar foto frontal' }).click();
  await page.locator('ion-modal').getByRole('button', { name: 'Continuar' }).click();
}

/**
 * Begins at the notice before the selfie, takes that picture and goes on to the PIN. The preceding
 * step must therefore have ended with the photos of the DNI accepted.
 */
async function createPin(page: Page): Promise<void> {
  await page.getByRole('button', { name: '¡Entendido!' }).click();
  await page.getByRole('button', { name: 'Clave Kelvo' }).click();
  await typeInto(page.getByLabel('Clave', { exact: true }), KELVO_PIN);
  await typeInto(page.getByLabel('Confirmar clave'), KELVO_PIN);
  await page.getByRole('button', { name: 'Crear Kelvo' }).click();
}

/** From here on, the phone's keyboard is open while a field has the focus, and takes the room of the page's button. */
function showKeyboard(page: Page): Promise<void> {
  // The listeners live in the current document and are lost at the next goto, so this is called
  // after the page under test has been opened.
  return page.evaluate(() => {
    document.addEventListener('focusin', ({ target }) => {
      if ((target as Element).matches('[inputmode]')) dispatchEvent(new Event('keyboardWillShow'));
    });
    // Going from one field to the next sends a hide and then a show, as the focus leaves the first
    // before it enters the second.
    document.addEventListener('focusout', () => dispatchEvent(new Event('keyboardWillHide')));
  });
}

function setPhone(page: Page, settings: Partial<SimulatedPhone>): Promise<void> {
  // The function runs in the browser, so the settings are handed over as an argument and have to
  // be plain data; pause and resume can not be replaced this way. The page must be loaded, or
  // there is no phone to change.
  return page.evaluate((changes) => {
    Object.assign((window as unknown as { phone: SimulatedPhone }).phone, changes);
  }, settings);
}

/** Half a minute in the phone's settings. */
async function leaveAppForLong(page: Page, change?: Partial<SimulatedPhone>): Promise<void> {
  // The order is that of real life: the app is paused, the permission changes, time passes, and
  // the app comes back to find it. The test has to install the clock beforehand, since the 30,000
  // milliseconds are skipped and not waited for.
  await page.evaluate(() => (window as unknown as { phone: SimulatedPhone }).phone.pause());
  if (change) await setPhone(page, change);
  await page.clock.fastForward(30_000);
  await page.evaluate(() => (window as unknown as { phone: SimulatedPhone }).phone.resume());
}

/** The phone that the bank asks for Ana's approval. */
async function findAuthorizer(sandbox: Sandbox): Promise<{ uuidDevice: string } | undefined> {
  // Asks the sandbox directly, so that the page has no say in the answer.
  const answer = await fetch(`${sandbox.url}/cloud/documents/notificationTokens/C-45871236`);
  const text = await answer.text();
  // An empty answer can not be parsed and means that nothing is stored: undefined. A stored record
  // may also hold null for the phone, so the two cases stay distinct for the caller.
  return text ? JSON.parse(text).currentTokenKelvo : undefined;
}

/** Takes a Tiramo without leaving the running app. */
async function borrow(page: Page, sandbox: Sandbox): Promise<void> {
  // Several buttons on the screen may share a name, a page's and a dialog's for instance; the last
  // one in the document is taken.
  const press = (name: string) => page.getByRole('button', { name, exact: true }).last().click();
  await signIn(page);
  await press('No, gracias');
  await press('Solicitar');
  await page.getByLabel('Nº de cuotas').selectOption('12 cuotas');
  await press('Simular');
  await press('Continuar sin el seguro');
  await press('Continuar');
  await page.getByRole('radio', { name: 'Cuenta Sueldo' }).check();
  await press('Continuar');
  await press('SMS');
  // The field appears before the messages are read, so that the code has been sent by then. Older
  // messages may hold codes too, hence the search from the end.
  await page.getByLabel('Código').waitFor();
  const { code } = (await sandbox.messages()).findLast((message) => message.code)!;
  await typeInto(page.getByLabel('Código'), code!);
  await press('Transferir');
  await expect(page.getByText('Realizaste un')).toBeVisible();
}

test('a phone gets Kelvo with password, DNI, selfie and a PIN that is hard to guess', async ({
  page,
  sandbox,
}) => {
  await page.goto('/intro-kelvo?phone=android');
  await proveIdentity(page);
  // A message that arrives in the middle of the activation must not lead away from it.
  await sandbox.push('45871236', { title: 'Estás activando Kelvo' });
  await photographDni(page);
  await page.getByRole('button', { name: '¡Entendido!' }).click();
  await expect(page.getByRole('progressbar', { name: 'Avance' })).toHaveAttribute('aria-valuenow', '4');
  await page.getByRole('button', { name: 'Clave Kelvo' }).dblclick();
  await showKeyboard(page);

  const create = page.getByRole('button', { name: 'Crear Kelvo' });
  // Each PIN breaks one rule. The assertion takes a single list item, so it would also fail if a
  // second rule were reported as unmet.
  for (const [pin, rule] of [
    ['123456', 'Sin números consecutivos (ej: 123456).'],
    ['111111', 'Sin números iguales (ej: 111111).'],
  ]) {
    await typeInto(page.getByLabel('Clave', { exact: true }), pin);
    await typeInto(page.getByLabel('Confirmar clave'), pin);
    await expect(page.getByRole('listitem').filter({ hasText: '(no cumplido)' })).toContainText(rule);
    await expect(create).toBeDisabled();
  }
  await typeInto(page.getByLabel('Clave', { exact: true }), KELVO_PIN);
  await typeInto(page.getByLabel('Confirmar clave'), KELVO_PIN);
  await create.click();
  await expect(page.getByRole('heading', { name: done })).toBeVisible();
  const authorizer = await findAuthorizer(sandbox);
  expect(authorizer).toMatchObject({ isAuthorizer: true });

  await page.getByRole('button', { name: 'Ir al Inicio' }).click();
  await page.waitForURL('**/login');
  await borrow(page, sandbox);
  const payout = (await sandbox.calls()).find(({ path }) => path.endsWith('disbursement-automatic'));
  // The loan was taken in the same running app, without a reload, and must already name the device
  // registered a moment ago.
  expect(payout?.body).toMatchObject({ uuidDevice: authorizer?.uuidDevice });

  // A fresh load has to find the activation too, so it is not held just in memory.
  await page.goto('/intro-kelvo');
  await expect(page.getByRole('heading', { name: 'Kelvo activo!' })).toBeVisible();
});

test('Kelvo moves to a new phone, and back, but not without the password', async ({
  page: phone,
  browser,
  sandbox,
}) => {
  await openKelvoPhone(phone, sandbox);
  // A page made this way has its own storage, so it knows nothing of the first phone and can play
  // a second one against the same sandbox.
  const newPhone = await browser.newPage({ baseURL: sandbox.url });
  const move = newPhone.getByRole('button', { name: 'Activar en este teléfono' });
  await newPhone.goto('/intro-kelvo?phone=ios');
  await newPhone.getByRole('button', { name: 'Activar' }).click();
  // One digit off. The focus returns to the field, so the right password can be typed straight
  // from the keyboard.
  await enterPassword(newPhone, '142537');
  await expect(newPhone.getByText('Contraseña incorrecta')).toBeVisible();
  await expect(newPhone.getByLabel('Clave de ingreso')).toBeFocused();
  await newPhone.keyboard.type('142536');
  await newPhone.keyboard.press('Enter');
  // After the password the page tells that Kelvo lives on another phone, and moving it takes a
  // press of its own.
  await move.click();
  await chooseDni(newPhone);
  await photographDni(newPhone);
  await createPin(newPhone);
  await expect(newPhone.getByRole('heading', { name: done })).toBeVisible();
  const authorizer = await findAuthorizer(sandbox);

  await phone.goto('/intro-kelvo');
  await phone.getByRole('button', { name: 'Activar en este teléfono' }).click();
  await phone.getByLabel('DNI').waitFor();
  // The press alone has changed nothing: while the DNI and password are still being asked for, the
  // new phone remains the one that approves.
  expect(await findAuthorizer(sandbox)).toEqual(authorizer);
  await enterPassword(phone);
  await chooseDni(phone);
  await photographDni(phone);
  await createPin(phone);
  await expect(phone.getByRole('heading', { name: done })).toBeVisible();
  await newPhone.goto('/intro-kelvo');
  // The new phone has lost Kelvo by the move back, and offers to fetch it again.
  await expect(move).toBeVisible();
});

test('whoever has forgotten their PIN has all tries at the next one', async ({ page, sandbox }) => {
  await openKelvoPhone(page, sandbox);
  const enterPin = async (pin: string) => {
    await typeInto(page.getByLabel('Clave actual'), pin);
    await expect(page.getByText('El código ingresado es incorrecto')).toBeVisible();
  };
  await page.goto('/change-kelvo-password');
  // Two failed tries against the first PIN, then Kelvo is removed and set up anew.
  await enterPin('111222');
  await enterPin('111223');
  await page.goto('/intro-kelvo');
  await page.getByRole('button', { name: 'Menú' }).click();
  await page.getByRole('button', { name: 'Dar de baja' }).click();
  await page.getByRole('button', { name: 'Desactivar' }).click();
  await page.getByText('tu Kelvo fue dado de baja').waitFor();
  await page.goto('/intro-kelvo');
  await proveIdentity(page);
  await photographDni(page);
  await createPin(page);
  await page.getByRole('heading', { name: done }).waitFor();

  await page.goto('/change-kelvo-password');
  await page.getByLabel('Clave actual').waitFor();
  await showKeyboard(page);
  // The third wrong entry counted from the start, but the first against the new PIN. The correct
  // PIN right after it still works, so the earlier two were not carried over.
  await enterPin('111222');
  await typeInto(page.getByLabel('Clave actual'), KELVO_PIN);
  await typeInto(page.getByLabel('Nueva clave'), '830617');
  await page.getByRole('button', { name: 'Cambiar clave Kelvo' }).click();
  await expect(page.getByText('Tu Kelvo ha sido cambiado de forma exitosa')).toBeVisible();
});

test('a phone has one Kelvo: when the next customer begins, the bank no longer asks there for the first', async ({
  page,
  sandbox,
}) => {
  await openKelvoPhone(page, sandbox);
  await signIn(page, '47203915');
  await page.goto('/home/unsubscribe-kelvo');
  await page.getByRole('button', { name: 'Activar Kelvo' }).click();
  await chooseDni(page);
  await page.getByRole('button', { name: 'Tomar foto frontal' }).waitFor();
  // Read at the photos, long before the second activation is finished: the first customer's
  // registration is gone as soon as another begins. It is null, meaning that the record is there
  // and names no phone.
  expect(await findAuthorizer(sandbox)).toBeNull();
});

test('an activation begun in the middle of a transfer outlives half a minute in the settings', async ({
  page,
}) => {
  // Installed before the first page, so that the app's timers run on the clock that is later moved
  // forward.
  await page.clock.install();
  await page.goto('/login?phone=android');
  await signIn(page);
  await page.getByRole('button', { name: 'No, gracias' }).click();
  await askForTransfer(page);
  await page.getByRole('button', { name: 'Activar Token Digital' }).click();
  await chooseDni(page);
  // The app with the open transfer stays in the document beneath the activation; the customer
  // could not return to it otherwise.
  await expect(page.locator('app-main')).toBeAttached();
  await page.getByRole('button', { name: 'Tomar foto frontal' }).waitFor();
  // Leaves at the photos, where a real phone might send its owner to the camera's settings. The
  // steps after it show that neither the session nor the progress was dropped.
  await leaveAppForLong(page);
  await photographDni(page);
  await createPin(page);
  await expect(page.getByRole('heading', { name: done })).toBeVisible();
});

test('whoever asks for Kelvo in the middle of a transfer, and thinks again, goes on with it', async ({
  page,
  sandbox,
}) => {
  // Without slides there is no gesture either.
  await page.emulateMedia({ reducedMotion: 'no-preference' });
  await page.goto('/login?phone=ios');
  await signIn(page);
  await page.getByRole('button', { name: 'No, gracias' }).click();
  await askForTransfer(page);
  await page.getByRole('button', { name: 'Activar Token Digital' }).click();
  await page.getByLabel('DNI azul').waitFor();
  // Covered but not removed, so the half-made transfer is kept.
  await expect(page.locator('app-main')).toBeHidden();
  // The provider would get the token of their session.
  expect((await sandbox.calls()).filter(({ path }) => path.startsWith(step))).toEqual([]);
  // A thumb that slips from the edge.
  await page.mouse.move(5, 400);
  await page.mouse.down();
  // A swipe from 5 to 350 is the gesture that goes back a page. The buttons that follow are those
  // of the activation, so it must still be open afterwards.
  await page.mouse.move(350, 400, { steps: 10 });
  await page.mouse.up();
  await page.getByRole('button', { name: 'Volver' }).last().click();
  await page.getByRole('button', { name: 'Salir' }).click();
  // Back at the same transfer, which can now be approved by SMS instead.
  await page.getByRole('button', { name: 'SMS' }).click();
  await expect(page.getByLabel('Código')).toBeVisible();
});

test('the bank refuses the activation at its end: this phone approves nothing', async ({ page, sandbox }) => {
  // The refusal comes in an answer that otherwise announces the end of the enrolment; it is the
  // code within contextData that decides. Seeing the event alone, the app would report success.
  await sandbox.rule({
    path: `${step}/SISTEMA`,
    body: { evento: 'FINISHENROLLMENT', contextData: [{ nombreKey: 'code', valorKey: '05' }] },
  });
  await page.goto('/intro-kelvo?phone=ios');
  await proveIdentity(page);
  await photographDni(page);
  await createPin(page);
  await page.getByText('en estos momentos no podemos atender tu solicitud').waitFor();
  await page.getByRole('button', { name: 'Cerrar' }).click();
  await page.waitForURL('**/login');
  // Accepts undefined as well as null: it does not matter whether a record exists, as long as it
  // names no phone.
  expect(await findAuthorizer(sandbox)).toBeFalsy();
  await page.goto('/intro-kelvo');
  await expect(page.getByRole('button', { name: 'Activar' })).toBeVisible();
});

test('a phone that can not be registered for requests is no success yet', async ({ page, sandbox }) => {
  await page.goto('/intro-kelvo?phone=android');
  await proveIdentity(page);
  await photographDni(page);
  const path = '/cloud/documents/notificationTokens/C-45871236';
  // Set after the photos, so that the failure meets the registration that follows the PIN. Both
  // ways of writing the record fail, and the limited count lets the retry succeed.
  for (const method of ['PUT', 'PATCH']) await sandbox.rule({ path, method, times: 2, status: 500 });
  await createPin(page);
  await expect(page.getByText('Aún no podemos enviar a este teléfono')).toBeVisible();
  // Without registration the bank's requests would not reach this phone, so announcing success
  // here would mislead.
  await expect(page.getByRole('heading', { name: done })).toHaveCount(0);
  await page.getByRole('button', { name: 'Volver a intentar' }).click();
  await expect(page.getByRole('heading', { name: done })).toBeFocused();
  expect(await findAuthorizer(sandbox)).toMatchObject({ isAuthorizer: true });
});

test('without any configuration of Kelvo, a PIN has to be as hard to guess', async ({ page, sandbox }) => {
  // Takes the settings away before the page is opened. This leads to a PIN page with other labels,
  // which is why the fields are filled by a helper of their own below.
  await sandbox.document('config/kelvo', { initiatives: null });
  await page.goto('/intro-kelvo?phone=android');
  await proveIdentity(page);
  await photographDni(page);
  await page.getByRole('button', { name: '¡Entendido!' }).click();
  await page.getByRole('button', { name: 'Clave Kelvo' }).click();
  await expect(page.getByRole('heading', { name: '¡Paso final! Crea tu clave Kelvo' })).toBeFocused();
  const enter = async (pin: string, repeatPin: string) => {
    await typeInto(page.getByLabel('Crea un Kelvo de 6 dígitos'), pin);
    await typeInto(page.getByLabel('Repite tu Kelvo para confirmar'), repeatPin);
  };
  const create = page.getByRole('button', { name: 'Crear Kelvo' });
  await enter('111111', '111111');
  await expect(create).toBeDisabled();
  // A good PIN with a different repetition: the strength is no longer the obstacle, and the button
  // is still disabled.
  await enter(KELVO_PIN, '274906');
  await expect(page.getByText('El Kelvo de confirmación no coincide')).toBeVisible();
  await expect(create).toBeDisabled();
  await enter(KELVO_PIN, KELVO_PIN);
  await create.click();
  await expect(page.getByRole('heading', { name: done })).toBeVisible();
});

test('pictures: closing the camera costs nothing, unreadable ones are taken anew, a broken camera ends it', async ({
  page,
  sandbox,
}) => {
  await page.goto('/intro-kelvo?phone=android');
  await proveIdentity(page);
  // Waits for the button first, because the setting must not be used up by an earlier step. The
  // wait at the end makes sure that this picture was taken before the test goes on.
  const capture = async (button: string, end: SimulatedPhone['capture']) => {
    await page.getByRole('button', { name: button }).waitFor();
    await setPhone(page, { capture: end });
    await page.getByRole('button', { name: button }).click();
    // The phone takes the next picture well.
    await page.waitForFunction(() => (window as unknown as { phone: SimulatedPhone }).phone.capture === 'ok');
  };
  await capture('Tomar foto frontal', 'cancel');
  // The button was there again right after the cancelled picture. The blank one leads to a notice,
  // which has to be accepted first.
  await capture('Tomar foto frontal', 'blank');
  await page.getByText('Tenemos problemas leyendo tu DNI').waitFor();
  await page.getByRole('button', { name: 'Aceptar' }).click();

  // The provider may find fault with the photos, too.
  await sandbox.rule({
    path: `${step}/MobileFinalAnalizeDNI`,
    body: { evento: 'InvalidRequest', code: 'FC05' },
  });
  await photographDni(page);
  await page.getByRole('button', { name: 'Aceptar' }).click();
  await page.locator('ion-modal').getByRole('button', { name: 'Continuar' }).click();

  // This button opens the camera for the selfie. A broken camera can not be mended by trying
  // again, so the activation stops, and no selfie is sent.
  await capture('¡Entendido!', 'broken');
  await page.getByText('en estos momentos no podemos atender tu solicitud').waitFor();
  const selfies = (await sandbox.calls()).filter(({ path }) => path === `${step}/MobileFinalMatchFace`);
  expect(selfies).toEqual([]);
});

test('allowing notifications leads on to the activation only for who has asked for it', async ({ page }) => {
  await page.clock.install();
  await page.goto('/login?phone=android');
  // The phone is part of the loaded page, so a page is opened first for the setting to act on.
  await setPhone(page, { notifications: 'denied' });
  await page.goto('/intro-kelvo');
  const activate = page.getByRole('button', { name: 'Activar', exact: true });
  await activate.waitFor();
  // Permission is given during an absence, but nobody has pressed the button yet, so the page
  // stays where it is. It is then withdrawn, to start the second part from the same state.
  await leaveAppForLong(page, { notifications: 'granted' });
  await leaveAppForLong(page, { notifications: 'denied' });
  await expect(page).toHaveURL(/intro-kelvo/);

  await activate.click();
  await page.locator('ion-modal').getByRole('button', { name: 'Activar' }).click();
  // The same change as before, this time after the customer asked to activate, so the return to
  // the app leads on to the DNI.
  await leaveAppForLong(page, { notifications: 'granted' });
  await expect(page.getByLabel('DNI')).toBeVisible();
});
