interface Versioned {
  name: string;
  version: string;
}

export type DeviceClass = 'MOBILE' | 'TABLET' | 'DESKTOP';

/** The first whose mark the text holds names the browser: later ones are also imitated by earlier ones. */
const browsers: [name: string, version: RegExp][] = [
  ['Edge', /Edg(?:A|iOS)?\/([\d.]+)/],
  ['Opera', /OPR\/([\d.]+)/],
  ['Samsung Internet', /SamsungBrowser\/([\d.]+)/],
  ['Huawei Browser', /HuaweiBrowser\/([\d.]+)/],
  ['Firefox', /(?:Firefox|FxiOS)\/([\d.]+)/],
  ['Chrome WebView', /; wv\).* Chrome\/([\d.]+)/],
  ['Chrome', /(?:Chrome|CriOS)\/([\d.]+)/],
  ['Mobile Safari', /Version\/([\d.]+) Mobile.* Safari/],
  ['Safari', /Version\/([\d.]+).* Safari/],
  ['WebKit', /AppleWebKit\/([\d.]+)/],
];

const windowsVersions: Record<string, string> = { '6.1': '7', '6.2': '8', '6.3': '8.1', '10.0': '10' };

export function readBrowser(userAgent: string): Versioned {
  return firstMatch(userAgent, browsers);
}

export function readEngine(userAgent: string): Versioned {
  return firstMatch(userAgent, [
    ['Gecko', /Gecko\/(\S*)/],
    ['WebKit', /AppleWebKit\/(\S*)/],
  ]);
}

/** The names that the bank knows the systems by. Every browser on a Mac calls itself one of macOS 10.15. */
export function readSystem(userAgent: string): Versioned {
  const [, android] = /Android ([\d.]+)/.exec(userAgent) ?? [];
  if (android) return { name: 'Android', version: android };
  const [, ios] = /(?:iPhone|iPad|iPod).* OS ([\d_]+)/.exec(userAgent) ?? [];
  if (ios) return { name: 'iOS', version: ios.replaceAll('_', '.') };
  const [, windows] = /Windows NT ([\d.]+)/.exec(userAgent) ?? [];
  if (windows) {
    const version = windowsVersions[windows] ?? windows;
    return { name: `Windows ${version}`, version };
  }
  const [, mac] = /Mac OS X ([\d._]+)/.exec(userAgent) ?? [];
  if (mac) return { name: 'Mac OS X Catalina', version: mac.replaceAll('_', '.') };
  return { name: /Linux|X11/.test(userAgent) ? 'Linux' : '', version: '' };
}

/** The system as the records of push messages name it: an iPhone passes for a Mac there, and a Linux desktop for UNIX. */
export function OStype(userAgent: string): string {
  const names = { Win: 'Windows', Mac: 'MacOS', X11: 'UNIX', Android: 'Android', Linux: 'Linux' };
  const known = Object.entries(names).find(([mark]) => userAgent.includes(mark));
  return known?.[1] ?? userAgent;
}

export function readDevice(userAgent: string): { vendor: string; model: string } {
  const [apple] = /iPhone|iPad|iPod/.exec(userAgent) ?? [];
  if (apple) return { vendor: 'Apple', model: apple };
  const [, model] = /Android [\d.]+; ([^;)]+?)(?: Build|[;)])/.exec(userAgent) ?? [];
  // Most browsers hide the model behind one of these.
  return { vendor: '', model: !model || /^(K|Mobile|Tablet)$/.test(model) ? '' : model };
}

export function readDeviceClass(userAgent: string): DeviceClass {
  if (/iPad|Tablet|Android(?!.*Mobile)/.test(userAgent)) return 'TABLET';
  return /iPhone|iPod|Mobile/.test(userAgent) ? 'MOBILE' : 'DESKTOP';
}

export function readArchitecture(userAgent: string): string {
  if (/x86_64|Win64|WOW64/.test(userAgent)) return 'amd64';
  return /aarch64|arm64/i.test(userAgent) ? 'arm64' : 'x64';
}

function firstMatch(userAgent: string, candidates: [name: string, version: RegExp][]): Versioned {
  for (const [name, pattern] of candidates) {
    const match = pattern.exec(userAgent);
    if (match) return { name, version: match[1] };
  }
  return { name: '', version: '' };
}
