import type { ChannelFunctionality } from '@app/core/utils/user-permissions';

export interface UserProfile {
  userId: string;
  /** Given names, separated by blanks. */
  names: string;
  lastName: string;
  secondLastName: string;
  givenName: string;
  email: string;
  /** Only its last digits are readable. */
  mobileNumber: string;
  /** DD/MM/YYYY */
  dateEnrollment: string;
  documentType: string;
  documentNumber: string;
  homeAddress: string;
  /** Names the customer to the cash offers of a card. */
  hashCode: string;
  customerId: string;
  channelFunctionality: ChannelFunctionality[];
  /** Codes of features for which this customer is an exception, joined by commas. */
  userPermissions: string | null;
}
