import { HomeRoutes, RouteConstants } from '@app/core/constants/route-constants';
import type { PushTrayMessage } from './push-records';

/** Data of a push message. Some phones hand all of it over as texts. */
export interface PushMessage {
  /** Names the message's entry in the inbox. */
  trayId?: string;
  redirectType?: 'openApp' | 'openLink';
  /** "payments", "kelvoAuth", or an address. */
  redirectPath?: string;
  extraData?: string;
  /** True when the device-security service asks for an approval, with the three fields that follow. */
  isIdNowSDKMsg?: boolean | 'true';
  dataSdk?: string;
  uuidTrx?: string;
  authId?: string;
}

/** What the router is given, or an address outside the app. */
type Destination = { route: [path: string, details?: object] } | { link: string };

/** Only the customer's inbox tells whether they answered such a message before. */
export function isApprovalRequest(message: PushMessage): boolean {
  return message.redirectPath === 'kelvoAuth';
}

/**
 * Where a message takes the customer, if anywhere. It comes from outside: it can lead to one of the app's own
 * pages or to a secure address, and to nothing else.
 */
export function findDestination(
  message: PushMessage,
  tapped: boolean,
  entry?: Pick<PushTrayMessage, 'isRead'>,
): Destination | undefined {
  const { redirectType, redirectPath = '', extraData } = message;
  if (String(message.isIdNowSDKMsg) === 'true') {
    const { dataSdk, uuidTrx, authId } = message;
    return {
      route: [`/${RouteConstants.KELVO_AUTH}`, { extraData: dataSdk, uuidTransaction: uuidTrx, authId }],
    };
  }
  if (isApprovalRequest(message)) {
    // A request that was answered must not open again from its old notification.
    const answered = tapped && entry?.isRead !== false;
    return answered ? undefined : { route: [`/${RouteConstants.KELVO_AUTH}`, { extraData }] };
  }
  if (!tapped || !redirectPath) return undefined;
  if (redirectType === 'openApp') {
    return { route: [`/${redirectPath === 'payments' ? HomeRoutes.PAYMENTS : RouteConstants.HOME}`] };
  }
  return redirectPath.startsWith('https://') ? { link: redirectPath } : undefined;
}
