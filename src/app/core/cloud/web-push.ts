import { initializeApp } from 'firebase/app';
import { getMessaging, getToken } from 'firebase/messaging';
import { Environment } from '@app/core/environment/environment';

/** The address under which messages reach this browser; the app's own service worker shows them. */
export function getWebPushToken(serviceWorkerRegistration: ServiceWorkerRegistration): Promise<string> {
  const app = initializeApp(Environment.FIREBASE_CONFIG);
  const vapidKey = Environment.FIREBASE_CONFIG.vapidKey || undefined;
  return getToken(getMessaging(app), { vapidKey, serviceWorkerRegistration });
}
