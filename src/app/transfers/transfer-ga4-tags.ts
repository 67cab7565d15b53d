const ofKind = { tipo_transferencia: '' };
const toBank = { ...ofKind, destination_bank: '' };
// The reports know the older form by this misspelt name.
const toBankOld = { tipo_trasnferencia: 'diferida', destination_bank: '' };

/**
 * What the transfer pages report: an event's name and, for each situation, its parameters. A page sends a copy with
 * the fields that are empty here.
 */
export const TRANSFER_GA4_TAGS = {
  TRANSFER_OPTIONS_PGE: {
    event: 'virtual_page',
    TAG: page('step seleccion tipo transferencia', { sub_category: undefined }),
  },
  TRANSFER_OPTION_SELECTED_PGE: {
    event: 'virtual_page',
    TAG: page('step realizar transferencia'),
    TAG1: page('step ingresar cuenta destino'),
  },
  TRANSFER_INSERT_DATA_PGE: {
    event: 'virtual_page',
    TAG: page('step ingresar datos', { tipo_transferencia: 'diferida' }),
    TAG1: page('step ingresar datos', { tipo_transferencia: 'inmediata' }),
  },
  TRANSFER_MODAL_TRANSFER_TYPE_PGE: {
    event: 'virtual_page',
    TAG: page('step tipo de transferencia'),
  },
  TRANSFER_OPTION_SELECTED_OLD_PGE: {
    event: 'virtual_page',
    TAG: page('step realizar transferencia'),
  },
  TRANSFER_MODAL_SMS_PGE: {
    event: 'virtual_page',
    TAG: page('step confirmar transferencia'),
    TAG1: page('step confirmar transferencia', toBankOld),
  },
  VOUCHER_OPTION_SELECTED_OLD_PGE: {
    event: 'end_flow',
    TAG0: page('step transferencia exitosa'),
    TAG1: page('step transferencia exitosa', { destination_bank: '' }),
  },
  VOUCHER_OPTION_SELECTED_PGE: {
    event: 'end_flow',
    TAG0: page('step transferencia exitosa', { metodo_autorizacion: '' }),
    TAG1: page('step transferencia exitosa', { metodo_autorizacion: '', destination_bank: '' }),
  },
  TRANSFER_OPTION_ACCOUNT_BTN: {
    event: 'btn_click',
    TAG: click('entre mis cuentas', 'step seleccion tipo transferencia', {
      sub_category: 'entre mis cuentas',
    }),
  },
  TRANSFER_MODAL_TRANSFER_TYPE_BTN: {
    event: 'btn_click',
    TAG: click('continuar', 'step tipo de transferencia', ofKind),
  },
  CONTINUE_TRANSFER_ACC_THIRD_BTN: {
    event: 'btn_click',
    TAG: click('continuar', 'step ingresar monto'),
  },
  CONTINUE_TRANSFER_ACC_BTN: {
    event: 'btn_click',
    TAG: click('continuar', 'step realizar transferencia'),
  },
  CONTINUE_TRANSFER_STEP_ACC_BTN: {
    event: 'btn_click',
    TAG: click('continuar', 'step ingresar cuenta destino'),
  },
  CONTINUE_TRANSFER_STEP_DATA_ACC_BTN: {
    event: 'btn_click',
    TAG: click('continuar', 'step ingresar monto', ofKind),
    TAG1: click('continuar', 'step ingresar monto', toBank),
  },
  CONTINUE_TRANSFER_STEP_DATA_AMOUNT_THIRD_PGE: {
    TAG: { event: 'virtual_page', ...page('step ingresar monto') },
    TAG1: { event: 'btn_click', ...click('continuar', 'step ingresar monto') },
  },
  CONTINUE_TRANSFER_STEP_DATA_THIRD_PGE: {
    TAG: { event: 'virtual_page', ...page('step ingresar datos titular') },
    TAG1: { event: 'btn_click', ...click('continuar', 'step ingresar datos titular') },
  },
  CONTINUE_TRANSFER_STEP_DATA_DIF_AMMOUNT_PGE: {
    TAG: { event: 'virtual_page', ...page('step ingresar monto', ofKind) },
    TAG1: { event: 'btn_click', ...click('continuar', '', toBank) },
  },
  CONTINUE_TRANSFER_STEP_DATA_DIF_OWN_ACCOUNT_PGE: {
    TAG: { event: 'virtual_page', ...page('step ingresar datos titular', ofKind) },
    TAG1: {
      event: 'btn_click',
      ...click('continuar', 'step ingresar datos titular', toBank),
    },
    TAG2: { event: 'btn_click', ...click('continuar', 'step ingresar cuenta destino') },
  },
  CONTINUE_TRANSFER_STEP_DATA_DIF_PGE: {
    event: 'btn_click',
    TAG: page('step selección tipo de cuenta', ofKind),
    TAG1: page('step selección tipo de cuenta', toBank),
  },
  CONTINUE_TRANSFER_STEP_DATA_DIF_OPTION_BTN: {
    event: 'btn_click',
    TAG: click('continuar', 'step selección tipo de cuenta', ofKind),
    TAG1: click('continuar', 'step selección tipo de cuenta', toBank),
  },
  CONTINUE_TRANSFER_OLD_ACC_BTN: {
    event: 'btn_click',
    TAG: click('continuar', 'step realizar transferencia'),
    TAG1: click('continuar', 'step realizar transferencia', toBankOld),
  },
  TRANFER_MODAL_SMS_BTN: {
    event: 'btn_click',
    TAG: click('transferir', 'step confirmar transferencia'),
    TAG1: click('continuar', 'step realizar transferencia', toBankOld),
  },
};

