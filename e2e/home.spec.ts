/*
 * Playwright tests of the home page: the row of products, its arrows and gestures, offers, the
 * menu, and what a session leaves behind. Tests sign in through the shared helpers and read the
 * row through one locator, and many first lay rules on the sandbox to make an answer fail, wait or
 * carry odd data. A rule has to stand before the step that sends the request, so most are set
 * ahead of the sign-in. Amounts in the expectations follow from the sandbox's starting balances,
 * so a change there has to be carried through here.
 */
import type { Page } from '@playwright/test';
import {
  enterCredentials,
  expect,
  fillOwnTransfer,
  signIn,
  signOut,
  test,
  typeInto,
} from './support/test.ts';

/**
 * A locator is looked up anew at each use, so the same expression serves before and after the row
 * changes. Given an array, its text assertions check the number and order of the items as well as
 * their words.
 */
const products = (page: Page) => page.getByLabel('Tus productos').getByRole('listitem');

async function visitTransfers(page: Page): Promise<void> {
  await page.getByRole('link', { name: 'Transferencias' }).click();
  await page.waitForURL('**/home/transfers');
  await page.getByRole('button', { name: 'Volver' }).click();
  await page.waitForURL('**/home');
}

test('cards come first, then accounts, then points, each with its balance', async ({ page }) => {
  await signIn(page, '41530762');
  // Eight entries demand exactly eight products in this order. The s flag lets the dots run across
  // line breaks, because name, balance and second amount may stand on separate lines of one item.
  await expect(products(page)).toContainText([
    /Tarjeta de Crédito.*S\/ 8,159\.40.*Utilizado: S\/ 3,840\.60/s,
    /Tarjeta de Crédito.*S\/ 2,510\.10/s,
    'Adicional',
    /Cuenta Sueldo.*S\/ 6,842\.30.*Saldo contable: S\/ 6,842\.30/s,
    'Ahorro Simple',
    'Ahorro Dalvero',
    /CTS Soles.*S\/ 21,500\.00.*Saldo total: S\/ 21,500\.00/s,
    'Silver',
  ]);

  await expect(page.getByRole('button', { name: 'Pagar' })).toBeVisible();
  const next = page.getByRole('button', { name: 'Siguiente' });
  // Two quick clicks have to count as two steps, from slide 1 to slide 3, even if the second comes
  // while the row still moves.
  await next.dblclick();
  await expect(page.getByLabel('3 de 8')).toBeVisible();
  await expect(page.getByText('3 de 8: Adicional')).toBeAttached();
  await expect(page.getByRole('button', { name: 'Pagar' })).toBeHidden();
  await visitTransfers(page);
  // The row is still at its third slide after a visit to another page.
  await expect(page.getByLabel('3 de 8')).toBeVisible();
  // From slide 3, the clicks for 4, 5, 6 and 7 end at slide 7, and the key press below makes the
  // last step to 8.
  for (let slide = 4; slide <= 7; slide++) await next.click();
  await next.press('Enter');
  await expect(page.getByRole('button', { name: 'Ver beneficios de Zelmar Puntos' })).toBeVisible();
  // At the last slide the button has no further use, but it stays while it holds the focus, so
  // that somebody at the keyboard does not lose their place. It hides once the focus has gone.
  await expect(next).toBeFocused();
  await next.blur();
  await expect(next).toBeHidden();
});

test('the arrows lead on from where the row was pushed, also in browsers that tell no end of a movement', async ({
  page,
}) => {
  // The listener sits on the window in the capture phase and is installed before the page's own
  // scripts, so it stops the event ahead of the page's listeners. It must be added before signIn
  // opens the page.
  await page.addInitScript(() =>
    addEventListener('scrollend', (event) => event.stopImmediatePropagation(), true),
  );
  await page.setViewportSize({ width: 1280, height: 800 });
  await signIn(page);
  const next = page.getByRole('button', { name: 'Siguiente' });
  const previous = page.getByRole('button', { name: 'Anterior' });
  // Three clicks lead from the first slide to the fourth. At this width that is already the end of
  // the row, though it has five products, so the arrow disappears.
  for (let slide = 2; slide <= 4; slide++) await next.click();
  await expect(next).toBeHidden();
  // The wheel acts where the pointer is, so the pointer has to be over the row first.
  await page.getByLabel('Tus productos').hover();
  await page.mouse.wheel(-2000, 0);
  await expect(previous).toBeHidden();
  // The row is back at its start without the arrows' doing. A step counted from the last arrow
  // click would start at 4; counted from where the row stands, it leads from 1 to 2.
  await next.click();
  await expect(page.getByText('2 de 5: Cuenta Sueldo')).toBeAttached();
});

