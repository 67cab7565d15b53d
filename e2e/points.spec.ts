import type { Page } from '@playwright/test';
import { expect, signIn, test } from './support/test.ts';

const DASHBOARD = '/home/zelmar-points/zelmar-points-dashboard';
const ANA = 'C-45871236';
const ROSA = '47203915';
const MARTIN = '40125873';
const CARMEN = '41530762';

const tab = (page: Page, name: string) => page.getByRole('tab', { name });
const redemptions = (page: Page) => page.locator('app-canje-product').getByRole('listitem');
const products = (page: Page) => page.locator('app-product-list').getByRole('listitem');

test('the catalogue says what can be redeemed, and why the rest can not', async ({ page }) => {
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
});
