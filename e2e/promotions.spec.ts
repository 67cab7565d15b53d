/*
 * Checks the promotions of the site: their lists and map, how a customer gets a code or
 * subscribes, and what happens when the bank or the network fails on the way. The tests shape the
 * stored documents through `sandbox.document` and the answers through `sandbox.rule`, then read
 * the page. The browser reports one fixed position for the whole file, except where a group takes
 * the permission away. The helpers at the top find the entries under a heading, the button that
 * asks for a code and the code itself, while `codeRequests` tells from the sandbox's record how
 * many wishes were really sent.
 */
import type { Locator, Page } from '@playwright/test';
import type { Sandbox } from './support/sandbox.ts';
import { expect, signIn, signOut, test } from './support/test.ts';

const BURGERS = '/home/promotions/hamburguesas';
/**
 * Goes without the `/cloud` prefix, which the rule further down adds itself; `codeRequests` looks
 * for this part anywhere in a path.
 */
const REQUESTS = '/documents/promotionTransaction';
const MARTIN = '40125873';
const SAN_ISIDRO = { latitude: -12.097, longitude: -77.027 };

test.use({ geolocation: SAN_ISIDRO, permissions: ['geolocation'] });

/**
 * Climbs from the heading to its parent and takes the list items in there, so the heading and its
 * list must stay under one parent. The exact name keeps longer headings out.
 */
const section = (page: Page, name: string): Locator =>
  page.getByRole('heading', { name, exact: true }).locator('xpath=..').getByRole('listitem');
const askForCode = (page: Page) => page.getByRole('button', { name: 'Quiero mi código' });
const code = (page: Page, text: string) => page.getByRole('button', { name: `Copiar el código ${text}` });

/**
 * Gives the paths of the PUT calls in the order of the record. Two equal paths mean that the same
 * document was written twice, not that a second wish was made.
 */
async function codeRequests(sandbox: Sandbox): Promise<string[]> {
  const calls = await sandbox.calls();
  const requests = calls.filter(({ method, path }) => method === 'PUT' && path.includes(REQUESTS));
  return requests.map(({ path }) => path);
}

test('the featured promotions come first, then all by kind, and what is near by its distance', async ({
  page,
  sandbox,
}) => {
  // Moves a promotion due north. A degree of latitude is about 111.195 km, so 19.9 km adds 0.179
  // degrees, from -12.097 to about -11.918. With the longitude unchanged, no correction for it is
  // needed. The two distances used lie just on either side of 20 km.
  const move = (id: string, km: number) =>
    sandbox.document(`promotions/${id}`, {
      location: { lat: SAN_ISIDRO.latitude + km / 111.195, lng: SAN_ISIDRO.longitude },
    });
  await move('cine', 19.9);
  await move('mercado', 20.01);
  await signIn(page);
  await page.getByRole('link', { name: 'Promociones' }).click();

  const slides = page.getByRole('group', { name: 'Promociones destacadas' }).getByRole('listitem');
  // A list of patterns asks for these texts in this order; it does not ask for exactly four
  // slides.
  await expect(slides).toContainText([/hamburguesas/, /Entrada 2D/, /Casacas/, /Audífonos/]);
  await expect(page.getByRole('heading', { name: 'Solo este fin de semana' })).toBeVisible();
  await page.getByRole('button', { name: 'Siguiente' }).last().click();
  await expect(page.getByRole('heading', { name: 'Noche de cine' })).toBeVisible();
  await expect(section(page, 'Para comer')).toHaveCount(2);
  await expect(section(page, 'Cerca de ti')).toContainText(['Cine Plaza Norte']);
});

test('on a slow line, too, only what is near counts as near', async ({ page, sandbox }) => {
  // Takes over the page's timers before the page loads, so that seven seconds can pass below
  // without the test waiting for them.
  await page.clock.install();
  await signIn(page);
  await sandbox.rule({ path: '/cloud/documents/config/promotions', held: true });
  await page.goto('/home/promotions');
  // The request must have reached the sandbox before the clock is moved, or the seconds would pass
  // before the page had begun to wait.
  await sandbox.receive('/cloud/documents/config/promotions');
  await page.clock.runFor(7000);
  await sandbox.release();
  await expect(section(page, 'Cerca de ti')).toHaveCount(2);
});

