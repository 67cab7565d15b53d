/*
 * Drives the banking site in a browser against a sandbox that plays the bank, and checks what
 * customers see of their cards, accounts, loans, deposits, statements, contact data and settings.
 * The usual path is to sign in, lay down a rule for one of the bank's paths, do what makes the
 * page ask for it, and read the result. A rule without `times` serves a single request, which the
 * tests with a retry count on, so the moment it is set decides which request it meets. A held rule
 * leaves its request open until `release`, so the page can be looked at while it waits.
 */
import type { Locator, Page } from '@playwright/test';
import { expect, openFromMenu, signIn, test } from './support/test.ts';

const BILL = '/productshbk/product/active/detail/tc';
const STATEMENT = '/hbk/products/accountstate/bymonth';

/**
 * Waits for the address alone, not for the content, so callers must still wait for what they need
 * on the page. Without a document number, `signIn` gets undefined, as if the argument had been
 * left out.
 */
async function openCard(page: Page, documentNumber?: string): Promise<void> {
  await signIn(page, documentNumber);
  await page.getByRole('button', { name: 'Ver movimientos' }).click();
  await page.waitForURL('**/home/credit-card-details');
}

test('a card shows what it was used for, and asks for no bill that is paid', async ({ page, sandbox }) => {
  await openCard(page);
  const latest = page.locator('app-description-table li').first();
  // Anchored at both ends, so the first entry may hold nothing besides the shop, a date that
  // starts with two digits, the amount and the state. The optional spaces allow for gaps between
  // the elements.
  await expect(latest).toContainText(/^ ?TIENDAS ZELMAR ?\d\d.*-S\/ 660\.00 ?En proceso$/);
  await expect(page.getByText('S/ 482.30')).toBeVisible();

  const paid = {
    // The customer has paid a little too much.
    totalDebt: -0.01,
    totalMonthPayment: 0,
    minimunMonthPayment: 0,
    availableLine: 6000,
    creditUsed: 0,
  };
  // The bill comes half a second late, so the checks after the reload can run before it is there.
  // It is the message about being up to date that proves the bill was read, with -0.01 counted as
  // no debt.
  await sandbox.rule({ path: BILL, delayMs: 500, body: { ...paid, creditLine: 6000 } });
  await page.reload();
  await expect(page.getByRole('heading', { name: 'Tus últimos movimientos' })).toBeVisible();
  await expect(page.getByText('482.30')).toHaveCount(0);
  await page.getByRole('button', { name: 'Pagar tarjeta' }).click();
  await expect(page.getByText('¡Estás al día en tus pagos!')).toBeVisible();
  await page.getByRole('button', { name: 'Aceptar' }).click();

  await page.getByRole('button', { name: 'Menú' }).click();
  await page.getByRole('button', { name: 'Transferencias' }).click();
  // The transfers page has to be there before the rule is set and the browser goes back. Otherwise
  // the step back could start from the wrong page, or the failure could meet another request.
  await page.getByRole('button', { name: 'Entre mis cuentas' }).waitFor();
  await sandbox.rule({ path: BILL, status: 500 });
  await page.goBack();
  await expect(page.getByText('Ocurrió un error al cargar tu resumen de facturación')).toBeVisible();
  await page.getByRole('button', { name: '¿reintentar?' }).click();
  // The failure was used up by the first request, so the retry gets the sandbox's usual bill and
  // the amount from the start of the test again.
  await expect(page.getByText('S/ 482.30')).toBeVisible();
});

test('whoever wants to see the data of a card without internet purchases reads where to allow them', async ({
  page,
}) => {
  await openCard(page, '47203915');
  await page.getByRole('button', { name: 'Ver datos de tarjeta' }).click();
  const hint = page.getByText('en la sección Tarjeta On/Off.');
  // The locator finds the hint by its second half; this compares the whole sentence, so the part
  // that names the setting is checked as well.
  await expect(hint).toHaveText('Activa "Compras por internet" en la sección Tarjeta On/Off.');
  await page.getByRole('heading', { name: 'Tus últimos movimientos' }).click();
  await expect(hint).toHaveCount(0);
});

