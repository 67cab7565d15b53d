/**
 * The texts of the app's dialogs, tooltips and waiting views, by name. An entry never changes: a page that has
 * something to add opens a copy, `{ ...ModalMessages.X, message }`.
 *
 * Whoever imports this name loads the whole catalogue. The login page, which must open fast, takes its few
 * entries from `messages/login-messages`.
 */
export * as ModalMessages from './messages';