test.describe('without a position', () => {
  test.use({ permissions: [] });

  test('everything else is there at once', async ({ page }) => {
    // Calls neither the success nor the error callback, so a page that waited for the position
    // would wait for ever. Init scripts apply to documents loaded afterwards, which is why it
    // comes before the sign-in.
    await page.addInitScript(() => (navigator.geolocation.getCurrentPosition = () => undefined));
    await signIn(page);
    await page.goto('/home/promotions');
    await expect(section(page, 'Para comprar')).toHaveCount(2);
    await expect(page.getByRole('heading', { name: 'Cerca de ti' })).toHaveCount(0);
  });
});

test('the map shows where promotions can be had, also when it is the first page', async ({
  page,
  sandbox,
}) => {
  const pin = (name: string) => page.locator('app-map').getByRole('button', { name });
  await signIn(page);
  await page.goto('/home/promotions/promotions-map');
  await expect(pin('Entrada 2D')).toHaveCount(1);
  await expect(pin('Almuerzo para dos')).toHaveCount(0);
  await pin('Dos hamburguesas').nth(2).click();
  await expect(page.getByText('Mercado del Parque Lima, Perú')).toBeVisible();
  await pin('Entrada 2D').click();
  await expect(page.getByText('610 mts')).toBeVisible();
  await page.getByRole('link', { name: 'Entrada 2D' }).click();
  await expect(page).toHaveURL(/promotions\/cine/);

  // Where the switch is off, they are looked for like any other.
  await sandbox.document('config/promotions', { regionals: false });
  // The word to search for now decides the pins: five places instead of the single stored one. The
  // page is loaded anew to pick up both documents.
  await sandbox.document('promotions/cine', { searchKeyword: 'cine' });
  await page.goto('/home/promotions/promotions-map');
  await expect(pin('Entrada 2D')).toHaveCount(5);
});

test('a wish costs one code, and the code so far stays until the new one is here', async ({
  page,
  sandbox,
}) => {
  await signIn(page);
  await page.goto(BURGERS);
  await askForCode(page).dblclick();
  await expect(page.getByText('Tu código es')).toBeVisible();
  await expect(code(page, 'FAROL7K42')).toBeVisible();
  // The double click must end in one request, or the customer would use up two codes for one wish.
  expect(await codeRequests(sandbox)).toHaveLength(1);

  // It arrives, but nobody says so.
  await sandbox.rule({ path: `/cloud${REQUESTS}`, drop: 'answer' });
  await askForCode(page).click();
  await expect(page.getByText('No pudimos pedir tu código')).toBeVisible();
  await expect(code(page, 'FAROL7K42')).toBeVisible();
  await askForCode(page).click();
  await expect(code(page, 'FAROL3M18')).toBeVisible();
  // The first call brought the code shown so far, the second lost its answer, the third is the
  // retry. The same path means that the retry repeats the lost wish instead of spending another
  // code.
  const [, lost, repeated] = await codeRequests(sandbox);
  expect(repeated).toBe(lost);

  await page.reload();
  await expect(code(page, 'FAROL3M18')).toBeVisible();
  // With no codes left, the button is disabled, yet the code the customer already has must stay on
  // show.
  await sandbox.document('promotionCodes/hamburguesas', { codes: [] });
  await askForCode(page).click();
  await expect(page.getByText('No hay codigos disponibles')).toBeVisible();
  await expect(askForCode(page)).toBeDisabled();
  await expect(code(page, 'FAROL3M18')).toBeVisible();
});

test("a wish that nobody answered last month does not stand in this month's way", async ({
  page,
  sandbox,
}) => {
  const promotionId = 'aniversario';
  // Still pending and without a code, like a wish under way; its period is what marks it as
  // belonging to another month.
  const wish = { userId: 'C-41530762', promotionId, status: 'pending', code: '', period: '2020-2' };
  await sandbox.document(`promotionCodes/${promotionId}`, null);
  await sandbox.document('promotionTransaction/old', wish);
  await signIn(page, '41530762');
  await page.goto(`/home/promotions/${promotionId}`);
  await expect(askForCode(page)).toBeEnabled();
  await sandbox.document(`promotionCodes/${promotionId}`, { codes: ['REGALO-1', 'REGALO-2'] });
  await askForCode(page).click();
  await expect(page.getByText('REGALO-2')).toBeVisible();
});

