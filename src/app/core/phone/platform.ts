import { Capacitor } from '@capacitor/core';

const CHANNEL_NATIVE = '06';
const CHANNEL_WEB = '01';

/** True inside the phone shell, false in any browser. */
export function isNative(): boolean {
  return Capacitor.isNativePlatform();
}

export function isNativePlatform(platform: 'android' | 'ios'): boolean {
  return isNative() && Capacitor.getPlatform() === platform;
}

export function getChannelCode(): string {
  return isNative() ? CHANNEL_NATIVE : CHANNEL_WEB;
}
