import type { Page } from '@playwright/test';
import type { Sandbox } from './support/sandbox.ts';
import { expect, openFromMenu, signIn, test, typeInto } from './support/test.ts';

const DASHBOARD = '/home/zelmar-points/zelmar-points-dashboard';
const REDEMPTION = '/benefits/customer/redeempointsvalidatewidgettoken';
const ANA = '45871236';
const ROSA = '47203915';

const next = (page: Page) => page.getByRole('button', { name: 'Continuar' });
const kelvo = (page: Page) => page.locator('app-widget-auth').getByRole('button', { name: 'KELVO' });
const redemptions = (page: Page) => page.locator('app-canje-product').getByRole('listitem');
const pointsOf = async (sandbox: Sandbox, documentNumber = ANA) =>
  (await sandbox.state()).customers.find((one) => one.documentNumber === documentNumber)?.points;

async function openProduct(page: Page, name = 'Café y postre'): Promise<void> {
  await page.goto(DASHBOARD);
  await page.getByRole('link', { name: 'Salidas' }).click();
  await page.getByRole('button', { name }).click();
}

/** As far as the approval. */
async function askForVoucher(page: Page): Promise<void> {
  await signIn(page);
  await openProduct(page);
  await next(page).click();
}

/** To Mis Canjes, where a code is whose answer was lost. */
async function followAdvice(page: Page): Promise<void> {
  const advice = page.locator('ion-modal', { hasText: 'Antes de realizar otro canje' });
  await advice.getByRole('button').last().click();
}

async function openRedemptions(page: Page): Promise<void> {
  await page.goto(DASHBOARD);
  await page.getByRole('tab', { name: 'Mis Canjes' }).click();
}

test('points become a code, once; it is found again, and marked as used', async ({ page, sandbox }) => {
  await page.setViewportSize({ width: 1280, height: 800 });
  await signIn(page);
  await openProduct(page);
  await expect(page.getByRole('heading', { name: 'Café y postre' })).toBeFocused();
  await next(page).dblclick();
  await expect(page.getByRole('group', { name: 'Autorización' })).toBeFocused();
  await kelvo(page).dblclick();

  const today = new Intl.DateTimeFormat('es-PE', {
    day: '2-digit',
    month: '2-digit',
    year: 'numeric',
    timeZone: 'America/Lima',
  }).format();
  await expect(page.locator('app-giftcard')).toContainText(`Canjeado${today}`);
  await expect(page.locator('app-redeemed-code svg')).toBeVisible();
  await expect(page.locator('app-giftcard')).toContainText('Tienes 11,600');
  expect(await pointsOf(sandbox)).toBe(11_600);
  // Whoever reads an address, be it in the browser's history, could spend a code that stands there.
  await expect(page).toHaveURL('/home/zelmar-points/gift-card');
  await page.reload();
  await expect(page.locator('app-redeemed-code svg')).toBeVisible();

  await page.locator('app-side-menu').getByText('ZelmarOltrea').click();
  await page.getByRole('tab', { name: 'Mis Canjes' }).click();
  await expect(redemptions(page)).toHaveCount(4);
  await redemptions(page).first().getByRole('button').click();
  await page.getByRole('button', { name: 'Marcar como utilizado' }).click();
  await page.getByRole('button', { name: 'Confirmar' }).click();
  await expect(page.getByRole('button', { name: 'Marcar como utilizado' })).toBeDisabled();
  await page.getByRole('link', { name: 'Volver a Mis Canjes' }).click();
  await expect(redemptions(page)).toHaveCount(3);
  await page.getByText('No disponibles', { exact: true }).click();
  await expect(redemptions(page).first()).toContainText(/Café y postre.*Utilizado/);
});

test('who lacks points, or has just redeemed twice, reads why it has to wait', async ({ page, sandbox }) => {
  await signIn(page, ROSA);
  await openProduct(page);
  await expect(page.getByText('Te faltan 40 puntos. ¡Sigue acumulando!')).toBeVisible();
  await expect(next(page)).toBeDisabled();

  const redeem = (id: number, minutes: number) =>
    sandbox.document(`productTransactions/recent-${id}`, {
      userId: `C-${ROSA}`,
      createdAt: new Date(Date.now() - minutes * 60_000),
    });
  await redeem(1, 1);
  await redeem(2, 4);
  await openProduct(page);
  await expect(page.getByText('Debes esperar para realizar tu siguiente canje.')).toBeVisible();
  await redeem(2, 5);
  await openProduct(page);
  await expect(page.getByText('Te faltan 40 puntos')).toBeVisible();
  await sandbox.document('products/100201', { points: 1_000 });
  await page.reload();
  await expect(page.getByText('Te faltan 140 puntos')).toBeVisible();
});

