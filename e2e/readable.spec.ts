/*
 * Checks that text and controls can really be seen where room is short: with letters of twice the
 * size, on a phone held sideways, and while moving through a form with the Tab key. Each test
 * walks to a page as a customer would and then measures, either by the share of an element inside
 * the viewport or by what lies on top of it. `expectWhole` scrolls to a text first, up and down
 * only, whereas the checks that use `toBeInViewport` directly expect the element to be in view
 * without further scrolling. `expectTabToShow` presses the key and tests each field it reaches.
 */
import type { Locator, Page } from '@playwright/test';
import { expect, signIn, test } from './support/test.ts';

/** All of it can be read by whoever scrolls as a thumb does: up and down only. */
async function expectWhole(text: Locator): Promise<void> {
  // What loads above it pushes it away again.
  await expect(async () => {
    // Puts the top of the text a third of the way down the window. In one 740 high that is about
    // 247, so a text at 700 scrolls by 453. The sideways position is left alone, so whatever is
    // cut off at the edge stays cut off and fails the check. The scrolling element sits in the
    // shadow root of `ion-content`, where an ordinary selector from the document does not reach.
    await text.evaluate((element) => {
      const page = element.closest('ion-content')!.shadowRoot!.querySelector('.inner-scroll')!;
      page.scrollTop += element.getBoundingClientRect().top - innerHeight / 3;
    });
    // The short timeout lets the surrounding retry scroll again soon. The ratio leaves one percent
    // for fractions of a pixel.
    await expect(text).toBeInViewport({ ratio: 0.99, timeout: 1000 });
  }).toPass();
}

test.describe('with text of twice the size', () => {
  test.use({ viewport: { width: 360, height: 740 } });

  test.beforeEach(async ({ page }) => {
    // Runs in every document the page loads, so the size survives each `goto`. It waits for
    // DOMContentLoaded because the root element may not exist yet when the script starts. Sizes
    // given in rem double with it.
    await page.addInitScript(() => {
      document.addEventListener('DOMContentLoaded', () => {
        document.documentElement.style.fontSize = '200%';
      });
    });
  });

  test('a new account shows all of its digits', async ({ page, sandbox }) => {
    await signIn(page, '47203915');
    await page.goto('/home/ahorro');
    await page.getByRole('button', { name: 'Solicitar' }).first().click();
    await page.getByRole('radio', { name: 'SI' }).first().check();
    await page.getByRole('radio', { name: 'NO' }).last().check();
    await page.getByRole('button', { name: 'Continuar' }).click();
    await page.getByLabel('Acepto que mis documentos').check();
    await page.getByLabel('He leído y acepto').check();
    await page.getByRole('button', { name: 'Continuar' }).last().click();
    await page.getByRole('button', { name: 'KELVO', exact: true }).click();
    await expect(page.getByText('¡Felicidades! Ya puedes usar tu cuenta Dalvero')).toBeVisible();

    // The number is made up during the test, so it is read from the sandbox, and not before the
    // success message shows that the account exists. The first account of this customer is taken
    // as the new one.
    const { customers } = await sandbox.state();
    const [account] = customers.find(({ documentNumber }) => documentNumber === '47203915')!.accounts;
    await expectWhole(page.getByText(account.number, { exact: true }));
    await expectWhole(page.locator('app-cci span').last());
  });

  test("a loan's amounts are seen to their last digit", async ({ page }) => {
    await signIn(page);
    await page.goto('/home/credit');
    await page.getByRole('button', { name: 'Ver detalles de Tiramo' }).click();
    const details = page.locator('app-credit-info-modal');
    // No scrolling beforehand: the amount has to be in view as soon as the details open.
    await expect(details.getByText('S/ 8,000.00')).toBeInViewport({ ratio: 0.99 });
    await details.getByRole('button', { name: 'Cerrar' }).click();

    await page.locator('app-offer-card', { hasText: 'Préstamo Tiramo' }).getByRole('button').click();
    await page.locator('app-tiramo-automatic').getByRole('button', { name: 'Simular' }).click();
    await page.getByRole('button', { name: 'Continuar sin el seguro' }).click();
    await page.getByRole('button', { name: 'Visualiza tus cuotas' }).click();
    await expect(page.locator('app-see-fees li app-amount').first()).toBeInViewport({ ratio: 0.99 });
  });

  test('a balance shows its cents, and covers no number', async ({ page }) => {
    await signIn(page);
    await page.getByText('Ahorro Dalvero', { exact: true }).waitFor();
    // Two steps lead to the third card, the one whose cents are checked.
    for (let i = 0; i < 2; i++) await page.getByRole('button', { name: 'Siguiente' }).click();
    await expectWhole(page.getByText('.50', { exact: true }));

    await page.getByRole('button', { name: 'Ver movimientos de Ahorro Dalvero' }).click();
    const numbers = (await page.getByText(/3109920481\sCCI/).boundingBox())!;
    const balance = (await page.getByText('Saldo disponible').boundingBox())!;
    // The lower edge of the numbers must lie above the upper edge of the balance label. Numbers at
    // 100 with a height of 40 end at 140, so a label at 140 or higher up would fail.
    expect(numbers.y + numbers.height).toBeLessThan(balance.y);
  });

  test('a million points are seen to the last one', async ({ page, sandbox }) => {
    // Seven digits make the widest case here. The rule lasts for several requests because the
    // sign-in and the page opened after it may each ask for the points.
    await sandbox.rule({
      path: '/benefits/customer/rewardpointsconsolidate',
      body: { RewardPointsList: { RewardPoints: [{ Account: { nOfPointsAvailable: 1_125_400 } }] } },
      times: 9,
    });
    await signIn(page);
    await page.goto('/home/zelmar-points/zelmar-points-dashboard');
    await expectWhole(page.locator('.balance').getByText('1,125,400'));
  });

  test('a product shows its whole name on a wide screen, too', async ({ page }) => {
    // Replaces the narrow window of this group, while the doubled text size stays.
    await page.setViewportSize({ width: 1280, height: 800 });
    await signIn(page);
    await page.goto('/home/zelmar-points/lista?type=1&id=salidas');
    await expectWhole(page.getByText('Dos hamburguesas'));
  });

  test('whoever sends money reads the whole name of who gets it', async ({ page }) => {
    await page.goto('/login?phone=android');
    await signIn(page);
    await page.goto('/home/transfers');
    await page.getByRole('button', { name: 'A un contacto' }).click();
    await page.getByRole('button', { name: 'Martín Salazar' }).click();
    await expectWhole(page.getByText('MARTÍN SALAZAR PEÑA'));
  });
});

