// The sandbox serves the app as compressed as a real web server would.
import { readdirSync } from 'node:fs';
import { readFile, writeFile } from 'node:fs/promises';
import { join } from 'node:path';
import { promisify } from 'node:util';
import { brotliCompress } from 'node:zlib';

const compress = promisify(brotliCompress);
const folder = join(import.meta.dirname, '../dist/app/browser');

const files = readdirSync(folder, { recursive: true, encoding: 'utf8' })
  .filter((file) => /\.(js|css|html|svg|json)$/.test(file))
  .map((file) => join(folder, file));
await Promise.all(files.map(async (path) => writeFile(`${path}.br`, await compress(await readFile(path)))));
