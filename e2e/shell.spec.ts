import type { Page } from '@playwright/test';
import { expect, signIn, test } from './support/test.ts';

const warning = /Se cerrará la sesión en \d+ segundos/;

/** Why the login page says that the session ended. */
const notice = (page: Page, reason: string) =>
  page.evaluate((key) => localStorage.getItem(`device.${key}`), `${reason}ClosedSession`);

test('an app left alone warns, and signs out a minute later', async ({ page }) => {
  await page.clock.install();
  await signIn(page);
  await expect(page.getByText('¡Hola Ana Lucía!')).toBeAttached();

  await page.clock.runFor(175_000);
  await expect(page.getByText(warning)).toHaveCount(0);
  await page.clock.runFor(20_000);
  await expect(page.getByText(warning)).toBeVisible();
  await page.getByRole('button', { name: 'Quedarme' }).click();
  await expect(page.locator('ion-modal')).toHaveCount(0);
  await page.clock.runFor(175_000);
  await expect(page.getByText(warning)).toHaveCount(0);

  await page.clock.runFor(70_000);
  await expect(page).toHaveURL(/\/login$/);
  expect(await notice(page, 'inactivity')).toBeTruthy();
});
