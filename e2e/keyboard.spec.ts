import type { Locator, Page } from '@playwright/test';
import { expect, signIn, test } from './support/test.ts';

test.use({ viewport: { width: 1280, height: 800 } });

async function tabTo(page: Page, control: Locator): Promise<void> {
  await control.waitFor();
  for (let i = 0; i < 40; i++) {
    await page.keyboard.press('Tab');
    if (await control.evaluate((element) => element === document.activeElement)) return;
  }
  throw new Error(`Tab does not lead to ${control}`);
}

/** Where the focus is, a screen reader reads. */
async function expectToHear(page: Page, heading: string | RegExp, title?: string): Promise<void> {
  await expect(page.getByRole('heading', { name: heading })).toBeFocused();
  if (title) await expect(page).toHaveTitle(`${title} - Riraz Zelmar`);
}

test('who neither sees nor points moves money, and hears that it has moved', async ({ page }) => {
  const press = async (name: string | RegExp) => {
    await tabTo(page, page.getByRole('button', { name }));
    await page.keyboard.press('Enter');
  };
  await page.goto('/');
  await expectToHear(page, 'Ingresa a tu banca', 'Ingresa a tu banca');
  await tabTo(page, page.getByLabel('Número de documento'));
  await page.keyboard.type('45871236');
  await page.keyboard.press('Tab');
  await page.keyboard.type('142536');
  await page.keyboard.press('Enter');

  await expectToHear(page, 'Inicio: Tus productos', 'Inicio');
  await press('Transferencias');
  await expectToHear(page, 'Transferencias', 'Transferencias');
  await press('Entre mis cuentas');
  await expectToHear(page, /^Transferencia entre mis cuentas/, 'Transferencia');
  await page.goBack();
  await expect(page.getByRole('button', { name: 'Entre mis cuentas' })).toBeFocused();
  await page.keyboard.press('Enter');

  await tabTo(page, page.getByLabel('Cuenta de origen'));
  await page.keyboard.press('ArrowDown');
  await tabTo(page, page.getByLabel('Cuenta de destino'));
  await page.keyboard.press('ArrowDown');
  await page.keyboard.press('ArrowDown');
  await tabTo(page, page.getByLabel('Monto'));
  await page.keyboard.type('12.50');
  await press('Continuar');
  await expectToHear(page, 'Autorización');
  await press(/KELVO/);
  await expectToHear(
    page,
    /^Transferencia exitosa.* Transferiste S\/ 12.50 desde tu Cuenta Sueldo a tu/,
    'Comprobante',
  );

  await press('Cerrar sesión');
  await press('Sí');
  // The signed-in pages go last, and must not take the focus with them.
  await expect(page.locator('app-main')).toHaveCount(0);
  await expectToHear(page, 'Hola Ana Lucía', 'Ingresa a tu banca');
});

test('what takes the place of a pressed button is heard', async ({ page }) => {
  await signIn(page);
  await page.getByRole('button', { name: 'Ver datos' }).press('Enter');
  await page.locator('app-widget-auth').getByRole('button', { name: 'KELVO' }).press('Enter');
  await expect(page.getByText('Mostrando datos:', { exact: true })).toBeFocused();
  await page.keyboard.press('Escape');
  await expect(page.getByRole('button', { name: 'Ver datos' })).toBeFocused();

  await page.goto('/home/on-of-cards');
  await page.getByRole('button', { name: /Tarjeta de Crédito/ }).press('Enter');
  await page.getByRole('switch').first().waitFor();
  await expectToHear(page, 'Tarjeta On/Off');
});

test('whoever comes back to a button that is dead by then begins at the heading', async ({ page }) => {
  await signIn(page);
  await page.goto('/home/payments');
  await page.getByText('Préstamo Personal').click();
  await page.getByRole('button', { name: 'Pagar', exact: true }).press('Enter');
  await expectToHear(page, /^Pagar Préstamo Personal/);
  await page.goBack();
  await page.getByRole('radio').first().waitFor();
  await expectToHear(page, 'Pagos');
});

test('every page of the menu begins at its heading', async ({ page }) => {
  await signIn(page);
  const entries = page.locator('app-side-menu li button:not([aria-current])');
  await entries.first().waitFor();
  for (const name of await entries.allInnerTexts()) {
    // The one that opens a page of somebody else's.
    if (name === 'Agencias KasNet') continue;
    await test.step(name, async () => {
      await page.locator('app-side-menu').getByRole('button', { name, exact: true }).click();
      await expect(page.locator('h1:focus')).toHaveCount(1);
    });
  }
});
