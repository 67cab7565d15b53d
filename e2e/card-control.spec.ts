import type { Page } from '@playwright/test';
import { expect, signIn, test, typeInto } from './support/test.ts';

const PATH = '/product/creditcardoperation';
const VALIDATE_SERVICES = `${PATH}/on-off/restrictions/update/validate-widget-token`;
const VALIDATE_CARD = `${PATH}/on-off/temporary-blocking/update/validate-widget-token`;

async function openSwitches(page: Page): Promise<void> {
  await signIn(page);
  await page.goto('/home/on-of-cards');
  await page.getByRole('button', { name: /Tarjeta de Crédito/ }).click();
}

async function saveChanges(page: Page): Promise<void> {
  await page.getByRole('button', { name: 'Guardar cambios' }).click();
  await page.getByRole('button', { name: 'KELVO' }).click();
}

test('a card goes off with its services, which the app then says, and its data is out of sight', async ({
  page,
  sandbox,
}) => {
  await openSwitches(page);
  await page.getByRole('switch', { name: /Tarjeta On/ }).click();
  await expect(page.getByRole('switch', { name: /Compras por internet/ })).not.toBeChecked();
  await page.getByRole('button', { name: 'Guardar cambios' }).click();
  await page.getByRole('button', { name: 'SMS' }).click();
  await expect.poll(async () => (await sandbox.messages()).length).toBe(1);
  await typeInto(page.getByLabel('Código'), (await sandbox.messages())[0].code!);
  await page.getByRole('button', { name: 'Transferir' }).click();
  await expect(
    page.getByText('Los cambios en tu tarjeta han sido guardados en forma exitosa.'),
  ).toBeVisible();

  await page.getByRole('button', { name: 'Volver a On/Off' }).click();
  await page.getByRole('button', { name: /Tarjeta de Crédito/ }).click();
  await expect(page.getByText('Bloqueada temporalmente')).toBeVisible();
  await page.getByRole('button', { name: 'Cerrar', exact: true }).click();
  await expect(page.getByText('4,350.00').first()).toBeVisible();
  await expect(page.getByRole('button', { name: 'Ver datos' })).toBeHidden();
});

test('what the bank leaves as it was is named; going back shows the switches as they are', async ({
  page,
  sandbox,
}) => {
  await openSwitches(page);
  const abroad = page.getByRole('switch', { name: /Compras en el exterior/ });
  await abroad.click();
  await page.getByRole('button', { name: 'Guardar cambios' }).click();
  await page.getByRole('button', { name: 'KELVO' }).waitFor();
  await page.getByRole('button', { name: 'Volver' }).click();
  await expect(abroad).toBeChecked();
  await expect(page.getByRole('button', { name: 'Guardar cambios' })).toBeDisabled();

  await page.getByRole('switch', { name: /Tarjeta On/ }).click();
  await sandbox.rule({
    path: VALIDATE_SERVICES,
    body: { code: 425, restrictionsResult: { COMPRAS_EXTRANJERO: true, COMPRAS_INTERNET: false } },
  });
  await saveChanges(page);
  await expect(page.getByText('no pudimos completar algunos cambios.')).toBeVisible();
  await expect(page.getByRole('alert')).toContainText('Bloqueo de tarjeta, Compras por internet.');
  await page.getByRole('button', { name: 'Contactanos' }).click();
  await expect(page).toHaveURL(/emergency$/);
});

for (const [outcome, rules, text] of [
  ['refused', [{ path: VALIDATE_SERVICES, body: { code: 500 } }], 'Bloqueo no realizado'],
  ['carried out', [{ path: VALIDATE_CARD, drop: 'answer' }], 'guardados en forma exitosa'],
  [
    'unknown',
    [
      { path: VALIDATE_SERVICES, drop: 'request' },
      { path: `${PATH}/restrictions/retrieve`, status: 500 },
    ],
    'No pudimos confirmar los cambios',
  ],
] as const) {
  test(`a block that was ${outcome} is told as such`, async ({ page, sandbox }) => {
    await openSwitches(page);
    await page.getByRole('switch', { name: /Tarjeta On/ }).click();
    await page.getByRole('button', { name: 'Guardar cambios' }).click();
    await page.getByRole('button', { name: 'KELVO' }).waitFor();
    for (const rule of rules) await sandbox.rule(rule);
    await page.getByRole('button', { name: 'KELVO' }).click();
    await expect(page.getByText(text)).toBeVisible();
  });
}

