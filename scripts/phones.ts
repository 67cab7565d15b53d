// Builds the app for release and puts it into the Android and iOS projects.
import { execSync } from 'node:child_process';
import { existsSync } from 'node:fs';
import { resolve } from 'node:path';
import config from '../capacitor.config.ts';
import type { Settings } from '../src/settings/settings-model.ts';
import { syncPhoneProjects } from './phone-projects.ts';

const OWN = 'src/settings/settings.production.ts';
const EXAMPLE = 'src/settings/settings.example.ts';

const isDeployment = existsSync(OWN);
const file = isDeployment ? OWN : EXAMPLE;
const { settings } = (await import(resolve(file))) as { settings: Settings };
const configuration = isDeployment ? 'production' : 'production,example';

// The apps hold all of their files already: no service worker need fetch them.
const options = `--configuration ${configuration} --output-path dist/phones --service-worker=false`;
execSync(`ng build ${options}`, { stdio: 'inherit' });
execSync(`node scripts/content-policy.ts ${file} ${config.webDir}`, { stdio: 'inherit' });
execSync(`node scripts/licences.ts ${config.webDir}`, { stdio: 'inherit' });
syncPhoneProjects(process.cwd(), settings);
if (!isDeployment) console.warn(`\nNot for customers: without ${OWN}, the apps know no bank.`);
