import { Keyboard } from '@capacitor/keyboard';
import { SplashScreen } from '@capacitor/splash-screen';
import { StatusBar, Style } from '@capacitor/status-bar';
import type { BackButtonEvent } from '@ionic/core';
import { RouteConstants } from '@app/core/constants/route-constants';
import { openLinksOverTheApp } from './link-opener';
import { isNativePlatform } from './platform';

/** Comes before pages that go back, and after dialogs that close. */
const LEAVE_PRIORITY = 1;

/** Makes the app at home in the phone. Loaded only there. */
export function preparePhoneShell(goHome: () => unknown): void {
  openLinksOverTheApp();
  // The app has light colours only, so the bar's text is dark whatever the phone prefers.
  void StatusBar.setStyle({ style: Style.Light });
  void SplashScreen.hide();
  void StatusBar.setBackgroundColor({ color: '#F4F4F4' });
  // The keypad for digits has no key that closes it. The bar above it does, which the plugin takes away.
  if (isNativePlatform('ios')) void Keyboard.setAccessoryBarVisible({ isVisible: true });
  document.addEventListener('ionBackButton', (event) => leaveFirstPage(event as BackButtonEvent, goHome));
}

/**
 * Android's back gesture leaves an app that has no page to go back to. Where a message has led to a page behind home, or a
 * receipt has taken the place of the pages before it, home comes first.
 */
function leaveFirstPage({ detail }: BackButtonEvent, goHome: () => unknown): void {
  detail.register(LEAVE_PRIORITY, async (goOn) => {
    if (document.querySelector('.can-go-back:not(.ion-page-hidden)')) return goOn();
    if (location.pathname.startsWith(`/${RouteConstants.HOME}/`)) return void goHome();
    const { App } = await import('@capacitor/app');
    await App.minimizeApp();
  });
}
