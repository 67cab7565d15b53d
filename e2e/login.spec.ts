/*
 * Signs customers in through the login page and watches what becomes of their password, document
 * number and fingerprint, in a plain browser and as an Android phone. The answers come from a
 * sandbox: a test lays down a rule for a path or replaces a document, acts on the page, and may
 * then read the recorded calls. A rule has to stand before the click or page load whose request it
 * is meant for. Without `times` a rule is spent after one answer, so the next attempt goes
 * through. Pages opened in one browser context share localStorage, which is how a later page knows
 * the customer of an earlier one.
 */
import type { BrowserContext, Page } from '@playwright/test';
import {
  becomeKnown,
  enterCredentials,
  expect,
  openWindowsOnlyInTaps,
  signIn,
  signOut,
  test,
  typeInto,
} from './support/test.ts';

/**
 * A locator looks its button up anew at each use, so it can be asked for again after a reload or
 * on another page.
 */
const enter = (page: Page) => page.getByRole('button', { name: 'Ingresar' });
const sorry = 'En estos momentos no podemos atender tu solicitud';

/**
 * A new page in the same context finds the localStorage of the pages before it, but starts with a
 * sessionStorage of its own, much like an app that is started again.
 */
async function startPhone(context: BrowserContext): Promise<Page> {
  const page = await context.newPage();
  await page.goto('/login?phone=android');
  return page;
}

// Gathers requests, console messages, storage and the sandbox's own record in one list, and then
// searches that list as a single text.
test("the password's digits stay on the device", async ({ page, sandbox }) => {
  const seen: string[] = [];
  // The listeners must be there before the sign-in begins, or its first requests would go unheard.
  // A request without a body has null as its post data, hence the fallback.
  page.on('request', (request) => seen.push(request.url(), request.postData() ?? ''));
  page.on('console', (message) => seen.push(message.text()));
  await signIn(page);
  // The sign-in's entry may reach dataLayer late. Reading the list before it is there would search
  // too little.
  await expect.poll(() => page.evaluate('JSON.stringify(dataLayer)')).toContain('ingresar');
  seen.push(
    await page.evaluate<string>('JSON.stringify([localStorage, sessionStorage, dataLayer])'),
    JSON.stringify(await sandbox.calls()),
  );
  // The document number has to turn up. If it did not, the list would have missed the sign-in, and
  // the next check would pass for nothing.
  expect(seen.join(' ')).toContain('45871236');
  // Finds the digits even when something stands between them: "1,4,2,5,3,6" matches as well as
  // "142536". The word boundaries leave out longer numbers such as 71425369.
  expect(seen.join(' ')).not.toMatch(/\b1\W*4\W*2\W*5\W*3\W*6\b/);
});

// Three pages of one context follow each other: the first allows the fingerprint, the second uses
// it, and the third sees it refused and finally forgotten.
test('a phone greets its customer, takes the fingerprint, and forgets both', async ({ context, sandbox }) => {
  const first = await startPhone(context);
  await signIn(first);
  await first.getByRole('button', { name: '¡Si!' }).click();
  await expect(first.locator('ion-modal')).toHaveCount(0);
  await becomeKnown(first);
  await first.close();

  const page = await startPhone(context);
  await expect(page.getByRole('heading', { name: 'Hola Ana Lucía' })).toBeVisible();
  // Neither a cancelled nor a failed fingerprint may lock the customer out: both bring up the
  // password field. After the reload, the next round finds the button enabled again although no
  // password was typed.
  for (const outcome of ['cancel', 'camera']) {
    await expect(enter(page)).toBeEnabled();
    await page.evaluate(`phone.fingerprint = '${outcome}'`);
    await enter(page).click();
    await expect(page.getByLabel('Contraseña', { exact: true })).toBeVisible();
    await page.evaluate("phone.fingerprint = 'ok'");
    await page.reload();
  }
  // The delay keeps the first health check open while the second click of the double click
  // arrives. Exactly one check may be recorded in the end.
  await sandbox.rule({ path: '/user/health', delayMs: 300 });
  await enter(page).dblclick();
  await page.waitForURL('**/home');
  const checks = (await sandbox.calls()).filter(({ path }) => path === '/user/health');
  expect(checks).toHaveLength(1);

  const last = await startPhone(context);
  // Here the fingerprint is accepted but the bank's answer fails. "Volver" must then leave the
  // customer with the password field as another way in.
  await sandbox.rule({ path: '/admin/user/connect', status: 404 });
  await enter(last).click();
  await last.getByRole('button', { name: 'Volver' }).click();
  await expect(last.getByLabel('Contraseña', { exact: true })).toBeVisible();

  // The password was replaced on another device: the phone tries the old one no second time.
  await last.reload();
  await sandbox.rule({ path: '/admin/user/connect', status: 400, body: { error: '6' } });
  await enter(last).click();
  await expect(last.getByText('Usuario y contraseña no coinciden.')).toBeVisible();
  // Reads the storage at each call, so that `expect.poll` sees it change. First hashCodes must go,
  // after the refused password, and later the whole content, down to an empty object.
  const secrets = () => last.evaluate(() => localStorage.getItem('phone.secrets'));
  await expect.poll(secrets).not.toContain('hashCodes');

  await last.getByRole('button', { name: 'No soy Ana Lucía' }).click();
  await expect(last.getByLabel('Número de documento')).toBeVisible();
  await expect.poll(secrets).toBe('{}');
});

