import { transformBase64toBlob } from '@app/core/phone/documents';
import type { HttpOptions } from '@capacitor/core';
import { keep } from './keep';
import type { PhonePlatform, SimulatedPhone } from './phone';

// eslint-disable-next-line @typescript-eslint/no-explicit-any -- each method knows what its plugin passes
type Plugin = Record<string, (options: any) => unknown>;

/** How the biometric plugin names what went wrong. */
const biometricFailures = {
  cancel: 'userCancel',
  wrong: 'authenticationFailed',
  locked: 'biometryLockout',
  none: 'biometryNotEnrolled',
  camera: 'biometryNotEnrolled',
  busy: 'biometryNotAvailable',
};

/** The biometric plugin's numbers for Face ID and for Android's fingerprint. */
const biometryTypes = { ios: 2, android: 3 };

const devices = {
  ios: { manufacturer: 'Apple', model: 'iPhone16,1', osVersion: '18.1' },
  android: { manufacturer: 'Google', model: 'Pixel 9', osVersion: '15' },
};

/** Somebody who is no customer of the sandbox bank, and two who are. */
const contacts = [
  contact('Tía Carmen', null, '999 000 111'),
  contact('Martín', 'Salazar', '+51 940 125 873'),
  contact('Rosa', 'Cárdenas', '947203915'),
];

/**
 * The native side of the plugins that the app calls. Where one is missing, the plugin's own version for browsers
 * answers (files, position).
 */
