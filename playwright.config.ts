import { execSync } from 'node:child_process';
import { defineConfig } from '@playwright/test';

const chromium =
  process.env['CHROMIUM'] ??
  execSync('command -v chromium || command -v google-chrome', { encoding: 'utf8' }).trim();

export default defineConfig({
  testDir: 'e2e',
  fullyParallel: true,
  forbidOnly: !!process.env['CI'],
  workers: process.env['CI'] ? 6 : undefined,
  reporter: [['list']],
  // These only end what hangs: how long a step takes is the machine's affair.
  timeout: 180_000,
  expect: { timeout: 60_000 },
  use: {
    launchOptions: { executablePath: chromium },
    viewport: { width: 390, height: 844 },
    locale: 'es-PE',
    timezoneId: 'America/Lima',
    // Nobody watches: waiting for slides to end took a quarter of the time.
    contextOptions: { reducedMotion: 'reduce' },
  },
});
