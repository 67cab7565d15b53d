import { settings } from '@settings';

/** The installed version; only inside the phone shell. */
export async function getAppVersion(): Promise<string> {
  const { App } = await import('@capacitor/app');
  return (await App.getInfo()).version;
}

/** Opens the app's page in the phone's store. */
export async function openAppStore(): Promise<void> {
  const { AppUpdate } = await import('@capawesome/capacitor-app-update');
  await AppUpdate.openAppStore({ appId: settings.APP_STORE_ID });
}
