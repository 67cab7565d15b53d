// Set before the app's first line runs: the shell's libraries read it once.
const KEY = 'sandbox.phone';

const asked = new URLSearchParams(location.search).get('phone');
if (asked) sessionStorage.setItem(KEY, asked);

const done = () => undefined;

/** What the phone's plugins do here. A plugin that is missing gives its browser answer, if it has one. */
// eslint-disable-next-line @typescript-eslint/no-explicit-any -- each plugin takes options of its own
const plugins: Record<string, Record<string, (options: any) => unknown>> = {
  Browser: { open: ({ url }) => void window.nativeOpen?.(url) },
  NativeAnalytics: { logEvent: done },
  ServerTrust: { setMode: done },
  SplashScreen: { hide: done },
  StatusBar: { setStyle: done, setBackgroundColor: done },
};

const platform = sessionStorage.getItem(KEY);
if (platform === 'android' || platform === 'ios') {
  Object.assign(window, {
    CapacitorCustomPlatform: { name: platform },
    Capacitor: {
      PluginHeaders: Object.entries(plugins).map(([name, methods]) => ({
        name,
        methods: Object.keys(methods).map((method) => ({ name: method, rtype: 'promise' })),
      })),
      nativePromise: async (plugin: string, method: string, options: unknown) =>
        plugins[plugin][method](options),
    },
  });
}
