import type { Page } from '@playwright/test';
import { expect, signIn, test } from './support/test.ts';

const AGENCIES = '/hbk/managementapp/parameter/listagencylocation';

test.use({ geolocation: { latitude: -12.097, longitude: -77.027 }, permissions: ['geolocation'] });

const closest = (page: Page) =>
  page.getByRole('heading', { name: 'Agencia más cercana' }).locator('xpath=..').getByRole('link');
const branch = (page: Page, name: string) => page.getByRole('link', { name });

test('a stranger finds the closest branch from the login page, and the way there', async ({
  page,
  context,
}) => {
  await page.goto('/login?phone=ios');
  await page.getByRole('link', { name: 'Agencias' }).click();
  await expect(closest(page)).toContainText('235 mts');
  await expect(closest(page)).toContainText('San Isidro');
  await expect(branch(page, 'Los Olivos')).toContainText('12.3 km');

  await branch(page, 'Los Olivos').click();
  // As far as it is, both are on the map.
  await expect(page.getByRole('button', { name: 'Los Olivos' })).toBeInViewport();
  await expect(page.getByRole('button', { name: 'Tu ubicación' })).toBeInViewport();
  await page.getByRole('button', { name: 'Volver' }).last().click();

  await closest(page).click();
  await context.route('https://apple-maps.example/**', (route) => route.fulfill({ body: 'Mapas' }));
  const opened = page.waitForEvent('popup');
  await page.getByRole('button', { name: 'Cómo llegar' }).click();
  await expect(await opened).toHaveURL('https://apple-maps.example/?q=-12.0949,-77.0268');
});

test('the branches are there before the customer allows their position, and the closest comes first then', async ({
  page,
}) => {
  await page.addInitScript(() => {
    navigator.permissions.query = async () => ({ state: 'prompt' }) as PermissionStatus;
    const locate = navigator.geolocation.getCurrentPosition.bind(navigator.geolocation);
    navigator.geolocation.getCurrentPosition = (tell) => addEventListener('allowed', () => locate(tell));
  });
  await page.goto('/zelmar-agencies');
  await expect(page.getByRole('heading', { name: 'Agencias Disponibles' })).toBeVisible();
  await expect(page.getByRole('listitem').first()).toContainText('Centro');
  await expect(page.getByText(/\d (km|mts)/)).toHaveCount(0);
  await page.evaluate(() => dispatchEvent(new Event('allowed')));
  await expect(closest(page)).toContainText('San Isidro');
});

test('only the list of branches offers to switch on the location of a phone', async ({ page }) => {
  await page.addInitScript(() => {
    // As the phone's plugin answers then.
    navigator.permissions.query = () => Promise.reject(new Error('Location services are not enabled.'));
    navigator.geolocation.getCurrentPosition = () => localStorage.setItem('offeredAt', location.pathname);
  });
  await signIn(page);
  await page.goto('/home/zelmar-agencies?phone=android');
  await expect(page.getByRole('heading', { name: 'Agencias Disponibles' })).toBeVisible();
  await branch(page, 'San Isidro').click();
  await expect(page.getByRole('button', { name: 'San Isidro' })).toBeVisible();
  await page.goto('/home/promotions');
  await page.getByRole('link', { name: 'Mapa de Promociones' }).click();
  await expect(page.getByRole('button', { name: 'Dos hamburguesas' }).first()).toBeVisible();
  expect(await page.evaluate("localStorage['offeredAt']")).toBe('/home/zelmar-agencies');
});

test('branches that do not come can be asked for again; so can the map', async ({ page, sandbox }) => {
  await sandbox.rule({ path: AGENCIES, body: { code: 1 } });
  const sanIsidro = { name: 'San Isidro', address: '', latitude: -12.0949, longitude: -77.0268 };
  await sandbox.rule({ path: AGENCIES, body: [{ name: 'Sin lugar', address: '' }, sanIsidro] });
  await sandbox.rule({ path: '/widgets/map.js', drop: 'request' });
  await signIn(page);
  await page.goto('/home/zelmar-agencies');
  await page.getByRole('button', { name: 'Reintentar' }).click();
  await expect(closest(page)).toContainText('San Isidro');
  await closest(page).click();
  await expect(page.getByRole('button', { name: 'Cómo llegar' })).toBeVisible();
  await page.getByRole('button', { name: 'Reintentar' }).click();
  await expect(page.getByRole('button', { name: 'San Isidro' })).toBeVisible();

  // Nobody lands on the map of no branch.
  await page.reload();
  await expect(page).toHaveURL(/\/home$/);
  await page.goto('/zelmar-agencies/mapa');
  await expect(closest(page)).toBeVisible();
});
