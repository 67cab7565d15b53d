import type { LoanEventParams } from './loan-analytics-events';

// What a page leaves out travels empty.
const simulation = { sub_category: '', ensurance_type: '', amount: 0, fee: 0 };
const cancellation = { ...simulation, amount: '', fee: '' };
const destination = { ...simulation, fee: '', type: '' };
const disbursement = { ...destination, destination_bank: '' };
const authorization = { ...disbursement, auth_method: '' };
const outcome = { ...authorization, sub_category2: '' };
const account = { ...disbursement, fee: 0, step_part: '' };
const tiramoOffer = { sub_category: 'tiramo', sub_category2: '', class: '', amount: 0, fee: 0 };
const kwantaOffer = {
  sub_category: 'kwanta',
  class: 'flujo semiautomatico',
  destination_bank: '',
  auth_method: '',
  amount: 0,
  fee: 0,
};

/** The loan flows' events. A page sends a copy with what it knows: the product, the amount, the bank. */
export const HomeLoanEvents = {
  HOME_LOANS: page('prestamos', 'step home prestamos', { sub_category: '' }),
  HOME_LOANS_BTN: click('simular', 'step home prestamos', { sub_category: '' }),
  HOME_LOANS_START: page('ingresa el monto', 'step ingresar monto', { sub_category: '', sub_category2: '' }),
  HOME_LOANS_BTN_SIMULAR: click('simular', 'step ingresar monto', simulation),
  HOME_LOANS_S2_LOAD: page('vizualiza tu cuota', 'step visualizar cuota', simulation),
  HOME_LOANS_CANCELAR_MODAL_CANCELAR: click('cancelar', 'step cancelar proceso', cancellation),
  HOME_LOANS_CANCELAR_MODAL_SALIR: click('si, salir', 'step cancelar proceso', cancellation),
  HOME_LOANS_CANCELAR_MODAL_LOAD: page('prestamos', 'step cancelar proceso', cancellation),
  HOME_LOANS_S3_LOAD: page('selecciona cuenta destino', 'step seleccion cuenta destino', simulation),
  HOME_LOANS_ENDFLOW_LOAD: page('prestamos', 'step exito', outcome),
  HOME_LOANS_ENDFLOW_BTN: click('', 'step exito', outcome),
  HOME_LOANS_S3_BTN_CONTINUAR: click('continuar', 'step seleccion cuenta destino', account),
  HOME_LOANS_S5_LOAD_KELVO: page('autorizacion', 'step autorizacion', authorization),
  HOME_LOANS_S5_LOAD_SMS: page('prestamos', 'step autorizacion', authorization),
  HOME_LOANS_S5_NOTMYNUMBER_SMS: click('¿no es tu numero?', 'step autorizacion', authorization),
  HOME_LOANS_S5_BTN_AQUI_SMS: click('otra opcion', 'step autorizacion', authorization),
  HOME_LOANS_S5_POPUP_NOTMYNUMBER_SMS: page('ingresa tu numero', 'step autorizacion', {
    ...disbursement,
    step_part: 'ingresa tu numero',
  }),
  HOME_LOANS_S5_POPUP_BTN_NOTMYNUMBER_SMS: click('quiero que me contacten', 'step autorizacion', {
    ...disbursement,
    step_part: 'ingresa tu numero',
  }),
  HOME_LOANS_S5_POPUP_ERROR: page('tuvimos un problema con tu sms', 'step autorizacion', {
    ...authorization,
    step_part: 'otro metodo de autorizacion',
  }),
  HOME_LOANS_S4_LOAD: page('prestamos', 'step detalle prestamo', disbursement),
  HOME_LOANS_S4_S5_BTN_CANCELAR: click('cancelar', '', outcome),
  HOME_LOANS_S5_BTN_AUTH: click('', 'step seleccion metodo autorizacion', outcome),
  HOME_LOANS_S5_BTN_AUTORIZAR_SMS: click('autorizar', 'step autorizacion', outcome),
  HOME_LOANS_S5_LOAD: page('autorizacion', 'step seleccion metodo autorizacion', disbursement),
  HOME_LOANS_S4_BTN_CONTINUAR: click('continuar', 'step detalle prestamo', disbursement),
  HOME_LOANS_TRANSFER_TYPE: page('', 'step tipo de transferencia', { ...destination, type: 'otro banco' }),
  HOME_LOANS_S5_ERROR_POPUP: page('autorizacion', 'step seleccion metodo autorizacion', {
    ...disbursement,
    action: 'pop up',
    sub_category2: '',
    step_error: '',
  }),
  HOME_LOANS_BTN_CONTINUAR_CUOTA: click('continuar', 'step visualizar cuota', simulation),
  HOME_LOANS_RADIOBUTTON_CCI: click('agregar cuenta de otro banco', 'step seleccion cuenta destino', {
    ...destination,
    step_part: 'agregar cuenta otro banco',
    type: 'otro banco',
  }),
  HOME_LOANS_POPUP_CCI_ABRIRCUENTA_LOAD: page('', '', destination),
  HOME_LOANS_POPUP_BTN_CCI_AGREGARCUENTA: click('', 'step ingresar cuenta otro banco', destination),
  HOME_LOANS_BTN_CANCELAR_CUOTA: click('cancelar', 'step visualizar cuota', account),
  LOANS_SEMIAUTOMATICO_TIRAMO_POPUP: page('', '', tiramoOffer),
  LOANS_SEMIAUTOMATICO_TIRAMO_BTN: click('', '', tiramoOffer),
  LOANS_SEMIAUTOMATICO_KWANTA: page('', '', kwantaOffer),
  LOANS_SEMIAUTOMATICO_BTN_KWANTA: click('', '', kwantaOffer),
  HOME_LOANS_POPUPS: click('', 'step home popups', { sub_category: '' }),

  /** Sent as the event "purchase". */
  HOME_LOANS_PURCHASE: {
    currency: 'PEN',
    transaction_id: '',
    value: 0,
    items: [{ item_id: '', item_name: '', currency: 'PEN', price: 0 }],
  },
} as const;

function page(product: string, step: string, others: LoanEventParams): LoanEventParams {
  return { product, action: 'pageview', category: 'prestamos', step, ...others };
}

function click(product: string, step: string, others: LoanEventParams): LoanEventParams {
  return { product, action: 'click', category: 'prestamos', step, ...others };
}
