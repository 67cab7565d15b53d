import { HttpContextToken } from '@angular/common/http';
import { Environment } from '@app/core/environment/environment';

/** Marks a request that does no harm when it arrives twice. */
export const REPEATABLE = new HttpContextToken(() => false);

/** The access token to present when the session that it belongs to is already closed on this device. */
export const ACCESS_TOKEN = new HttpContextToken<string | undefined>(() => undefined);

const PUBLIC_KEY_URL = `${Environment.BASE_BACKEND_WORKER}/rsa`;

/** Requests that the interceptors treat in a way of their own, recognised by a text in their URL. */
export const RequestRules = {
  /** These never wait for a refresh: they are what a refresh is made of. */
  TOKEN_PATHS: [
    '/admin/user/connect/token',
    '/admin/user/refresh/token',
    '/admin/user/revoke/token',
    PUBLIC_KEY_URL,
  ],
  CONNECT_PATHS: ['admin/user/connect/token', PUBLIC_KEY_URL],
  /** The authorization and onboarding services read plain JSON. */
  PLAIN_JSON_PATHS: [
    '/api/v1/autorizar-transaccion',
    '/api/v1/rechazar-transaccion',
    '/get-device-status',
    '/block-device',
  ],
  /** Kelvo answers with or without a session, so none may cut these off or hold them up. */
  KELVO_PATHS: [
    '/enrollment/biometrics/token',
    '/kelvo/save-auth-data',
    '/api/v1/autorizar-transaccion',
    '/api/v1/rechazar-transaccion',
  ],
  CARD_OPERATION_PATHS: [
    '/product/creditcardoperation/restrictions/retrieve',
    '/product/creditcardoperation/restrictions/update',
    '/product/creditcardoperation/temporary-blocking/retrieve',
    '/product/creditcardoperation/temporary-blocking/update',
    '/productshbk/product/active/movements',
    '/product/creditcardoperation/on-off/temporary-blocking/update/validate-widget-token',
    '/product/creditcardoperation/on-off/restrictions/update/validate-widget-token',
  ],
};

export function urlContains(url: string, texts: string[]): boolean {
  return texts.some((text) => url.includes(text));
}

export function isToBank(url: string): boolean {
  return url.startsWith(Environment.BASE_BACKEND_WORKER);
}

export function isIpEcho(url: string): boolean {
  const { IP_ECHO_HOST } = Environment;
  return IP_ECHO_HOST !== '' && url.includes(IP_ECHO_HOST);
}
