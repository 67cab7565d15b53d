import type { Page } from '@playwright/test';
import type { Sandbox } from './support/sandbox.ts';
import { expect, openFromMenu, signIn, test, typeInto } from './support/test.ts';

const SOFIA = '44081673';
const KWANTA = '/financialsoffers/kwanta';

const button = (page: Page, name: string) => page.getByRole('button', { name, exact: true });
const code = (page: Page) => page.getByLabel('Código SMS');
const opening = (page: Page) => page.getByRole('checkbox', { name: 'Autorizo a Riraz Zelmar' });

async function open(page: Page): Promise<void> {
  await signIn(page, SOFIA);
  await button(page, 'Solicitar').click();
  await page.waitForURL('**/home/kwanta');
}

async function choose(page: Page, amount: string): Promise<void> {
  await page.locator('app-promotionals button', { hasText: amount }).click();
  await button(page, 'Continuar').first().click();
}

async function askForCode(page: Page): Promise<void> {
  await choose(page, '5,400');
  await opening(page).check();
  await button(page, 'Continuar').last().click();
  await expect(page.getByText(/Tienes \d+ seg/)).toBeVisible();
  await expect(code(page)).toBeFocused();
}

async function enterCode(page: Page, sandbox: Sandbox): Promise<void> {
  await typeInto(code(page), (await sandbox.messages()).at(-1)!.code!);
}

async function callsTo(sandbox: Sandbox, name: string) {
  return (await sandbox.calls()).filter(({ path }) => path === `${KWANTA}/${name}`);
}

test('a ready-made Kwanta is taken once, with the right code', async ({ page, sandbox }) => {
  await page.clock.install({ time: '2026-12-23T15:44:00-05:00' });
  await open(page);
  await page.clock.setFixedTime('2026-12-23T15:45:00-05:00');
  await askForCode(page);
  await expect(page.getByText('Tienes 15:00 min para confirmar estas condiciones')).toBeAttached();

  const take = button(page, 'Abonar Kwanta');
  await typeInto(code(page), '12345');
  await expect(take).toBeDisabled();
  const [{ code: right }] = await sandbox.messages();
  await typeInto(code(page), right === '111111' ? '222222' : '111111');
  await take.click();
  await expect(page.getByText('El código es incorrecto.')).toBeVisible();
  await expect(code(page)).toHaveValue('');

  await sandbox.rule({ path: `${KWANTA}/register-requisitionV2`, held: true });
  await enterCode(page, sandbox);
  await take.dblclick();
  await expect(button(page, 'Cancelar').last()).toBeDisabled();
  await sandbox.release();
  await expect(page.getByRole('heading', { name: '¡Gracias Sofía!' })).toBeVisible();
  await expect(page.getByText('Aceptación de tu Kwanta de')).toContainText(
    'S/ 5,400.00 en 12 cuotas exitoso.',
  );
  const { entries } = await sandbox.state();
  expect(entries.map(({ kind, amount }) => [kind, amount])).toEqual([['loan', 540_000]]);

  await button(page, 'Volver al Inicio').click();
  await expect(page.getByText('6,264.40').first()).toBeVisible();
  await expect(button(page, 'Solicitar')).toHaveCount(0);
  await page.goBack();
  await expect(page).not.toHaveURL(/kwanta/);
  for (const typed of ['/home/kwanta', '/home/kwanta/voucher']) {
    await page.goto(typed);
    await expect(page).toHaveURL('/home');
  }
});

test('an amount whose instalment the bank leaves out is not for taking: the customer asks again', async ({
  page,
  sandbox,
}) => {
  const incomplete = { amount: 5400, months: 12, hashCode: 'any' };
  await sandbox.rule({ path: `${KWANTA}/promotionalsV2`, body: [incomplete] });
  await open(page);
  await button(page, 'Cerrar').last().click();
  await expect(page.locator('app-promotionals')).toHaveCount(0);
  await button(page, '¿reintentar?').click();
  await expect(page.locator('app-promotionals button')).toHaveCount(3);
});

