import type { Page } from '@playwright/test';
import { askForTransfer, KELVO_PIN, openKelvoPhone } from './support/kelvo-phone.ts';
import type { Sandbox } from './support/sandbox.ts';
import { addSecondCard } from './support/second-card.ts';
import { expect, openFromMenu, signIn, test, typeInto, waitForRest } from './support/test.ts';

const PATH = '/creditlinehbk/increase';

/** As the vendor's message does it. */
const openCampaign = (page: Page, line = '12000') =>
  page.evaluate((offered) => {
    const detail = { type: 'widget', params: { line: offered, creditLine: '6000' } };
    document.dispatchEvent(new CustomEvent('synerise-route', { detail }));
  }, line);

async function acceptCampaign(page: Page, line?: string): Promise<void> {
  await openCampaign(page, line);
  await page.locator('ion-modal').getByText('KELVO').dblclick();
}

test('a campaign raises the credit line once, and home shows what can be spent now', async ({
  page,
  sandbox,
}) => {
  const modal = page.locator('ion-modal');
  const products = page.getByLabel('Tus productos');
  await signIn(page);
  await expect(products).toContainText('4,350.00');

  await sandbox.rule({ path: PATH, held: true });
  await acceptCampaign(page);
  await expect(modal.getByText('Autorización exitosa')).toBeVisible();
  await modal.getByRole('button', { name: 'Cerrar' }).click();
  await expect(modal).toBeHidden();
  await sandbox.release();
  await expect(modal.getByText('¡Muy bien!')).toBeVisible();
  await expect(modal.getByRole('definition')).toHaveText([
    /6457/,
    'S/12.000',
    'S/6.000',
    /./,
    /./,
    / [ap]m$/,
  ]);
  await page.keyboard.press('Escape');
  await expect(modal).toHaveCount(0);
  await expect(products).toContainText('10,350.00');
  expect((await sandbox.calls()).filter((call) => call.path === PATH)).toHaveLength(1);

  await sandbox.rule({ path: PATH, drop: 'answer' });
  await acceptCampaign(page, '14000');
  await expect(page.getByText('revisa si el monto de tu línea ya aumentó')).toBeVisible();
  await page.getByRole('button', { name: 'Cerrar', exact: true }).last().click();
  await expect(modal).toHaveCount(0);
  await expect(products).toContainText('12,350.00');
});

test('a campaign about a card that the bank does not know how to charge raises nothing', async ({
  page,
  sandbox,
}) => {
  await sandbox.rule({
    path: '/productshbk/product/active/detail/tc',
    times: 99,
    body: { creditLine: 6000 },
  });
  await signIn(page);
  await openCampaign(page);
  await expect(page.locator('ion-modal').getByText('Ha ocurrido un error')).toBeVisible();
});

/** The bank has not answered about the transfer when the customer authorizes the campaign's line. */
async function approveDuringTransfer(page: Page, sandbox: Sandbox, status?: number): Promise<void> {
  const path = '/cashmanagement/v2/transferbetweenmyaccounts/validate-widget-token';
  await askForTransfer(page);
  await sandbox.rule({ path, held: true, status });
  await page.getByRole('button', { name: 'KELVO' }).press('Enter');
  await sandbox.receive(path);
  await acceptCampaign(page);
  await expect(page.locator('ion-modal').getByText('Autorización exitosa')).toBeVisible();
}

test('a campaign on a page behind home asks at once, and the bank finishes a transfer before it raises the line', async ({
  page,
  sandbox,
}) => {
  const modal = page.locator('ion-modal');
  await signIn(page);
  await approveDuringTransfer(page, sandbox);
  expect((await sandbox.calls()).map((call) => call.path)).not.toContain(PATH);
  await sandbox.release();
  await expect(modal.getByText('¡Muy bien!')).toBeVisible();
  expect((await sandbox.state()).entries).toHaveLength(1);
});

test('a customer who is sent to look after a transfer finds their line as it was', async ({
  page,
  sandbox,
}) => {
  await signIn(page);
  await approveDuringTransfer(page, sandbox, 500);
  await sandbox.release();
  await expect(page.getByText('revisa si el monto a traspasar ya fue descontado')).toBeVisible();
  await page.getByRole('button', { name: 'Cerrar', exact: true }).click();
  await expect(page.getByLabel('Tus productos')).toContainText('4,350.00');
  await waitForRest(page);
  expect((await sandbox.calls()).map((call) => call.path)).not.toContain(PATH);
});