test.describe('by finger', () => {
  test.use({ hasTouch: true });

  test('the next card follows who pulls at it, and the menu stays away', async ({ page, context }) => {
    await signIn(page);
    await expect(products(page)).toHaveCount(5);
    // The offer comes above the cards, and pushes them down.
    await expect(page.getByText('Tienes un Tiramo')).toBeVisible();
    // Playwright's touchscreen offers taps but no drag, so the finger's movement is sent as raw
    // protocol events, which ties this test to Chromium.
    const finger = await context.newCDPSession(page);
    const touch = (
      type: 'touchStart' | 'touchMove' | 'touchEnd',
      ...touchPoints: { x: number; y: number }[]
    ) => finger.send('Input.dispatchTouchEvent', { type, touchPoints });
    await touch('touchStart', { x: 365, y: 235 });
    // The finger goes from 365 to 155 in small moves, 210 pixels to the left in 21 steps, as a
    // real pull would. The end of the touch carries no points, because no finger is left on the
    // screen.
    for (let x = 355; x > 150; x -= 10) await touch('touchMove', { x, y: 235 });
    await touch('touchEnd');
    await expect(page.getByLabel('2 de 5')).toBeVisible();
    // The same sideways pull could also be taken for the gesture of the menu, which has to leave
    // it to the row.
    await expect(page.locator('ion-menu')).toBeHidden();
  });
});

test('a product that does not load says so, and is there on the next visit', async ({ page, sandbox }) => {
  // The high count keeps the failure in place through repeated requests, until recover() ends it.
  await sandbox.rule({ path: '/productshbk/passive/detail/saving', status: 500, times: 99 });
  await signIn(page);
  await expect(page.getByText('no podemos cargar alguno de tus productos')).toBeVisible();
  await page.getByRole('button', { name: 'Cerrar', exact: true }).last().click();
  // Three items instead of five: a single message stands in for the accounts, while the card and
  // the points still show.
  await expect(products(page)).toContainText(['4,350', 'No pudimos cargar tus cuentas', 'Gold']);

  await sandbox.recover();
  await visitTransfers(page);
  // The way back to home is enough to load what failed; no reload and no new sign-in is needed.
  await expect(products(page)).toContainText(['4,350', '2,315', '12,480', '1,820', 'Gold']);
});

test('home shows no older balance than the page before', async ({ page, sandbox }) => {
  const account = { account: '3104872956', symbolCurrency: 'S/', availableAmount: 1.5, totalAmount: 1.5 };
  // Feeds home an outdated balance of 1.50. The transfers page then gets the sandbox's own
  // 2,315.90, so the two pages have seen different amounts.
  await sandbox.rule({ path: '/productshbk/passive/detail/saving', body: [account] });
  await signIn(page);
  await expect(products(page).nth(1)).toContainText('1.50');
  await page.getByRole('link', { name: 'Transferencias' }).click();
  await page.getByRole('button', { name: 'Entre mis cuentas' }).click();
  await expect(page.getByLabel('Cuenta de origen')).toContainText('2,315.90');
  await page.getByRole('button', { name: 'Volver' }).last().click();
  await page.waitForURL('**/home');
  // Home has to show what the later page learned. Falling back to its own earlier answer would
  // bring 1.50 here.
  await expect(products(page).nth(1)).toContainText('2,315.90');
});

