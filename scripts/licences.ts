// Puts the packages' licences into a build's folder: most of them ask to go with every copy of the app.
//   node scripts/licences.ts FOLDER
import { readdirSync, readFileSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';

const NAME = '3rdpartylicenses.txt';
const root = join(import.meta.dirname, '..');
const [folder] = process.argv.slice(2);

// The build knows whose scripts it has taken in. The font, the icons and what is native on phones are none.
const ofScripts = readFileSync(join(folder, '..', NAME), 'utf8');
const { dependencies } = JSON.parse(readFileSync(join(root, 'package.json'), 'utf8'));
const others = Object.keys(dependencies).filter((name) => !ofScripts.includes(`Package: ${name}\n`));
writeFileSync(join(folder, NAME), [ofScripts, ...others.map(readLicence)].join('\n'));

function readLicence(name: string): string {
  const home = join(root, 'node_modules', name);
  const { license } = JSON.parse(readFileSync(join(home, 'package.json'), 'utf8'));
  const file = readdirSync(home).find((entry) => /licen[cs]e/i.test(entry));
  const text = file ? readFileSync(join(home, file), 'utf8') : '';
  return `${'-'.repeat(80)}\nPackage: ${name}\nLicense: "${license}"\n\n${text}`;
}