test('an additional card opens without the document of its holder, too', async ({ page, sandbox }) => {
  const card = { cardNumber: '4551708233904426', keyCard: '4551708233904426' };
  // Both cards carry the same numbers and differ in the relationship type, so it is this entry's
  // own name and missing document that the page has to cope with.
  const additional = { ...card, partyRelationshipType: 'BE', fullName: 'LUIS', identityCardNumber: null };
  const products = [{ ...card, partyRelationshipType: 'TI' }, additional];
  const account = { productType: 'TC', subProductCode: '21', currencySymbol: 'S/', products };
  await sandbox.rule({
    path: '/productshbk/product/active/v2',
    body: { reasonCode: 1, accounts: [account] },
  });
  await signIn(page);
  await page.getByText('Adicional', { exact: true }).waitFor();
  await page.getByRole('button', { name: 'Siguiente' }).click();
  await page.getByRole('button', { name: 'Ver movimientos de Tarjeta de Crédito adicional' }).click();
  // A string given to `toHaveText` must match the full text, so a "null" or "undefined" printed
  // after the label would fail here.
  await expect(page.getByText('DNI:')).toHaveText('LUIS DNI:');
});

test('on a phone, a statement gets its window with the tap, however long the bank takes', async ({
  page,
  sandbox,
}) => {
  await openCard(page);
  const statement = page.getByRole('button', { name: 'Estado de cuenta' });
  // Starts to listen for the popup before the double click, since an event that has already fired
  // is not delivered again. It resolves while the statement is still held, which proves that the
  // window opens with the tap. Browsers tend to block windows that open long after one.
  const see = async () => {
    await statement.last().click();
    const opened = page.waitForEvent('popup');
    await page.getByRole('button', { name: 'Ver', exact: true }).dblclick();
    return opened;
  };

  await sandbox.rule({ path: STATEMENT, held: true });
  const pdf = await see();
  await expect(pdf.getByText('Cargando')).toBeVisible();
  // Listening begins before the release, or the request for the finished PDF could slip by unseen.
  // The window is closed after that request has been made.
  const shown = pdf.waitForRequest(/^blob:/);
  await sandbox.release();
  await shown;
  await pdf.close();
  await expect(page.getByRole('dialog')).toHaveCount(0);

  // Here the held answer arrives as a refusal: the window is already open by then, so it has to be
  // closed again and the reason given on the page itself.
  await sandbox.rule({ path: STATEMENT, held: true, body: { code: 423 } });
  const nothing = await see();
  await sandbox.release();
  await expect(page.getByText('Tu tarjeta no registra pagos')).toBeVisible();
  // `isClosed` tells the state of the moment and does not wait, hence the polling.
  await expect.poll(() => nothing.isClosed()).toBe(true);
});

test("on a phone, which has no tab for them, a link to a card's statements shows its movements", async ({
  page,
}) => {
  await signIn(page);
  // A dispatched event reaches just the listeners that exist at that moment, so the home page must
  // be up before the event is sent.
  await page.getByRole('button', { name: 'Ver movimientos' }).waitFor();
  await page.evaluate(() => {
    const detail = { type: 'inside', url: '/home/credit-card-details/1' };
    document.dispatchEvent(new CustomEvent('synerise-route', { detail }));
  });
  const movements = page.locator('app-latest-movements');
  // With a pattern the text is matched as it stands, line breaks included. The `s` flag lets the
  // dot run across them from the heading to the movement.
  await expect(movements).toContainText(/Tus últimos movimientos.*TIENDAS ZELMAR/s);
});

