/** The `message` of an answer of the authorization widget. */
export const WidgetStatus = {
  initialized: 'WIDAUT-INICIADO',
  authorized: 'AUTENTICACION_APROBADA',
  rejected: 'AUTENTICACION_RECHAZADA',
  canceled: 'OPERACION_CANCELADA',
  activate_kelvo: 'ACTIVAR_KELVO',
  activate_kelvo_qr: 'ACTIVAR_KELVO_QR',
} as const;

/** The `status` of an answer of the authorization widget. Any other value is a failure of the widget itself. */
export const WidgetResultCode = { success: 'OK', failure: 'ERROR' } as const;