// Ana allows the fingerprint and Carmen, after her on the same phone, declines it. The last page
// must ask for a password, so Ana's consent has not passed on to Carmen.
test('whoever allows the fingerprint allows it for their own home', async ({ context }) => {
  const ana = await startPhone(context);
  await signIn(ana);
  await ana.getByRole('button', { name: '¡Si!' }).click();
  // As somebody leaves the phone who has created a password on it.
  await ana.evaluate("Capacitor.nativePromise('Preferences', 'remove', { key: 'userName' })");
  await ana.close();

  const carmen = await startPhone(context);
  await signIn(carmen, '40125873');
  await carmen.getByRole('button', { name: 'No, gracias' }).click();
  await becomeKnown(carmen);
  await carmen.close();

  const page = await startPhone(context);
  await expect(page.getByRole('heading', { name: /^Hola/ })).toBeVisible();
  await expect(page.getByLabel('Contraseña', { exact: true })).toBeVisible();
});

// Goes through three refusals in a row: a wrong password, an error the page has no special words
// for, and a blocked account. The document number must survive them.
test('a mistyped password is typed again, and a blocked one explained', async ({ page, sandbox }) => {
  await enterCredentials(page, '001482936', '111111');
  await enter(page).click();
  await expect(page.getByText('Usuario y contraseña no coinciden.')).toBeVisible();
  await expect(page.getByLabel('Contraseña', { exact: true })).toHaveAttribute('aria-invalid');
  // The refused password no longer counts as an entry, so nothing can be sent until six digits are
  // typed again.
  await expect(enter(page)).toBeDisabled();
  await sandbox.rule({ path: '/admin/user/connect/token', status: 400, body: { error: '17' } });
  // The keys go to whatever has the focus. This works only if the page has put the focus back into
  // the password field by itself.
  await page.keyboard.type('142536');
  await page.keyboard.press('Enter');
  await expect(page.getByText('Ocurrió un error inesperado.')).toBeVisible();
  await expect(page.getByLabel('Contraseña', { exact: true })).not.toHaveAttribute('aria-invalid');

  await sandbox.rule({ path: '/admin/user/connect/token', status: 400, body: { error: '15' } });
  await typeInto(page.getByLabel('Contraseña', { exact: true }), '142536');
  // Enter is pressed once the button is enabled, when the form has taken in the whole password.
  await expect(enter(page)).toBeEnabled();
  await page.keyboard.press('Enter');
  await expect(page.getByText('Tu cuenta ha sido bloqueada.')).toBeVisible();

  await page.getByRole('button', { name: 'Cerrar' }).last().click();
  await expect(page.getByLabel('Número de documento')).toHaveValue('001482936');
  await expect(page.getByRole('radio', { name: 'Carné Extranjería' })).toBeChecked();
  // As somebody pastes it who noted it down.
  await page.getByLabel('Número de documento').selectText();
  // insertText delivers the text in one piece and without key presses, spaces included. The 7
  // typed in front of the nine digits must change nothing, since the sign-in below needs the
  // number as it was.
  await page.keyboard.insertText('001 482 936');
  await page.keyboard.press('Home');
  await page.keyboard.type('7');
  await typeInto(page.getByLabel('Contraseña', { exact: true }), '142536');
  await enter(page).click();
  await page.waitForURL('**/home');
});

