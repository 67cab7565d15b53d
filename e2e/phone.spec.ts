import { expect, signIn, test } from './support/test.ts';

test('with ?phone=android the tab is a phone, and the bank knows it as one', async ({ page, sandbox }) => {
  await page.goto('/login?phone=android');
  await signIn(page);
  const registration = (await sandbox.calls()).find(({ path }) => path === '/keyboard/deviceidentificator');
  expect(registration?.body).toMatchObject({ platform: 'android', wildField1: 'MOBILE', ip: '127.0.0.1' });

  const otherTab = await page.context().newPage();
  await otherTab.goto('/login');
  await expect(otherTab.locator('html')).not.toHaveClass(/plt-capacitor/);
});
