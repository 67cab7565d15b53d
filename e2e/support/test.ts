import { test as base, expect, type Locator, type Page } from '@playwright/test';
import { Sandbox } from './sandbox.ts';

export { expect };

/**
 * Journeys get a freshly reset bank of their worker's own, and pages that open on it. Whatever the page's policy
 * forbids on the way fails them, and so does a number of the customer's that the app writes into the console.
 */
export const test = base.extend<{ sandbox: Sandbox; policy: void }, { server: Sandbox }>({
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
  policy: [
    async ({ context }, use) => {
      const violations: string[] = [];
      context.on('console', (message) => {
        const text = message.text();
        // What the sanitizer takes out of a hostile text is reported as well.
        const isHarmless = text.includes('inline event handler');
        const isForbidden = text.includes('Content Security Policy') && !isHarmless;
        if (isForbidden || /\d{10}/.test(text)) violations.push(text);
      });
      await use();
      expect(violations).toEqual([]);
    },
    { auto: true },
  ],
  baseURL: ({ server }, use) => use(server.url),
});

/** A tap, then key by key: `fill` would replace what is there, which a field may not let go of. */
export async function typeInto(field: Locator, text: string): Promise<void> {
  await field.click();
  await field.pressSequentially(text);
}

export async function enterCredentials(
  page: Page,
  documentNumber = '45871236',
  password = '142536',
): Promise<void> {
  if (!page.url().includes('/login')) await page.goto('/login');
  // The page before may have a button of that name, too.
  await expect(page.getByRole('button', { name: 'Ingresar' })).toHaveCount(1);
  const somebodyElse = page.getByRole('button', { name: /^No soy/ });
  if (await somebodyElse.isVisible()) await somebodyElse.click();
  if (documentNumber.length === 9) {
    await page.getByText('Carné Extranjería').click();
    await page.getByPlaceholder('Ingresa tu CE').waitFor();
  }
  await page.getByLabel('Número de documento').fill(documentNumber);
  await typeInto(page.getByLabel('Contraseña', { exact: true }), password);
}

export async function signIn(page: Page, documentNumber?: string, password?: string): Promise<void> {
  await enterCredentials(page, documentNumber, password);
  await page.getByRole('button', { name: 'Ingresar' }).click();
  // Its address comes a little before the page.
  await page.locator('app-home:not(.ion-page-invisible)').waitFor();
}

/**
 * Waits until home has fetched what it fetches ahead. The state `networkidle` tells nothing of it: it is that of the
 * login page, where the document began.
 */
export async function waitForRest(page: Page): Promise<void> {
  const asksAgain = () => page.waitForRequest(() => true, { timeout: 2000 }).catch(() => null);
  while (await asksAgain());
}

/** As in Apple's browsers: a window opens within a tap, or not at all. */
export async function openWindowsOnlyInTaps(page: Page): Promise<void> {
  await page.addInitScript(() => {
    const open = window.open.bind(window);
    window.open = (...address) => (window.event?.type === 'click' ? open(...address) : null);
  });
}

/** Waits until the phone has noted whom to greet: their name, and last the bank's number for them. */
export async function becomeKnown(page: Page): Promise<void> {
  const notes = () => page.evaluate<string>("localStorage['phone.preferences']");
  await expect.poll(notes).toMatch(/userName.*customerId/);
}

/** On the transfers menu: of Ana Lucía's salary to her savings, as far as the form. */
export async function fillOwnTransfer(page: Page, amount: string): Promise<void> {
  await page.getByRole('button', { name: 'Entre mis cuentas' }).click();
  await page.getByLabel('Cuenta de origen').selectOption('3104872956');
  await page.getByLabel('Cuenta de destino').selectOption('3109920481');
  await typeInto(page.getByLabel('Monto'), amount);
}

/** As on a phone: the page on top is the last one. */
export async function openFromMenu(page: Page, entry: string): Promise<void> {
  await page.getByRole('button', { name: 'Menú' }).last().click();
  await page.locator('app-side-menu').getByText(entry, { exact: true }).click();
}

/** As on a phone: through the menu. */
export async function signOut(page: Page): Promise<void> {
  await page.getByRole('button', { name: 'Menú' }).last().click();
  await page.getByRole('button', { name: 'Cerrar sesión' }).last().click();
  await page.waitForURL('**/login');
}

/** For an impatient thumb: the tap after the next one falls on the dialog that has come meanwhile. */
export function tapOnceDialogIsThere(page: Page): Promise<void> {
  return page.evaluate(
    () =>
      new Promise((tapped) => {
        const tap = ({ target }: Event) =>
          tapped((target as Element).querySelector<HTMLButtonElement>('.brand-button')!.click());
        document.addEventListener('ionModalDidPresent', tap, { once: true });
      }),
  );
}
