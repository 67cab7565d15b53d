import { SessionKeys } from '@app/core/session/session-keys';
import type { DeviceIdentifier } from '@app/core/session/session-token';

/** The identifier under which this session signed in, or an empty text. */
export function getIdentifier(): DeviceIdentifier {
  return JSON.parse(sessionStorage.getItem(SessionKeys.IDENTIFIER) ?? '""');
}

export function setInformativeModalsViewed(): void {
  sessionStorage.setItem(SessionKeys.INFORMATIVE_MODALS_VIEWED, 'true');
}
