import { randomUUID } from 'node:crypto';
import type { Page } from '@playwright/test';
import type { Sandbox } from './sandbox.ts';
import { fillOwnTransfer } from './test.ts';

export const KELVO_PIN = '274905';

/**
 * Makes the page the phone on which Ana Lucía has activated Kelvo with `KELVO_PIN`. Call it before the page opens the
 * app, on a browser context that knows no other phone.
 */
export async function openKelvoPhone(page: Page, sandbox: Sandbox, platform: 'android' | 'ios' = 'android') {
  const documentNumber = '45871236';
  const uuidDevice = randomUUID();
  const fcmToken = randomUUID();
  await sandbox.enrollPhone({ documentNumber, uuidDevice, fcmToken });
  const stores = {
    ids: { device: randomUUID(), push: fcmToken },
    security: { uuid: uuidDevice },
    'security.secrets': {
      valorFACTOR: 'valorPIN',
      valorPIN: [...KELVO_PIN].join('-'),
      ENROLLMENT: 'DEVICE_ACTIVE',
    },
    preferences: { userKelvoActivation: JSON.stringify(documentNumber) },
  };
  await page.addInitScript(
    ([platform, stores]) => {
      sessionStorage.setItem('sandbox.phone', platform);
      for (const [name, store] of Object.entries(stores)) {
        localStorage[`phone.${name}`] ??= JSON.stringify(store);
      }
    },
    [platform, stores] as const,
  );
}

/** Between the customer's own accounts, as far as its authorization. */
export async function askForTransfer(page: Page, amount = '350.00'): Promise<void> {
  await page.goto('/home/transfers');
  await fillOwnTransfer(page, amount);
  await page.getByRole('button', { name: 'Continuar' }).click();
}
