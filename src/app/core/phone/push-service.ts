import { Service } from '@angular/core';
import { Device } from '@capacitor/device';
import { LocalNotifications } from '@capacitor/local-notifications';
import {
  PushNotifications,
  type ActionPerformed,
  type PushNotificationSchema,
} from '@capacitor/push-notifications';
import { firstValueFrom, map, merge, Observable, timeout } from 'rxjs';

/** A phone without push services never answers a registration. */
const REGISTRATION_LIMIT_MS = 10_000;

/** The phone's own push messages. */
@Service()
export class PushService {
  /** What reaches the app: `tapped` when the customer opened the app with it, else while the app was in front. */
  readonly messages = merge(
    events<PushNotificationSchema>('pushNotificationReceived').pipe(
      map(({ data }) => ({ data, tapped: false })),
    ),
    events<ActionPerformed>('pushNotificationActionPerformed').pipe(
      map(({ notification }) => ({ data: notification.data, tapped: true })),
    ),
  );

  /** Up to Android 12, `PushNotifications` says yes although the phone's settings have them switched off. */
  async hasPermission(): Promise<boolean> {
    return (await LocalNotifications.checkPermissions()).display === 'granted';
  }

  /** Shows the phone's question, unless the customer has answered it before. */
  async askPermission(): Promise<boolean> {
    return (await PushNotifications.requestPermissions()).receive === 'granted';
  }

  /** The address under which messages reach this phone. */
  async getToken(): Promise<string> {
    const registration = events<{ value: string }>('registration').pipe(timeout(REGISTRATION_LIMIT_MS));
    const [{ value }] = await Promise.all([firstValueFrom(registration), PushNotifications.register()]);
    return value;
  }

  async describePhone(): Promise<{ id: string; model: string; manufacturer: string }> {
    const [{ identifier: id }, { model, manufacturer }] = await Promise.all([
      Device.getId(),
      Device.getInfo(),
    ]);
    return { id, model, manufacturer };
  }
}

function events<T>(name: string): Observable<T> {
  return new Observable((listener) => {
    const handle = PushNotifications.addListener(name as 'registration', (event) =>
      listener.next(event as T),
    );
    return () => void handle.then(({ remove }) => remove());
  });
}
