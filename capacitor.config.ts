import type { CapacitorConfig } from '@capacitor/cli';

const config: CapacitorConfig = {
  appId: 'example.zelmar.app',
  appName: 'Riraz Zelmar',
  webDir: 'dist/phones/browser',
  backgroundColor: '#F4F4F4',
  plugins: {
    // The bank knows its customer by a token, which ends with the session. A cookie would go on to the next one.
    CapacitorCookies: { disabled: true },
    // The app has light colours only, whatever the phone prefers.
    SystemBars: { style: 'LIGHT', initialViewportFitValueHint: 'cover' },
  },
};

export default config;
