import type { Page } from '@playwright/test';
import type { Sandbox } from './support/sandbox.ts';
import { expect, openFromMenu, signIn, test, typeInto } from './support/test.ts';

const LOANS = '/financialsoffers/loans';

const button = (page: Page, name: string) => page.getByRole('button', { name, exact: true }).last();
const approve = (page: Page) => page.getByRole('button', { name: 'KELVO', exact: true }).click();

async function approveBySms(page: Page, sandbox: Sandbox): Promise<void> {
  await page.getByRole('button', { name: 'SMS', exact: true }).click();
  await page.getByLabel('Código').waitFor();
  await typeInto(page.getByLabel('Código'), (await sandbox.messages()).at(-1)!.code!);
  await button(page, 'Transferir').dblclick();
}

async function open(page: Page, card = 'Hasta en 36 cuotas'): Promise<void> {
  await signIn(page);
  await page.goto('/home/credit');
  await page
    .locator('app-offer-card', { hasText: 'Kwanta' })
    .filter({ hasText: card })
    .getByRole('button')
    .click();
  await page.waitForURL('**/home/kwanta-auto');
}

async function simulate(page: Page, amount: string): Promise<void> {
  await typeInto(page.getByLabel('Monto'), amount);
  await page.getByLabel('Nº de cuotas').selectOption('12 cuotas');
  await button(page, 'Simular').dblclick();
}

async function payInto(page: Page, account: string): Promise<void> {
  await button(page, 'Continuar').click();
  await page.getByRole('radio', { name: account }).check();
  await button(page, 'Continuar').dblclick();
}

async function bodiesOf(sandbox: Sandbox, path: string) {
  const calls = (await sandbox.calls()).filter((call) => call.path === `${LOANS}/${path}`);
  return calls.map(({ body }) => body as Record<string, unknown>);
}

async function payouts(sandbox: Sandbox) {
  return (await sandbox.state()).entries.filter(({ kind }) => kind === 'loan');
}

test('a Kwanta is what was simulated, whatever the customer tries meanwhile, and is taken once', async ({
  page,
  sandbox,
}) => {
  await open(page);
  await sandbox.rule({ path: `${LOANS}/simulatorV2`, held: true });
  await simulate(page, '2000');
  await page.keyboard.press('Shift+Tab');
  await page.keyboard.type('9');
  await expect(page.getByLabel('Monto')).toHaveValue('S/ 2,000');
  await sandbox.release();
  await payInto(page, 'Cuenta Sueldo');
  await expect(page.locator('app-widget-auth')).toContainText('S/ 2,000.00');
  await approve(page);

  await expect(page.getByText('Has retirado un Kwanta de S/ 2,000 en 12 cuotas.')).toBeVisible();
  expect(await bodiesOf(sandbox, 'simulatorV2')).toMatchObject([
    { principalAmount: 2000, paymentTerm: '12' },
  ]);
  expect(await payouts(sandbox)).toMatchObject([{ to: '3104872956', amount: 200_000 }]);

  await button(page, 'Ver mis movimientos').click();
  await expect(page.getByText('S/ 4,315.90').first()).toBeVisible();
  await page.goBack();
  await expect(page).toHaveURL(/credit$/);
  await expect(page.locator('app-offer-card').first()).toBeVisible();
  await expect(page.locator('app-offer-card', { hasText: 'Kwanta' })).toHaveCount(0);
  await openFromMenu(page, 'Inicio');
  await expect(page.getByLabel('Tus productos')).toContainText('S/ 4,315.90');
  await expect(page.getByText('Tienes un Tiramo aprobado')).toBeVisible();
  await expect(page.getByText('Tu Kwanta de hasta')).toHaveCount(0);
});

test('the promoted Kwanta opens at its plan, and needs no simulation', async ({ page, sandbox }) => {
  await page.setViewportSize({ width: 1280, height: 800 });
  await open(page, 'Solo en 12 cuotas');
  const plan = page.locator('app-loan-plan');
  await expect(plan).toContainText(/Monto a abonar.*S\/ 2,500.*Nº de cuotas.*12/s);
  await expect(plan.getByText('Vuelve a Simular')).toHaveCount(0);
  await expect(button(page, 'Continuar')).toBeInViewport();
  await payInto(page, 'Cuenta Sueldo');
  await approveBySms(page, sandbox);
  await expect(page.getByText('Has retirado un Kwanta de S/ 2,500 en 12 cuotas.')).toBeVisible();
  expect(await bodiesOf(sandbox, 'simulatorV2')).toEqual([]);
  expect(await bodiesOf(sandbox, 'disbursement-automaticV2')).toMatchObject([{ typeAuth: 'WSMS' }]);
  expect(await payouts(sandbox)).toMatchObject([{ amount: 250_000 }]);
});

