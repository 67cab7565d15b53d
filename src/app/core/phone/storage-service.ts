import { Service } from '@angular/core';
import { isNative } from './platform';

const PREFIX = 'device.';

/**
 * The device's own store: structured records that survive a restart of the app. On a phone the shell keeps them, as the
 * system may empty the web view's storage.
 */
@Service()
export class StorageService {
  private readonly phone = isNative() ? openPhoneStore() : undefined;

  async get<T>(key: string): Promise<T | undefined> {
    const phone = await this.phone;
    const text = phone ? (await phone.Preferences.get({ key })).value : localStorage.getItem(PREFIX + key);
    return text === null ? undefined : (JSON.parse(text) as T);
  }

  async set(key: string, value: unknown): Promise<void> {
    const phone = await this.phone;
    const text = JSON.stringify(value ?? null);
    if (phone) await phone.Preferences.set({ key, value: text });
    else localStorage.setItem(PREFIX + key, text);
  }

  async remove(key: string): Promise<void> {
    const phone = await this.phone;
    if (phone) await phone.Preferences.remove({ key });
    else localStorage.removeItem(PREFIX + key);
  }
}

/** Takes over what earlier versions of the app kept in the web view. */
async function openPhoneStore() {
  const phone = await import('@capacitor/preferences');
  for (const name of Object.keys(localStorage).filter((key) => key.startsWith(PREFIX))) {
    await phone.Preferences.set({ key: name.slice(PREFIX.length), value: localStorage.getItem(name)! });
    localStorage.removeItem(name);
  }
  return phone;
}
