import { enterCredentials, expect, openFromMenu, signIn, test } from './support/test.ts';

test('whoever signs in on the way to the loans can simulate one', async ({ page }) => {
  await page.goto('/login?redirecTo=credit');
  await enterCredentials(page);
  await page.getByRole('button', { name: 'Ingresar' }).click();
  await page.locator('app-offer-card', { hasText: 'Tiramo' }).getByRole('button').click();
  await expect(page).toHaveURL(/\/home\/tiramo$/);
});

test('whoever signs in to switch off a lost card reads that its switches do not load', async ({
  page,
  sandbox,
}) => {
  await page.goto('/login?redirecTo=on-off');
  await enterCredentials(page);
  await sandbox.rule({ path: '/product/creditcardoperation/restrictions/retrieve', status: 500 });
  await page.getByRole('button', { name: 'Ingresar' }).click();
  await page.getByRole('button', { name: /6457/ }).click();
  await expect(page.locator('app-generic-modal')).toContainText('No fue posible procesar tu solicitud');
});

test('a page that was left says nothing on its successor', async ({ page, sandbox }) => {
  await signIn(page);
  await page.goto('/home/transfers');
  const card = page.getByRole('button', { name: 'Cuenta de otro banco' });
  await card.waitFor();
  await sandbox.rule({ path: '/productshbk/passive/detail/ctssaving', held: true, status: 500 });
  const failure = page.waitForResponse((answer) => answer.status() === 500);
  await card.click();
  await expect(card).toBeHidden();
  await page.goBack();
  await card.click();
  const cci = page.getByRole('textbox', { name: 'Ingresa código de cuenta (CCI)' });
  await expect(cci).toBeVisible();
  await sandbox.release();
  await failure;
  await cci.fill('04100312345678901234');
  await page.getByRole('button', { name: 'Continuar' }).click();
  await expect(page.getByLabel('Ingresa un monto')).toBeVisible();
});

test('a voucher that does not load says nothing on the page of another one', async ({ page, sandbox }) => {
  await sandbox.document('productTransactions/voucher', {
    userId: 'C-45871236',
    status: 'completed',
    createdAt: new Date(),
    sku: '100301',
    code: '777',
    category: 'cencosud',
    fullName: 'Vale Cencosud',
  });
  await page.goto('/login?phone=ios');
  await page.evaluate("phone.fingerprint = 'none'");
  await signIn(page);
  await page.goto('/home/zelmar-points/zelmar-points-dashboard');
  await page.getByRole('tab', { name: 'Mis Canjes' }).click();
  const open = (name: string) =>
    page.getByRole('listitem').filter({ hasText: name }).getByRole('button').click();
  await open('Vale Cencosud');
  await sandbox.rule({ path: '/benefits/customer/getVoucherCencosudPdf', held: true, status: 500 });
  const failure = page.waitForResponse((answer) => answer.status() === 500);
  await page.getByRole('button', { name: 'Ver vale' }).click();
  await page.goBack();
  await open('Café y postre');
  await expect(page.getByText('7750120045871')).toBeVisible();
  await sandbox.release();
  await failure;
  await page.getByRole('button', { name: 'Marcar como utilizado' }).click();
  await page.getByRole('button', { name: 'Confirmar' }).click();
  await expect(page.getByRole('button', { name: 'Marcar como utilizado' })).toBeDisabled();
});

test('whoever has left what a campaign offers hears no more of it', async ({ page, sandbox }) => {
  const follow = (url: string, body: object) =>
    page.evaluate((detail) => document.dispatchEvent(new CustomEvent('synerise-route', { detail })), {
      type: 'inside',
      url,
      body,
    });
  const leaveBeforeFailure = async (path: string, ask: () => Promise<unknown>) => {
    await sandbox.rule({ path, held: true, status: 500 });
    const failure = page.waitForResponse((answer) => answer.status() === 500);
    await ask();
    await sandbox.receive(path);
    await openFromMenu(page, 'Promociones');
    await page.waitForURL('**/promotions');
    await sandbox.release();
    await failure;
  };
  const go = page.getByRole('button', { name: 'Continuar' });
  /** Opens a message of the page, which would have to wait for any other on the screen. */
  const openCreditLine = async () => {
    await follow('/home/extend-credit-line', {
      numberCard: '4551708211236457',
      initialLine: 3050,
      promotionLine: 4000,
    });
    await go.click();
    await page.getByRole('button', { name: 'Revisar preguntas frecuentes.' }).click();
    const answers = page.locator('ion-modal', { hasText: 'Preguntas frecuentes' });
    await answers.getByRole('button', { name: 'Cerrar' }).last().click();
    await expect(answers).toHaveCount(0);
  };

  await signIn(page);
  await leaveBeforeFailure('/product/rescheduling/tc/questions-list', () => follow('/home/rescheduling', {}));
  await openCreditLine();
  await page.getByLabel('He leído y acepto').check();
  await leaveBeforeFailure('/hbk/promotion/incrementlinehb/sendOTP', () => go.click());
  await openCreditLine();
});

test('whoever goes elsewhere while a redemption is prepared is not signed out for it', async ({
  page,
  sandbox,
}) => {
  const visit = async (entry: string, address: string) => {
    await openFromMenu(page, entry);
    await page.waitForURL(address);
  };
  const prepareWithoutSession = async () => {
    await sandbox.rule({ path: '/benefits/customer/accountuserdata', held: true, body: { code: 1 } });
    const answer = page.waitForResponse('**/accountuserdata');
    await page.getByRole('button', { name: 'Continuar' }).click();
    await visit('Promociones', '**/promotions');
    await sandbox.release();
    await answer;
    await visit('Pagos', '**/payments');
  };
  await signIn(page);
  await page.goto('/home/zelmar-points/redeem');
  await prepareWithoutSession();
  await page.goto('/home/zelmar-points/lista?type=1&id=salidas');
  await page.getByRole('button', { name: 'Café y postre' }).click();
  await prepareWithoutSession();
});
