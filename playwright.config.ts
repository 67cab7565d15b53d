import { execSync, spawnSync } from 'node:child_process';
import { defineConfig } from '@playwright/test';

// The shell draws no windows around the pages, which takes as long as a journey itself.
const programs = ['chromium-headless-shell', 'chromium', 'google-chrome'];
const findChromium = () =>
  process.env['CHROMIUM'] ??
  execSync(`${programs.map((one) => `command -v ${one}`).join(' || ')} || true`, { encoding: 'utf8' }).trim();
// Installs one, or says how.
const installer = ['scripts/ensure-installed.mjs', '--browser'];
if (!findChromium() && spawnSync('node', installer, { stdio: 'inherit' }).status) process.exit(1);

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
    launchOptions: { executablePath: findChromium() },
    viewport: { width: 390, height: 844 },
    locale: 'es-PE',
    timezoneId: 'America/Lima',
    // Nobody watches: waiting for slides to end took a quarter of the time.
    contextOptions: { reducedMotion: 'reduce' },
  },
});
