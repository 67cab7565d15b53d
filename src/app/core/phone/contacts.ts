import { isNative } from './platform';

/** Somebody in the phone's address book. */
export interface DeviceContactEntry {
  name: string;
  familyName: string;
  /** As it stands in the address book, with its blanks and signs. */
  phoneNumber: string;
}

/** Everybody who has a phone number. Nobody in a browser, nor where the customer does not let the app look. */
export async function getContacts(): Promise<DeviceContactEntry[]> {
  if (!isNative()) return [];
  const { Contacts } = await import('@capacitor-community/contacts');
  const { contacts: permission } = await Contacts.requestPermissions();
  // After a first refusal Android says that it may be asked again.
  if (permission !== 'granted' && permission !== 'limited') return [];
  const { contacts } = await Contacts.getContacts({ projection: { name: true, phones: true } });
  return contacts.flatMap(({ name, phones }) => {
    const phoneNumber = phones?.[0]?.number;
    if (!name || !phoneNumber) return [];
    return [{ name: name.given ?? name.display ?? '', familyName: name.family ?? '', phoneNumber }];
  });
}
