import type { Page } from '@playwright/test';
import type { Sandbox } from './support/sandbox.ts';
import { expect, signIn, test, typeInto } from './support/test.ts';

const CARMEN = '41530762';
const ROSA = '47203915';
const LOANS = '/financialsoffers/loans';

const button = (page: Page, name: string) => page.getByRole('button', { name, exact: true }).last();
const approve = (page: Page) => page.getByRole('button', { name: 'KELVO', exact: true }).click();

async function open(page: Page, offer = 'Préstamo Tiramo', customer?: string): Promise<void> {
  await signIn(page, customer);
  await page.goto('/home/credit');
  await page.locator('app-offer-card', { hasText: offer }).getByRole('button').click();
  if (offer !== 'Préstamo Tiramo') await button(page, 'Continuar').click();
  await page.waitForURL('**/home/tiramo');
}

async function simulate(page: Page, amount: string, term: string): Promise<void> {
  await typeInto(page.getByLabel('Monto'), amount);
  await page.getByLabel('Nº de cuotas').selectOption(`${term} cuotas`);
  await button(page, 'Simular').dblclick();
}

async function payInto(page: Page, account: string): Promise<void> {
  await button(page, 'Continuar').click();
  await page.getByRole('radio', { name: account }).check();
  await button(page, 'Continuar').dblclick();
}

/** The loan's calls since the customer has approved, in their order. */
async function moneyCalls(sandbox: Sandbox): Promise<string[]> {
  const calls = (await sandbox.calls()).map(({ path }) => path);
  return calls
    .filter((path) => /save-account|disbursement|cancel-previous|transfer-loan/.test(path))
    .map((path) => path.replace(`${LOANS}/`, ''));
}

async function payouts(sandbox: Sandbox) {
  return (await sandbox.state()).entries.filter(({ kind }) => kind === 'loan');
}

test('what was simulated is approved, paid out and proved, whatever the customer tries meanwhile', async ({
  page,
  sandbox,
}) => {
  await open(page);
  await sandbox.rule({ path: `${LOANS}/tiramo/retrieve-insurance`, held: true });
  await simulate(page, '8000', '12');
  await page.keyboard.press('Shift+Tab');
  await page.keyboard.type('9');
  await expect(page.getByLabel('Monto')).toHaveValue('S/ 8,000');
  await sandbox.release();
  await button(page, 'Continuar sin el seguro').click();
  await expect(page.getByText('Monto abonar').first()).toBeVisible();
  await payInto(page, 'Cuenta Sueldo');

  await page.getByRole('button', { name: 'Rechazar' }).click();
  await expect(
    page.getByText('La validación ha sido rechazada. Por favor, vuelve a intentarlo.'),
  ).toBeVisible();
  expect(await moneyCalls(sandbox)).toEqual([]);
  await button(page, 'Volver a intentar').click();
  await expect(page.locator('app-widget-auth')).toContainText('S/ 8,000.00');
  await approve(page);

  await expect(page.getByText('Realizaste un')).toContainText('Tiramo');
  await expect(page.locator('app-loan-receipt')).toContainText('8,000');
  await expect(page.getByText('Nº 3104872956')).toBeVisible();
  expect(await moneyCalls(sandbox)).toEqual(['tiramo/disbursement-automatic', 'tiramo/transfer-loan']);
  expect(await payouts(sandbox)).toMatchObject([{ to: '3104872956', amount: 800_000 }]);
  const purchases = () => page.evaluate<number>(`dataLayer.filter(([, name]) => name === 'purchase').length`);
  expect(await purchases()).toBe(1);
  await page.reload();
  await expect(page.locator('app-loan-receipt')).toContainText('8,000');
  expect(await purchases()).toBe(0);

  await button(page, 'Ir al inicio').click();
  await expect(page.getByLabel('Tus productos')).toBeVisible();
  await expect(page.getByText('Tienes un Tiramo aprobado')).toHaveCount(0);
  await page.goBack();
  await expect(page).not.toHaveURL(/tiramo/);
});

test('the plan lists every instalment, and what they come to', async ({ page }) => {
  await open(page);
  await simulate(page, '18000', '36');
  await button(page, 'Continuar sin el seguro').click();
  await button(page, 'Visualiza tus cuotas').click();
  const plan = page.locator('app-see-fees');
  await expect(plan.getByRole('listitem')).toHaveCount(36);
  const amounts = (await plan.locator('app-amount').allTextContents()).map((text) =>
    Number(text.replace(/[^\d.]/g, '')),
  );
  const total = amounts.pop();
  expect(amounts.reduce((sum, amount) => sum + amount, 0)).toBeCloseTo(total!, 2);

  for (const step of ['/detail', '/success', '']) {
    await page.goto(`/home/tiramo${step}`);
    await expect(page).toHaveURL('/home');
  }
});