test('a movement is copied as its receipt says, and the page says so only when it is', async ({
  page,
  context,
}) => {
  await context.grantPermissions(['clipboard-read', 'clipboard-write']);
  await signIn(page);
  await page.getByRole('button', { name: 'Siguiente' }).click();
  await page.getByRole('button', { name: 'Ver movimientos de Cuenta Sueldo' }).click();
  await page
    .getByRole('button', { name: /^ALQUILER/ })
    .first()
    .click();

  const receipt = page.locator('ion-modal');
  await expect(receipt.getByText('S/ 1,200.00', { exact: true })).toBeVisible();
  await receipt.getByRole('button', { name: 'Copiar datos' }).click();
  await expect(receipt.getByText('Datos copiados correctamente')).toBeVisible();
  const copied = await page.evaluate(() => navigator.clipboard.readText());
  // The receipt shows S/ 1,200.00, but the copy holds the plain number 1200. Without the `m` flag
  // the anchors stand for the whole text, so the four lines must be all there is.
  expect(copied).toMatch(/^3104872956\nALQUILER\n1200\n02\/\d\d\/\d{4}$/);
  await receipt.getByRole('button', { name: 'Volver' }).click();
  await expect(receipt).toHaveCount(0);

  // Replaced after the first copy has worked, so the same page now meets a clipboard that refuses.
  // A reload would bring the browser's own function back.
  await page.evaluate(() => (navigator.clipboard.writeText = () => Promise.reject(new Error('Denied'))));
  await page.getByRole('button', { name: 'Copiar datos' }).click();
  await expect(page.getByText('Ocurrió un error')).toBeVisible();
  // Retries until the count is zero, so the message of the first copy may still be fading out.
  await expect(page.getByText('Datos copiados correctamente')).toHaveCount(0);
});

test('an account shows no older balance than its movements', async ({ page, sandbox }) => {
  const account = { account: '3104872956', productName: 'Cuenta Sueldo', type: 'savingType' };
  const body = [{ ...account, symbolCurrency: 'S/', codeCurrency: '001', availableAmount: 1.5 }];
  await sandbox.rule({ path: '/productshbk/passive/detail/saving', body });
  await signIn(page);
  await page.getByRole('button', { name: 'Siguiente' }).click();
  // Set once the home page has its balance of 1.50. Any earlier, home's own request could be the
  // one that is held. The account page then shows the known 1.50 until the release brings
  // 2,315.90.
  await sandbox.rule({ path: '/productshbk/passive/detail/saving', held: true });
  await page.getByRole('button', { name: 'Ver movimientos de Cuenta Sueldo' }).click();
  const balance = page.locator('app-saving-accounts app-zelmar-card');
  await expect(balance).toContainText('S/ 1.50');
  await sandbox.release();
  await expect(balance).toContainText('S/ 2,315.90');
  await expect(balance).not.toContainText('undefined');
});

test('nobody waits for the movements of a loan that does not load', async ({ page, sandbox }) => {
  await signIn(page);
  await sandbox.rule({ path: '/productsapm/product/active/detail/tiramo', status: 500 });
  await page.evaluate(() => {
    const body = { productsTiramo: { card: '4551', account: '1' } };
    const detail = { type: 'inside', url: '/home/tiramo-card-details', body };
    document.dispatchEvent(new CustomEvent('synerise-route', { detail }));
  });
  await expect(page.getByText('Ocurrió un error al cargar tu resumen de facturación')).toBeVisible();
  await expect(page.locator('app-tiramo-card-details app-zelmar-loader')).toHaveCount(0);
  // Widened without a reload: the wide layout also shows the movements, which must report their
  // own failure instead of loading for ever.
  await page.setViewportSize({ width: 1280, height: 800 });
  await expect(page.getByText('Ocurrió un error al cargar tus movimientos')).toBeVisible();
});

test('deposits come with another try, each sum in its currency', async ({ page, sandbox }) => {
  await signIn(page, '40125873');
  // An answer without any deposits counts as a failure here and has to offer the retry, which then
  // gets the usual data.
  await sandbox.rule({ path: '/productshbk/passive/investment', body: {} });
  await page.goto('/home/invest');
  await page.locator('ion-modal').getByRole('button', { name: 'Reintentar' }).click();
  await expect(page.getByText('S/1,234.50 a 90 días')).toBeVisible();
  // Both deposits have the same sum and term, so the currency sign alone tells them apart.
  // "S/1,234.50" does not contain "$1,234.50", so neither check can be met by the other deposit.
  await expect(page.getByText('$1,234.50 a 90 días')).toBeVisible();
});

