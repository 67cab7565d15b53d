import type { CloudData } from './cloud-backend';

/** A phone that push messages reach. The one that approves transactions has the fields from `uuidDevice` on. */
export interface PushDeviceRecord {
  fcmToken: string;
  id: string;
  model: string;
  manufacturer: string;
  /** By this id the device-security service knows the phone. */
  uuidDevice?: string;
  isAuthorizer?: true;
  userAgent?: string;
  enrolledAt?: Date;
}

/** Where a customer's messages go: the last phone, the last browser, and the phone that approves transactions. */
export interface NotificationTokenDoc {
  tokenApp: PushDeviceRecord[];
  tokenPWA: CloudData[];
  currentTokenKelvo?: PushDeviceRecord | null;
}

/** What the bank notes of a message that it sent. */
export interface PushTrayMessage {
  /** The customer has seen it, and answered what it asked. */
  isRead: boolean;
  isDeleted: boolean;
  sendDate: Date;
  expirationDate: Date;
}

/** A message in the customer's inbox, with the name of its document. */
export interface InboxMessage extends PushTrayMessage {
  inboxMessageId: string;
}
