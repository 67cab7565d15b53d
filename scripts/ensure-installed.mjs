// Runs on whatever Node the machine has, before anything is installed.
import { execFileSync, spawnSync } from 'node:child_process';
import { existsSync, statSync } from 'node:fs';

const installed = 'node_modules/.package-lock.json';
if (!existsSync(installed) || statSync(installed).mtimeMs < statSync('package-lock.json').mtimeMs) {
  console.log('Installing packages …');
  // npm itself must run on the Node that the packages ask for.
  execFileSync('npx', ['--yes', '--package=node@24', '--', 'npm', 'ci', '--no-audit', '--no-fund'], {
    stdio: 'inherit',
  });
}

if (process.argv.includes('--browser') && !findChromium()) {
  console.log('Installing Chromium …');
  const isRoot = process.getuid?.() === 0;
  const install = 'apt-get update && apt-get install -y chromium-headless-shell';
  if (isRoot && findOnPath('apt-get')) spawnSync('sh', ['-c', install], { stdio: 'inherit' });
  if (!findChromium()) {
    console.error(`The browser journeys need Chromium. Install it, for example with:  sudo sh -c "${install}"
or name an installed one in the variable CHROMIUM.`);
    process.exit(1);
  }
}

function findChromium() {
  const programs = ['chromium-headless-shell', 'chromium', 'google-chrome'];
  return process.env.CHROMIUM || programs.some(findOnPath);
}

function findOnPath(program) {
  const { status, stdout } = spawnSync('sh', ['-c', `command -v ${program}`], { encoding: 'utf8' });
  return status === 0 && stdout.trim();
}
