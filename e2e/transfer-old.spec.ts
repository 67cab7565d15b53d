/*
 * Plays a customer who confirms transfers with a code sent by SMS, in a browser against a sandbox
 * that takes the bank's part. The tests sign in and fill the form through `open`, then go on with
 * `Continuar` and `Transferir`. Meanwhile `sandbox.rule` makes chosen requests fail, hang or lose
 * their answer, so a rule has to be in place before the tap that sends its request. What the page
 * says is checked on screen, and what really moved is read from the sandbox's entries, whose
 * amounts are in hundredths: 100.00 typed is 10_000 there.
 */
import { readFile } from 'node:fs/promises';
import type { Download, Page } from '@playwright/test';
import type { Sandbox } from './support/sandbox.ts';
import { expect, signIn, tapOnceDialogIsThere, test, typeInto, waitForRest } from './support/test.ts';

const SALARY = '3406628114';
const SAVINGS = '3406628122';

const next = (page: Page) => page.getByRole('button', { name: 'Continuar' });
/**
 * Names match on any part of the text by default, so without `exact` a longer label holding this
 * word would match too, and a tap on two matches fails.
 */
const transfer = (page: Page) => page.getByRole('button', { name: 'Transferir', exact: true });
const code = (page: Page) => page.getByLabel('Ingresa el código SMS');
const message = (page: Page) => page.locator('app-generic-modal');

/** Signs Diego in, who may not use the authorization widget. */
async function open(page: Page, kind: string): Promise<void> {
  await signIn(page, '001482936');
  await page.goto('/home/transfers');
  await page.getByRole('button', { name: kind }).click();
  await page.getByLabel('Cuenta de origen').selectOption(SALARY);
  await page.getByLabel('Enviar constancia a').fill('diego@correo.example');
}

/**
 * Leaves a form that is ready to send. The account is typed with spaces and has to arrive as
 * 3104872956, which the first test compares.
 */
async function openToOthers(page: Page): Promise<void> {
  await open(page, 'A otra cuenta');
  await page.getByLabel('Número cuenta de destino').fill('310 487 2956');
  await page.getByLabel('Número de documento').fill('45.871.236');
  await typeInto(page.getByLabel('Monto'), '100.00');
}

async function lastCode(sandbox: Sandbox): Promise<string> {
  // Throws when no SMS has been sent yet, so callers first wait for something on screen that shows
  // the code is out.
  return (await sandbox.messages()).filter(({ kind }) => kind === 'sms').at(-1)!.code!;
}

async function movements(sandbox: Sandbox) {
  // Keeps four fields, so that `toEqual` can compare whole entries without tripping over anything
  // else they carry.
  return (await sandbox.state()).entries.map(({ from, to, amount, kind }) => ({ from, to, amount, kind }));
}

test('an SMS code moves money once, and the receipt can be kept as a picture', async ({ page, sandbox }) => {
  await openToOthers(page);
  await page.getByLabel('Monto').clear();
  await expect(next(page)).toBeDisabled();
  await typeInto(page.getByLabel('Monto'), '100.00');

  await next(page).dblclick();
  await typeInto(code(page), '000000');
  await transfer(page).click();
  await expect(page.getByText('El código ingresado es incorrecto.')).toBeVisible();
  await closeMessage(page);

  // The wrong code has led back to `Continuar`. The field must show again before `lastCode` runs,
  // or it could pick up the code of the first attempt.
  await next(page).click();
  await expect(code(page)).toBeVisible();
  await typeInto(code(page), await lastCode(sandbox));
  await transfer(page).dblclick();
  await expect(page.getByText('Has transferido')).toContainText('S/ 100.00 desde tu Cuenta Sueldo');

  // The wait starts before the tap and is awaited after it; a download that begins sooner than the
  // listener would be missed.
  const download = page.waitForEvent('download');
  await page.getByRole('button', { name: 'Descargar comprobante' }).click();
  const picture = await readPicture(await download);
  expect(picture).toMatchObject({ name: 'voucher.png', width: 3 * 390 });
  // The right width alone would also fit a blank picture, which compresses to very little.
  expect(picture.bytes).toBeGreaterThan(50_000);

  await page.goBack();
  await expect(page).toHaveURL(/\/home\/transfers$/);
  expect(await movements(sandbox)).toEqual([
    { from: SALARY, to: '3104872956', amount: 10_000, kind: 'transfer' },
  ]);
});