test('who may not have a code hears why, and who may is not refused by a silent bank', async ({
  page,
  sandbox,
}) => {
  await signIn(page, MARTIN);
  // Fails often enough that repeated requests by the page cannot get past it; `recover` then ends
  // the failures before the retry.
  await sandbox.rule({ path: '/productshbk/passive/detail/cts', status: 500, times: 99 });
  await page.goto(BURGERS);
  await expect(page.getByText('No pudimos comprobar si tienes los productos')).toBeVisible();
  await sandbox.recover();
  await page.getByRole('button', { name: 'Reintentar' }).click();
  await expect(
    page.getByText(
      'Para hacer uso de esta promoción necesitas tener una Tarjeta Zelmar Mastercard o Ahorro CTS',
    ),
  ).toBeVisible();
  await expect(askForCode(page)).toBeDisabled();
});

test('while the bank is silent, a code waits for products only where the promotion asks for them', async ({
  page,
  sandbox,
}) => {
  await signIn(page);
  await sandbox.rule({ path: '/productshbk/passive/detail/cts', held: true, times: 99 });
  await page.goto('/home/promotions/cafe');
  // The products are still held here, so a code on show proves that this promotion did not wait
  // for them.
  await expect(page.getByText('7750384120569')).toBeVisible();
  await page.goto('/home/promotions/audifonos');
  await expect(page.getByRole('status', { name: 'Cargando tu código' })).toBeVisible();
});

test('a customer subscribes once', async ({ page }) => {
  await signIn(page);
  await page.goto('/home/promotions');
  await section(page, 'Para comprar').filter({ hasText: 'Casacas' }).click();
  await page.getByRole('button', { name: 'Inscribirme' }).click();
  await expect(page.getByText('¡Subscrito exitosamente!')).toBeVisible();
  await page.getByRole('button', { name: 'Volver' }).click();
  await section(page, 'Para comprar').filter({ hasText: 'Casacas' }).click();
  await expect(page.getByRole('button', { name: 'Ya estás inscrito' })).toBeDisabled();
});

test('the login page tells nobody that a subscription was broken off', async ({ page, sandbox }) => {
  const path = '/cloud/documents/promotionSubscriptions';
  await signIn(page);
  await page.goto('/home/promotions/casacas');
  await sandbox.rule({ path, method: 'PUT', held: true });
  await page.getByRole('button', { name: 'Inscribirme' }).click();
  // Makes sure the subscription is under way when the customer signs out; otherwise there would be
  // nothing to break off.
  await sandbox.receive(path);
  // Records each toast as it is added, so one that vanishes before the end still counts. The array
  // lives in the page and the handle points to it, which works as long as signing out and in again
  // loads no new document.
  const toasts = await page.evaluateHandle(() => {
    const found: Node[] = [];
    new MutationObserver((changes) => {
      for (const { addedNodes } of changes)
        found.push(...[...addedNodes].filter(({ nodeName }) => nodeName === 'ION-TOAST'));
    }).observe(document.body, { childList: true, subtree: true });
    return found;
  });
  await signOut(page);
  await signIn(page);
  expect(await toasts.evaluate((found) => found.length)).toBe(0);
});

test('what is over leads on to the others, and no button runs a script', async ({ page, sandbox }) => {
  // The script would rename the page that opened it, so the title check below would notice it. The
  // final count of pages shows that no window was left open either.
  await sandbox.document('promotions/cine', {
    'details.dynamicUrl': 'javascript:opener.document.title="taken"',
    'details.buttonTitle': 'Ver préstamos',
    'details.buttonRedirect': 'home/credit',
    // Whoever wrote it got the form wrong.
    'details.description': {},
  });
  // One second in the past is enough for the promotion to be over when its page is opened.
  await sandbox.document('promotions/cafe', { expirationDate: new Date(Date.now() - 1000) });
  await signIn(page);
  await page.goto('/home/promotions/cafe');
  await page.getByRole('link', { name: 'Ver promociones' }).click();
  await section(page, 'Cerca de ti').first().click();
  await page.getByRole('button', { name: 'Pagar mi tarjeta' }).click();
  await expect(page).toHaveTitle(/^Promoción/);
  await page.getByRole('button', { name: 'Ver préstamos' }).click();
  await expect(page).toHaveURL('/home/credit');
  expect(page.context().pages()).toHaveLength(1);
});