test('a saved or pasted document is entered whole, of whatever kind it is', async ({ page }) => {
  await page.goto('/login');
  const field = page.getByLabel('Número de documento');
  // The kinds alternate, nine digits, eight, and nine again, so the choice has to change in both
  // directions. A field that still held to the eight digits of a DNI would cut the last number
  // short.
  for (const [documentNumber, kind] of [
    ['001482936', 'Carné Extranjería'],
    ['45871236', 'DNI'],
    ['001482936', 'Carné Extranjería'],
  ]) {
    // As browsers do it.
    await field.evaluate((input: HTMLInputElement, saved) => {
      input.value = saved;
      input.dispatchEvent(new Event('input', { bubbles: true }));
    }, documentNumber);
    await expect(page.getByRole('radio', { name: kind })).toBeChecked();
    await expect(field).toHaveValue(documentNumber);
  }
  await page.getByText('DNI', { exact: true }).click();
  // With DNI chosen and 4587 in the field, nine digits arrive at once. They must replace the
  // beginning instead of being added to it or cut off, or the sign-in below would fail.
  await typeInto(field, '4587');
  await page.keyboard.insertText('001482936');
  await expect(page.getByRole('radio', { name: 'Carné Extranjería' })).toBeChecked();
  await typeInto(page.getByLabel('Contraseña', { exact: true }), '142536');
  await enter(page).click();
  await page.waitForURL('**/home');
});

test('whoever is kept out can still pay', async ({ page, sandbox }) => {
  await openWindowsOnlyInTaps(page);
  // The route is set on the context because the payment page opens as a page of its own, which a
  // route on `page` would not cover.
  await page.context().route('https://www.zelmar.example/**', (route) => route.fulfill({ body: 'Pagos' }));
  for (const name of ['Pagar Tarjeta Zelmar', 'Pagar Tiramo']) {
    // The rule is spent by one sign-in, so each round lays it down again.
    await sandbox.rule({ path: '/admin/user/connect/token', status: 400, body: { error: '16' } });
    await enterCredentials(page);
    await enter(page).click();
    // Waiting starts before the click, since a popup that opens during the click could otherwise
    // be missed.
    const opened = page.waitForEvent('popup');
    await page.getByRole('button', { name }).click();
    const payments = await opened;
    await expect(payments).toHaveURL(/\/pagos$/);
    // Without an opener, the payment page has no handle on the sign-in page and cannot send it
    // elsewhere.
    expect(await payments.evaluate(() => window.opener)).toBeNull();
    await expect(page.getByRole('button', { name })).toHaveCount(0);
  }
});

test('a link into the app waits for the sign-in, which ends another session', async ({
  page,
  browser,
  sandbox,
}) => {
  // A page made by the browser itself gets its own context. The two sessions share no storage, as
  // if on two devices.
  const elsewhere = await browser.newPage({ baseURL: sandbox.url });
  await signIn(elsewhere);
  // Asks for an inner page without a session. The login form comes up instead, and the address
  // asked for must be remembered until the sign-in is done.
  const signInThere = async () => {
    await page.goto('/home/transfers');
    await page.getByLabel('Número de documento').fill('45871236');
    await typeInto(page.getByLabel('Contraseña', { exact: true }), '142536');
    await enter(page).click();
  };

  // The first attempt cannot end the other session, because that request is lost. The customer is
  // told, and no rescueSessionToken may stay behind. The second attempt finds the rule spent and
  // gets through.
  await sandbox.rule({ path: '/admin/user/revoke/token', drop: 'request' });
  await signInThere();
  await expect(page.getByRole('dialog', { name: 'Tu sesión está activa' })).toBeVisible();
  expect(await page.evaluate(() => sessionStorage.getItem('rescueSessionToken'))).toBeNull();

  await signInThere();
  await expect(page).toHaveURL(/\/home\/transfers$/);
  await expect(elsewhere.getByText('Detectamos un inicio de sesión en otro dispositivo')).toBeVisible();
  await elsewhere.close();
});