test('an expired code is replaced, and money for another bank bears its fee', async ({ page, sandbox }) => {
  // Has to precede `open`: timers the page starts on the real clock would not move with
  // `fastForward`.
  await page.clock.install();
  await open(page, 'Cuenta de otro banco');
  const account = page.getByLabel('Número cuenta de destino');
  const hours = page.getByRole('button', { name: 'Ver horarios' });
  await account.pressSequentially('041');
  await hours.click();
  await page.locator('ion-modal').getByRole('button', { name: 'Aceptar' }).click();
  // Both an empty answer and a 500 make the account invalid, but only the 500 also opens a
  // message. Each rule is spent on one lookup, so the same number is accepted after the loop.
  // Emptying the field removes the error, which keeps the next round from passing on an old one.
  for (const answer of [{ body: null }, { status: 500 }]) {
    await sandbox.rule({ path: '/parameterhbk/bank', ...answer });
    await account.fill('04100312345678901234');
    await expect(page.getByText('Nº de cuenta CCI inválido')).toBeVisible();
    await expect(hours).toHaveCount(0);
    if (answer.status) await closeMessage(page);
    await account.fill('');
    await expect(page.getByText('Nº de cuenta CCI inválido')).toBeHidden();
  }
  await account.fill('04100312345678901234');
  await expect(page.getByLabel('Institución financiera')).toHaveValue('Banco Andino del Sur');
  await typeInto(page.getByLabel('Monto'), '100.00');
  await next(page).click();

  await expect(code(page)).toBeVisible();
  const expired = await lastCode(sandbox);
  await typeInto(code(page), expired);
  // The code is already typed in, so it is the minute gone by, not an empty field, that disables
  // the button.
  await page.clock.fastForward(60_000);
  await expect(transfer(page)).toBeDisabled();
  await sandbox.rule({ path: '/cashmanagement/interbanktransfer/resend', status: 500 });
  await page.getByRole('button', { name: 'Reenviar código' }).click();
  await closeMessage(page);
  await page.getByRole('button', { name: 'Reenviar código' }).click();
  // The countdown shows that the second request to resend went through; only then is the last SMS
  // the new one.
  await expect(page.getByText(/Tienes \d+ seg/)).toBeVisible();
  await typeInto(code(page), await lastCode(sandbox));
  await transfer(page).click();
  await expect(page.getByText('Has transferido')).toBeVisible();
  // The array must still match in length, so these are exactly two entries: 100.00 and a fee of
  // 1.50.
  expect(await movements(sandbox)).toMatchObject([
    { amount: 10_000, kind: 'transfer' },
    { amount: 150, kind: 'fee' },
  ]);
});

test('every refusal is told, as often as it comes', async ({ page, sandbox }) => {
  await openToOthers(page);
  const explained = {
    status: 400,
    body: { messages: ['{"Message":"La cuenta de destino está inactiva."}'] },
  };
  // The reason may come as JSON inside a string, or as a code that is a number or text, with
  // status 400 or without one. 737 stays last, because the lines after the loop look for the
  // remark it leaves at the amount.
  for (const [answer, text] of [
    [{ status: 500 }, 'En estos momentos no podemos atender tu solicitud'],
    [{ body: null }, 'Tu operación no pudo ser completada'],
    [explained, 'La cuenta de destino está inactiva.'],
    [{ status: 400, body: { code: 736 } }, 'El monto excede tu saldo disponible'],
    [{ body: { code: '737' } }, 'se aplica el ITF'],
  ] as const) {
    await sandbox.rule({ path: '/cashmanagement/transfertothirdparties/send', ...answer });
    await next(page).click();
    await expect(message(page)).toContainText(text);
    await closeMessage(page);
  }
  const refusedAmount = page.getByText('Saldo insuficiente. Aplica el ITF del 0.005%.');
  await expect(refusedAmount).toBeVisible();
  await next(page).click();
  await expect(code(page)).toBeVisible();
  // The remark does not block `Continuar`, and goes once the bank accepts the same amount.
  await expect(refusedAmount).toBeHidden();
});

