import { expect, fillOwnTransfer, openFromMenu, signIn, test } from './support/test.ts';

/** Stands in for the session recorder: keeps every text that ever shows outside its marks. */
function record(): void {
  const seen = new Set<string>();
  const read = (node: Node) => {
    const element = node instanceof Element ? node : node.parentElement;
    if (!element || element.closest('.fs-exclude, style, script')) return;
    if (node instanceof Text) seen.add(node.data.trim());
    for (const name of ['aria-label', 'title', 'alt', 'value']) seen.add(element.getAttribute(name) ?? '');
    // A dialog's name.
    element.shadowRoot?.querySelectorAll('[aria-label]').forEach(({ ariaLabel }) => seen.add(ariaLabel!));
    node.childNodes.forEach(read);
  };
  new MutationObserver((changes) =>
    changes.forEach(({ target, addedNodes }) => [target, ...addedNodes].forEach(read)),
  ).observe(document, { subtree: true, childList: true, characterData: true, attributes: true });
  addEventListener('input', ({ target }) => {
    const field = target as HTMLInputElement;
    if (!field.closest('.fs-exclude')) seen.add(field.value);
  });
  Object.assign(window, { readRecording: () => [...seen] });
}

test("the session recorder gets to see nothing that is the customer's own", async ({ page, sandbox }) => {
  await page.addInitScript(record);
  await signIn(page);

  await page.getByRole('button', { name: 'Ver datos' }).click();
  await page.getByRole('button', { name: 'KELVO' }).click();
  await expect(page.getByText('Mostrando datos')).toBeVisible();
  await page.locator('ion-modal').getByRole('button', { name: 'Cerrar' }).click();
  await expect(page.locator('ion-modal')).toHaveCount(0);

  await page.getByRole('button', { name: 'Ver movimientos' }).click();
  await expect(page.getByText('TIENDAS ZELMAR').first()).toBeVisible();
  await page.getByRole('button', { name: 'Volver' }).click();
  await page.getByRole('link', { name: 'Transferencias' }).click();
  await fillOwnTransfer(page, '15.90');
  await page.getByRole('button', { name: 'Continuar' }).click();
  await page.getByRole('button', { name: 'KELVO' }).click();
  await expect(page.getByText('Transferiste')).toBeVisible();

  await page.getByRole('button', { name: 'Volver al inicio' }).click();
  const movements = page.getByRole('button', { name: 'Ver movimientos' });
  await movements.click();
  await expect(page.getByText('ELECTRO QUENDARA')).toBeVisible();
  await page.getByRole('button', { name: 'Volver' }).click();
  await page.getByRole('button', { name: 'Siguiente' }).click();
  await page.getByRole('button', { name: 'Ver movimientos de Cuenta Sueldo' }).click();
  await page.getByRole('button', { name: 'ALQUILER' }).first().click();
  await expect(page.getByText('Monto operación')).toBeVisible();
  await page.keyboard.press('Escape');

  const refusal = { code: 1, message: 'Ana, tu cuenta 3104872956 está bloqueada' };
  await sandbox.rule({ path: '/benefits/customer/redeempointsgetwidgettoken', body: refusal });
  await openFromMenu(page, 'ZelmarOltrea');
  await page.getByRole('link', { name: 'Salidas' }).click();
  await page.getByRole('button', { name: 'Café y postre' }).click();
  await page.getByRole('button', { name: 'Continuar' }).click();
  await expect(page.getByRole('dialog')).toHaveAccessibleName(`Error. ${refusal.message}`);
  await expect(page.getByRole('dialog')).toBeFocused();

  const seen = await page.evaluate<string[]>('readRecording()');
  expect(seen).toEqual(
    expect.arrayContaining(['Mostrando datos:', 'Volver al inicio', 'Ver Tarjeta Digital']),
  );
  // Numbers of documents, cards and accounts, amounts, and the name. Only dates have as many digits.
  expect(seen.filter((text) => /(?<!\/)\d{4}|\d\.\d\d|\bAna\b|Quispe/i.test(text))).toEqual([]);
});
