// Syncs copies of the phone projects with the production build, and reads what would fail only on a customer's phone.
import { strict as assert } from 'node:assert';
import { execFileSync } from 'node:child_process';
import { cpSync, existsSync, readFileSync, rmSync } from 'node:fs';
import { join } from 'node:path';
import config from '../capacitor.config.ts';
import type { Settings } from '../src/settings/settings-model.ts';
import { syncPhoneProjects } from './phone-projects.ts';

/** What each plugin expects to find in `Info.plist` and in the Android manifest. */
const needs: Record<string, string[]> = {
  '@aparajita/capacitor-biometric-auth': ['NSFaceIDUsageDescription', 'USE_BIOMETRIC'],
  '@aparajita/capacitor-secure-storage': [],
  '@capacitor-community/contacts': ['NSContactsUsageDescription', 'READ_CONTACTS', 'WRITE_CONTACTS'],
  '@capacitor-community/media': ['NSPhotoLibraryUsageDescription', 'NSPhotoLibraryAddUsageDescription'],
  '@capacitor/app': [],
  '@capacitor/browser': [],
  '@capacitor/calendar': [
    'NSCalendarsFullAccessUsageDescription',
    'NSCalendarsUsageDescription',
    'NSCalendarsWriteOnlyAccessUsageDescription',
  ],
  '@capacitor/camera': ['NSCameraUsageDescription', 'CAMERA'],
  '@capacitor/clipboard': [],
  '@capacitor/device': [],
  '@capacitor/file-viewer': [],
  '@capacitor/filesystem': ['FILE_PROVIDER_PATHS'],
  '@capacitor/geolocation': [
    'NSLocationWhenInUseUsageDescription',
    'NSLocationAlwaysAndWhenInUseUsageDescription',
    'ACCESS_COARSE_LOCATION',
    'ACCESS_FINE_LOCATION',
  ],
  '@capacitor/keyboard': [],
  '@capacitor/local-notifications': ['POST_NOTIFICATIONS'],
  '@capacitor/preferences': [],
  '@capacitor/push-notifications': ['POST_NOTIFICATIONS', 'default_notification_icon'],
  '@capacitor/share': ['FILE_PROVIDER_PATHS'],
  '@capacitor/splash-screen': ['UILaunchStoryboardName'],
  '@capacitor/status-bar': ['UIViewControllerBasedStatusBarAppearance'],
  '@capawesome/capacitor-app-update': [],
  'capacitor-native-settings': [],
};

const root = join(import.meta.dirname, '..');
const copy = join(root, 'dist/phone-check');
const { settings } = (await import(join(root, 'src/settings/settings.example.ts'))) as { settings: Settings };
const read = (file: string) => readFileSync(join(copy, file), 'utf8');

const { dependencies } = JSON.parse(readFileSync(join(root, 'package.json'), 'utf8'));
const packages = Object.keys(dependencies).map((name) => join('node_modules', name));
const plugins = packages.filter((folder) =>
  /"capacitor":/.test(readFileSync(join(root, folder, 'package.json'), 'utf8')),
);
const versions = ['core', 'android', 'ios'].map((part) => {
  const file = join(root, 'node_modules/@capacitor', part, 'package.json');
  return `${part} ${JSON.parse(readFileSync(file, 'utf8')).version}`;
});
assert.equal(
  new Set(versions.map((part) => part.replace(/.* /, ''))).size,
  1,
  `Capacitor's parts only work together in one version: ${versions.join(', ')}`,
);
const tracked = execFileSync('git', ['ls-files', 'android', 'ios'], { cwd: root, encoding: 'utf8' })
  .trim()
  .split('\n');

rmSync(copy, { recursive: true, force: true });
const platforms = ['node_modules/@capacitor/android', 'node_modules/@capacitor/ios'];
for (const path of [...tracked, ...plugins, ...platforms, 'package.json', 'capacitor.config.ts']) {
  cpSync(join(root, path), join(copy, path), { recursive: true });
}
cpSync(join(root, 'dist/production/browser'), join(copy, config.webDir!), { recursive: true });
syncPhoneProjects(copy, settings);

const changed = tracked.filter((file) => read(file) !== readFileSync(join(root, file), 'utf8'));
assert.deepEqual(changed, [], 'Commit what "npm run phones" changes');

const info = read('ios/App/Synced/Info.plist');
const manifest = read('android/app/src/main/AndroidManifest.xml');
for (const plugin of plugins) {
  const name = plugin.replace('node_modules/', '');
  assert(needs[name], `Say in ${import.meta.filename} what ${name} needs`);
  for (const entry of needs[name]) {
    const reason = info.split(`<key>${entry}</key>`)[1]?.trim();
    assert(
      (reason && !reason.startsWith('<string></string>')) || manifest.includes(entry),
      `${name} needs ${entry}`,
    );
  }
}

const pins = read('android/app/src/main/res/xml/network_security_config.xml');
for (const text of Object.entries(settings.SERVER_KEYS).flat(2)) {
  assert(info.includes(`>${text}<`) && pins.includes(`>${text}<`), `${text} is not pinned`);
}
// Without these, both apps build and run all the same.
const project = read('ios/App/App.xcodeproj/project.pbxproj');
assert.equal(project.split('INFOPLIST_FILE = Synced/Info.plist;').length, 3, 'Xcode leaves the pins out');
for (const entry of ['networkSecurityConfig="@xml/network_security_config"', 'allowBackup="false"']) {
  assert(manifest.includes(`android:${entry}`), `The manifest lacks ${entry}`);
}
assert(read('ios/App/Synced/App.xcconfig').includes(`PRODUCT_BUNDLE_IDENTIFIER = ${config.appId}\n`));
assert.equal(JSON.parse(read('android/app/src/main/assets/capacitor.config.json')).appId, config.appId);
assert(existsSync(join(copy, 'ios/App/App/public/index.html')));
const licences = read('android/app/src/main/assets/public/3rdpartylicenses.txt');
assert(licences.includes('SIL OPEN FONT LICENSE'), "The font's licence stays at home");
