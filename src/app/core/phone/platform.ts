import { Capacitor } from '@capacitor/core';
import { AppConstants } from '@app/core/constants/app-constants';

/** True inside the phone shell, false in any browser. */
export function isNative(): boolean {
  return Capacitor.isNativePlatform();
}

export function isNativePlatform(platform: 'android' | 'ios'): boolean {
  return isNative() && Capacitor.getPlatform() === platform;
}

export function getChannelCode(): string {
  return isNative() ? AppConstants.CHANNEL_NATIVE : AppConstants.CHANNEL_WEB;
}

/** The phone's system, or an empty text in a browser. */
export function getDeviceOS(): 'Android' | 'iOS' | '' {
  if (!isNative()) return '';
  return isNativePlatform('ios') ? 'iOS' : 'Android';
}

/** How the authorization widget calls the app in its phone shell, and in any browser. */
export function getDeviceType(): 'mobile' | 'desktop' {
  return isNative() ? 'mobile' : 'desktop';
}