test('wide screens keep the instalments and the transfer hours at hand in every step', async ({ page }) => {
  await page.setViewportSize({ width: 1280, height: 800 });
  await open(page);
  await button(page, 'revisa los horarios').click();
  await button(page, 'Volver').click();
  await simulate(page, '8000', '12');
  await button(page, 'Continuar sin el seguro').click();
  await button(page, 'Continuar').click();
  await expect(page.getByText('Nº 3104872956')).toBeVisible();
  await button(page, 'Visualiza tus cuotas').click();
  await expect(page.locator('app-see-fees').getByRole('listitem')).toHaveCount(12);
});

test('what is simulated is on offer for that amount, and one tap is enough', async ({ page, sandbox }) => {
  await open(page);
  await page.getByLabel('Nº de cuotas').selectOption('36 cuotas');
  await page.getByRole('radio', { name: 'Desgravamen con devolución' }).check();
  await page.getByLabel('Nº de cuotas').selectOption('12 cuotas');
  await sandbox.rule({ path: `${LOANS}/installments-by-amountsv2`, body: { months: [9, 18] }, held: true });
  await typeInto(page.getByLabel('Monto'), '5000');
  await button(page, 'Simular').click();
  await sandbox.release();
  await button(page, 'Continuar sin el seguro').waitFor();
  await page.keyboard.press('Escape');
  await expect(page.locator('ion-modal')).toHaveCount(0);
  await button(page, 'Simular').click();
  const message = 'Podemos prestarte hasta S/ 4,000';
  await sandbox.rule({ path: `${LOANS}/tiramo/simulator`, body: { code: 0, amount: 4000, message } });
  await button(page, 'Continuar sin el seguro').click();
  await expect(page.getByText(message)).toBeVisible();
  await button(page, 'Simular').click();
  await button(page, 'Continuar sin el seguro').click();
  await expect(page.locator('app-tiramo-plan')).toContainText(/Nº de cuotas\s*9/);
  const simulated = (await sandbox.calls()).filter(({ path }) => path === `${LOANS}/tiramo/simulator`);
  const asked = {
    principalAmount: 5000,
    paymentTerm: 9,
    paymentDay: 5,
    gracePeriod: 0,
    insuranceReliefWithReturn: false,
  };
  expect(simulated.map(({ body }) => body)).toMatchObject([asked, asked]);
});

test('accounts that could not be read at first are asked for again when they are needed', async ({
  page,
  sandbox,
}) => {
  await open(page);
  await page.goBack();
  await sandbox.rule({ path: '/productshbk/passive/detail/saving', status: 500 });
  await page.locator('app-offer-card', { hasText: 'Préstamo Tiramo' }).getByRole('button').click();
  await simulate(page, '5000', '12');
  await button(page, 'Continuar sin el seguro').click();
  await payInto(page, 'Cuenta Sueldo');
  await expect(page.locator('app-widget-auth')).toContainText('S/ 5,000.00');
});

test('a loan without numbers of instalments is a failure, not a dead form', async ({ page, sandbox }) => {
  await sandbox.rule({ path: `${LOANS}/installments-by-amountsv2`, body: { code: 1 } });
  await open(page);
  await expect(page.getByText('un asesor te ayudará a finalizar el desembolso')).toBeVisible();
  await button(page, 'Cerrar').click();
  await page.waitForURL('**/home/credit');
});

async function renew(page: Page): Promise<void> {
  await open(page, 'Renovación', CARMEN);
  await simulate(page, '10000', '12');
  const plan = page.locator('app-tiramo-plan');
  await expect(plan).toContainText('Monto a prepagarS/ 2,710.86');
  await expect(plan).toContainText('7,289.14');
  await payInto(page, 'Cuenta Sueldo');
}

test('a renewal pays off the old loan, and the customer gets the rest', async ({ page, sandbox }) => {
  await renew(page);
  await approve(page);
  await expect(page.getByText('Renovaste tu')).toBeVisible();
  const receipt = page.locator('app-loan-receipt');
  await expect(receipt).toContainText('Monto prepagadoS/ 2,710.86');
  await expect(receipt).toContainText('7,289.14');
  expect(await payouts(sandbox)).toMatchObject([{ amount: 728_914 }]);
  const reported = await page.evaluate<string[]>(
    'dataLayer.flatMap(([, , event]) => (event?.amount ? `${event.step}: ${event.amount}` : []))',
  );
  expect(reported).toContain('step seleccion cuenta destino: 10000');
  expect(reported).not.toContain('step seleccion cuenta destino: 7289.14');
  expect(reported).toContain('step seleccion metodo autorizacion: 7289.14');
});

