import { Browser } from '@capacitor/browser';
import { isNativePlatform } from './platform';

declare global {
  interface Window {
    /** The web view's own way to open a window: it leads out of the app, to the phone's browser or dialler. */
    nativeOpen?: typeof window.open;
  }
}

/** Inside the phone shell, every page that the app opens in a window lies over the app, with a way back. */
export function openLinksOverTheApp(): void {
  const nativeOpen = (window.nativeOpen = window.open.bind(window));
  window.open = (url = '', target = '_blank') => {
    const address = new URL(url, document.baseURI);
    const isPage = /^https?:$/.test(address.protocol);
    // Android's page over the app shows no PDF.
    const isPdfOnAndroid = address.pathname.endsWith('.pdf') && isNativePlatform('android');
    if (!isPage || isPdfOnAndroid || target === '_system') return nativeOpen(address, '_system');
    void Browser.open({ url: address.href });
    return null;
  };
  document.addEventListener('click', (event) => {
    const link = (event.target as Element).closest<HTMLAnchorElement>('a[target="_blank"][href^="http"]');
    if (!link) return;
    event.preventDefault();
    window.open(link.href);
  });
}
