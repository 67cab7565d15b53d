/*
 * Types and pastes amounts into the kit page's money fields and reads back how they are shown.
 */
import { expect, test } from './support/test.ts';

test('money is typed from the right, and an emptied field holds none', async ({ page }) => {
  await page.goto('/kit');
  const soles = page.getByLabel('Soles', { exact: true });
  // Integer keys come in ascending order, so the digits are pressed from 1 to 4.
  for (const [digit, shown] of Object.entries({ 1: 'S/ 0.01', 2: 'S/ 0.12', 3: 'S/ 1.23', 4: 'S/ 12.34' })) {
    await soles.press(digit);
    await expect(soles).toHaveValue(shown);
  }

  // A tap into the amount does not put the next digit there.
  await soles.click({ position: { x: 40, y: 30 } });
  await soles.press('5');
  await expect(soles).toHaveValue('S/ 123.45');
  // Takes the five digits of 123.45 away again, one by one.
  for (let digit = 0; digit < 5; digit++) await soles.press('Backspace');
  await expect(soles).toHaveValue('S/ 0.00');
  await soles.blur();
  await expect(page.getByText('Ingresa un monto', { exact: true }).first()).toBeVisible();

  const dollars = page.getByLabel('Dólares', { exact: true });
  await dollars.pressSequentially('1234');
  await expect(dollars).toHaveValue('$ 12.34');
  await soles.focus();
  // fill replaces the text in one step: 5.00 must not be added to 12.34.
  await dollars.fill('5.00');
  await expect(dollars).toHaveValue('$ 5.00');
});
