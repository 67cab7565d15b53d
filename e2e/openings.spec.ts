/*
 * Opens savings accounts through the browser, from the offers by way of the declarations and the
 * consent to the authorization, and compares what the customer is told with what the sandbox
 * holds. `declare` and `accept` take the first two steps and must run in that order after a
 * sign-in; most tests then press a button of the authorization themselves. Rules for the
 * registration are laid down before that button is pressed, because it sets the request off. Other
 * tests stop on the way, to see what is reported, corrected or forgotten.
 */
import type { Page } from '@playwright/test';
import { expect, signIn, signOut, test } from './support/test.ts';

/**
 * The request that opens the account. Tests delay it, let it fail, and count it.
 */
const REGISTER = '/productshbk/passive/openAccount/register-account';

/**
 * `account` is the position among the "Solicitar" buttons, from zero: 0 takes the first offer, and
 * 2 the one that asks for an employer.
 */
async function declare(page: Page, account = 0): Promise<void> {
  await page.goto('/home/ahorro');
  await page.getByRole('button', { name: 'Solicitar' }).nth(account).click();
  // "SI" to the first question and "NO" to the last is the pair that lets the opening go on. "SI"
  // to both leads to a branch instead.
  await page.getByRole('radio', { name: 'SI' }).first().check();
  await page.getByRole('radio', { name: 'NO' }).last().check();
  await page.getByRole('button', { name: 'Continuar' }).click();
}

async function accept(page: Page): Promise<void> {
  await page.getByLabel('Acepto que mis documentos').check();
  await page.getByLabel('He leído y acepto').check();
  const next = page.getByRole('button', { name: 'Continuar' }).last();
  // isVisible answers at once and does not wait. Where the layout shows no button to go on, the
  // step is simply passed over.
  if (await next.isVisible()) await next.click();
}

test.describe('on a wide screen', () => {
  // Holds for the tests of this block. Those below it run with the configured size, or set their
  // own.
  test.use({ viewport: { width: 1280, height: 800 } });

  test('an account is opened once, however long the bank takes, and home lists it', async ({
    page,
    sandbox,
  }) => {
    await signIn(page, '47203915');
    await declare(page);
    await accept(page);
    await sandbox.rule({ path: REGISTER, delayMs: 2000 });
    await page.getByRole('button', { name: 'KELVO', exact: true }).click();
    await expect(page.getByText('¡Felicidades! Ya puedes usar tu cuenta Dalvero')).toBeVisible();
    const { customers } = await sandbox.state();
    // The search by document number keeps the accounts of other customers out of the count.
    const { accounts } = customers.find(({ documentNumber }) => documentNumber === '47203915')!;
    expect(accounts).toHaveLength(1);
    // The number comes from the sandbox's state, so the page must show the account that was really
    // opened.
    await expect(page.getByText(accounts[0].number, { exact: true })).toBeVisible();

    // Going back must not return to the summary, from which the same account could be asked for
    // again.
    await page.goBack();
    await expect(page).not.toHaveURL(/summary/);
    await page.goto('/home/ahorro');
    // The offer that remains is awaited first. The check for the hidden one would also pass on a
    // page that has not drawn its offers yet.
    await expect(page.getByRole('heading', { name: 'CUENTA ZELMAR MAX' })).toBeVisible();
    await expect(page.getByRole('heading', { name: 'CUENTA DALVERO' })).toBeHidden();
  });

  test('the bank learns how far a customer came who signs out', async ({ page, sandbox }) => {
    await signIn(page, '47203915');
    await page.goto('/home/ahorro');
    await page.getByRole('button', { name: 'Ver beneficios' }).first().click();
    await expect(page.getByRole('button', { name: 'Abrir cuenta' })).toBeVisible();
    // The reload clears the page's memory and ends on home. The log sent at sign-out can still
    // name the step and the product only if both were kept in storage.
    await page.reload();
    await page.waitForURL('**/home');
    await page.locator('app-home').getByRole('button', { name: 'Cerrar sesión' }).click();
    await page.getByRole('button', { name: 'Sí', exact: true }).click();
    await page.waitForURL('**/login');
    const log = (await sandbox.calls()).find(({ path }) => path.endsWith('openAccount/log'));
    // If no log was sent, `log?.body` is undefined, and this check fails as it should.
    expect(log?.body).toMatchObject({
      reasonIdentification: 'rsn5',
      stepIdentification: 'st0B',
      productIdentification: 'AC001002',
    });
  });

  test('an opening that was left with its tab is not reported as the next customer’s', async ({
    page,
    context,
    sandbox,
  }) => {
    await signIn(page, '47203915');
    await page.goto('/home/ahorro');
    await page.getByRole('button', { name: 'Ver beneficios' }).first().click();
    await page.getByRole('button', { name: 'Abrir cuenta' }).waitFor();
    // The new tab is opened before the old one closes. It shares localStorage with it but not
    // sessionStorage, so what the first customer left open in that tab must not come up at the
    // next sign-out.
    const next = await context.newPage();
    await page.close();
    await signIn(next);
    await next.locator('app-home').getByRole('button', { name: 'Cerrar sesión' }).click();
    await next.getByRole('button', { name: 'Sí', exact: true }).click();
    await next.waitForURL('**/login');
    // Compares whole last parts of the paths, so a path ending in "login" would not be mistaken
    // for "log".
    expect((await sandbox.calls()).map(({ path }) => path.split('/').at(-1))).not.toContain('log');
  });
});

