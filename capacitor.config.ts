import type { CapacitorConfig } from '@capacitor/cli';

const config: CapacitorConfig = {
  appId: 'example.zelmar.app',
  appName: 'Riraz Zelmar',
  webDir: 'dist/phones/browser',
  backgroundColor: '#F4F4F4',
  // The app has light colours only, whatever the phone prefers.
  plugins: { SystemBars: { style: 'LIGHT', initialViewportFitValueHint: 'cover' } },
};

export default config;
