import { settings } from '@settings';

/**
 * The one record of settings that every part of the app reads. Start-up replaces `MAINTENANCE`,
 * `MAINTENANCE_MESSAGE` and `PUBLIC_KEY_PEM` with the bank's answers; nothing else writes to it.
 */
export const Environment = {
  MAINTENANCE: false,
  MAINTENANCE_MESSAGE:
    '¡Volveremos pronto con mejores servicios para ti! Puedes realizar tus operaciones desde tu Banca Móvil.' as
      string | undefined,
  /** Without them, the side menu doesn't lead there. */
  TRANSFERS_ENABLED: true,
  USING_MOCKS: false,
  MOCK_SUCCESS_RATE: 1,
  MOCK_DELAY_MILISECONDS: 1000,
  DNI_CODE: 'C',
  FOREIGN_CARD_CODE: '2',
  ...settings,
  PAYMENTS_CONFIG: { CHANNEL: 'web', LANGUAGE: 'es', ...settings.PAYMENTS_CONFIG },
};