test('other declarations lead to a branch, and can be corrected', async ({ page }) => {
  await signIn(page, '47203915');
  await page.goto('/home/ahorro');
  await page.getByRole('button', { name: 'Solicitar' }).first().click();
  await page.getByRole('radio', { name: 'SI' }).first().check();
  await page.getByRole('radio', { name: 'SI' }).last().check();
  await page.getByRole('button', { name: 'Continuar' }).click();
  await expect(page.getByText('Realiza la apertura de tu cuenta en nuestra agencia')).toBeVisible();
  await page.getByRole('button', { name: 'Cerrar', exact: true }).click();
  // Only the last answer is changed. The first must have stayed as it was when the message was
  // closed.
  await page.getByRole('radio', { name: 'NO' }).last().check();
  await page.getByRole('button', { name: 'Continuar' }).click();
  await expect(page.getByText('Resumen de la apertura de cuenta')).toBeVisible();
});

test('on an upright tablet, too, nothing begins before "Continuar"', async ({ page }) => {
  await page.setViewportSize({ width: 768, height: 1024 });
  await signIn(page, '47203915');
  await declare(page);
  // The boxes are checked here one by one because `accept` would also press "Continuar", and this
  // test is about the moment before that.
  await page.getByLabel('Acepto que mis documentos').check();
  await page.getByLabel('He leído y acepto').check();
  // An enabled button shows that the form has taken in both consents. Only then does the missing
  // identity check mean anything.
  await expect(page.getByRole('button', { name: 'Continuar' })).toBeEnabled();
  await expect(page.getByText('debemos validar tu identidad')).toBeHidden();
});

test('whoever has no e-mail address opens an account without agreeing to get anything there', async ({
  page,
  sandbox,
}) => {
  await signIn(page, '47203915');
  const dataClient = { cellphone: '961735482', email: '', documentNumber: '47203915', fullName: 'ROSA' };
  // Must stand before `declare`, so that the customer's data already comes without an e-mail
  // address when the form is built.
  await sandbox.rule({ path: '/productshbk/passive/openAccount/getDataClient', body: { dataClient } });
  await declare(page);
  // `accept` cannot be used here: it would wait for the consent to documents by e-mail, which must
  // not be offered.
  await page.getByLabel('He leído y acepto').check();
  await expect(page.getByLabel('Acepto que mis documentos')).toHaveCount(0);
  await page.getByRole('button', { name: 'Continuar' }).last().click();
  await page.getByRole('button', { name: 'KELVO', exact: true }).click();
  await expect(page.getByText('¡Felicidades!')).toBeVisible();
});

test('accounts that were chosen for a customer are offered with what the bank knows at each visit', async ({
  page,
  sandbox,
}) => {
  await signIn(page);
  await page.goto('/kit?pieza=Ofertas');
  await page.getByRole('button', { name: 'Cuentas por abrir' }).click();
  const offers = page.locator('app-account-offers');
  await expect(offers.getByRole('button', { name: 'Ver beneficios' })).toHaveCount(3);
  await offers.getByRole('button', { name: 'Solicitar' }).first().click();
  // Waits until the offers have been left. The rule that follows is then there for the request
  // made on coming back, which must replace the data of the first visit.
  await page.getByRole('radio', { name: 'SI' }).first().waitFor();
  await sandbox.rule({ path: '/productshbk/passive/openAccount/getDataClient', body: { dataClient: {} } });
  await page.goBack();
  await expect(offers.getByRole('button', { name: 'Ver beneficios' })).toHaveCount(0);
  // With no data about the customer the benefits cannot be looked at, but the accounts can still
  // be requested.
  await expect(offers.getByRole('button', { name: 'Solicitar' })).toHaveCount(3);
});

