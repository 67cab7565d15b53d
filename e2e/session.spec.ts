import { generateKeyPairSync } from 'node:crypto';
import { enterCredentials, expect, signIn, signOut, test } from './support/test.ts';

test('a customer signs in, reloads, and signs out though the bank is gone', async ({
  page,
  context,
  sandbox,
}) => {
  await signIn(page);
  await page.reload();
  await expect(page.getByRole('heading', { name: 'Inicio' })).toBeVisible();

  const otherTab = await context.newPage();
  await otherTab.goto('/home');
  await expect(otherTab).toHaveURL(/\/login\?returnUrl=%2Fhome/);
  await otherTab.close();

  await sandbox.rule({ path: '/admin/user/revoke/token', drop: 'request' });
  await signOut(page);
  await page.goto('/home');
  await expect(page).toHaveURL(/\/login\?returnUrl/);
});

test('the browser keeps nothing of what the bank has answered', async ({ page, sandbox }) => {
  await signIn(page);
  await expect(page.getByText('S/ 4,350.00')).toBeVisible();
  await signOut(page);
  const reads = (await sandbox.calls()).filter(
    ({ method, path }) => method === 'GET' && !/^\/cloud/.test(path),
  );
  const kept = await page.evaluate(
    async (paths) => {
      const read = (path: string) => fetch(`/api${path}`, { cache: 'only-if-cached', mode: 'same-origin' });
      const answers = await Promise.allSettled(paths.map(read));
      return paths.filter((_path, index) => answers[index].status === 'fulfilled');
    },
    reads.map(({ path }) => path),
  );
  expect(reads.length).toBeGreaterThan(5);
  expect(kept).toEqual([]);
});

test('a foreign page that has opened the app can not lead it elsewhere', async ({
  page,
  context,
  baseURL,
}) => {
  const foreign = 'http://foreign.example/';
  await context.route(`${foreign}**`, (route) => route.fulfill({ contentType: 'text/html', body: '' }));
  await page.goto(foreign);
  const opening = context.waitForEvent('page');
  await page.evaluate((address) => Object.assign(window, { app: window.open(address) }), `${baseURL}/login`);
  await (await opening).getByRole('button', { name: 'Ingresar' }).waitFor();
  expect(await page.evaluate('app.closed')).toBe(true);
});

test("whoever uses the tab next finds nothing of the customer's in its history", async ({ page }) => {
  await signIn(page);
  await page.getByRole('button', { name: 'Siguiente' }).click();
  await page.getByRole('button', { name: 'Ver movimientos de Cuenta Sueldo' }).click();
  await page.getByRole('heading', { name: 'Cuenta Sueldo' }).waitFor();
  await page.reload();
  await expect(page.getByRole('heading', { name: 'Cuenta Sueldo' })).toBeVisible();
  await signOut(page);
  const entry = await page.evaluate(
    () =>
      new Promise<PopStateEvent['state']>((resolve) => {
        addEventListener('popstate', ({ state }) => resolve(state));
        history.back();
      }),
  );
  expect(entry).toEqual({ navigationId: expect.any(Number), visit: expect.anything() });
});

test('a page that the browser has kept wakes up with nothing of its customer, and ends no later session', async ({
  page,
}) => {
  await page.clock.install();
  await signIn(page);
  const fire = (type: string) =>
    page.evaluate((name) => dispatchEvent(new PageTransitionEvent(name, { persisted: true })), type);
  await fire('pagehide');
  await expect(page.getByRole('heading', { name: 'Inicio' })).toBeHidden();
  await page.clock.runFor(10 * 60_000);
  expect(await page.evaluate(() => sessionStorage.getItem('rescueSessionToken'))).not.toBeNull();
  await fire('pageshow');
  await expect(page).toHaveURL(/\/login\?returnUrl=%2Fhome$/);
});

test('a tab that its browser brings back asks who is there', async ({ page, browser, sandbox }) => {
  await signIn(page);
  const entries = await page.evaluate(() => Object.entries(sessionStorage));
  // Switched off with the computer, the page could not note when. Or the clock was set back since.
  for (const left of [[], [['tab.left', String(Date.now() + 3_600_000)]]]) {
    const restored = await browser.newPage({ baseURL: sandbox.url });
    await restored.addInitScript(
      (kept) => kept.forEach(([key, value]) => sessionStorage.setItem(key, value)),
      [...entries, ...left],
    );
    await restored.goto('/home');
    await expect(restored).toHaveURL(/\/login\?returnUrl=%2Fhome$/);
    await restored.close();
  }
});

test('a customer who is signed in elsewhere ends that session', async ({ page, browser, sandbox }) => {
  await signIn(page);
  const elsewhere = await browser.newPage({ baseURL: sandbox.url });
  await signIn(elsewhere);
  const tokenCalls = (await sandbox.calls())
    .filter(({ path }) => /^\/admin\/user\/.*\/token$/.test(path))
    .map(({ path, status }) => `${path.split('/')[3]} ${status}`);
  // The session that was ended may be quick enough to sign itself out as well.
  expect(tokenCalls.slice(0, 4)).toEqual(['connect 200', 'connect 400', 'revoke 200', 'connect 200']);
});

test('a sign-in whose answer is lost says so, and works when tried again', async ({ page, sandbox }) => {
  await sandbox.rule({ path: '/admin/user/connect/token', drop: 'answer' });
  await enterCredentials(page);
  await page.getByRole('button', { name: 'Ingresar' }).click();
  await expect(page.getByText('En estos momentos no podemos atender tu solicitud')).toBeVisible();
  await page.getByRole('button', { name: 'Volver' }).click();
  await page.getByRole('button', { name: 'Ingresar' }).click();
  await page.waitForURL('**/home');
});

test('after a restart of the bank customers are asked to sign in again, and can', async ({
  page,
  sandbox,
}) => {
  const { publicKey } = generateKeyPairSync('rsa', { modulusLength: 2048 });
  const PUBLIC_KEY = publicKey.export({ type: 'spki', format: 'pem' }).toString();
  await sandbox.rule({ path: '/rsa', body: { PUBLIC_KEY } });
  await enterCredentials(page);
  await page.getByRole('button', { name: 'Ingresar' }).click();
  await page.waitForURL('**/home');

  await sandbox.reset();
  await page.goto('/home/transfers');
  await expect(page.getByText('Sesión finalizada')).toBeVisible();
  await expect(page).toHaveURL(/\/login/);
});
