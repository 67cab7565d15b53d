import type { Page } from '@playwright/test';
import { expect, signIn, test, typeInto } from './support/test.ts';

const widget = (page: Page) => page.locator('ion-modal app-widget-auth');

async function openReveal(page: Page): Promise<void> {
  await page.getByRole('button', { name: 'Ver datos' }).click();
}

test.beforeEach(({ page }) => signIn(page));

test('a card shows its data for a minute, and not a moment after it is closed', async ({ page, sandbox }) => {
  await page.clock.install();
  const [card] = (await sandbox.state()).customers.find((one) => one.documentNumber === '45871236')!.cards;
  const number = card.number.replace(/.{4}(?=.)/g, '$& ');

  const reveal = async () => {
    await openReveal(page);
    await widget(page).getByText('SMS', { exact: true }).click();
    await typeInto(widget(page).getByLabel('Código'), '0');
    await widget(page).getByText('Transferir').click();
    await expect(widget(page).getByText('El código es incorrecto')).toBeVisible();
    await widget(page).getByLabel('Código').clear();
    await typeInto(widget(page).getByLabel('Código'), (await sandbox.messages()).at(-1)!.code!);
    await widget(page).getByText('Transferir').dblclick();
    for (const text of [number, card.expires, card.code]) {
      await expect(page.getByText(text, { exact: true })).toBeVisible();
    }
  };

  await reveal();
  await expect(page.getByText(/^0\d:\d\d$/)).toBeVisible();
  await page.clock.fastForward(30_000);
  await expect(page.getByText(number)).toBeVisible();
  await page.clock.fastForward(30_000);
  await expect(page.getByText(number)).toBeHidden();

  await reveal();
  await page.locator('ion-modal').getByRole('button', { name: 'Cerrar' }).click();
  await expect(page.getByText(number)).toBeHidden();

  const validations = (await sandbox.calls()).filter(({ path }) => path.endsWith('/widget-validate'));
  expect(validations.map(({ status }) => status)).toEqual([200, 200]);
});

test('the picture that a phone keeps of the last screen has no card number in it', async ({ page }) => {
  await page.goto('/home?phone=ios');
  await openReveal(page);
  await widget(page).getByText('KELVO').click();
  const number = page.getByText('4551 7082 1123 6457');
  await expect(number).toBeVisible();
  await page.evaluate('phone.pause()');
  await expect(number).toBeHidden();
  await page.evaluate('phone.resume()');
  await expect(number).toBeVisible();
});

test('the sheet does not move on its way to the card', async ({ page }) => {
  const height = async () => (await page.locator('app-digital-card-modal').boundingBox())!.height;
  await openReveal(page);
  await page.locator('app-digital-card-modal').waitFor();
  const opened = await height();
  await widget(page).getByText('KELVO').click();
  await expect(page.getByText('Mostrando datos')).toBeVisible();
  expect(await height()).toBeCloseTo(opened);
});

test('an answer that comes after the modal was closed shows nothing, and an unreadable one says so', async ({
  page,
  sandbox,
}) => {
  const path = '/card/credit-card/visualization/widget-validate';
  await sandbox.rule({ path, held: true });
  await openReveal(page);
  await widget(page).getByText('KELVO').click();
  await expect(widget(page)).toBeHidden();
  await page.locator('ion-modal').getByRole('button', { name: 'Cerrar' }).click();
  await sandbox.release();
  await expect.poll(async () => (await sandbox.calls()).find((call) => call.path === path)?.status).toBe(200);
  await expect(page.getByText('Mostrando datos')).toBeHidden();
  await expect(page.locator('ion-modal')).toHaveCount(0);

  await sandbox.rule({ path, body: { code: 0, cardNumber: 'AAAA', expirationDate: '', cvv2: '' } });
  await openReveal(page);
  await widget(page).getByText('KELVO').click();
  await expect(page.getByText('No pudimos validar tu información.')).toBeVisible();
});

test('a rejected, an expired and a cancelled authorization', async ({ page, sandbox }) => {
  await openReveal(page);
  await widget(page).getByText('Rechazar').click();
  const modal = page.locator('ion-modal');
  await expect(modal.getByText('La validación ha sido rechazada.')).toBeVisible();
  await modal.getByRole('button', { name: 'Cerrar' }).click();

  await openReveal(page);
  await widget(page).getByText('Expirar').click();
  await modal.getByRole('button', { name: 'Volver a intentar' }).click();
  await widget(page).getByText('Cancelar').click();
  await expect(modal).toHaveCount(0);
  expect((await sandbox.calls()).some(({ path }) => path.endsWith('/widget-validate'))).toBe(false);
});

test('internet purchases that were switched off lead to the settings', async ({ page, sandbox }) => {
  await sandbox.rule({ path: '/card/credit-card/visualization/widget-token', body: { code: 26 } });
  await openReveal(page);
  await expect(page.getByText('recuerda tener activada la opción "Compras por internet”')).toBeVisible();
  await expect(page.getByRole('button', { name: 'Ir a ajustes' })).toBeVisible();
});