test('what makes no sense in the answers locks nobody out', async ({ page, sandbox }) => {
  // Values of the wrong type where texts, objects and entries belong: a number as message, null as
  // chat, null inside a menu list. They have to be in place before the app reads its
  // configuration.
  await sandbox.document('appData/initConfig', {
    anniversaryMsg: { hide: false, message: 1 },
    headerHome: { chat: null },
    menu: { primary: { inicio: null }, secondary: [null] },
  });
  // These answers arrive with a good status but with null, a list holding null, or an object of
  // another shape, so the code that reads them is tested rather than the handling of failed
  // requests.
  for (const [path, body] of [
    ['/ip', null],
    ['/admin/user/menu-options', [null]],
    ['/financialsoffers/ruooffers', { code: 1 }],
    ['/cloud/documents/activeSessions', {}],
  ] as const) {
    await sandbox.rule({ path, body, times: 2 });
  }
  await signIn(page);
  await expect(products(page)).toContainText(['4,350', '2,315', '12,480', '1,820', 'Gold']);
  await page.getByRole('button', { name: 'Menú' }).last().click();
  // The menu still offers its entries although the configuration above names none that can be
  // used.
  await expect(page.getByRole('button', { name: 'Transferencias' })).toBeVisible();
  await expect(page.getByRole('button', { name: 'Emergencias' })).toBeVisible();
});

test('home knows of the money that has just moved', async ({ page }) => {
  await signIn(page);
  await expect(products(page).nth(1)).toContainText('2,315.90');
  await page.getByRole('link', { name: 'Transferencias' }).click();
  await fillOwnTransfer(page, '15.90');
  await page.getByRole('button', { name: 'Continuar' }).click();
  await page.getByRole('button', { name: 'KELVO' }).click();
  await expect(page.getByText('Transferiste')).toBeVisible();
  await page.getByRole('button', { name: 'Volver al inicio' }).click();
  // The 15.90 leaves one account and reaches the other: 2,315.90 becomes 2,300.00, and 12,480.50
  // becomes 12,496.40. The card and the dollar account stay as they were.
  await expect(products(page)).toContainText(['4,350.00', '2,300.00', '12,496.40', '1,820.40', 'Gold']);
});

test('the next customer sees nothing of the one before, even while nothing loads', async ({
  page,
  sandbox,
}) => {
  await signIn(page);
  await expect(products(page)).toHaveCount(5);
  await expect(page.getByText('Tienes un Tiramo')).toBeVisible();
  await signOut(page);

  // Set after the first customer has signed out, so that their data did load and could be left
  // over. With the second customer's requests failing, nothing fresh would cover such a remainder.
  for (const path of ['/productshbk', '/financialsoffers', '/benefits', '/admin/user/dataprofile', '/card']) {
    await sandbox.rule({ path, status: 500, times: 100 });
  }
  await signIn(page, '40125873');
  await page.locator('ion-modal').getByRole('button', { name: 'Cerrar' }).last().click();
  await expect(products(page)).toContainText(['No pudimos', 'No pudimos', 'Zelmar Puntos']);
  // One hit of these alternatives fails the test: they are the first customer's name, balances and
  // offers. The whole body is searched, so text outside the product row counts too.
  await expect(page.locator('body')).not.toContainText(/Ana|4,350|2,315|18,000|12,500/);
});

test('a customer to whom the bank has given another number finds their cards', async ({ page }) => {
  await signIn(page);
  await expect(products(page).first()).toContainText('4,350.00');
  await signOut(page);
  // The stored value is JSON, hence the quotes within the quotes: the app reads the text 99 and
  // not a number. It is changed between the sessions, so the next sign-in starts from a number
  // that does not fit.
  await page.evaluate(() => (localStorage['device.customerId'] = '"99"'));
  await typeInto(page.getByLabel('Contraseña', { exact: true }), '142536');
  await page.getByRole('button', { name: 'Ingresar' }).click();
  await expect(products(page).first()).toContainText('4,350.00');
});

