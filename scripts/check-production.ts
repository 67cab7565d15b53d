// What only the sandbox needs must never reach a customer.
import { readFileSync } from 'node:fs';
import { join } from 'node:path';

interface Stats {
  outputs: Record<string, { inputs: Record<string, unknown> }>;
}

const file = join(import.meta.dirname, '../dist/production/browser-stats.json');
const { outputs } = JSON.parse(readFileSync(file, 'utf8')) as Stats;
const strays = Object.values(outputs)
  .flatMap(({ inputs }) => Object.keys(inputs))
  .filter((input) => input.startsWith('src/sandbox/'));

if (strays.length) {
  console.error(`The production build contains:\n${strays.join('\n')}`);
  process.exit(1);
}