test('a silent cloud keeps nobody from approving; a price that it tells late is approved anew', async ({
  page,
  sandbox,
}) => {
  await signIn(page);
  await openProduct(page);
  await expect(next(page)).toBeEnabled();
  await sandbox.document('products/100201', { points: 1_000 });
  await sandbox.rule({ path: '/cloud/documents/products/100201', held: true });
  await next(page).click();
  await kelvo(page).click();
  await sandbox.receive('/widgets/authorization/approve');
  await sandbox.release();
  await page.getByRole('button', { name: 'Volver a intentar' }).click();
  await expect(page.locator('app-widget-auth')).toContainText('1000');
  await kelvo(page).click();
  await expect(page.locator('app-giftcard')).toContainText('Tienes 11,500');
});

test('a price that rises under an approval is not taken, and whoever has left the page hears of it', async ({
  page,
  sandbox,
}) => {
  await askForVoucher(page);
  await kelvo(page).waitFor();
  await sandbox.document('products/100201', { points: 1_000 });
  await sandbox.rule({ path: '/cloud/documents/products/100201', held: true });
  await kelvo(page).click();
  await sandbox.receive('/widgets/authorization/approve');
  await openFromMenu(page, 'Inicio');
  await page.waitForURL('**/home');
  await sandbox.release();
  await expect(page.getByRole('heading', { name: 'Lo sentimos' })).toBeVisible();
  expect(await pointsOf(sandbox)).toBe(12_500);
});

test('when the answer is lost, the code is in Mis Canjes and nobody is asked to try again', async ({
  page,
  sandbox,
}) => {
  await askForVoucher(page);
  await sandbox.rule({ path: REDEMPTION, drop: 'answer' });
  await kelvo(page).click();
  await followAdvice(page);
  await expect(redemptions(page)).toHaveCount(4);
  await expect(redemptions(page).first()).toContainText('Café y postre');
  await page.goBack();
  await expect(next(page)).toBeHidden();
  expect(await pointsOf(sandbox)).toBe(11_600);
});

test('a reload amid a redemption leads to Mis Canjes, and not to the product again', async ({
  page,
  sandbox,
}) => {
  await askForVoucher(page);
  await sandbox.rule({ path: REDEMPTION, held: true });
  await kelvo(page).click();
  await sandbox.receive(REDEMPTION);
  await page.reload();
  await sandbox.release();
  await followAdvice(page);
  await expect(redemptions(page).first()).toBeVisible();
});

test('a refused redemption can be approved anew, unless somebody else took the last code', async ({
  page,
  sandbox,
}) => {
  await askForVoucher(page);
  await sandbox.rule({ path: REDEMPTION, body: { code: '629' } });
  await kelvo(page).click();
  const refusal = page.locator('ion-modal', { hasText: 'No se proceso la operación' });
  await refusal.getByRole('button', { name: 'Cerrar' }).click();
  await page.getByRole('button', { name: 'Volver a intentar' }).click();
  await sandbox.rule({ path: REDEMPTION, body: { code: '6', status: 'no-stock' } });
  await kelvo(page).click();
  const soldOut = page.locator('ion-modal', { hasText: 'Producto no cuenta con stock disponible.' });
  await soldOut.getByRole('button', { name: 'Aceptar' }).click();
  await expect(page).toHaveURL(DASHBOARD);
  expect(await pointsOf(sandbox)).toBe(12_500);
});

test('a protected code is shown after an approval, and each time anew', async ({ page, sandbox }) => {
  await signIn(page);
  await openRedemptions(page);
  await redemptions(page).filter({ hasText: 'Electro Quendara' }).getByRole('button').click();
  await kelvo(page).waitFor();
  const refusal = { code: '6', message: 'No autorizado' };
  await sandbox.rule({ path: '/benefits/customer/viewgcvalidatewidgettoken', body: refusal });
  await kelvo(page).click();
  await page.getByRole('button', { name: 'Cerrar', exact: true }).last().click();
  await page.getByRole('button', { name: 'Volver a intentar' }).click();
  await kelvo(page).waitFor();
  await expect(page.getByText('QUEN-7K42-9T60')).toBeHidden();
  await kelvo(page).click();
  await expect(page.getByText('QUEN-7K42-9T60')).toBeVisible();
  await page.goBack();
  await expect(kelvo(page)).toBeVisible();
});

