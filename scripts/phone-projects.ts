import { execFileSync } from 'node:child_process';
import { mkdirSync, readFileSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import config from '../capacitor.config.ts';
import type { Settings } from '../src/settings/settings-model.ts';

/** Puts the app as last built, and what only its deployment knows, into the Android and iOS projects of a folder. */
export function syncPhoneProjects(folder: string, settings: Settings): void {
  checkKeys(settings);
  const { SERVER_KEYS } = settings;
  const synced = join(folder, 'ios/App/Synced');
  mkdirSync(synced, { recursive: true });
  writeFileSync(join(synced, 'App.xcconfig'), iosIdentity(readJson(folder, 'package.json').version));
  const info = readFileSync(join(folder, 'ios/App/App/Info.plist'), 'utf8');
  writeFileSync(join(synced, 'Info.plist'), info.replace(/(?=<\/dict>\s*<\/plist>)/, iosPins(SERVER_KEYS)));
  const resources = join(folder, 'android/app/src/main/res/xml');
  writeFileSync(join(resources, 'network_security_config.xml'), androidPins(SERVER_KEYS));

  const capacitor = join(import.meta.dirname, '../node_modules/@capacitor/cli/bin/capacitor');
  execFileSync(process.execPath, [capacitor, 'sync'], { cwd: folder, stdio: 'inherit' });
}

/** A mistake here would lock every customer out, or let every server in. */
function checkKeys({ BASE_BACKEND_WORKER, SERVER_KEYS }: Settings): void {
  const bank = new URL(BASE_BACKEND_WORKER).hostname;
  if (!SERVER_KEYS[bank]) throw new Error(`SERVER_KEYS lacks the keys of ${bank}`);
  for (const [host, keys] of Object.entries(SERVER_KEYS)) {
    const isComplete = new Set(keys).size > 1 && keys.every((key) => /^[\w+/]{43}=$/.test(key));
    if (!isComplete || !/^[\w.-]+$/.test(host))
      throw new Error(`SERVER_KEYS: ${host} needs two keys or more`);
  }
}

/** In Apple's store the app counts in a way of its own: 6.24.0 is 60.24 there, and 6.24.1 is 60.24.1. */
function iosIdentity(version: string): string {
  const [major, minor, patch] = version.split('.').map(Number);
  return `PRODUCT_BUNDLE_IDENTIFIER = ${config.appId}
APP_NAME = ${config.appName}
MARKETING_VERSION = ${major}0.${minor}${patch ? `.${patch}` : ''}
CURRENT_PROJECT_VERSION = ${major * 10000 + minor * 100 + patch}
`;
}

function iosPins(hosts: Settings['SERVER_KEYS']): string {
  const identity = (key: string) => `<dict><key>SPKI-SHA256-BASE64</key><string>${key}</string></dict>`;
  const domains = Object.entries(hosts).map(
    ([host, keys]) => `
			<key>${host}</key>
			<dict>
				<key>NSPinnedLeafIdentities</key>
				<array>${keys.map(identity).join('')}</array>
			</dict>`,
  );
  return `	<key>NSAppTransportSecurity</key>
	<dict>
		<key>NSPinnedDomains</key>
		<dict>${domains.join('')}
		</dict>
	</dict>
`;
}

function androidPins(hosts: Settings['SERVER_KEYS']): string {
  const pin = (key: string) => `
            <pin digest="SHA-256">${key}</pin>`;
  const domains = Object.entries(hosts).map(
    ([host, keys]) => `
    <domain-config>
        <domain>${host}</domain>
        <pin-set>${keys.map(pin).join('')}
        </pin-set>
    </domain-config>`,
  );
  return `<?xml version="1.0" encoding="utf-8"?>
<network-security-config>
    <base-config cleartextTrafficPermitted="false" />${domains.join('')}
</network-security-config>
`;
}

function readJson(folder: string, file: string) {
  return JSON.parse(readFileSync(join(folder, file), 'utf8'));
}
