import type { Person } from './person';

/** The bank's answer to a sign-in or a refresh. Times are seconds from the moment of the answer. */
export interface SessionToken {
  accessToken: string;
  refreshToken: string;
  expiresIn: number;
  refreshExpiresIn: number;
  userId: string | number;
  /** Tells this session from a later one of the same customer on another device. */
  sessionHash: string;
  /** Presents the customer to the cloud document store. Comes with a sign-in only. */
  fbSession?: string;
  documentNumberEncrypted?: string;
}

/** Epoch milliseconds at which the access token is due for renewal and the refresh token is dead. */
export interface TokenExpiries {
  token: number;
  refresh: number;
}

export type DeviceIdentifier = string | number;

/** The six digits of the internet password, as codes of a keypad that the bank issued. */
export interface HashedPassword {
  keyboardId: string;
  hashCodes: string[];
}

export interface SignInCredentials extends Person {
  password6: HashedPassword;
  [field: string]: unknown;
}
