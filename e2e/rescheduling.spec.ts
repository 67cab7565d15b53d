import type { Page } from '@playwright/test';
import { addSecondCard } from './support/second-card.ts';
import { expect, signIn, test, typeInto } from './support/test.ts';

const PATH = '/product/rescheduling/tc';

/** As a tap in the engagement vendor's message does it. */
async function follow(page: Page): Promise<void> {
  await page.evaluate(() => {
    const detail = { type: 'inside', url: '/home/rescheduling', body: {} };
    document.dispatchEvent(new CustomEvent('synerise-route', { detail }));
  });
}

/** Whether the customer sees it, and no bar of buttons lies over it. */
function isUncovered(element: Element): boolean {
  const { x, y, width, height } = element.getBoundingClientRect();
  return element.contains(document.elementFromPoint(x + width / 2, y + height / 2));
}

test("a card's debt is paid in instalments once the right code is here", async ({ page, sandbox }) => {
  await signIn(page);
  for (const typed of ['/home/rescheduling', '/home/rescheduling/voucher']) {
    await page.goto(typed);
    await page.waitForURL('**/home');
  }

  await follow(page);
  await page.getByLabel('Tuve un gasto imprevisto').check();
  await page.getByLabel('Sí, siempre').check();
  await sandbox.rule({ path: `${PATH}/consult`, body: { code: 36 } });
  await page.getByRole('button', { name: 'Continuar' }).click();
  await expect(page.getByText('menor al monto mínimo (S/ 500)')).toBeVisible();
  await page.getByRole('button', { name: 'Salir' }).click();
  await expect(page.getByLabel('Tuve un gasto imprevisto')).toBeChecked();
  await page.getByRole('button', { name: 'Continuar' }).click();
  await page.getByRole('button', { name: 'Simular' }).waitFor();
  // An impatient thumb taps again, where the next step's button is now.
  await page.mouse.down({ clickCount: 2 });
  await page.mouse.up({ clickCount: 2 });

  await page.getByRole('button', { name: 'Cambiar email' }).click();
  await page.keyboard.type('ana@trabajo.example');
  await page.getByRole('button', { name: 'Simular' }).click();
  await page.getByRole('button', { name: '¡Haz clic aquí!' }).click();
  await expect(page.getByLabel('Enviar constancia al email:')).toHaveValue('ana@trabajo.example');
  await page.getByLabel('Nº de cuotas').selectOption('18 meses');
  await page.getByRole('button', { name: 'Volver' }).click();
  await page.locator('ion-modal').getByRole('button', { name: 'Cancelar' }).click();
  await page.getByRole('button', { name: 'Simular' }).click();
  await page.getByLabel('Acepto condiciones de reprogramación').check();
  const channel = page.getByRole('button', { name: /Vía Email/ });
  await expect.poll(() => channel.evaluate(isUncovered)).toBe(true);
  await channel.click();
  await expect(page.getByText(/Tienes \d+ seg/)).toBeVisible();
  const { code, to } = (await sandbox.messages()).at(-1)!;
  expect(to).toBe('analucia@correo.example');

  const boxes = page.getByLabel('Código email');
  await expect(boxes).toBeFocused();
  await typeInto(boxes, code === '111111' ? '222222' : '111111');
  await page.getByRole('button', { name: 'Reprogramar' }).click();
  await expect(page.getByText('El código ingresado es incorrecto.')).toBeVisible();
  await expect(boxes).toHaveValue('');
  await expect(boxes).toBeFocused();
  await expect(page.getByRole('button', { name: 'Solicitar un código nuevo' })).toBeVisible();

  await sandbox.rule({ path: `${PATH}/validate`, held: true });
  await typeInto(boxes, code!);
  await page.getByRole('button', { name: 'Reprogramar' }).dblclick();
  await expect(page.getByRole('button', { name: '¡Haz clic aquí!' })).toBeDisabled();
  await sandbox.release();
  await expect(page.locator('app-receipt')).toContainText(/1,650\.00.*18 meses/s);
  await page.goBack();
  await expect(page).not.toHaveURL(/rescheduling/);
  const { entries } = await sandbox.state();
  expect(entries.map(({ kind, amount }) => [kind, amount])).toEqual([['rescheduling', 165_000]]);
});

/** The way to the plan: each step after the name of its call. */
const steps: [string, (page: Page) => Promise<void>][] = [
  ['questions-list', follow],
  [
    'consult',
    async (page) => {
      await page.getByLabel('Mis ingresos bajaron').check();
      await page.getByLabel('Cambian mucho').check();
      await page.getByRole('button', { name: 'Continuar' }).click();
    },
  ],
  ['simulate', (page) => page.getByRole('button', { name: 'Simular' }).click()],
  [
    'send-otp',
    async (page) => {
      await page.getByLabel('Acepto condiciones de reprogramación').check();
      await page.getByRole('button', { name: /Vía SMS/ }).click();
    },
  ],
  [
    'validate-otp-execute',
    async (page) => {
      await typeInto(page.getByLabel('Código sms'), '123456');
      await page.getByRole('button', { name: 'Reprogramar' }).click();
    },
  ],
];

test('out of hours every step of a rescheduling leads home', async ({ page, sandbox }) => {
  await signIn(page);
  for (const [index, [path]] of steps.entries()) {
    await sandbox.rule({ path: `${PATH}/${path}`, status: index % 2 ? 400 : 200, body: { code: 40 } });
    for (const [, take] of steps.slice(0, index + 1)) await take(page);
    await expect(page.getByText('entre las 8:00 y las 23:30 hrs por este canal')).toBeVisible();
    await page.getByRole('button', { name: 'Salir' }).click();
    await page.waitForURL('**/home');
  }
});

test('who can get no code reads why, and where to change that', async ({ page }) => {
  await signIn(page, '45092718');
  for (const [, take] of steps.slice(0, 3)) await take(page);
  await expect(page.getByText('Para continuar el proceso de reprogramación')).toHaveCSS('opacity', '1');
});

test('where the bank only says yes, the receipt shows what was accepted, and leads to its card', async ({
  page,
  sandbox,
}) => {
  await addSecondCard(sandbox);
  await signIn(page);
  await sandbox.rule({ path: `${PATH}/validate-otp-execute`, body: { code: 0, numberOfQuotas: null } });
  for (const [, take] of steps) await take(page);
  await expect(page.locator('app-receipt')).toContainText(/12 meses.*39\.90%/s);
  await page.getByRole('button', { name: 'Ver tus movimientos' }).click();
  await expect(page.locator('app-credit-card-details')).toContainText('6457');
});
