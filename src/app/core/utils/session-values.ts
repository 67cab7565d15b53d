import { SessionKeys } from '@app/core/session/session-keys';
import type { DeviceIdentifier, SignInCredentials } from '@app/core/session/session-token';
import { formatUserId } from './texts';

/** The identifier under which this session signed in, or an empty text. */
export function getIdentifier(): DeviceIdentifier {
  return JSON.parse(sessionStorage.getItem(SessionKeys.IDENTIFIER) ?? '""');
}

/** Who is signed in, in this tab: another one may have another customer. */
export function getUserInfo(): Pick<SignInCredentials, 'documentType' | 'documentNumber'> | undefined {
  return JSON.parse(sessionStorage.getItem(SessionKeys.USER_INFO) ?? 'null') ?? undefined;
}

/** Who is signed in, as the cloud's documents name them. */
export function getUserId(): string {
  const { documentNumber, documentType } = getUserInfo()!;
  return formatUserId(documentNumber, documentType);
}

export function setInformativeModalsViewed(): void {
  sessionStorage.setItem(SessionKeys.INFORMATIVE_MODALS_VIEWED, 'true');
}
