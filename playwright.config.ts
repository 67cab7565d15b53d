import { execSync } from 'node:child_process';
import { defineConfig } from '@playwright/test';

const chromium =
  process.env['CHROMIUM'] ??
  execSync('command -v chromium || command -v google-chrome', { encoding: 'utf8' }).trim();

export default defineConfig({
  testDir: 'e2e',
  fullyParallel: true,
  forbidOnly: !!process.env['CI'],
  retries: process.env['CI'] ? 1 : 0,
  workers: process.env['CI'] ? 6 : undefined,
  reporter: [['list']],
  use: {
    launchOptions: { executablePath: chromium },
    viewport: { width: 390, height: 844 },
    locale: 'es-PE',
    timezoneId: 'America/Lima',
    // Nobody watches: waiting for slides to end took a quarter of the time.
    contextOptions: { reducedMotion: 'reduce' },
  },
});