test('whoever loads the page anew while a card goes off is sent to look at it', async ({ page, sandbox }) => {
  await openSwitches(page);
  await page.getByRole('switch', { name: /Tarjeta On/ }).click();
  // The bank acts at once, and its answer never arrives.
  await page.route(`**${VALIDATE_CARD}`, async (route) => void (await route.fetch()));
  await saveChanges(page);
  const blocked = expect.objectContaining({ path: VALIDATE_CARD, status: 200 });
  await expect.poll(() => sandbox.calls()).toContainEqual(blocked);
  await page.reload();
  await page.getByRole('button', { name: 'Revisar' }).click();
  await page.getByRole('button', { name: /Tarjeta de Crédito/ }).click();
  await expect(page.getByText('Bloqueada temporalmente')).toBeVisible();
});

test('nobody leaves a card that reads as blocked, and is not, without being asked', async ({ page }) => {
  await page.setViewportSize({ width: 1280, height: 800 });
  await openSwitches(page);
  const card = page.getByRole('switch', { name: /Tarjeta On/ });
  await card.click();
  await page.getByRole('button', { name: 'Volver' }).click();
  await page.getByRole('button', { name: 'Salir sin guardar' }).click();
  await page.getByRole('button', { name: /Tarjeta de Crédito/ }).click();
  await card.click();
  const save = page.locator('ion-modal').getByRole('button', { name: 'Guardar cambios' });
  const leave = [
    page.locator('app-side-menu').getByText('Pagos', { exact: true }),
    page.getByRole('button', { name: 'Volver' }),
  ];
  for (const way of leave) {
    // Thumbs are impatient.
    await way.dblclick();
    await save.click();
    await page.getByRole('button', { name: 'KELVO', exact: true }).waitFor();
    await page.getByRole('button', { name: 'Volver' }).click();
    await card.click();
  }
  await page.getByRole('button', { name: 'Cerrar sesión' }).click();
  await page.getByRole('button', { name: 'Sí', exact: true }).click();
  await save.click();
  await expect(page.getByRole('button', { name: 'KELVO', exact: true })).toBeVisible();
});

test('the warning that a session ends leaves no card open that reads as blocked', async ({ page }) => {
  await page.clock.install();
  await openSwitches(page);
  await page.getByRole('switch', { name: /Tarjeta On/ }).click();
  await page.getByRole('button', { name: 'Volver' }).click();
  await page.getByText('¿Quieres salir sin guardar cambios?').waitFor();
  await page.clock.runFor(200_000);
  await page.getByRole('button', { name: 'Quedarme' }).click();
  await expect(page.getByText('Bloqueada temporalmente')).toBeVisible();
  await expect(page.getByRole('button', { name: 'Guardar cambios' })).toBeEnabled();
});

test('switches that do not load are asked for twice more', async ({ page, sandbox }) => {
  await sandbox.rule({ path: `${PATH}/restrictions/retrieve`, status: 500, times: 3 });
  await openSwitches(page);
  for (let time = 0; time < 2; time++) await page.getByRole('button', { name: 'Reintentar' }).click();
  await page.getByRole('button', { name: 'Entendido' }).click();
  await expect(page).toHaveURL(/home$/);
});

test('strangers reach their cards by the emergency page', async ({ page }) => {
  await page.goto('/emergency');
  await page.getByText('Tarjeta On/Off').click();
  await page.getByLabel('Número de documento').fill('45871236');
  await typeInto(page.getByLabel('Contraseña', { exact: true }), '142536');
  await page.getByRole('button', { name: 'Ingresar' }).click();
  await expect(page.getByText('Haz On/Off cuantas veces lo necesites')).toBeVisible();
});

test('a customer without a card hears so', async ({ page }) => {
  await signIn(page, '40125873');
  await page.goto('/home/on-of-cards');
  await expect(page.getByText('Actualmente no cuentas con una Tarjeta de Crédito')).toBeVisible();
});

test('the page that changes a card without an approval opens for no campaign', async ({ page, sandbox }) => {
  await openSwitches(page);
  await page.evaluate(() => {
    const body = { keyCard: '4551708211236457', cardNumberPayment: '4551708211236457' };
    const detail = { type: 'inside', url: '/home/on-of-cards/block-detail', body };
    document.dispatchEvent(new CustomEvent('synerise-route', { detail }));
  });
  await page.waitForURL('**/home');

  await page.goto('/kit');
  await page.getByRole('link', { name: 'Tarjeta de ANA' }).click();
  await page.getByRole('switch', { name: 'Compras en el exterior' }).click();
  await sandbox.rule({ path: `${PATH}/restrictions/update`, status: 500 });
  await page.getByRole('button', { name: 'Guardar cambios' }).click();
  await page.locator('ion-modal').getByRole('button', { name: 'Volver' }).click();
  await page.getByRole('button', { name: 'Cancelar' }).click();
  await page.locator('ion-modal').getByRole('button', { name: 'Guardar cambios' }).click();
  await expect(page.getByText('Haz guardado los cambios con éxito')).toBeVisible();
});
