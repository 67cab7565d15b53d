// Writes into a build's page where its scripts, data and pictures may come from: the hosts that its settings name. As a
// part of the page, the policy also holds in the phones' apps, which no server sends.
//   node scripts/content-policy.ts SETTINGS FOLDER
import { createHash } from 'node:crypto';
import { existsSync, readFileSync, writeFileSync } from 'node:fs';
import { join, resolve } from 'node:path';
import type { Settings } from '../src/settings/settings-model.ts';

/**
 * What the addresses in each setting are for: a "partner" runs scripts in the page, a "source" sends it data or
 * pictures, and a "link" leads away from it. A build fails until a new setting stands here.
 */
const uses: Partial<Record<keyof Settings, 'partner' | 'source' | 'link'>> = {
  BASE_BACKEND_WORKER: 'source',
  PRODUCTION_HEALTH_URL: 'source',
  IP_PROVIDERS: 'source',
  WIDGET_AUTH_V3: 'partner',
  WIDGET_AUTH: 'partner',
  WIDGET_ONB: 'partner',
  WIDGET_ONB_API: 'partner',
  FIREBASE_CONFIG: 'source',
  PAYMENTS_CONFIG: 'partner',
  MAP_SCRIPT_URL: 'partner',
  APPLE_MAPS_URL: 'link',
  GOOGLE_MAPS_URL: 'link',
  TRACKER_SDK_URL: 'partner',
  PARTNER_HOSTS: 'partner',
  PICTURE_HOSTS: 'source',
  APP_URL: 'link',
  APP_DEEP_LINK: 'link',
  KELVO_VIDEO_URL: 'source',
  CALENDAR_EVENT_URL: 'link',
  PUBLIC_CONTACTS: 'link',
  LOAN_INSURANCE: 'link',
};

/** Partners that come with an account. */
const vendors: Partial<Record<keyof Settings, string[]>> = {
  GA4_ID: [
    'https://www.googletagmanager.com',
    'https://*.google-analytics.com',
    'https://*.analytics.google.com',
  ],
  SESSION_RECORDING_ID: ['https://*.fullstory.com'],
  RECAPTCHA_SITE_KEY: ['https://www.google.com/recaptcha/', 'https://www.gstatic.com/recaptcha/'],
};

/** The cloud project, and what maps are made of. Anybody may publish there, so no scripts come from these. */
const google = ['https://*.googleapis.com', 'https://*.gstatic.com'];

/** What the sandbox's settings take for the address of the page. */
const PAGE = 'http://page.invalid';

const [settingsFile, folder] = process.argv.slice(2);
Object.assign(globalThis, { location: { origin: PAGE } });
const { settings } = (await import(resolve(settingsFile))) as { settings: Settings };

const pageFile = join(folder, 'index.html');
const page = readFileSync(pageFile, 'utf8');
const inlineScripts = [...page.matchAll(/<script>(.*?)<\/script>/gs)].map(([, text]) => text);
const policy = `<meta http-equiv="Content-Security-Policy" content="${contentPolicy(inlineScripts)}">`;
// Behind the policy, browsers ask for no script before they have read the whole page.
const early = [...page.matchAll(/<script src="([^"]+)" type="module">/g)].map(
  ([, address]) => `<link rel="modulepreload" href="${address}">`,
);
// The app begins with two calls to the bank. The way there takes several trips, while the scripts still come.
const bank = new URL(settings.BASE_BACKEND_WORKER).origin;
if (bank !== PAGE) early.unshift(`<link rel="preconnect" href="${bank}" crossorigin>`);
const securePage = page.replace(/<base [^>]+>/, ['$&', ...early, policy].join('\n    '));
if (securePage === page) throw new Error(`${pageFile} has no place for the policy`);
writeFileSync(pageFile, securePage);

// The service worker takes only the page that the build has noted.
const workerFile = join(folder, 'ngsw.json');
if (existsSync(workerFile)) {
  const manifest = JSON.parse(readFileSync(workerFile, 'utf8'));
  manifest.hashTable['/index.html'] = createHash('sha1').update(securePage).digest('hex');
  writeFileSync(workerFile, JSON.stringify(manifest));
}

function contentPolicy(inlineScripts: string[]): string {
  const hosts = { partner: [] as string[], source: [] as string[], link: [] as string[] };
  for (const name of Object.keys(settings) as (keyof Settings)[]) {
    const found = JSON.stringify(settings[name]).match(/https?:\/\/[^/?"]+/g) ?? [];
    const use = uses[name];
    if (found.length && !use) throw new Error(`Say in ${import.meta.filename} what ${name} is for`);
    if (use) hosts[use].push(...found.filter((host) => host !== PAGE));
    if (settings[name]) hosts.partner.push(...(vendors[name] ?? []));
  }
  if (settings.FIREBASE_CONFIG.apiKey) hosts.source.push(...google);

  const digests = inlineScripts.map((text) => createHash('sha256').update(text).digest('base64'));
  const all = ["'self'", 'blob:', 'data:', ...hosts.partner, ...hosts.source];
  return Object.entries({
    'default-src': all,
    'script-src': ["'self'", ...digests.map((digest) => `'sha256-${digest}'`), ...hosts.partner],
    'style-src': ["'unsafe-inline'", ...all],
    'worker-src': ["'self'", 'blob:'],
    'object-src': ["'self'", 'blob:'],
    'base-uri': ["'self'"],
    'form-action': ["'self'", ...hosts.partner],
  })
    .map(([directive, values]) => [directive, ...new Set(values)].join(' '))
    .join('; ');
}