export function createPlugins(
  platform: PhonePlatform,
  phone: SimulatedPhone,
  emit: (event: string, data: unknown) => void,
): Record<string, Plugin> {
  const ids = keep('ids', { device: crypto.randomUUID(), push: crypto.randomUUID() });
  const secrets = keep<Record<string, string>>('secrets', {});
  const preferences = keep<Record<string, string>>('preferences', {});
  const albums = keep<Record<string, true>>('albums', {});
  const openWindow = window.open.bind(window);
  const nothing = () => undefined;

  // The line on which the sandbox bank sends this phone its messages.
  new EventSource(`/sandbox/phones/${ids.push}`).onmessage = ({ data }) => {
    const { tap, ...message } = JSON.parse(data);
    phone.receive(message, tap);
  };

  /** A permission that nobody decided on yet is granted when the app asks for it. */
  const permission = (name: 'notifications' | 'contacts' | 'camera', key: string): Plugin => ({
    checkPermissions: () => ({ [key]: phone[name] }),
    requestPermissions: () => {
      if (phone[name].startsWith('prompt')) phone[name] = 'granted';
      return { [key]: phone[name] };
    },
  });

  return {
    AcousticPush: { getRegistrationDetails: () => ({ userId: ids.push, channelId: ids.device }) },
    App: {
      getInfo: () => ({
        name: 'Riraz Zelmar',
        id: 'example.zelmar.app',
        build: '1',
        version: platform === 'ios' ? '60.24' : '6.24.0',
      }),
      getState: () => ({ isActive: true }),
      exitApp: nothing,
      minimizeApp: nothing,
    },
    AppUpdate: { openAppStore: nothing },
    BiometricAuthNative: {
      checkBiometry: () => {
        const isAvailable = phone.fingerprint !== 'none';
        const strongBiometryIsAvailable = isAvailable && phone.fingerprint !== 'camera';
        const code = isAvailable ? '' : biometricFailures.none;
        return {
          isAvailable,
          strongBiometryIsAvailable,
          strongCode: strongBiometryIsAvailable ? '' : biometricFailures.none,
          biometryType: biometryTypes[platform],
          biometryTypes: [biometryTypes[platform]],
          deviceIsSecure: true,
          reason: code,
          code,
        };
      },
      internalAuthenticate: ({ androidBiometryStrength: isStrong }) => {
        if (phone.fingerprint === 'camera' && !isStrong) return;
        if (phone.fingerprint !== 'ok') throw refusal(biometricFailures[phone.fingerprint]);
      },
    },
    Browser: { open: ({ url }) => void openWindow(url, '_blank'), close: nothing },
    Calendar: { requestPermissions: nothing, createEventInteractively: () => ({ id: crypto.randomUUID() }) },
    Camera: permission('camera', 'camera'),
    CapacitorHttp: {
      request: async (options) => {
        const { text, ...answer } = await sendRequest(options).catch(() => {
          throw refusal('SocketTimeoutException');
        });
        const isJson = text && answer.headers['content-type']?.includes('application/json');
        return { ...answer, data: isJson ? readJson[platform](text) : text };
      },
    },
    Clipboard: { write: ({ string }) => navigator.clipboard.writeText(string) },
    Contacts: { ...permission('contacts', 'contacts'), getContacts: () => ({ contacts }) },
    Device: {
      getId: () => ({ identifier: ids.device }),
      getInfo: () => ({ ...devices[platform], platform, operatingSystem: platform, isVirtual: true }),
    },
    FileViewer: {
      openDocumentFromLocalPath: async ({ path }) => {
        // The plugin with which the app has written the file. One of our own would be most of what runs before the app.
        const { Filesystem } = Reflect.get(window, 'Capacitor').Plugins;
        const { data } = await Filesystem.readFile({ path: path.split('/').at(-1), directory: 'CACHE' });
        openWindow(URL.createObjectURL(transformBase64toBlob(data)));
      },
    },
    Keyboard: { setAccessoryBarVisible: nothing },
    LocalNotifications: permission('notifications', 'display'),
    Media: {
      createAlbum: ({ name }) => void (albums[`/media/${name}`] = true),
      getAlbumsPath: () => ({ path: '/media' }),
      savePhoto: ({ albumIdentifier }) => {
        if (platform === 'android' && !albums[albumIdentifier]) throw refusal('argumentError');
      },
    },
    NativeSettings: { open: () => ({ status: true }) },
    Preferences: {
      get: ({ key }) => ({ value: preferences[key] ?? null }),
      set: ({ key, value }) => void (preferences[key] = value),
      remove: ({ key }) => void delete preferences[key],
    },
    PushNotifications: {
      ...permission('notifications', 'receive'),
      // As up to Android 12, whatever the owner has switched off.
      checkPermissions: () => ({ receive: 'granted' }),
      register: () => setTimeout(() => emit('PushNotifications.registration', { value: ids.push })),
      unregister: nothing,
    },
    SecureStorage: {
      internalGetItem: ({ prefixedKey }) => ({ data: secrets[prefixedKey] ?? null }),
      internalSetItem: ({ prefixedKey, data }) => void (secrets[prefixedKey] = data),
      internalRemoveItem: ({ prefixedKey }) => ({ success: delete secrets[prefixedKey] }),
    },
    NativeAnalytics: { logEvent: nothing },
    Share: { canShare: () => ({ value: true }), share: () => ({ activityType: 'example.messages' }) },
    SplashScreen: { hide: nothing },
    StatusBar: { setStyle: nothing, setBackgroundColor: nothing },
  };
}

/** The phones' own clients hand over what calls itself JSON ready read, each in its way. */
const readJson: Record<PhonePlatform, (text: string) => unknown> = {
  ios: (text) => JSON.parse(text),
  android: (text) => {
    if (/^".*"$/.test(text)) return text.slice(1, -1);
    const value = JSON.parse(text);
    if (Number.isInteger(value) && value >= 2 ** 31) throw refusal(`For input string: "${text}"`);
    return value;
  },
};

async function sendRequest({ url, method, headers, data: body }: HttpOptions) {
  const answer = await fetch(url, { method, headers, body });
  const { status } = answer;
  return { url, status, headers: Object.fromEntries(answer.headers), text: await answer.text() };
}

function contact(given: string, family: string | null, number: string) {
  return { contactId: number, name: { given, family }, phones: [{ type: 'mobile', number }] };
}

/** What the shell makes of a native failure. */
function refusal(code: string): Error {
  return new (window as unknown as Shell).Capacitor.Exception(code, code);
}

interface Shell {
  Capacitor: { Exception: new (message: string, code: string) => Error };
}