// Compares processor time and leftovers of repeated visits. The order of the steps is part of the
// measurement: login as the yardstick, sign-in, five visits, a count of nodes, twenty visits, five
// measured ones, and a second count.
test('home costs little, at the thirtieth visit as at the first', async ({ page, context }) => {
  const browser = await context.newCDPSession(page);
  // Counts the work of the page's thread: the time on the wall also depends on the machine's other work.
  await browser.send('Performance.enable', { timeDomain: 'threadTicks' });
  // Sums the named metrics, so one function serves both a single duration and the total of nodes
  // and listeners.
  const measure = async (...names: string[]) => {
    const { metrics } = await browser.send('Performance.getMetrics');
    return metrics.filter(({ name }) => names.includes(name)).reduce((sum, { value }) => sum + value, 0);
  };
  // TaskDuration grows from the moment the metrics are enabled, so the cost of a step is the
  // difference between two readings.
  const costOf = async (step: () => Promise<unknown>) => {
    const before = await measure('TaskDuration');
    await step();
    return (await measure('TaskDuration')) - before;
  };
  // A trial click does everything but click: it waits until the button is visible, still and not
  // covered. That marks the moment when home can be used, and its work belongs to the measured
  // cost.
  const standAtHome = () => page.getByRole('button', { name: 'Pagar' }).click({ trial: true });
  const visitHome = async (times: number) => {
    for (let visit = 1; visit <= times; visit++) await visitTransfers(page);
    await standAtHome();
  };
  const countNodes = async () => {
    // Nodes that merely wait for the garbage collector would count as kept, so it runs before the
    // reading.
    await browser.send('HeapProfiler.collectGarbage');
    return measure('Nodes', 'JSEventListeners');
  };

  // What the login page takes on the same machine is the measure.
  const login = await costOf(() => enterCredentials(page));
  // Replaces the imported helper inside this test. The credentials were entered while the
  // yardstick was taken, so what remains to be measured is the press and the arrival at home.
  const signIn = () => page.getByRole('button', { name: 'Ingresar' }).click().then(standAtHome);
  expect(await costOf(signIn)).toBeLessThan(3 * login);

  const first = await costOf(() => visitHome(5));
  expect(first).toBeLessThan(5 * login);
  // Taken after the first five visits, so that what the app sets up once is already included. From
  // here to the second count there are 20 + 5 = 25 visits; if each left four nodes behind, the
  // limit of 100 would be reached.
  const before = await countNodes();
  await visitHome(20);
  // Visits 26 to 30 against visits 1 to 5: growth by half or more means that visits become dearer
  // with their number.
  expect(await costOf(() => visitHome(5))).toBeLessThan(1.5 * first);
  // A page that is still on its way out accounts for some; one that stayed would do so 25 times.
  await expect.poll(countNodes).toBeLessThan(before + 100);
});