test('a salary account asks who pays; the bank knows whom its shops employ', async ({ page }) => {
  await signIn(page, '42660187');
  await declare(page, 2);
  const next = page.getByRole('button', { name: 'Continuar' });
  await expect(page.getByLabel('Ruc')).toHaveValue('20100100100');
  await expect(page.getByLabel('Nombre de empresa')).toHaveAttribute('readonly');
  await page.getByLabel('Moneda').selectOption('Soles');
  await page.getByLabel('Monto Neto por rangos').selectOption({ index: 1 });
  await page.getByLabel('Moneda').selectOption('Dólares');
  // The range chosen in soles does not hold for dollars. Changing the currency must empty it, and
  // the form waits for a new choice.
  await expect(next).toBeDisabled();
  await page.getByLabel('Monto Neto por rangos').selectOption({ index: 2 });
  await next.click();
  await expect(page.getByRole('definition').filter({ hasText: 'Dólares' })).toBeVisible();
  await page.locator('app-summary').getByRole('button', { name: 'Volver' }).click();

  // The second customer's employer is not known to the bank, so name and number can be typed in.
  await signInAgain(page);
  await declare(page, 2);
  await page.getByLabel('Nombre de empresa').fill('Muñoz & Cía');
  // Accents are dropped while typing, ñ becoming n and í becoming i, whereas the ampersand stays.
  await expect(page.getByLabel('Nombre de empresa')).toHaveValue('Munoz & Cia');
  await page.getByLabel('Moneda').selectOption('Soles');
  await page.getByLabel('Monto Neto por rangos').selectOption({ index: 1 });
  // Ten digits are one too few. With eleven the form can be sent.
  await page.getByLabel('Ruc').fill('2010010010');
  await expect(next).toBeDisabled();
  await page.getByLabel('Ruc').fill('20100100101');
  await expect(next).toBeEnabled();
});

async function signInAgain(page: Page): Promise<void> {
  await signOut(page);
  await signIn(page, '47203915');
}

// One test for each way the authorization can end without success. The last two show the same
// text, so only the code in the report tells them apart.
for (const [choice, text, code] of [
  ['Cancelar', 'Autenticación cancelada', 408],
  ['Rechazar', 'Ocurrió un error', 409],
  ['Expirar', 'Ocurrió un error', 410],
] as const) {
  test(`an authorization that ends with "${choice}" leads back to the offers, and the next one works`, async ({
    page,
    sandbox,
  }) => {
    await signIn(page, '47203915');
    await declare(page);
    await accept(page);
    const path = '/productshbk/passive/openAccount/register-error-kelvo';
    // Even the report of the error fails. That must stay unnoticed: the customer sees the first
    // message and no second one about the report.
    await sandbox.rule({ path, status: 500 });
    await page.locator('app-widget-auth').getByRole('button', { name: choice, exact: true }).click();
    await expect(page.getByText(text)).toBeVisible();
    await expect(page.getByText('Ocurrió un error inesperado')).toHaveCount(0);
    // The report may go out after the message appears, so its arrival is awaited before the calls
    // are read.
    await sandbox.receive(path);
    const reported = (await sandbox.calls()).find((call) => call.path === path);
    expect(reported?.body).toMatchObject({ monitorInput: { code } });
    await page.getByRole('button', { name: 'Cerrar' }).last().click();
    await expect(page).toHaveURL(/ahorro$/);
    await declare(page);
    await accept(page);
    await page.getByRole('button', { name: 'KELVO', exact: true }).click();
    await expect(page.getByText('¡Felicidades!')).toBeVisible();
  });
}

// The third value is the number of accounts the bank holds in the end: none after the refusal, one
// after the broken line.
for (const [what, rule, opened] of [
  ['fails with the code that else means "done"', { status: 400, body: { code: 1, message: 'Recaptcha' } }, 0],
  ['is asked for twice, as browsers do when a line breaks', { drop: 'line' }, 1],
] as const) {
  test(`an opening that ${what} is neither told as done nor as refused`, async ({ page, sandbox }) => {
    await signIn(page, '47203915');
    await declare(page);
    await accept(page);
    await sandbox.rule({ path: REGISTER, ...rule });
    await page.getByRole('button', { name: 'KELVO', exact: true }).click();
    // In both cases the page cannot know whether an account exists, so it sends the customer to
    // look.
    await expect(page.getByText('revisa si ya aparece entre tus productos')).toBeVisible();
    const asked = (await sandbox.calls()).filter(({ path }) => path === REGISTER);
    // Counts requests and not accounts: 1 + 0 for the refusal, 1 + 1 when the browser repeats the
    // request. In the second case two requests must still leave a single account.
    expect(asked).toHaveLength(1 + opened);
    const { customers } = await sandbox.state();
    const { accounts } = customers.find(({ documentNumber }) => documentNumber === '47203915')!;
    expect(accounts).toHaveLength(opened);
  });
}
