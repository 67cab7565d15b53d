/**
 * The texts of the app's dialogs, tooltips and waiting views. An entry never changes: a page that has something to add
 * opens a copy, `{ ...SERVICE_ERROR_MODAL, message }`.
 *
 * The login page, which must open fast, takes its few entries from `login-messages`.
 */
export * from './authenticator-messages';
export * from './cash-loan-messages';
export * from './credit-messages';
export * from './enrollment-messages';
export * from './login-messages';
export * from './product-messages';
export * from './session-messages';
export * from './transfer-messages';
