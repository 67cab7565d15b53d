import { registerPlugin } from '@capacitor/core';
import { SplashScreen } from '@capacitor/splash-screen';
import { StatusBar, Style } from '@capacitor/status-bar';
import { openLinksOverTheApp } from './link-opener';

/** The shell's own plugin that decides which servers its HTTP client trusts. */
const ServerTrust = registerPlugin<{ setMode(options: { mode: 'pinned' }): Promise<void> }>('ServerTrust');

/** Makes the app at home in the phone. Loaded only there. */
export function preparePhoneShell(): void {
  ServerTrust.setMode({ mode: 'pinned' }).catch((failure) =>
    console.error('Error al inicializar pinning', failure),
  );
  openLinksOverTheApp();
  // The app has light colours only, so the bar's text is dark whatever the phone prefers.
  void StatusBar.setStyle({ style: Style.Light });
  void SplashScreen.hide();
  void StatusBar.setBackgroundColor({ color: '#F4F4F4' });
}
