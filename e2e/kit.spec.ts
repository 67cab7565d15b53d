import { AxeBuilder } from '@axe-core/playwright';
import type { Page } from '@playwright/test';
import { expect, test, typeInto } from './support/test.ts';

for (const width of [390, 1280]) {
  test(`every piece can be read and tapped by anyone at ${width} pixels`, async ({ page }) => {
    await page.setViewportSize({ width, height: 6000 });
    await page.goto('/kit');
    await page.getByRole('heading', { name: 'Piezas' }).waitFor();
    expect(await seriousFaults(page, 'app-kit')).toEqual([]);
    expect(await tooSmallToTap(page, width > 768 ? 32 : 44)).toEqual([]);

    await page.getByRole('button', { name: 'Tu sesión está a punto de expirar' }).click();
    await expect(page.getByRole('dialog')).toBeFocused();
    expect(await seriousFaults(page, 'ion-modal')).toEqual([]);
  });
}

test('a dialog takes the focus, keeps it and gives it back', async ({ page }) => {
  await page.goto('/kit');
  const opener = page.getByRole('button', { name: 'Tu sesión está a punto de expirar' });
  const dialog = page.getByRole('dialog', { name: 'Tu sesión está a punto de expirar' });

  await opener.press('Enter');
  await expect(dialog).toBeFocused();
  for (const name of ['Cerrar', 'Quedarme', 'Salir', 'Cerrar']) {
    await page.keyboard.press('Tab');
    await expect(page.getByRole('button', { name, exact: true })).toBeFocused();
  }
  await page.keyboard.press('Escape');
  await expect(dialog).toBeHidden();
  await expect(opener).toBeFocused();
});

test('the second tap of an impatient thumb does not close the dialog that the first one opened', async ({
  page,
}) => {
  await page.goto('/kit');
  const opener = page.getByRole('button', { name: 'Tu sesión está a punto de expirar' });
  // The second tap comes with the dialog, however slow the machine is.
  await page.evaluate(() => {
    const tapBeside = ({ target }: Event) =>
      (target as Element).shadowRoot!.querySelector<HTMLElement>('ion-backdrop')!.click();
    document.addEventListener('ionModalDidPresent', tapBeside, { once: true });
  });
  await opener.click();
  await page.getByRole('button', { name: 'Quedarme' }).click();
  await expect(page.getByText('Cerrado con: primaryButtonPressed')).toBeVisible();

  await opener.click();
  await expect(async () => {
    await page.mouse.click(8, 8);
    await expect(page.getByRole('dialog')).toBeHidden({ timeout: 1 });
  }).toPass();
});

test('a dialog without a cross has to be answered', async ({ page }) => {
  await page.goto('/login?phone=android');
  await page.goto('/kit');
  await page.getByRole('button', { name: 'Tu sesión se ha cerrado' }).click();
  await expect(page.getByRole('dialog')).toBeFocused();
  await page.keyboard.press('Escape');
  await page.evaluate(() => document.dispatchEvent(new Event('backbutton')));
  await page.getByRole('button', { name: 'Entendido' }).click();
  await expect(page.getByText('Cerrado con: primaryButtonPressed')).toBeVisible();
});

test('a field says what is wrong once it is left, and a code takes only its digits', async ({ page }) => {
  await page.goto('/kit');
  const documentNumber = page.getByLabel('Número de documento').first();
  await documentNumber.focus();
  await expect(documentNumber).toHaveAttribute('aria-invalid', 'false');
  await documentNumber.blur();
  await expect(documentNumber).toHaveAccessibleDescription('Ingresa tu número de documento');
  await documentNumber.fill('45871236');
  await expect(documentNumber).toHaveAttribute('aria-invalid', 'false');

  const code = page.getByLabel('Ingresa el código SMS').first();
  await code.press('Backspace');
  await code.pressSequentially('x8-2915 4');
  await expect(code).toHaveValue('482915');
});

test('another code takes the place of a full one, whatever the way to it, and an unfinished one goes on', async ({
  page,
}) => {
  await page.goto('/kit');
  const code = page.getByLabel('Ingresa el código SMS').nth(2);
  await expect(code).toHaveValue('482915');
  const comeBack = async () => {
    await page.keyboard.press('Shift+Tab');
    await page.keyboard.press('Tab');
  };
  await typeInto(code, '1234567');
  await expect(code).toHaveValue('123456');
  await comeBack();
  await page.keyboard.type('65');
  await comeBack();
  await page.keyboard.type('4');
  await expect(code).toHaveValue('654');
  for (const [pasted, value] of [
    ['987 654', '987654'],
    ['321-987', '321987'],
  ]) {
    await page.keyboard.insertText(pasted);
    await expect(code).toHaveValue(value);
  }
});

test('errors that come together show one after the other, and never twice', async ({ page }) => {
  await page.goto('/kit');
  await page.getByRole('button', { name: 'Tres fallas a la vez' }).click();
  const dialogs = page.getByRole('dialog');

  await expect(dialogs).toHaveAccessibleName(/^Ocurrió un error\. En estos momentos no podemos atender/);
  await page.getByRole('button', { name: 'Cerrar' }).last().click();
  await expect(dialogs).toHaveAccessibleName(/^Error\. ./);
  await page.getByRole('button', { name: 'Reintentar' }).click();
  await expect(page.getByText('Respuesta: true')).toBeVisible();
  await expect(dialogs).toHaveCount(0);
});

async function seriousFaults(page: Page, part: string): Promise<string[]> {
  const { violations } = await new AxeBuilder({ page })
    .include(part)
    .withTags(['wcag2a', 'wcag2aa', 'wcag21a', 'wcag21aa'])
    .analyze();
  return violations
    .filter(({ impact }) => impact === 'serious' || impact === 'critical')
    .flatMap(({ id, nodes }) => nodes.map(({ target }) => `${id}: ${target}`));
}

/** Text links may be as low as `linkHeight`; a control inside a label is as large as the label. */
function tooSmallToTap(page: Page, linkHeight: number): Promise<string[]> {
  return page.locator('app-kit').evaluate(
    (kit, linkHeight) =>
      [...kit.querySelectorAll('a, button, input, select, textarea, summary')]
        .map((control) => control.closest('label') ?? control)
        .filter((control) => control.checkVisibility())
        .filter((control) => {
          const { width, height } = control.getBoundingClientRect();
          return width < 44 || height < (control.matches('.link') ? linkHeight : 44);
        })
        .map((control) => control.outerHTML.slice(0, 120)),
    linkHeight,
  );
}