test('whatever goes wrong with the bank, the customer hears of it and can try again', async ({
  page,
  sandbox,
}) => {
  // The clock must be installed before the page loads, so that the page's timers are set on it and
  // runFor can fire them without real waiting.
  await page.clock.install();
  await sandbox.document('appData/maintenanceModalConfig', { active: true, errorCountLimit: 4 });
  await sandbox.rule({ path: '/keyboard/deviceidentificator', drop: 'request' });
  await sandbox.rule({ path: '/keyboard/get', status: 503 });
  // Both waits start before the navigation that causes the answers, and are awaited further down,
  // where the test depends on them.
  const answers = ['**/keyboard/get/*', '**/maintenanceModalConfig'].map((url) => page.waitForResponse(url));
  await page.goto('/login');
  await sandbox.receive('/keyboard/deviceidentificator');
  await enterCredentials(page);
  await answers[0];
  await page.clock.runFor(2000);
  await answers[1];
  const connect = '/admin/user/connect/token';
  // The failures differ in kind: a lost request, a server error, an answer without content, no
  // answer, and no keyboard. Each must end in the same message and leave the form usable.
  for (const rule of [
    { path: connect, drop: 'request' },
    { path: connect, status: 500 },
    { path: connect, body: {} },
    { path: connect, held: true },
    // Closes nothing: the bank lets four sign-ins fail.
    { path: '/keyboard/get', body: null },
  ] as const) {
    await sandbox.rule(rule);
    await enter(page).click();
    if ('held' in rule) {
      const last = async () => (await sandbox.calls()).at(-1);
      // Status 0 marks a request that has arrived but is unanswered. Moving the clock earlier
      // could use up the time before the page had begun to wait.
      await expect.poll(last).toMatchObject({ path: connect, status: 0 });
      await page.clock.runFor(30_000);
    }
    await expect(page.getByText(sorry)).toBeVisible();
    await page.getByRole('button', { name: 'Volver' }).click();
    // On its way out, this message would pass for the next one.
    await expect(page.getByText(sorry)).toHaveCount(0);
  }
  await enter(page).click();
  await page.waitForURL('**/home');
});

test('a device that the bank has forgotten introduces itself anew', async ({ page, sandbox }) => {
  // Runs before the page's scripts at every load, the reload included. `??=` fills in the old
  // identifier only where none is stored, so a new one is not overwritten.
  await page.addInitScript(() => (localStorage['device.savedIdentifier'] ??= '4711'));
  // The refusal stands for many calls. If the page used 4711 again after its first refusal, a
  // second 404 would be counted below.
  await sandbox.rule({ path: '/keyboard/get/4711', status: 404, times: 99 });
  await signIn(page);
  await page.reload();
  await signOut(page);
  await signIn(page);
  const refused = (await sandbox.calls()).filter(({ status }) => status === 404);
  expect(refused).toHaveLength(1);
});

test('the bank closes the sign-in to old apps, and to everybody', async ({ page, sandbox }) => {
  // Counts how often the page has asked for the update document: once on loading, twice after the
  // first click, three times after the second.
  const looks = async () => (await sandbox.calls()).filter(({ path }) => path.endsWith('/updateApp')).length;
  await sandbox.document('appData/updateApp', { androidForceUpdateVersion: '7.0.0' });
  await page.goto('/login?phone=android');
  const update = page.getByRole('button', { name: 'Actualizar App' });
  await update.click();
  await expect.poll(looks).toBe(2);
  await sandbox.rule({ path: '/cloud/documents/appData/updateApp', status: 500 });
  await update.click();
  await expect.poll(looks).toBe(3);
  // An answer that fails must not be taken for permission: the demand to update stays, and the
  // sign-in stays hidden.
  await expect(update).toBeVisible();
  await expect(enter(page)).toBeHidden();
  await sandbox.document('appData/updateApp', { backwardVersionMaxAllowed: 6 });
  await update.click();

  await sandbox.document('appData/maintenanceModalConfig', { active: true, mode: 'on-submit' });
  const config = page.waitForResponse('**/maintenanceModalConfig');
  await page.goto('/login');
  await enterCredentials(page);
  // The configuration must have arrived before the click, since this mode lets the form be filled
  // in and stops the customer on sending it.
  await config;
  await enter(page).click();
  await expect(page.getByText('Estamos mejorando para ti.')).toBeVisible();
  // No sign-in may have reached the bank: the page stops it before the request.
  expect((await sandbox.calls()).filter(({ path }) => path.endsWith('/token'))).toEqual([]);
});