test.describe('on a phone held sideways', () => {
  test.use({ viewport: { width: 740, height: 360 } });

  test('home shows a balance, and each step of a form begins at its top', async ({ page }) => {
    await signIn(page);
    await expect(page.locator('app-zelmar-card app-amount').first()).toBeInViewport({ ratio: 1 });

    await page.goto('/home/transfers');
    await page.getByRole('button', { name: 'A otra cuenta' }).click();
    await page.getByLabel('Nº cuenta de destino').fill('3201145870');
    await page.getByRole('button', { name: 'Continuar' }).click();
    await page.getByLabel('Cuenta de origen').selectOption('3107741268');
    await page.getByLabel('Tipo de documento').selectOption('DNI');
    await page.getByLabel('Número de documento').fill('40125873');
    // Clicking scrolls the button into view, which can leave the page far down in a window only
    // 360 high. `toBeInViewport` does not scroll, so the amount is seen only if the new step
    // starts at its top.
    await page.getByRole('button', { name: 'Continuar' }).click();
    await expect(page.getByLabel('Monto')).toBeInViewport({ ratio: 1 });
  });

  test('whoever approves sees what they choose from, and the way back', async ({ page }) => {
    // Without it, the page would still be about to move.
    await page.emulateMedia({ reducedMotion: 'reduce' });
    await signIn(page);
    await page.goto('/home/on-of-cards');
    await page.getByRole('button', { name: /Tarjeta de Crédito/ }).click();
    await page.getByRole('switch', { name: /Compras en el exterior/ }).click();
    await page.getByRole('button', { name: 'Guardar cambios' }).click();
    // Both buttons must fit in full at the same time, as nothing scrolls between the two checks.
    await expect(page.getByRole('button', { name: 'KELVO' })).toBeInViewport({ ratio: 1 });
    await expect(page.getByRole('button', { name: 'Volver' })).toBeInViewport({ ratio: 1 });
  });

  test('an arrow takes back one question; else the menu leads on', async ({ page }) => {
    await signIn(page);
    await page.goto('/home/transfers');
    await page.getByRole('button', { name: 'A otra cuenta' }).click();
    const receiver = page.getByLabel('Nº cuenta de destino');
    await receiver.fill('3201145870');
    await expect(page.getByRole('button', { name: 'Menú' })).toBeVisible();
    // On the first question there is nothing to take back, so the menu stands alone; the arrow is
    // used one step later and must lead back to this same field.
    await expect(page.getByRole('button', { name: 'Volver' })).toBeHidden();
    await page.getByRole('button', { name: 'Continuar' }).click();
    await page.getByRole('button', { name: 'Volver' }).click();
    await expect(receiver).toBeVisible();
  });
});

/**
 * The labels must be given in the order of the Tab key, and the focus must already be on the field
 * before the first of them. A skipped or additional stop fails at once, since each press is
 * checked against one label.
 */
async function expectTabToShow(page: Page, labels: string[]): Promise<void> {
  for (const label of labels) {
    await page.keyboard.press('Tab');
    const field = page.getByLabel(label);
    await expect(field).toBeFocused();
    const isSeen = () =>
      field.evaluate((element) => {
        const { x, y, width, height } = element.getBoundingClientRect();
        // Asks which element is on top in the middle of the field, 4 pixels above its lower edge.
        // For a field at 400 with a height of 48 that is 444. A bar lying over it would be
        // returned instead, and a point outside the window gives null, so both count as hidden.
        return element === document.elementFromPoint(x + width / 2, y + height - 4);
      });
    // Polled because the page may still be scrolling to the field; the label names the field if it
    // fails.
    await expect.poll(isSeen, label).toBe(true);
  }
}

test('nothing hides what the Tab key has reached', async ({ page }) => {
  await page.setViewportSize({ width: 390, height: 844 });
  await signIn(page, '47203915');
  await page.goto('/home/ahorro');
  await page
    .locator('app-card-image')
    .filter({ hasText: 'CUENTA SUELDO CLIENTE' })
    .getByText('Solicitar')
    .click();
  await page.getByRole('radio', { name: 'SI' }).first().check();
  await page.getByRole('radio', { name: 'NO' }).last().check();
  await page.getByRole('button', { name: 'Continuar' }).click();
  // Sets the starting point, so that the first press of Tab should land on the company name.
  await page.getByLabel('Ruc').focus();
  await expectTabToShow(page, ['Nombre de empresa', 'Moneda', 'Monto Neto por rangos']);

  await page.goto('/home/transfers');
  await page.getByRole('button', { name: 'Entre mis cuentas' }).click();
  // So low that the comment begins behind the bar.
  await page.setViewportSize({ width: 390, height: 480 });
  await page.getByLabel('Monto').focus();
  await expectTabToShow(page, ['Comentario']);
});