const kelvoLogin = {
  event: 'virtual_page',
  product: 'login Kelvo',
  action: 'pageview',
  step: 'step activa tu kelvo',
  step_PART: 'step ingreso cuenta',
  category: 'kelvo',
} as const;

/** What the transfer pages report of the buttons in the authorization widget. */
export const TRANSFER_AUTH_GA4_TAGS = {
  KELVO_BTN: {
    event: 'btn_click',
    TAG: click('kelvo', 'step seleccion metodo de autorizacion', { metodo_autorizacion: 'kelvo' }),
  },
  SMS_BTN: {
    event: 'btn_click',
    TAG: click('codigo sms', 'step seleccion metodo de autorizacion', { metodo_autorizacion: 'sms' }),
  },
  KELVO_ACTIVE_BTN: {
    event: 'btn_click',
    TAG: click('activar kelvo', 'step seleccion metodo de autorizacion'),
  },
  FORGOT_KELVO_BTN: {
    event: 'btn_click',
    TAG: click('olvide mi kelvo', 'step autorizar'),
  },
  REFUSE_KELVO_BTN: {
    event: 'btn_click',
    TAG: click('rechazar', 'step autorizar', { metodo_autorizacion: 'kelvo' }),
  },
  AUTHORIZE_KELVO_BTN: {
    event: 'btn_click',
    TAG: click('autorizar', 'step autorizar', { metodo_autorizacion: 'kelvo' }),
  },
  RESEND_SMS_BTN: {
    event: 'btn_click',
    TAG: click('reenviar codigo', 'step autorizar', { metodo_autorizacion: 'sms' }),
  },
  AUTHORIZE_OPTIONS_PGE: {
    event: 'virtual_page',
    TAG: page('step seleccion metodo de autorizacion'),
  },
  KELVO_METHOD_PGE: kelvoLogin,
  SMS_METHOD_PGE: kelvoLogin,
};

function page<Others extends object>(step: string, others?: Others) {
  return { action: 'pageview', step, category: 'transferencias', sub_category: '', ...others };
}

function click<Others extends object>(label: string, step: string, others?: Others) {
  return { action: 'click', label, step, category: 'transferencias', sub_category: '', ...others };
}
