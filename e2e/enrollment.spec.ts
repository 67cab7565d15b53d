import type { Page } from '@playwright/test';
import type { Sandbox } from './support/sandbox.ts';
import { becomeKnown, enterCredentials, expect, signIn, test, typeInto } from './support/test.ts';

/** Forgot her password. */
const ANA = '45871236';
/** Lucero and Hugo have no password yet. The bank knows no phone of Hugo's. */
const LUCERO = '07364158';
const HUGO = '43276190';

const ACCOUNTS = '/enrollment/accountuserhb';
const sorry = /No se puede realizar tu solicitud|no podemos atender tu solicitud/;

const button = (page: Page, name: string) => page.getByRole('button', { name }).last();

async function enterDocument(page: Page, documentNumber: string): Promise<void> {
  await page.getByLabel('Número de documento').last().fill(documentNumber);
  await button(page, 'Continuar').click();
}

async function start(page: Page, documentNumber: string): Promise<void> {
  await page.goto('/enrollment');
  await enterDocument(page, documentNumber);
  await expect(page.getByText('Selecciona tu método de autenticación')).toBeVisible();
}

async function enterCode(page: Page, sandbox: Sandbox): Promise<void> {
  const sent = (await sandbox.messages()).at(-1);
  await typeInto(page.getByLabel('Código SMS'), sent!.code!);
  await button(page, 'Autorizar').click();
}

async function enterCard(page: Page, sandbox: Sandbox, documentNumber: string): Promise<void> {
  const { customers } = await sandbox.state();
  const [card] = customers.find((one) => one.documentNumber === documentNumber)!.cards;
  await page.getByLabel('Número de tarjeta').fill(card.number.replace(/.{4}(?=.)/g, '$& '));
  await typeInto(page.getByLabel('Pin de 4 dígitos'), card.pin);
  await button(page, 'Continuar').click();
}

async function choosePassword(page: Page, password: string): Promise<void> {
  await typeInto(page.getByLabel('Ingresa tu nueva contraseña'), password);
  await typeInto(page.getByLabel('Confirma tu nueva contraseña'), password);
  await page.getByLabel('He leído y acepto los').check();
}

test('who forgot the password proves herself by SMS, and signs in with a new one', async ({
  page,
  sandbox,
}) => {
  await page.goto('/login');
  await page.getByText('¿Necesitas crear o recuperar tu contraseña?').click();
  await page.waitForURL('**/enrollment');
  await enterDocument(page, ANA);
  await button(page, 'Código SMS').click();
  await typeInto(page.getByLabel('Código SMS'), '000000');
  await button(page, 'Autorizar').click();
  await expect(page.getByText('El código de seguridad no coincide con el enviado')).toBeVisible();
  await expect(page.getByLabel('Código SMS')).toBeFocused();
  await enterCode(page, sandbox);
  await expect(page.getByLabel('Ingresa tu nueva contraseña')).toBeFocused();

  await choosePassword(page, '121314');
  await expect(page.getByRole('status')).toHaveText(/^No cumplido: Tener combinaciones de números/);
  await expect(page.getByLabel('Ingresa tu nueva contraseña')).toHaveAttribute('aria-invalid');
  await expect(button(page, 'Cambiar contraseña')).toBeDisabled();
  await page.goBack();
  await expect(page.getByText('Perderás el progreso')).toBeVisible();
  await page.goBack();
  await expect(page.getByText('Perderás el progreso')).toBeHidden();
  await choosePassword(page, '274905');
  await button(page, 'Cambiar contraseña').dblclick();
  await expect(page.getByRole('heading', { name: '¡Felicidades!' })).toBeFocused();

  await button(page, 'Ingresar').click();
  await enterCredentials(page, ANA, '142536');
  await button(page, 'Ingresar').click();
  await expect(page.getByText('Usuario y contraseña no coinciden.')).toBeVisible();
  await signIn(page, ANA, '274905');
});

test("a pasted foreigner's card is not looked for as somebody else's DNI", async ({ page }) => {
  await page.goto('/enrollment');
  await page.getByLabel('Número de documento').click();
  // Its first eight digits are Ana Lucía's.
  await page.keyboard.insertText(`${ANA}9`);
  await expect(page.getByRole('radio', { name: 'Carné Extranjería' })).toBeChecked();
  await button(page, 'Continuar').click();
  await expect(page.getByText('Aún no eres parte de Riraz Zelmar')).toBeVisible();
});