test("a partner's voucher that does not come says so, and can be asked for again", async ({
  page,
  sandbox,
}) => {
  await signIn(page);
  await sandbox.document('productTransactions/voucher', {
    userId: `C-${ANA}`,
    status: 'completed',
    createdAt: new Date(),
    sku: '100301',
    code: '777',
    category: 'cencosud',
    fullName: 'Vale Cencosud',
    expirationDate: '2099-03-01',
  });
  await openRedemptions(page);
  await redemptions(page).filter({ hasText: 'Vale Cencosud' }).getByRole('button').click();
  await expect(page.getByText('01/03/2099')).toBeVisible();
  await sandbox.rule({ path: '/benefits/customer/getVoucherCencosudPdf', body: null });
  await page.getByRole('button', { name: 'Ver vale' }).click();
  const failure = page.locator('ion-modal', { hasText: 'No se ha podido cargar el vale Cencosud.' });
  await failure.getByRole('button', { name: 'Salir' }).click();
  await expect(page.getByRole('button', { name: 'Ver vale' })).toBeEnabled();
});

test('the picture that a phone keeps of the last screen has no code in it that could be spent', async ({
  page,
}) => {
  await page.goto('/login?phone=ios');
  await signIn(page);
  await openRedemptions(page);
  await redemptions(page).filter({ hasText: 'Café y postre' }).getByRole('button').click();
  const code = page.getByText('7750120045871');
  await expect(code).toBeVisible();
  await expect(page.getByRole('heading', { name: 'Café y postre' })).toBeFocused();
  await page.evaluate('phone.pause()');
  await expect(code).toBeHidden();
  await page.evaluate('phone.resume()');
  await expect(code).toBeVisible();
});

async function askForMiles(page: Page): Promise<void> {
  await signIn(page);
  await page.goto('/home/zelmar-points/redeem');
  await expect(next(page)).toBeEnabled();
  await next(page).click();
  await expect(page.getByRole('heading', { name: 'Confirma tus millas' })).toBeVisible();
  await next(page).click();
  await page.getByText(/Tienes \d+ seg/).waitFor();
}

test('when the answer about miles is lost, the balance tells what became of them', async ({
  page,
  sandbox,
}) => {
  await askForMiles(page);
  await typeInto(page.getByLabel('Código', { exact: true }), (await sandbox.messages()).at(-1)!.code!);
  await sandbox.rule({ path: '/benefits/customer/validateOTPRedeem', drop: 'answer' });
  await page.getByRole('button', { name: 'Canjear' }).click();
  const advice = page.locator('ion-modal', { hasText: 'revisa si tus puntos ya fueron descontados' });
  await advice.getByRole('button').last().click();
  await expect(page.locator('.balance', { hasText: 'Tienes 10,700' })).toBeVisible();
});

test('miles are redeemed with a code by SMS; a wrong one costs nothing', async ({ page, sandbox }) => {
  await askForMiles(page);
  const code = page.getByLabel('Código', { exact: true });
  const resend = page.getByRole('button', { name: 'Reenviar código' });
  await expect(code).toBeFocused();
  await sandbox.rule({ path: '/benefits/customer/validateOTPRedeem', body: { code: 620 } });
  await typeInto(code, '000000');
  await page.getByRole('button', { name: 'Canjear' }).click();
  await expect(page.getByText('No existe la sesión consultada')).toBeVisible();
  // In an answer, 1 means that the code is on its way.
  const refusal = { code: 1, message: 'Error en el recaptcha' };
  await sandbox.rule({ path: '/benefits/customer/sendOTP', status: 400, body: refusal });
  await resend.click();
  await expect(page.getByText(refusal.message)).toBeVisible();
  await page.locator('app-alert').getByRole('button').click();
  await expect(page.getByText('Te hemos enviado un SMS')).toBeHidden();
  await resend.click();
  await expect(page.getByText(/Tienes \d+ seg/)).toBeVisible();
  const sessions = (await sandbox.calls()).filter(({ path }) => path.endsWith('/accountuserdata'));
  expect(sessions).toHaveLength(2);

  await typeInto(code, '000000');
  await page.getByRole('button', { name: 'Canjear' }).click();
  await expect(page.getByText('Código incorrecto, debes solicitar uno nuevo')).toBeVisible();
  await expect(code).toBeDisabled();
  await expect(code).toBeFocused();
  expect(await pointsOf(sandbox)).toBe(12_500);
  await resend.click();
  await expect(page.getByText(/Tienes \d+ seg/)).toBeVisible();
  await typeInto(code, (await sandbox.messages()).at(-1)!.code!);
  await page.getByRole('button', { name: 'Canjear' }).dblclick();
  await expect(page).toHaveURL('/home/zelmar-points/redeem/voucher');
  expect(await pointsOf(sandbox)).toBe(10_700);
});

