import { genDeviceUUID } from './device-fingerprint';
import { OStype, readBrowser, readDevice, readDeviceClass, readEngine, readSystem } from './user-agent';

const webKit = 'AppleWebKit/537.36 (KHTML, like Gecko)';

test.each([
  [
    `Mozilla/5.0 (Windows NT 10.0; Win64; x64) ${webKit} Chrome/130.0.0.0 Safari/537.36 Edg/130.0.2849.68`,
    'DESKTOP | Windows 10 10 | Edge 130.0.2849.68 | WebKit 537.36 |   | Windows',
  ],
  [
    'Mozilla/5.0 (Macintosh; Intel Mac OS X 10_15_7) AppleWebKit/605.1.15 (KHTML, like Gecko) Version/17.6 Safari/605.1.15',
    'DESKTOP | Mac OS X Catalina 10.15.7 | Safari 17.6 | WebKit 605.1.15 |   | MacOS',
  ],
  [
    'Mozilla/5.0 (X11; Linux x86_64; rv:131.0) Gecko/20100101 Firefox/131.0',
    'DESKTOP | Linux  | Firefox 131.0 | Gecko 20100101 |   | UNIX',
  ],
  [
    `Mozilla/5.0 (Linux; Android 10; K) ${webKit} Chrome/130.0.0.0 Mobile Safari/537.36`,
    'MOBILE | Android 10 | Chrome 130.0.0.0 | WebKit 537.36 |   | Android',
  ],
  [
    `Mozilla/5.0 (Linux; Android 14; SM-X710 Build/UP1A; wv) ${webKit} Version/4.0 Chrome/130.0.0.0 Safari/537.36`,
    'TABLET | Android 14 | Chrome WebView 130.0.0.0 | WebKit 537.36 |  SM-X710 | Android',
  ],
  [
    'Mozilla/5.0 (iPhone; CPU iPhone OS 17_6 like Mac OS X) AppleWebKit/605.1.15 (KHTML, like Gecko) Mobile/15E148',
    'MOBILE | iOS 17.6 | WebKit 605.1.15 | WebKit 605.1.15 | Apple iPhone | MacOS',
  ],
])('%s', (userAgent, expected) => {
  const system = readSystem(userAgent);
  const browser = readBrowser(userAgent);
  const engine = readEngine(userAgent);
  const device = readDevice(userAgent);
  const facts = [
    readDeviceClass(userAgent),
    `${system.name} ${system.version}`,
    `${browser.name} ${browser.version}`,
    `${engine.name} ${engine.version}`,
    `${device.vendor} ${device.model}`,
    OStype(userAgent),
  ];
  expect(facts.join(' | ')).toBe(expected);
});

test('a fingerprint has the shape of a UUID and tells kinds of devices apart', () => {
  const fingerprints = ['Windows NT 10.0', 'X11; Linux x86_64', 'iPhone; CPU iPhone OS 17_6'].map(
    genDeviceUUID,
  );
  fingerprints.forEach((one) =>
    expect(one).toMatch(/^[\da-f]{8}-[\da-f]{4}-4[\da-f]{3}-b[\da-f]{3}-[\da-f]{12}$/),
  );
  expect(new Set(fingerprints).size).toBe(3);
});