test('a card and its PIN open the way to a first password, unless the bank blocks them', async ({
  page,
  sandbox,
}) => {
  await start(page, LUCERO);
  await button(page, 'Número de tarjeta').click();
  await expect(page.getByLabel('Pin de 4 dígitos')).toBeVisible();
  await page.goBack();
  await button(page, 'Número de tarjeta').click();
  const refusal = { messages: [JSON.stringify({ Code: 713, Message: '' })] };
  await sandbox.rule({ path: `${ACCOUNTS}/ValidatePinV2`, status: 400, body: refusal });
  await enterCard(page, sandbox, LUCERO);
  await expect(page.getByText('Acceso Bloqueado')).toBeVisible();
  await button(page, 'Salir').click();
  await page.waitForURL('**/login');

  await start(page, LUCERO);
  await button(page, 'Número de tarjeta').click();
  await enterCard(page, sandbox, LUCERO);
  await choosePassword(page, '274905');
  await button(page, 'Crear contraseña').click();
  await expect(page.getByText('¡Felicidades!')).toBeVisible();
  await button(page, 'Ingresar').click();
  await signIn(page, LUCERO, '274905');
});

test('a code lives for 60 seconds, and only a new one helps then', async ({ page, sandbox }) => {
  await page.clock.install();
  await start(page, ANA);
  await button(page, 'Código SMS').click();
  await expect(page.getByText(/^0\d:\d\d$/)).toBeVisible();
  await expect(button(page, 'Reenviar código')).toBeDisabled();
  await typeInto(page.getByLabel('Código SMS'), '000000');
  await button(page, 'Autorizar').click();
  const wrong = page.getByText('El código de seguridad no coincide con el enviado');
  await expect(wrong).toBeVisible();
  await page.clock.runFor(60_000);
  await button(page, 'Continuar con OTP SMS').click();
  await expect(wrong).toBeHidden();
  await expect(button(page, 'Autorizar')).toBeDisabled();
  await expect(page.getByLabel('Código SMS')).toBeDisabled();

  await button(page, 'Reenviar código').click();
  await expect(page.getByLabel('Código SMS')).toBeEnabled();
  await enterCode(page, sandbox);
  await expect(page.getByText('Crea una nueva contraseña de 6 dígitos')).toBeVisible();
  await page.clock.runFor(60_000);
  await expect(page.getByText('¿Sigues ahí?')).toBeHidden();
});

test('who has got too many codes gets no other one, and proves herself by her card', async ({
  page,
  sandbox,
}) => {
  await page.clock.install();
  await page.goto('/password-reset');
  await enterDocument(page, ANA);
  await button(page, 'Código SMS').click();
  await typeInto(page.getByLabel('Código SMS'), '123456');
  await page.clock.runFor(60_000);
  await button(page, 'Continuar con OTP SMS').click();
  await expect(page.getByLabel('Código SMS')).toHaveValue('');
  await typeInto(page.getByLabel('Código SMS'), '123456');
  await expect(button(page, 'Autorizar')).toBeDisabled();

  await sandbox.rule({ path: `${ACCOUNTS}/SendOTP`, body: { code: 2 } });
  await button(page, 'Reenviar código').click();
  await page.getByRole('button', { name: 'volver al inicio' }).waitFor();
  await button(page, 'Cerrar').click();
  await expect(page.locator('ion-modal')).toHaveCount(0);
  await expect(page.getByText('Has sobrepasado el límite de intentos.')).toBeVisible();
  await expect(button(page, 'Reenviar código')).toBeDisabled();
  await expect(button(page, 'Autorizar')).toBeDisabled();
  await page.getByText('otro método de autorización.').click();
  await button(page, 'Número de tarjeta').click();
  await enterCard(page, sandbox, ANA);
  await expect(page.getByText('Crea una nueva contraseña de 6 dígitos')).toBeVisible();
  const stepsWithoutMethod = await page.evaluate(
    'dataLayer.filter(([, , event]) => event?.step && !event.auth_method).map(([, , { step }]) => step)',
  );
  expect(stepsWithoutMethod).toEqual([
    'Step inicio crear recuperar clave',
    'step numero de DNI crear recuperar clave',
    'step boton continuar crear o recuperar clave',
    'step selecciona metodo de autorización',
    'step selecciona metodo de pin+pan',
  ]);
});