test('a session that ends while the code is on its way tells only that', async ({ page, sandbox }) => {
  await openToOthers(page);
  await sandbox.rule({ path: '/cashmanagement/transfertothirdparties/send', held: true });
  await next(page).click();
  await sandbox.document('activeSessions/001482936', { hash: 'another device' });
  await expect(message(page)).toContainText('otro dispositivo');
  // Let go only now, so that the late answer arrives while the message about the other device is
  // open.
  await sandbox.release();
  await message(page).locator('.brand-button').first().click();
  // No other message stands in the way.
  await signIn(page, '001482936');
});

test('hasty taps move nothing that nobody has read, and nothing twice', async ({ page, sandbox }) => {
  await open(page, 'Entre mis cuentas');
  await page.getByLabel('Cuenta de destino').selectOption(SAVINGS);
  await typeInto(page.getByLabel('Monto'), '10.00');
  // Once the dialog has gone, a tap falls on the button behind it.
  await next(page).evaluate((button: HTMLButtonElement) => {
    // The timeout puts the tap after the handlers of the dismissal, and `click()` on the element
    // itself skips the checks Playwright makes before its own clicks.
    const tap = () => setTimeout(() => button.click());
    document.addEventListener('ionModalDidDismiss', tap, { once: true });
  });
  const tapped = tapOnceDialogIsThere(page);
  await next(page).click();
  await tapped;
  await waitForRest(page);
  await expect(transfer(page)).toBeEnabled();
  expect(await movements(sandbox)).toEqual([]);

  await transfer(page).click();
  await expect(page.getByText('Has transferido')).toContainText('S/ 10.00');
  await waitForRest(page);
  await expect(transfer(page)).toHaveCount(0);
  expect(await movements(sandbox)).toHaveLength(1);
});

test('a lost answer sends the customer to check the balance', async ({ page, sandbox }) => {
  await open(page, 'Entre mis cuentas');
  await page.getByLabel('Cuenta de destino').selectOption(SAVINGS);
  // The balance does not do for the second call, which the browser makes by itself.
  await typeInto(page.getByLabel('Monto'), '600.00');
  await next(page).click();
  await sandbox.rule({ path: '/cashmanagement/transferbetweenmyaccounts', drop: 'line' });
  await transfer(page).click();
  await expect(message(page)).toContainText('revisa si el monto a traspasar ya fue descontado de tu cuenta');
  await closeMessage(page);
  await page.getByLabel('Tus productos').waitFor();
  await page.goBack();
  await expect(page).toHaveURL(/\/home\/transfers$/);
  // The entry exists although the page never got its answer, which is why the customer is told to
  // look at the balance.
  expect(await movements(sandbox)).toHaveLength(1);
});

/**
 * Waits until the modal is gone, or the next tap could land on one that is still closing.
 */
async function closeMessage(page: Page): Promise<void> {
  await message(page).locator('.brand-button').first().click();
  await expect(message(page)).toHaveCount(0);
}

async function readPicture(download: Download) {
  const bytes = await readFile(await download.path());
  // A PNG holds its width as a big-endian number at byte 16, after 8 bytes of signature, 4 of
  // length and 4 of chunk name; 1170 reads 00 00 04 92.
  return { name: download.suggestedFilename(), bytes: bytes.length, width: bytes.readUInt32BE(16) };
}