test('a new e-mail address is kept when the bank has taken it', async ({ page, sandbox }) => {
  const path = '/hbk/managementapp/userdigital/savedata';
  await signIn(page);
  await page.goto('/home/contact-information');
  await expect(page.getByText('anal****@correo.example')).toBeVisible();
  await page.getByRole('button', { name: 'Cambiar e-mail' }).click();
  const email = page.getByLabel('E-mail', { exact: true });
  const save = page.getByRole('button', { name: 'Guardar' });
  await expect(email).toBeFocused();
  // Differs from the address accepted below by its capital letter alone.
  await email.fill('Ana@correo.example');
  await email.blur();
  await expect(page.getByText('El email es inválido')).toBeVisible();
  await expect(save).toBeDisabled();

  await email.fill('ana@correo.example');
  // The refusal comes in the body of an answer that sets no failing status, so the page must read
  // the message to know that nothing was saved.
  await sandbox.rule({ path, body: { code: 0, errorMessage: 'Ese e-mail es de otro cliente' } });
  await save.dblclick();
  await expect(page.getByText('Ese e-mail es de otro cliente')).toBeVisible();
  await page.getByRole('button', { name: 'Salir' }).click();
  await save.click();
  await expect(page.getByText('a**@correo.example')).toBeVisible();
  // Two calls for three clicks: the double click may send one, which is refused, and the last
  // click sends the one that succeeds.
  expect((await sandbox.calls()).filter((call) => call.path === path)).toHaveLength(2);

  await page.getByRole('button', { name: 'Volver' }).click();
  await page.getByRole('heading', { name: 'Inicio' }).waitFor();
  await page.goBack();
  // The page that was left may still be on its way out.
  await expect(page.getByText('a**@correo.example').last()).toBeVisible();
});

test('who has left the bank nothing but a name finds the agencies on phones alone', async ({
  page,
  sandbox,
}) => {
  const body = { names: 'ANA', lastName: 'QUISPE', email: '', mobileNumber: null, homeAddress: 'AV. SOL 1' };
  // The profile is asked for again with each page load, so the rule has to last for several
  // requests.
  await sandbox.rule({ path: '/admin/user/dataprofile', body, times: 9 });
  await signIn(page);
  await page.goto('/home/contact-information');
  const agencies = page.getByRole('link', { name: 'agencia más cercana' });
  await agencies.focus();
  // Focus is confirmed first, or the check after the widening would hold even if the link had
  // never been focused. A link that is no longer displayed cannot keep the focus.
  await expect(agencies).toBeFocused();
  await page.setViewportSize({ width: 1280, height: 800 });
  await expect(agencies).not.toBeFocused();
  await expect(page.getByText('Solo tenemos tu nombre').first()).toBeVisible();
  // The window is still 1280 wide, so the longer wording must come from the phone parameter and
  // not from the width.
  await page.goto('/home/contact-information?phone=android');
  await expect(page.getByText('Solo tenemos tu nombre, contáctate con').first()).toBeVisible();
});

/** On a phone, straight after the sign-in. Answers with the switch of one kind of message. */
async function openSettings(page: Page): Promise<Locator> {
  await page.goto('/login?phone=android');
  await signIn(page);
  await page.getByRole('button', { name: 'No, gracias' }).click();
  await openFromMenu(page, 'Ajustes');
  await page.waitForURL('**/options');
  return page.getByRole('switch', { name: 'Promociones' });
}

test('nobody moves a switch of the settings that is about to be read anew', async ({ page, sandbox }) => {
  const promotions = await openSettings(page);
  // The first reading of the settings must be over before the rule below is set, since the rule is
  // meant for the reading after the way back.
  await promotions.waitFor();
  await openFromMenu(page, 'Pagos');
  await page.waitForURL('**/payments');
  // Going back would close it.
  await expect(page.locator('ion-menu')).not.toHaveClass(/show-menu/);
  await sandbox.rule({ path: '/cloud/documents/pushUserConfig', held: true });
  await page.goBack();
  await expect(page.locator('app-options').getByRole('status', { name: 'Cargando' })).toBeVisible();
  await sandbox.release();
  await expect(promotions).toBeChecked();
});