test('nothing that was under way for one person opens anything for the next', async ({ page, sandbox }) => {
  const answered = (path: string) => page.waitForResponse(`**${path}`);
  const leave = async () => {
    await button(page, 'Volver').click();
    await enterDocument(page, HUGO);
    await expect(page.getByText('Crear contraseña')).toBeVisible();
  };
  await start(page, ANA);
  for (const [method, path] of [
    ['Código SMS', `${ACCOUNTS}/SendOTP`],
    ['Número de tarjeta', `${ACCOUNTS}/registerkeyrsa`],
  ]) {
    await sandbox.rule({ path, held: true });
    const late = answered(path);
    await button(page, method).click();
    await sandbox.receive(path);
    await leave();
    await sandbox.release();
    await late;
    await expect(button(page, 'Número de tarjeta')).toBeEnabled();
    await expect(button(page, 'Código SMS')).toHaveCount(0);
    await button(page, 'Volver').click();
    await enterDocument(page, ANA);
  }

  // A face that is still being looked at.
  const face = '/widgets/onboarding/face';
  await sandbox.rule({ path: face, held: true });
  const late = answered(face);
  await button(page, 'Reconocimiento facial').click();
  await sandbox.receive(face);
  await button(page, 'Volver').click();
  await leave();
  await sandbox.release();
  await late;
  await expect(button(page, 'Reconocimiento facial')).toBeEnabled();
  await button(page, 'Reconocimiento facial').click();
  await choosePassword(page, '274905');
  await button(page, 'Crear contraseña').click();
  await expect(page.getByText('¡Felicidades!')).toBeVisible();
  const passwords = (await sandbox.state()).customers.map((one) => [one.documentNumber, one.password]);
  expect(Object.fromEntries(passwords)).toMatchObject({ [ANA]: '142536', [HUGO]: '274905' });
});

test('whatever does not reach the bank, the customer hears of it and can try again', async ({
  page,
  sandbox,
}) => {
  const failOnce = async (path: string, name: string, act = () => button(page, name).click()) => {
    await sandbox.rule({ path, drop: 'request' });
    await act();
    await expect(page.getByText(sorry)).toBeVisible();
    await button(page, 'Reintentar').click();
    await expect(page.getByText(sorry)).toBeHidden();
  };
  await page.goto('/enrollment');
  await failOnce(`${ACCOUNTS}/validate`, '', () => enterDocument(page, ANA));
  await failOnce(`${ACCOUNTS}/onoff`, 'Continuar');
  await button(page, 'Continuar').click();

  await failOnce('/widgets/onboarding/bundle.js', 'Reconocimiento facial');
  await failOnce(`${ACCOUNTS}/registerkeyrsa`, 'Número de tarjeta');
  await button(page, 'Número de tarjeta').click();
  await failOnce(`${ACCOUNTS}/ValidatePinV2`, '', () => enterCard(page, sandbox, ANA));
  // The key may have been the trouble.
  await failOnce(`${ACCOUNTS}/registerkeyrsa`, 'Continuar');
  await button(page, 'Volver').click();

  await failOnce(`${ACCOUNTS}/SendOTP`, 'Código SMS');
  await button(page, 'Código SMS').click();
  await expect(page.getByLabel('Código SMS')).toBeVisible();
  await failOnce(`${ACCOUNTS}/ValidateOTP`, '', () => enterCode(page, sandbox));
  await button(page, 'Autorizar').click();
  await choosePassword(page, '274905');
  await failOnce('/keyboard/get', 'Cambiar contraseña');
  await failOnce(`${ACCOUNTS}/update`, 'Cambiar contraseña');

  // An answer that got lost: the password is the new one, and the bank is done with this customer.
  await sandbox.rule({ path: `${ACCOUNTS}/update`, drop: 'answer' });
  await button(page, 'Cambiar contraseña').click();
  await button(page, 'Reintentar').click();
  await button(page, 'Cambiar contraseña').click();
  await expect(page.getByText('¡Ya te encuentras registrado!')).toBeVisible();
  await button(page, 'Ingresar').click();
  await page.waitForURL('**/login');
  await signIn(page, ANA, '274905');
});

test('whoever never got a password does not read that they have one', async ({ page, sandbox }) => {
  const create = `${ACCOUNTS}/contactdetail/newuser/createperson`;
  const update = `${ACCOUNTS}/update`;
  const sessionOver = { messages: [JSON.stringify({ Code: 620, Message: '' })] };
  for (const [customer, name, path, failure] of [
    [LUCERO, 'Crear contraseña', create, { path: '/keyboard/get', drop: 'request' }],
    [ANA, 'Cambiar contraseña', update, { path: update, body: { code: 2 } }],
  ] as const) {
    await start(page, customer);
    await button(page, 'Número de tarjeta').click();
    await enterCard(page, sandbox, customer);
    await choosePassword(page, '274905');
    await sandbox.rule(failure);
    await button(page, name).click();
    await button(page, 'Reintentar').click();
    await sandbox.rule({ path, status: 400, body: sessionOver });
    await button(page, name).click();
    await expect(page.getByText('La sesión ha caducado')).toBeVisible();
  }
});

