import { keep } from './keep';
import { createPlugins } from './plugins';
import { createSecuritySuite } from './security-suite';

export type PhonePlatform = 'android' | 'ios';

/** `window.phone`: the hands of whoever tries or tests the app. */
export interface SimulatedPhone {
  /**
   * How the next fingerprint or face check ends. On a phone with "none", nothing is enrolled; on one with "camera", only a
   * face that a picture could stand in for. A "busy" sensor looks at nobody.
   */
  fingerprint: 'ok' | 'cancel' | 'wrong' | 'locked' | 'none' | 'camera' | 'busy';
  /** What the phone's owner allows the app. */
  notifications: PermissionState;
  contacts: PermissionState;
  camera: PermissionState | 'prompt-with-rationale';
  /** How the next picture for an identity check ends. A "blank" one shows nothing that could be read. */
  capture: 'ok' | 'cancel' | 'blank' | 'broken';

  pause(): void;
  resume(): void;
  /** Delivers a push message; a tapped one opens the app from its notification. */
  receive(message: Record<string, unknown>, tapped?: boolean): void;
  /** What the app asked of the phone so far. */
  calls(): PluginCall[];
}

interface PluginCall {
  plugin: string;
  method: string;
  options: unknown;
}

type Listener = (data: unknown) => void;

const userAgents: Record<PhonePlatform, string> = {
  android:
    'Mozilla/5.0 (Linux; Android 15; Pixel 9 Build/AP4A; wv) AppleWebKit/537.36 (KHTML, like Gecko) Version/4.0 Chrome/130.0.0.0 Mobile Safari/537.36',
  ios: 'Mozilla/5.0 (iPhone; CPU iPhone OS 18_1 like Mac OS X) AppleWebKit/605.1.15 (KHTML, like Gecko) Mobile/15E148',
};

/** Puts a phone around the page: the app's plugins find their native side here. */
export function startPhone(platform: PhonePlatform): void {
  const calls: PluginCall[] = [];
  const listeners = new Map<string, { event: string; listener: Listener }>();
  const emit = (event: string, data?: unknown) =>
    [...listeners.values()].filter((one) => one.event === event).forEach(({ listener }) => listener(data));

  const phone = keep<SimulatedPhone>('settings', {
    fingerprint: 'ok',
    notifications: 'granted',
    contacts: 'granted',
    camera: 'granted',
    capture: 'ok',
    pause: () => {
      emit('App.appStateChange', { isActive: false });
      emit('App.pause');
    },
    resume: () => {
      emit('App.appStateChange', { isActive: true });
      emit('App.resume');
    },
    receive: (data, tapped) => {
      const notification = { id: crypto.randomUUID(), data };
      if (tapped)
        emit('PushNotifications.pushNotificationActionPerformed', { actionId: 'tap', notification });
      else emit('PushNotifications.pushNotificationReceived', notification);
    },
    calls: () => calls,
  });

  const plugins = createPlugins(platform, phone, emit);
  const nativePromise = async (plugin: string, method: string, options: unknown) => {
    calls.push({ plugin, method, options });
    return plugins[plugin][method](options);
  };
  const nativeCallback = (
    plugin: string,
    method: string,
    { eventName, callbackId = crypto.randomUUID() }: { eventName: string; callbackId?: string },
    listener: Listener,
  ) => {
    if (method === 'removeListener') listeners.delete(callbackId);
    else listeners.set(callbackId, { event: `${plugin}.${eventName}`, listener });
    return callbackId;
  };
  const PluginHeaders = Object.entries(plugins).map(([name, methods]) => ({
    name,
    methods: [
      ...Object.keys(methods).map((method) => ({ name: method, rtype: 'promise' })),
      { name: 'addListener', rtype: 'callback' },
      { name: 'removeListener', rtype: 'callback' },
    ],
  }));

  Object.defineProperty(navigator, 'userAgent', { value: userAgents[platform] });
  Object.assign(window, {
    phone,
    idNowSecuritySuite: createSecuritySuite(platform, phone),
    CapacitorCustomPlatform: { name: platform },
    Capacitor: { PluginHeaders, nativePromise, nativeCallback },
  });
}
