import { formatUserId, type Person } from './person';
import { keepInSession, SessionKeys } from './session-keys';
import type { DeviceIdentifier } from './session-token';

/** The identifier under which this session signed in, or an empty text. */
export function getIdentifier(): DeviceIdentifier {
  return JSON.parse(sessionStorage.getItem(SessionKeys.IDENTIFIER) ?? '""');
}

/** Who is signed in, in this tab: another one may have another customer. */
export function getUserInfo(): Person | undefined {
  return JSON.parse(sessionStorage.getItem(SessionKeys.USER_INFO) ?? 'null') ?? undefined;
}

/** Who is signed in, as the cloud's documents name them. */
export function getUserId(): string {
  return findUserId()!;
}

/** Who is signed in, if anybody: for what may still run after the session. */
export function findUserId(): string | undefined {
  const user = getUserInfo();
  return user && formatUserId(user);
}

export function setInformativeModalsViewed(): void {
  keepInSession(SessionKeys.INFORMATIVE_MODALS_VIEWED, 'true');
}