test('a phone offers what it can do, greets nobody else, and has its back button again', async ({
  context,
  sandbox,
}) => {
  const first = await context.newPage();
  await first.goto('/login?phone=android');
  await signIn(first, ANA);
  await first.getByRole('button', { name: '¡Si!' }).waitFor();
  await becomeKnown(first);
  await first.close();

  const page = await context.newPage();
  const pressBack = () => page.evaluate(() => document.dispatchEvent(new Event('backbutton')));
  const swipeBack = async () => {
    await page.mouse.move(5, 400);
    await page.mouse.down();
    await page.mouse.move(350, 400, { steps: 10 });
    await page.mouse.up();
  };
  await page.goto('/login?phone=android');
  await expect(page.getByText('Hola Ana Lucía')).toBeVisible();
  await page.getByText('¿Olvidaste tu contraseña?').click();
  await page.waitForURL('**/enrollment');
  await sandbox.rule({ path: `${ACCOUNTS}/onoff`, body: { biometria: 1, pinPan: 0, sms: 1, smsPan: 1 } });
  await enterDocument(page, HUGO);
  await expect(page.getByText('No se encuentra método de autenticación disponible')).toBeVisible();
  await pressBack();
  await expect(page.locator('ion-modal')).toHaveCount(0);
  await pressBack();
  await swipeBack();
  await button(page, 'Continuar').click();
  await expect(button(page, 'Número de tarjeta')).toBeVisible();
  await expect(button(page, 'Reconocimiento facial')).toHaveCount(0);
  await button(page, 'Número de tarjeta').click();
  await page.getByLabel('Número de tarjeta').waitFor();
  await button(page, 'Volver').click();
  await expect(page.getByText('Selecciona tu método de autorización')).toBeVisible();
  await button(page, 'Número de tarjeta').click();
  await enterCard(page, sandbox, HUGO);
  await choosePassword(page, '274905');
  await button(page, 'Crear contraseña').click();
  await button(page, 'Ingresar').click();
  await page.waitForURL('**/login');
  await expect(page.getByLabel('Número de documento')).toBeVisible();
  await page.getByRole('link', { name: 'emergencias' }).click();
  await expect(page.locator('app-emergency')).toHaveClass(/can-go-back/);
  await pressBack();
  await page.waitForURL('**/login');
});

test('the fingerprint repeats no password that may have been replaced', async ({ context, sandbox }) => {
  const first = await context.newPage();
  await first.goto('/login?phone=android');
  await signIn(first);
  await first.getByRole('button', { name: '¡Si!' }).click();
  await expect(first.locator('ion-modal')).toHaveCount(0);
  await becomeKnown(first);
  await first.close();

  const page = await context.newPage();
  await page.goto('/login?phone=android');
  await page.getByText('¿Necesitas recuperar tu contraseña?').click();
  await page.waitForURL('**/enrollment');
  await enterDocument(page, ANA);
  await button(page, 'Código SMS').click();
  await page.getByLabel('Código SMS').waitFor();
  await enterCode(page, sandbox);
  const secrets = async () => JSON.parse(await page.evaluate(() => localStorage['phone.secrets']));
  const kept = await secrets();
  expect(JSON.stringify(kept)).toContain('hashCodes');
  await choosePassword(page, '142536');
  await button(page, 'Cambiar contraseña').click();
  await button(page, 'Aceptar').click();
  expect(await secrets()).toEqual(kept);

  // Whoever leaves before the answer is here may have the new one.
  await choosePassword(page, '274905');
  await sandbox.rule({ path: '/keyboard/get', held: true });
  await button(page, 'Cambiar contraseña').click();
  await page.getByRole('link', { name: 'Volver al login' }).click();
  await expect(page.getByRole('heading', { name: 'Hola Ana Lucía' })).toBeVisible();
  await expect(page.getByLabel('Contraseña', { exact: true })).toBeVisible();
});

test('wide screens send the customer to a phone, and back to the sign-in', async ({ page }) => {
  await page.setViewportSize({ width: 1280, height: 800 });
  for (const route of ['/enrollment', '/password-reset']) {
    await page.goto(route);
    await expect(page.getByRole('img', { name: route })).toBeVisible();
    await expect(page.getByLabel('Número de documento')).toBeHidden();
    await page.getByRole('link', { name: 'Volver a' }).click();
    await page.waitForURL('**/login');
  }
});
