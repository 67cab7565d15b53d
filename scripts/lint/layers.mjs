import { dirname, relative, resolve } from 'node:path';

const app = resolve(import.meta.dirname, '../../src/app');

/** The folders of core from the bottom up: each may import those before it. */
const core = 'constants environment utils session phone http cloud data analytics auth'
  .split(' ')
  .map((folder) => `core/${folder}`);

/** What each folder of the app may import besides itself. A folder not named here is a feature. */
const allowed = {
  ...Object.fromEntries(core.map((folder, height) => [folder, core.slice(0, height)])),
  shared: core,
  authorization: [...core, 'shared'],
};
const allowedToFeature = [...core, 'shared', 'authorization'];

/** Keeps the arrows between the app's folders pointing one way. */
export const layers = {
  meta: { type: 'problem', schema: [], messages: { wrong: '{{from}} must not import from {{to}}.' } },
  create(context) {
    const from = folderOf(context.filename);
    if (!from) return {};

    const check = (node) => {
      const source = node.source?.value;
      if (typeof source !== 'string') return;
      const to = folderOf(locate(source, context.filename));
      if (!to || to === from || (isFeature(from) ? allowedToFeature : allowed[from])?.includes(to)) return;
      // Another feature's service may be used, and its routes loaded; its pages may not.
      if (isFeature(from) && isFeature(to) && /(-service|-api|\.routes)$/.test(source)) return;
      context.report({ node, messageId: 'wrong', data: { from, to } });
    };
    return { ImportDeclaration: check, ImportExpression: check, ExportNamedDeclaration: check };
  },
};

function isFeature(folder) {
  return !(folder in allowed) && !folder.startsWith('core/');
}

function locate(source, importer) {
  if (source.startsWith('@app/')) return resolve(app, source.slice('@app/'.length));
  return source.startsWith('.') ? resolve(dirname(importer), source) : '';
}

function folderOf(file) {
  const path = relative(app, file);
  if (path.startsWith('..') || !path.includes('/')) return undefined;
  const [area, folder] = path.split('/');
  return area === 'core' ? `core/${folder}` : area;
}
