import type { Page } from '@playwright/test';
import { expect, signIn, signOut, test } from './support/test.ts';

const DASHBOARD = '/home/zelmar-points/zelmar-points-dashboard';
const ANA = 'C-45871236';
const ROSA = '47203915';
const MARTIN = '40125873';
const CARMEN = '41530762';

const tab = (page: Page, name: string) => page.getByRole('tab', { name });
const redemptions = (page: Page) => page.locator('app-canje-product').getByRole('listitem');
const products = (page: Page) => page.locator('app-product-list').getByRole('listitem');

test('the catalogue says what can be redeemed, and why the rest can not', async ({ page, sandbox }) => {
  await signIn(page);
  await page.goto(DASHBOARD);
  await expect(page.locator('app-zelmar-points-dashboard')).toContainText('Tienes 12,500');
  await page.getByRole('link', { name: 'Salidas' }).click();
  await expect(products(page)).toContainText([
    /Café y postre.*900 Oltrea/,
    /Entrada de cine 2D.*1,400 Oltrea/,
    /Dos hamburguesas.*Límite anual alcanzado/,
    /Cena para dos.*3,200 Oltrea/,
    /Noche de teatro.*Se agotó por ahora/,
    /Escapada a Arequipa.*Te faltan 2,300 Oltrea/,
  ]);
  await page.getByRole('button', { name: 'Ordenar' }).click();
  await expect(products(page).first()).toContainText('Escapada a Arequipa');

  await page.getByRole('button', { name: 'Volver' }).last().click();
  await sandbox.document('products/100501', { active: false });
  await page.getByRole('link', { name: 'Bienestar' }).click();
  await expect(page.getByText('Aún no hay productos')).toBeVisible();
});

test('what a customer lacks depends on the balance; without one there is nothing to redeem', async ({
  page,
}) => {
  await signIn(page, ROSA);
  await page.goto(DASHBOARD);
  await page.getByRole('link', { name: /Los favoritos/ }).click();
  await expect(products(page).first()).toContainText('Te faltan 40 Oltrea');
  await signOut(page);

  await signIn(page, MARTIN);
  await page.goto(DASHBOARD);
  await page.getByRole('link', { name: 'Salidas' }).click();
  await page.locator('ion-modal', { hasText: 'Atención' }).getByRole('button', { name: 'Volver' }).click();
  await expect(page).toHaveURL(DASHBOARD);
  await page.getByRole('button', { name: 'Volver' }).click();
  await expect(page).toHaveURL('/home');
});

test('on a slow line, the products of a group come late, and not never', async ({ page, sandbox }) => {
  await page.clock.install();
  await signIn(page);
  await page.goto(DASHBOARD);
  const needed = ['productGroup/salidas', 'appData/redeemConfig'].map((name) => `/cloud/documents/${name}`);
  for (const path of needed) await sandbox.rule({ path, held: true });
  await page.getByRole('link', { name: 'Salidas' }).click();
  for (const path of needed) await sandbox.receive(path);
  await page.clock.runFor(7000);
  await sandbox.release();
  await expect(page.getByRole('button', { name: 'Café y postre' })).toBeVisible();
});

test('a phone that is turned sideways has room for points and category', async ({ page }) => {
  await signIn(page);
  await page.goto('/home/zelmar-points/lista?type=1&id=salidas');
  await page.getByRole('button', { name: 'Café y postre' }).waitFor();
  await page.setViewportSize({ width: 844, height: 390 });
  await expect(page.locator('app-product-list app-points-chip')).toContainText(/Tienes 12,500.*Gold/);
});

test('nobody takes lost vouchers for none, and used ones are told from the others', async ({ page }) => {
  await signIn(page);
  await page.route('**/cloud/query', (route, request) =>
    request.postData()?.includes('productTransactions') ? route.abort() : route.fallback(),
  );
  await page.goto(DASHBOARD);
  await tab(page, 'Mis Canjes').click();
  await expect(page.getByText('Ocurrió un error al cargar tus canjes')).toBeVisible();
  await page.unrouteAll();
  await page.getByText('¿reintentar?').click();
  await expect(redemptions(page).filter({ hasText: 'Café' })).toContainText(/Vence en 1[12] meses/);
  await expect(redemptions(page)).toHaveCount(3);
  await page.getByText('No disponibles', { exact: true }).click();
  await expect(redemptions(page)).toContainText([/Gift Card.*Utilizado/, /Cena para dos.*Vencido/]);
});

test('a redemption that nobody knows the end of is looked for in Mis Canjes, where it comes late', async ({
  page,
  sandbox,
}) => {
  await signIn(page);
  await page.evaluate(() =>
    localStorage.setItem(`device.doubt.${sessionStorage.getItem('user_id')}`, '"redemption"'),
  );
  await page.reload();
  await page.locator('ion-modal', { hasText: 'Mis Canjes' }).getByRole('button').last().click();
  await expect(tab(page, 'Mis Canjes')).toHaveAttribute('aria-selected', 'true');
  await expect(redemptions(page)).toHaveCount(3);
  await sandbox.document('productTransactions/late', {
    userId: ANA,
    status: 'completed',
    category: 'cafes',
    fullName: 'Café y postre',
    createdAt: new Date(),
  });
  await expect(redemptions(page)).toHaveCount(4);
  await expect(redemptions(page).first()).toContainText(/Vence en 1[12] meses/);
});

test("the category's own page makes nobody a customer without one whose category can't be read", async ({
  page,
  sandbox,
}) => {
  await sandbox.rule({ path: '/benefits/customer/segmentdirection', status: 500, times: 99 });
  await signIn(page);
  await page.goto('/home/zelmar-points/details');
  await expect(page.locator('app-perseguidora')).toHaveText('¡Ups! Información no disponible');
});

test('a category that comes late takes the place of what stood in for it; its benefits lead back to where they were asked for', async ({
  page,
  sandbox,
}) => {
  await page.setViewportSize({ width: 1280, height: 800 });
  await page.clock.install();
  await sandbox.rule({ path: '/benefits/customer/segmentdirection', held: true, status: 500, times: 99 });
  await signIn(page, CARMEN);
  await page.goto(DASHBOARD);
  await tab(page, 'Mi Categoría').click();
  await page.locator('app-perseguidora').waitFor();
  await sandbox.recover();
  await expect(page.getByRole('link', { name: 'Ver mis beneficios' })).toBeVisible();
  await expect(page.getByText('te faltan')).toBeHidden();
  await page.clock.runFor(60_000);
  await expect(page.locator('app-perseguidora')).toContainText(
    /Eres cliente Silver.*5,640.*Para esta categoría te faltan 5,360 Oltrea/s,
  );
  await page.getByRole('link', { name: 'Ver beneficios' }).click();
  await expect(page.getByRole('heading', { name: 'Categoría Gold' }).first()).toBeVisible();
  await page.getByRole('button', { name: 'Volver atrás' }).click();
  await expect(tab(page, 'Mi Categoría')).toHaveAttribute('aria-selected', 'true');

  await page.getByRole('button', { name: 'Inicio' }).click();
  await page.getByRole('button', { name: 'Ver más' }).click();
  await expect(page.getByText('Atención preferente').last()).toBeVisible();
  await page.getByRole('button', { name: 'Volver atrás' }).click();
  await expect(page).toHaveURL('/home');
});