test('a loan has its receipt, though the bank does not say how it was paid', async ({ page, sandbox }) => {
  await open(page);
  await simulate(page, '2000');
  await payInto(page, 'Cuenta Sueldo');
  const body = { code: 0, transactionalSerialNumber: '0070031122', transferType: null };
  await sandbox.rule({ path: `${LOANS}/disbursement-automaticV2`, body });
  await approve(page);
  await expect(page.locator('app-loan-receipt')).toContainText('0070031122');
});

test('outside its hours the bank pays nothing out, and says when it will', async ({ page, sandbox }) => {
  await open(page);
  await simulate(page, '2000');
  await payInto(page, 'Cuenta Sueldo');
  await sandbox.rule({ path: `${LOANS}/disbursement-automaticV2`, body: { code: 622 } });
  await approve(page);
  await expect(page.getByRole('heading', { name: 'El desembolso no puede ser procesado' })).toBeVisible();
  await expect(page.getByText('a partir de las 12:00 a.m.')).toBeVisible();
  await button(page, 'De acuerdo').click();
  await page.waitForURL('**/home/credit');
  expect(await payouts(sandbox)).toEqual([]);
});

test('whoever wants more than the limit can be called by an adviser, once', async ({ page, sandbox }) => {
  await open(page);
  const refusal = { code: 624, message: 'El monto supera el límite de tu oferta.' };
  await sandbox.rule({ path: `${LOANS}/simulatorV2`, body: refusal, times: 2 });
  const executionCode = await page.evaluate(() => sessionStorage.getItem('LEAD_EXECUTION_CODE')!);
  await page.evaluate(() => sessionStorage.removeItem('LEAD_EXECUTION_CODE'));
  await simulate(page, '3000');
  await expect(page.getByText(refusal.message)).toBeVisible();

  await page.evaluate((code) => sessionStorage.setItem('LEAD_EXECUTION_CODE', code), executionCode);
  await simulate(page, '3000');
  await expect(page.getByRole('heading', { name: 'El monto excede lo permitido' })).toBeVisible();
  await expect(page.getByText(refusal.message)).toHaveCount(0);
  await button(page, 'Quiero que me llamen').dblclick();
  await page.waitForURL('**/home/credit');
  expect(await bodiesOf(sandbox, 'leadV2')).toMatchObject([{ callCenterReason: 'LIMIT-AMOUNT-EXCEEDED' }]);
});

test('a Kwanta without numbers of instalments is a failure, not a dead form', async ({ page, sandbox }) => {
  const known = { codeProduct: '005', nameProduct: 'KWANTA', productRealName: 'Kwanta', endToEnd: true };
  const offer = { ...known, maximumAmount: 3200, maximumTimeMonth: 36 };
  await sandbox.rule({ path: '/financialsoffers/ruooffers', body: [offer], times: 9 });
  await open(page);
  await expect(page.getByText('un asesor te ayudará a finalizar el desembolso')).toBeVisible();
  await button(page, 'Cerrar').click();
  await page.waitForURL('**/home/credit');
});

test('nobody accepts a Kwanta without knowing its rate', async ({ page, sandbox }) => {
  await open(page);
  const plan = { hashCode: 'any', term: 12, amountToPayMonthly: 200 };
  const body = { code: 0, hashCode: 'any', loanSimulator: [plan] };
  await sandbox.rule({ path: `${LOANS}/simulatorV2`, body });
  await simulate(page, '2000');
  await expect(page.getByText('un asesor te ayudará a finalizar el desembolso')).toBeVisible();
});

test('without a loan at hand, its pages lead home', async ({ page }) => {
  await signIn(page);
  for (const step of ['', '/detail', '/success']) {
    await page.goto(`/home/kwanta-auto${step}`);
    await expect(page).toHaveURL('/home');
  }
});
