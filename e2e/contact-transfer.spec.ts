import type { Page } from '@playwright/test';
import type { Sandbox } from './support/sandbox.ts';
import { becomeKnown, expect, signIn, test, typeInto } from './support/test.ts';

const SALARY = '3104872956';
const DIRECTORY = '/cashmanagement/interoperability-interbanktransfer/get-directory-sweep';
const TOKEN = '/cashmanagement/v2/interoperability-interbanktransfer/get-widget-token';
const VALIDATION = '/cashmanagement/interoperability-interbanktransfer/validate-widget-token';

const next = (page: Page) => page.getByRole('button', { name: 'Continuar' });
const back = (page: Page) => page.getByRole('button', { name: 'Volver' });
const contact = (page: Page, name: string) => page.getByRole('button', { name });
const message = (page: Page) => page.locator('app-generic-modal');

async function open(page: Page): Promise<void> {
  await page.goto('/login?phone=android');
  await signIn(page);
  await page.goto('/home/transfers');
  await page.getByRole('button', { name: 'A un contacto' }).click();
}

async function fill(page: Page): Promise<void> {
  await open(page);
  // A keyboard that completes the name adds a blank.
  await page.getByLabel('Elige un contacto').fill('Salazar ');
  await contact(page, 'Martín Salazar').click();
  await next(page).click();
  await page.getByLabel('Cuenta de origen').selectOption(SALARY);
  await typeInto(page.getByLabel('Monto'), '500.00');
}

async function transfersOf(sandbox: Sandbox) {
  return (await sandbox.state()).entries.filter(({ kind }) => kind === 'transfer');
}

test('somebody from the address book gets money, up to the limit', async ({ page, sandbox }) => {
  await fill(page);
  await page.getByLabel('Monto').clear();
  await typeInto(page.getByLabel('Monto'), '500.01');
  await expect(page.getByText('Max 500 soles por operación')).toBeVisible();
  await expect(next(page)).toBeDisabled();
  await page.getByLabel('Monto').clear();
  await typeInto(page.getByLabel('Monto'), '500.00');
  await next(page).dblclick();
  await expect(page.locator('app-widget-auth')).toContainText('MARTÍN SALAZAR PEÑA');
  await page.getByRole('button', { name: 'KELVO', exact: true }).click();

  await expect(page.getByText('Transferiste')).toContainText('S/ 500.00 desde tu Cuenta Sueldo');
  await expect(page.locator('app-receipt').getByText('940125873')).toBeVisible();
  await page.getByRole('button', { name: 'Más detalle' }).click();
  await expect(page.getByText('S/ 500.02')).toBeVisible();
  expect(await transfersOf(sandbox)).toMatchObject([{ from: SALARY, to: '940125873', amount: 50_000 }]);
});

test('whoever has searched the address book finds it in order', async ({ page }) => {
  await open(page);
  const contacts = page.locator('app-set-contact-number').getByRole('listitem');
  await expect(contacts).toContainText(['Tía Carmen', 'Martín Salazar', 'Rosa Cárdenas']);
  await page.getByLabel('Elige un contacto').press('x');
  await expect(contacts).toHaveText(['No se encontraron resultados']);
  await page.keyboard.press('Backspace');
  await expect(contacts).toContainText(['Martín Salazar', 'Rosa Cárdenas', 'Tía Carmen']);
});

test('nobody transfers whom the bank does not name', async ({ page, sandbox }) => {
  await page.goto('/login?phone=android');
  await signIn(page);
  await becomeKnown(page);
  await sandbox.rule({ path: '/admin/user/dataprofile', drop: 'request', times: 9 });
  await page.reload();
  await page.getByRole('link', { name: 'A Contacto' }).click();
  await expect(message(page)).toContainText('Tu operación no pudo ser completada');
  await page.getByRole('button', { name: 'Aceptar' }).click();
  await expect(page).toHaveURL(/\/home\/transfers$/);
});

test('only the contact chosen last shows, however late the directory answers for the others', async ({
  page,
  sandbox,
}) => {
  await sandbox.rule({ path: DIRECTORY, held: true });
  await sandbox.rule({ path: DIRECTORY, held: true, status: 500 });
  await open(page);
  await contact(page, 'Martín Salazar').click();
  await back(page).click();
  await contact(page, 'Tía Carmen').click();
  await back(page).click();
  await contact(page, 'Rosa Cárdenas').click();
  const receiver = page.locator('app-set-destinatary-account');
  await expect(receiver).toContainText('ROSA CÁRDENAS VEGA');
  await sandbox.release();
  await expect
    .poll(
      async () => (await sandbox.calls()).filter(({ path, status }) => path === DIRECTORY && status).length,
    )
    .toBe(3);
  await expect(receiver).toContainText('ROSA CÁRDENAS VEGA');
  await expect(message(page)).toHaveCount(0);
});

test('nobody goes back to another contact while the bank is asked for the approval', async ({
  page,
  sandbox,
}) => {
  await fill(page);
  await sandbox.rule({ path: TOKEN, held: true });
  await next(page).click();
  await sandbox.receive(TOKEN);
  // The phone's button reaches the arrow even where no finger does.
  for (let press = 0; press < 2; press++)
    await page.evaluate(() => document.dispatchEvent(new Event('backbutton')));
  await expect(page.locator('app-set-destinatary-account')).toContainText('MARTÍN SALAZAR PEÑA');
  await sandbox.release();
  await expect(page.locator('app-widget-auth')).toContainText('MARTÍN SALAZAR PEÑA');
});

test('a number without an account leads back to the contacts; another try asks with the same key', async ({
  page,
  sandbox,
}) => {
  await open(page);
  await contact(page, 'Tía Carmen').click();
  await expect(message(page)).toContainText('Este número no está afiliado a ninguna billetera o banco.');
  await page.getByRole('button', { name: 'Entendido' }).click();
  await page.getByRole('button', { name: 'Transferir a otro número' }).click();
  await typeInto(page.getByLabel('Ingresar número de teléfono'), '941530762');
  // A pasted number takes the place of the typed one.
  await page.keyboard.insertText('+51 940 125 873');
  await next(page).click();
  await page.getByText('MARTÍN SALAZAR PEÑA').waitFor();
  await page.getByRole('combobox', { name: '¿A qué banco deseas transferir?' }).click();
  await page.keyboard.type('ama');
  await page.getByRole('option', { name: 'Amanecer' }).click();
  await next(page).click();
  await page.getByLabel('Cuenta de origen').selectOption(SALARY);
  await typeInto(page.getByLabel('Monto'), '20.00');

  await sandbox.rule({ path: TOKEN, body: { code: '21' } });
  await next(page).click();
  await expect(message(page)).toContainText('Superaste tu límite del día');
  await page.getByRole('button', { name: 'Entendido' }).click();
  await next(page).click();
  await page.getByRole('button', { name: 'Expirar' }).click();
  await page.getByRole('button', { name: 'Volver a intentar' }).click();
  await sandbox.rule({ path: VALIDATION, body: { code: '31' } });
  await page.getByRole('button', { name: 'KELVO', exact: true }).click();
  await expect(message(page)).toContainText('No se hizo ningún cargo a tu cuenta.');
  await page.getByRole('button', { name: 'Entendido' }).click();
  await expect(page.getByLabel('Monto')).toHaveValue('S/ 20.00');
  await next(page).click();
  await page.getByRole('button', { name: 'KELVO', exact: true }).click();
  await expect(page.getByText('Transferiste')).toContainText('S/ 20.00');
  expect(await transfersOf(sandbox)).toHaveLength(1);
});