test('without the contact data of the chosen amount, nothing goes on with those of another', async ({
  page,
  sandbox,
}) => {
  await signIn(page, SOFIA);
  await page.goto('/home/credit');
  await page.locator('app-offer-card').getByRole('button').click();
  await choose(page, '18,000');
  await opening(page).check();
  for (const _ of ['details', 'amounts']) await button(page, 'Volver').click();

  await sandbox.rule({ path: `${KWANTA}/contact-dataV2`, status: 500, times: 2 });
  await choose(page, '5,400');
  await button(page, 'Reintentar').click();
  await expect(button(page, 'Reintentar')).toBeVisible();
  await expect(page.locator('form .brand-button').last()).toBeDisabled();
  await button(page, 'Reintentar').click();
  await expect(opening(page)).toBeChecked();
  await button(page, 'Continuar').click();
  await expect(page.getByText(/Tienes \d+ seg/)).toBeVisible();
  const asked = await callsTo(sandbox, 'contact-dataV2');
  const sent = await callsTo(sandbox, 'send-smsV2');
  expect(sent.map(({ body }) => body)).toEqual([asked.at(-1)!.body]);

  for (const _ of ['consent', 'details']) await button(page, 'Volver').click();
  await sandbox.rule({ path: `${KWANTA}/contact-dataV2`, body: {} });
  await button(page, 'Continuar').click();
  await button(page, 'Salir').click();
  await expect(page).toHaveURL('/home');
});

test('a code that could not be sent is no code on its way', async ({ page, sandbox }) => {
  await open(page);
  await choose(page, '5,400');
  await opening(page).check();
  const refusal = { errorMessage: 'Tu operador no recibe mensajes.' };
  await sandbox.rule({ path: `${KWANTA}/send-smsV2`, status: 400, body: refusal });
  await button(page, 'Continuar').last().click();
  await expect(page.getByText(refusal.errorMessage)).toBeVisible();
  const sent = page.getByText('Te hemos enviado un SMS');
  await expect(sent).toBeHidden();
  await button(page, 'Reintentar').click();
  await expect(sent).toBeVisible();
});

for (const [title, rule, advice] of [
  ['a lost answer', { drop: 'answer' }, 'Antes de solicitar otro préstamo, revisa si'],
  ['the last wrong code', { body: { code: 620, countNumber: 3, maxNumberAttemps: 3 } }, 'Contáctanos al'],
  ['a refusal', { body: { code: 622 } }, 'Contáctanos al'],
] as const) {
  test(`${title} ends on the loans page, after a word of what to do`, async ({ page, sandbox }) => {
    await open(page);
    await askForCode(page);
    await sandbox.rule({ path: `${KWANTA}/register-requisitionV2`, ...rule });
    await enterCode(page, sandbox);
    await button(page, 'Abonar Kwanta').click();
    await expect(page.getByText(advice)).toBeVisible();
    await page.locator('app-generic-modal .brand-button').click();
    await page.waitForURL('**/home/credit');
    expect(await callsTo(sandbox, 'register-requisitionV2')).toHaveLength(1);
  });
}

test('whoever has gone on to another page hears there that the code was wrong', async ({ page, sandbox }) => {
  await open(page);
  await askForCode(page);
  const refusal = { code: 620, message: 'El código es incorrecto.', countNumber: 1, maxNumberAttemps: 3 };
  await sandbox.rule({ path: `${KWANTA}/register-requisitionV2`, body: refusal, held: true });
  await enterCode(page, sandbox);
  await button(page, 'Abonar Kwanta').click();
  await openFromMenu(page, 'Pagos');
  await page.waitForURL('**/home/payments');
  await sandbox.release();
  await expect(page.getByText('Contáctanos al')).toBeVisible();
});

test('the survey takes a comment only with the answer that asks for it', async ({ page, sandbox }) => {
  await open(page);
  await button(page, '¿No te convence ninguno?').click();
  await page.getByLabel('Otro motivo').check();
  const comment = page.getByRole('textbox', { name: 'Motivo' });
  await expect(button(page, 'Enviar')).toBeDisabled();
  await comment.fill('a'.repeat(251));
  await expect(page.getByText('El máximo es 250 caracteres')).toBeVisible();
  await expect(button(page, 'Enviar')).toBeDisabled();
  await comment.fill('Prefiero otro día de pago');
  await page.getByLabel('La cuota es muy alta').check();
  await button(page, 'Enviar').dblclick();
  await expect(page.locator('app-feedback')).toHaveCount(0);
  const saved = await callsTo(sandbox, 'qualification/save');
  expect(saved.map(({ body }) => body)).toMatchObject([
    { value: 2, description: 'La cuota es muy alta', detailInput: '' },
  ]);
});
