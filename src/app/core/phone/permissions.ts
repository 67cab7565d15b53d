import { type PermissionState, registerPlugin } from '@capacitor/core';

const Camera = registerPlugin<{
  requestPermissions(options: { permissions: ['camera'] }): Promise<{ camera: PermissionState }>;
}>('Camera');

/**
 * Asks for the camera. After "denied" only the phone's settings help; with any other answer but "granted" the
 * customer can be asked again.
 */
export async function requestCamera(): Promise<PermissionState> {
  return (await Camera.requestPermissions({ permissions: ['camera'] })).camera;
}

/** Opens the app's own page in the phone's settings. */
export async function openPermissionSettings(): Promise<void> {
  const { AndroidSettings, IOSSettings, NativeSettings } = await import('capacitor-native-settings');
  await NativeSettings.open({
    optionAndroid: AndroidSettings.ApplicationDetails,
    optionIOS: IOSSettings.App,
  });
}