test('whoever asks for miles at an old price sees the new one first, and pays that', async ({
  page,
  sandbox,
}) => {
  await signIn(page);
  await page.goto('/home/zelmar-points/redeem');
  await expect(page.getByText('1,800 Oltrea')).toBeVisible();
  await sandbox.document('products/100601', { points: 2400, selectedTitle: '2,400 Oltrea' });
  await next(page).click();
  await expect(page.getByText('2,400 Oltrea')).toBeVisible();
  expect((await sandbox.messages()).filter(({ code }) => code)).toEqual([]);
  await next(page).click();
  await next(page).click();
  await page.getByText(/Tienes \d+ seg/).waitFor();
  await typeInto(page.getByLabel('Código', { exact: true }), (await sandbox.messages()).at(-1)!.code!);
  await page.getByRole('button', { name: 'Canjear' }).click();
  await expect(page).toHaveURL('/home/zelmar-points/redeem/voucher');
  expect(await pointsOf(sandbox)).toBe(10_100);
});

test('on the way to the next step, the keyboard chooses no other miles', async ({ page }) => {
  await signIn(page);
  await page.goto('/home/zelmar-points/redeem');
  const miles = (name: string) => page.getByRole('button', { name, exact: true });
  await miles('1,000 millas').focus();
  await page.keyboard.press('Tab');
  await expect(page.getByRole('button', { name: 'Siguiente' })).toBeFocused();
  await page.keyboard.press('Enter');
  await expect(miles('2,500 millas')).toHaveAttribute('aria-pressed', 'true');
  await page.keyboard.press('Shift+Tab');
  await page.keyboard.press('Shift+Tab');
  await expect(miles('2,500 millas')).toBeFocused();
  await next(page).press('Enter');
  await page.getByRole('heading', { name: 'Confirma tus millas' }).waitFor();
  await expect(page.getByText('2,500 millas').filter({ visible: true })).toHaveCount(1);
});

test('who goes back to where miles were redeemed finds the points, not the same miles again', async ({
  page,
  sandbox,
}) => {
  await askForMiles(page);
  await sandbox.rule({ path: '/benefits/customer/validateOTPRedeem', held: true });
  await typeInto(page.getByLabel('Código', { exact: true }), (await sandbox.messages()).at(-1)!.code!);
  await page.getByRole('button', { name: 'Canjear' }).click();
  await sandbox.receive('/benefits/customer/validateOTPRedeem');
  await openFromMenu(page, 'Promociones');
  await page.getByRole('heading', { name: 'Promociones' }).waitFor();
  await sandbox.release();
  await expect(page).toHaveURL('/home/zelmar-points/redeem/voucher');
  await page.goBack();
  await expect(page).toHaveURL(/zelmar-points-dashboard$/);
});

test('whoever has gone on to another page hears there that the code was wrong', async ({ page, sandbox }) => {
  await askForMiles(page);
  await sandbox.rule({ path: '/benefits/customer/validateOTPRedeem', held: true });
  await typeInto(page.getByLabel('Código', { exact: true }), '000000');
  await page.getByRole('button', { name: 'Canjear' }).click();
  await openFromMenu(page, 'Pagos');
  await page.waitForURL('**/home/payments');
  await sandbox.release();
  await expect(page.getByText('Código incorrecto')).toBeVisible();
});

test('an authorization waits for those who come back, unless it has ended', async ({ page }) => {
  await page.setViewportSize({ width: 1280, height: 800 });
  await signIn(page);
  await page.goto('/home/zelmar-points/lista?type=1&id=salidas');
  await page.getByRole('button', { name: 'Café y postre' }).click();
  await next(page).click();
  const leaveAndReturn = async () => {
    await page.locator('app-product app-points-chip').click();
    await page.getByRole('tab', { name: 'Mis Canjes' }).waitFor();
    await page.goBack();
  };
  await kelvo(page).waitFor();
  await leaveAndReturn();
  await expect(kelvo(page)).toBeVisible();
  await page.getByRole('button', { name: 'Rechazar' }).click();
  await expect(page.getByText('La validación ha sido rechazada.')).toBeVisible();
  await leaveAndReturn();
  await expect(next(page)).toBeEnabled();
});