test('no money leaves the bank when the old loan can not be paid off', async ({ page, sandbox }) => {
  await renew(page);
  await sandbox.rule({ path: `${LOANS}/reengagementtiramo/cancel-previous-loan`, body: { code: 601 } });
  await approve(page);
  // The loan is approved: the code has not the meaning that it had before.
  await expect(page.getByText('un asesor te ayudará a finalizar el desembolso')).toBeVisible();
  await button(page, 'Cerrar').click();
  await page.waitForURL('**/home/credit');
  expect(await payouts(sandbox)).toEqual([]);
});

test('an account at another bank must be of that bank; where it can not be reached at once, money takes days', async ({
  page,
  sandbox,
}) => {
  await open(page);
  await simulate(page, '5000', '12');
  await button(page, 'Continuar sin el seguro').click();
  await button(page, 'Continuar').click();
  await button(page, 'Agregar cuenta de otro banco').click();
  await button(page, 'Más información').click();
  await expect(page.locator('app-generic-modal')).toContainText('Persona Expuesta Políticamente');
  await page.keyboard.press('Escape');
  await page.getByLabel('Riraz', { exact: true }).selectOption('Banco Andino del Sur');
  const cci = page.getByLabel('Nº Cuenta interbancaria');
  await cci.fill('05200312345678900012');
  await expect(page.getByText('El número de cci no corresponde al banco seleccionado')).toBeVisible();
  await expect(page.getByLabel('Declaro no ocupar')).toBeDisabled();
  await sandbox.rule({ path: `${LOANS}/financial-entity-info`, body: { code: 730 } });
  await cci.fill('04100312345678901234');
  for (const text of ['Declaro no ocupar', 'Tengo residencia', 'Acepto la']) {
    await page.getByLabel(text).check();
  }
  await button(page, 'Agregar cuenta').click();

  await expect(page.getByRole('button', { name: /^Inmediata/ })).toBeDisabled();
  await page.getByRole('button', { name: /^Diferida/ }).click();
  await expect(page.locator('app-widget-auth')).toContainText('Diferido');
  // The bank is closed at this hour.
  await sandbox.rule({ path: `${LOANS}/save-accountV2`, body: { code: 622 } });
  await approve(page);
  await expect(page.getByText('a partir de las 02:30 hrs.')).toBeVisible();
  await button(page, 'De acuerdo').click();
  await page.waitForURL('**/home/credit');
  expect(await moneyCalls(sandbox)).toEqual(['save-accountV2']);
});

test('whoever has no account gets one with the loan', async ({ page, sandbox }) => {
  await open(page, 'Préstamo Tiramo', ROSA);
  await simulate(page, '2000', '12');
  await button(page, 'Continuar sin el seguro').click();
  await payInto(page, 'Abrir');
  for (const text of ['Declaro no ocupar', 'Tengo residencia', 'Acepto la']) {
    await page.getByLabel(text).check();
  }
  await button(page, 'Agregar cuenta').click();
  await approve(page);
  await expect(page.getByText('Cuenta Interbancaria')).toBeVisible();
  const [{ to, amount }] = await payouts(sandbox);
  expect(amount).toBe(200_000);
  await expect(page.getByText(to, { exact: true })).toBeVisible();
});

test('a renewal that breaks off before its transfer is never paid out: the customer reads whom to call, once', async ({
  page,
  sandbox,
}) => {
  await renew(page);
  await sandbox.rule({ path: `${LOANS}/reengagementtiramo/cancel-previous-loan`, drop: 'answer' });
  await approve(page);
  const advice = page.getByText('Si no lo recibes, llámanos al (01) 555-0100');
  await expect(advice).toBeVisible();
  await page.reload();
  await expect(advice).toBeVisible();
  await page.locator('app-generic-modal .brand-button').first().click();
  await expect(page.locator('ion-modal')).toHaveCount(0);
  await page.waitForURL('**/home/credit');
  expect(await moneyCalls(sandbox)).toEqual([
    'reengagementtiramo/disbursement',
    'reengagementtiramo/cancel-previous-loan',
  ]);
  expect(await payouts(sandbox)).toEqual([]);
  await page.reload();
  await expect(page.locator('app-offer-card').first()).toBeVisible();
  await expect(advice).toHaveCount(0);
});