test('a kind of message stays off once that is saved, and unsaved until then', async ({ page, sandbox }) => {
  const promotions = await openSettings(page);
  const save = page.getByRole('button', { name: 'Guardar cambios' });
  await expect(save).toBeDisabled();
  await promotions.click();
  await page.getByRole('switch', { name: 'Login con huella' }).click();

  // Bound to PUT, so the saving fails and the reading does not. The changes must survive the
  // failure, as the second click sends them without the switches being touched again.
  await sandbox.rule({ path: '/cloud/documents/pushUserConfig', method: 'PUT', status: 500 });
  await save.click();
  await page.getByRole('button', { name: 'Salir' }).click();
  await expect(save).toBeEnabled();
  await save.click();
  // While it is being saved, the button is disabled to the customer alone.
  await expect(save).toHaveAttribute('disabled');

  // A reload cuts off requests still under way, so the wait for the `disabled` attribute has to
  // come before it.
  await page.reload();
  await expect(promotions).not.toBeChecked();
  await expect(page.getByRole('switch', { name: 'Consumos con tarjeta' })).toBeChecked();
  await expect(page.getByRole('switch', { name: 'Login con huella' })).toBeChecked();
});

test.describe('on a wide screen', () => {
  test.use({ viewport: { width: 1280, height: 800 } });

  test('a statement shows while its month is the chosen one', async ({ page, sandbox }) => {
    await signIn(page);
    await page.getByRole('button', { name: /^Estado de\s*cuenta$/ }).click();
    const viewer = page.locator('app-pdf-viewer');
    await expect(viewer).toBeVisible();

    const month = page.getByLabel('Mes');
    // Meant for the month at index 1. Its refusal is held back while index 2 is chosen and shown,
    // and must then change nothing on the page.
    await sandbox.rule({ path: STATEMENT, held: true, body: { code: 423 } });
    await month.selectOption({ index: 1 });
    await expect(viewer).toHaveCount(0);
    await month.selectOption({ index: 2 });
    await expect(viewer).toBeVisible();
    await sandbox.release();
    // A held call has no status yet, so this counts finished answers: the first month, index 1 and
    // index 2 make three. Without waiting for the third, the checks below would pass before the
    // late refusal had arrived.
    const answered = async () =>
      (await sandbox.calls()).filter(({ path, status }) => path === STATEMENT && status);
    await expect.poll(answered).toHaveLength(3);
    await expect(page.getByRole('dialog')).toHaveCount(0);
    await expect(viewer).toBeVisible();
  });

  test('a statement is on its way before its tab opens, and what fails can be tried again', async ({
    page,
    sandbox,
  }) => {
    await signIn(page);
    const card = page.getByRole('listitem').filter({ hasText: 'Tarjeta de Crédito' });
    await card.getByRole('button', { name: /movimientos/ }).click();
    const asked = async () => (await sandbox.calls()).filter(({ path }) => path === STATEMENT).length;
    // The statement is requested although no tab has been clicked. Held or answered, each call
    // counts, so a second request would show too.
    await expect.poll(asked).toBe(1);
    await expect(page.getByRole('button', { name: 'Inicio' })).toHaveAttribute('aria-current', 'page');

    // Two failures wait for the same reload. The retry button still ends in a message, and coming
    // back to the tab has to start another try.
    await sandbox.rule({ path: BILL, status: 500 });
    await sandbox.rule({ path: '/hbk/managementapp/parameter/listmonthpayment', body: [] });
    await page.reload();
    const tab = page.getByRole('tab', { name: 'Estado de cuenta' });
    await tab.click();
    const statement = page.locator('app-desktop-card-statements');
    await statement.getByRole('button', { name: '¿reintentar?' }).click();
    await expect(statement.getByText('No se ha podido cargar el estado de cuenta.')).toBeVisible();
    await page.getByRole('tab', { name: 'Movimientos' }).click();
    await tab.click();
    await expect(page.locator('app-pdf-viewer')).toBeVisible();
  });
});
