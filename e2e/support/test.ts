import { test as base, type Page } from '@playwright/test';
import { Sandbox } from './sandbox.ts';

export { expect } from '@playwright/test';

/** Journeys get a freshly reset bank of their worker's own, and pages that open on it. */
export const test = base.extend<{ sandbox: Sandbox }, { server: Sandbox }>({
  server: [
    async ({}, use) => {
      const server = await Sandbox.start();
      await use(server);
      server.stop();
    },
    { scope: 'worker' },
  ],
  sandbox: [
    async ({ server }, use) => {
      await server.reset();
      await use(server);
    },
    { auto: true },
  ],
  baseURL: ({ server }, use) => use(server.url),
});

export async function enterCredentials(
  page: Page,
  documentNumber = '45871236',
  password = '142536',
): Promise<void> {
  if (!page.url().endsWith('/login')) await page.goto('/login');
  await page.getByRole('button', { name: 'Ingresar' }).waitFor();
  const somebodyElse = page.getByRole('button', { name: /^No soy/ });
  if (await somebodyElse.isVisible()) await somebodyElse.click();
  if (documentNumber.length === 9) {
    await page.getByText('Carné Extranjería').click();
    await page.getByPlaceholder('Ingresa tu CE').waitFor();
  }
  await page.getByLabel('Número de documento').fill(documentNumber);
  await page.getByLabel('Contraseña').fill(password);
}

export async function signIn(page: Page, documentNumber?: string, password?: string): Promise<void> {
  await enterCredentials(page, documentNumber, password);
  await page.getByRole('button', { name: 'Ingresar' }).click();
  await page.waitForURL('**/home');
}

/** As on a phone: through the menu. */
export async function signOut(page: Page): Promise<void> {
  await page.getByRole('button', { name: 'Menú' }).last().click();
  await page.getByRole('button', { name: 'Cerrar sesión' }).last().click();
  await page.waitForURL('**/login');
}