test.describe('on a wide screen', () => {
  test.use({ viewport: { width: 1280, height: 800 } });

  test('the slide that a customer looks at stays in place when others arrive before it', async ({
    page,
    sandbox,
  }) => {
    await page.emulateMedia({ reducedMotion: 'reduce' });
    // Holds back the answer with the cards, which belong before the accounts, so the accounts are
    // on the screen first.
    await sandbox.rule({ path: '/productshbk/product/active/v2/consolidate', held: true });
    await signIn(page, '41530762');
    const account = products(page).filter({ hasText: 'Ahorro Simple' });
    await account.waitFor();
    await page.getByRole('button', { name: 'Siguiente' }).dblclick();
    // Measured after the customer has moved along the row and before the cards arrive. Without
    // motion the position is settled at once.
    const before = await account.boundingBox();
    await sandbox.release();
    await expect(products(page)).toHaveCount(8);
    // Compares position and size exactly. It polls because the row may be set right a moment after
    // the new slides are in it.
    await expect.poll(() => account.boundingBox()).toEqual(before);
  });

  test('a mouse pushes the row along, and opens nothing by it', async ({ page }) => {
    await page.emulateMedia({ reducedMotion: 'reduce' });
    await signIn(page);
    await expect(products(page)).toHaveCount(5);
    const card = products(page).getByText('Tarjeta de Crédito', { exact: true });
    // boundingBox() does not wait for the row to be complete, hence the count of five above. It
    // gives null for what is not visible, which the exclamation mark rules out for the compiler.
    const before = (await card.boundingBox())!;
    await page.mouse.move(before.x, before.y);
    await page.mouse.down();
    await page.mouse.move(before.x - 200, before.y, { steps: 5 });
    await page.mouse.up();
    // The card follows the mouse pixel for pixel, 200 to the left, and stays there once the button
    // is up.
    expect((await card.boundingBox())!.x).toBe(before.x - 200);
    // The button is no longer pressed, so this way back must not take the row along.
    await page.mouse.move(before.x, before.y);
    expect((await card.boundingBox())!.x).toBe(before.x - 200);
    // Letting go over a card ends in the same place as a click would; the address shows that no
    // product was opened.
    await expect(page).toHaveURL(/home$/);
  });

  test('a card denies no loan until the bank has named the offers', async ({ page, sandbox }) => {
    // Held and failing at once: the answer stays away until release() and then turns out to be an
    // error. So one rule covers both the waiting and the failure.
    await sandbox.rule({ path: '/financialsoffers/ruooffers', held: true, status: 500, times: 9 });
    await signIn(page);
    const card = products(page).filter({ hasText: 'Tarjeta de Crédito' });
    // The card must tell three states apart: still loading, failed, and answered. A denial would
    // be wrong in the first two, because nothing is known yet.
    await expect(card).toContainText('Cargando tus ofertas');
    await expect(card).not.toContainText('no tienes disponible');
    await sandbox.release();
    await expect(card).toContainText('No pudimos cargar tus ofertas');
    await expect(card).not.toContainText('no tienes disponible');
    await sandbox.recover();
    await page.reload();
    await expect(card).toContainText('Disponible Tiramo');
  });

  test('each offer leads where the bank lets it, and its text runs no script', async ({ page, sandbox }) => {
    // The given state is spread last, so it overrides the defaults: an offer with its own
    // codeProduct or endToEnd replaces the value above.
    const offer = (textBanner: string, state: object) => ({
      codeProduct: '001',
      nameProduct: 'TIRAMO',
      productRealName: 'Préstamo Tiramo',
      cardNumber: '4551708211236457',
      maximumAmount: 18000,
      stateBanner: true,
      textBanner,
      endToEnd: true,
      ...state,
    });
    const message = { isPopUpsDynamic: true, messagePopUpsDynamic: 'Vuelve el lunes' };
    // The image can not load, so its onerror would run and change the title if the banner's text
    // were inserted as live markup. The title is checked at the end of the test.
    const script = '<img src="x" onerror="document.title = \'hacked\'">';
    // Sent in the order 3, 1, 2, 0. The page has to sort by orderBanner, and the offer with 0 does
    // not appear.
    const body = [
      offer(`Tercera${script}`, {
        orderBanner: 3,
        codeProduct: '005',
        nameProduct: 'KWANTA',
        offerInactive: true,
      }),
      offer('Primera', { orderBanner: 1, ...message, endToEnd: false }),
      offer('Segunda', { orderBanner: 2, codeProduct: '032', endToEnd: false }),
      offer('Oculta', { orderBanner: 0, codeProduct: '006' }),
    ];
    await sandbox.rule({ path: '/financialsoffers/ruooffers', body, times: 9 });
    await signIn(page);

    const banners = page.locator('app-banner-tiramo-kwanta');
    await expect(banners).toHaveText([/Primera/, /Segunda/, /Tercera/]);
    // Pairs each banner with its outcome: the first shows the bank's own message, the second
    // points to advisers, the third speaks of a Kwanta payout.
    for (const [index, text] of [
      'Vuelve el lunes',
      'asesores especializados',
      'desembolso de tu Kwanta',
    ].entries()) {
      // A double click has to open one dialog, not two: a second one would remain after the single
      // Escape and fail the count below.
      await banners.nth(index).getByRole('button').dblclick();
      await expect(page.locator('ion-modal').getByText(text)).toBeVisible();
      await page.keyboard.press('Escape');
      await expect(page.locator('ion-modal')).toHaveCount(0);
    }
    await expect(page).not.toHaveTitle('hacked');
    const registered = (await sandbox.calls()).filter(({ path }) => path.endsWith('/pre-registerV2'));
    // Three banners were double-clicked, yet one registration went out in total.
    expect(registered).toHaveLength(1);
  });
});