test('on the phone itself, a campaign is approved over its modal', async ({ page, sandbox }) => {
  await openKelvoPhone(page, sandbox);
  await signIn(page);
  await page.getByRole('button', { name: 'No, gracias' }).click();
  await acceptCampaign(page);
  await typeInto(page.getByLabel('Ingresa tu Kelvo para autorizar'), KELVO_PIN);
  await page.getByRole('button', { name: 'Autorizar' }).click();
  await expect(page.locator('ion-modal').getByText('¡Muy bien!')).toBeVisible();
});

/** The other kind of campaign, which leads to a page. */
const openOffer = (page: Page, promotionLine: number) =>
  page.evaluate((line) => {
    const body = { numberCard: '4551708211236457', initialLine: 3050, promotionLine: line };
    const detail = { type: 'inside', url: '/home/extend-credit-line', body };
    document.dispatchEvent(new CustomEvent('synerise-route', { detail }));
  }, promotionLine);

test('a customer chooses a higher line, and confirms it with a code', async ({ page, sandbox }) => {
  const amount = page.getByRole('textbox', { name: 'Tu línea de crédito será de' });
  const go = page.getByRole('button', { name: 'Continuar' });
  const raise = page.getByRole('button', { name: 'Incrementar línea' });
  await page.goto('/login?phone=android');
  await page.evaluate("phone.fingerprint = 'none'");
  await addSecondCard(sandbox);
  await signIn(page);
  await page.goto('/home/extend-credit-line');
  await page.waitForURL('**/home');

  await openOffer(page, 4000);
  await expect(amount).toHaveAttribute('placeholder', 'S/ 4,000');
  await openFromMenu(page, 'Promociones');
  await page.waitForURL('**/promotions');
  await openOffer(page, 5000);
  await expect(amount).toHaveAttribute('placeholder', 'S/ 5,000');
  await expect(go).toBeEnabled();
  for (const wrong of ['3100', '3250', '5100', '']) {
    await amount.clear();
    await typeInto(amount, wrong);
    await expect(page.getByText('Debes ingresar un monto válido.')).toBeVisible();
    await expect(go).toBeDisabled();
  }
  await typeInto(amount, '3200');
  await page.getByRole('button', { name: 'Volver' }).click();
  await page.locator('ion-modal').getByRole('button', { name: 'Cancelar' }).click();
  await go.click();
  await page.getByLabel('He leído y acepto').check();
  await sandbox.rule({ path: '/hbk/promotion/incrementlinehb/sendOTP', body: null });
  await go.click();
  await page.getByRole('button', { name: 'Reintentar' }).click();

  await expect(page.getByText(/Tienes \d+ seg/)).toBeVisible();
  const code = (await sandbox.messages()).at(-1)!.code!;
  const boxes = page.getByLabel('Código SMS');
  await expect(boxes).toBeFocused();
  await typeInto(boxes, code === '111111' ? '222222' : '111111');
  await raise.click();
  await page.getByRole('button', { name: 'Salir' }).click();
  await expect(page.locator('ion-modal')).toHaveCount(0);
  await typeInto(boxes, code.slice(0, -1));
  await expect(raise).toBeDisabled();
  await typeInto(boxes, code.at(-1)!);
  await raise.click();
  await expect(page.locator('app-receipt')).toContainText('S/ 3,200.00');
  await page.getByRole('button', { name: 'Descargar comprobante' }).click();
  await expect(page.getByText('La constancia se guardó en tu dispositivo.')).toBeVisible();
  await page.getByRole('button', { name: 'Entendido' }).click();
  await page.getByRole('button', { name: 'Ir a tu Tarjeta Zelmar' }).click();
  await expect(page.locator('app-credit-card-details')).toContainText(/6457.*1,550\.00/s);
});

test('a line counts as raised or refused however the bank writes that, and nobody guesses at another answer', async ({
  page,
  sandbox,
}) => {
  const confirm = async (body: object) => {
    await sandbox.rule({ path: '/hbk/promotion/incrementlinehb/validateOTPlineIncrement', body });
    await typeInto(page.getByLabel('Código SMS'), '482915');
    await page.getByRole('button', { name: 'Incrementar línea' }).click();
  };
  const askForCode = async () => {
    await openOffer(page, 5000);
    await page.getByRole('button', { name: 'Continuar' }).click();
    await page.getByLabel('He leído y acepto').check();
    await page.getByRole('button', { name: 'Continuar' }).click();
    await page.getByText(/Tienes \d+ seg/).waitFor();
  };
  await signIn(page);
  await askForCode();
  await confirm({ code: '711' });
  await page.getByRole('button', { name: 'Salir' }).click();
  await expect(page.locator('ion-modal')).toHaveCount(0);
  await confirm({ code: '1' });
  await expect(page.locator('app-receipt')).toContainText('S/ 5,000.00');

  await askForCode();
  await confirm({ code: 200 });
  await expect(page.getByText('revisa si el monto de tu línea ya aumentó')).toBeVisible();
});
