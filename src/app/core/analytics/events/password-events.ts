import type { AnalyticsEventEntry } from './analytics-event-entry';

/** Creating and recovering the internet password. */
export const PasswordEvents = {
  CREATE_PAGE: page('crear o recuperar clave', 'Step inicio crear recuperar clave', {
    CATEGORY: 'crear recuperar clave',
    ANONYMOUS: true,
  }),
  CREATE_INPUT: input('Input ingresa número de documento"', 'step numero de DNI crear recuperar clave'),
  CREATE_BOTTON_CONT: click('continuar', 'step boton continuar crear o recuperar clave', {
    CATEGORY: 'Crear o recuperar clave',
    ANONYMOUS: true,
  }),
  CREATE_BOTTON_CANC: click('cancelar', 'step boton cancelar'),
  CREATE_SELECC_PAGE: page('recuperar clave', 'step selecciona metodo de autorización'),
  CREATE_BOTTON_PINPAN: click('número de tarjeta y pin de 4 dígitos ', 'step selecciona metodo de pin+pan'),
  CREATE_BOTTON_SMS: click('SMS', 'step selecciona metodo de sms'),
  CREATE_BOTTON_BIOMETRIA: click('reconocimiento facial', 'step selecciona metodo de biometria'),
  CREATE_BOTTON_UNIFICADO: click(
    ' SMS + número de tarjeta y pin de 4 dígitos',
    'step selecciona metodo de sms + pinpan',
  ),
  CREATE_PINPAN_PAGE: page('pantalla pin + pan', 'step pantalla pin + pan'),
  CREATE_INPUT_PIN: input('Input ingresa pin de 4 dígitos', 'step ingresa el pin'),
  CREATE_INPUT_PAN: input('Input ingresa número de tarjeta', 'step ingresa el pan'),
  CREATE_BOTTON_CONT_PINPAN: click('continuar', 'step boton continuar pinpan'),
  CREATE_BOTTON_CANC_PINPAN: click('cancelar', 'step boton cancelar pinpan'),
  CREATE_SMS_PAGE: page('pantalla sms', 'step pantalla sms'),
  CREATE_INPUT_SMS: input('input ingresa sms', 'step ingresa sms'),
  CREATE_BOTTON_CONT_SMS: click('autorizar', 'step boton autorizar sms'),
  CREATE_BOTTON_RESEND_SMS: click('reenviar código', 'step boton reenviar sms'),
  CREATE_BOTTON_NONUMB_SMS: click('¿no es tu número de telefono?', 'step boton no es tu numero sms'),
  CREATE_BOTTON_METHOD_SMS: click('otro método de autorización', 'step boton otro método sms'),
  CREATE_6DIGITS_PAGE: page('clave de 6 digitos', 'step crea clave digital'),
  CREATE_POLITICS_6DIGITS: checkbox('checkbox politicas de privacidad', 'step checkbox politicas'),
  CREATE_TERMS_6DIGITS: checkbox('checkbox términos y condiciones', 'step checkbox términos'),
  CREATE_INPUT_EMAIL_6DIGITS: input('input ingresa email', 'step ingresa email'),
  CREATE_BUTTON_CONFIRM_6DIGITS: click('Crear o recuperar clave', 'step boton'),
  CREATE_BUTTON_CANCEL_6DIGITS: click('cancelar', 'step boton cancelar'),
  CREATE_SUCCESS_PAGE: page('pantalla de éxito', 'step pantalla de exito'),
  CREATE_SUCCESS_BOTTON: click('ingresar', 'step boton ingresar pantalla de exito', {
    PATH_DESTINO: '/login',
  }),
  CREATE_POP_USER_SERVER: page('los sentimos', 'step pop up no se puede realizar tu solicitud', {
    CATEGORY: 'crear recuperar clave',
  }),
  CREATE_POP_SMS_BLOCK: page('lo sentimos', 'step pop up has sobrepasado el limite de intentos', {
    CATEGORY: 'crear recuperar clave',
  }),
  CREATE_POP_SMS_TIME: page('sigues ahí', 'step pop up sigues ahí'),
  CREATE_POP_SMS_TIME_CONT: click('continuar con otp sms', 'step boton continuar con otp sms'),
  CREATE_POP_SMS_TIME_METHOD: click('intentar con otro metodo', 'step boton intentar con otro metodo'),
  CREATE_POP_SMS_TIME_HERE: page('sigues ahi', 'step pop up se agoto el tiempo de espera', {
    CATEGORY: 'crear recuperar clave',
  }),
  CREATE_POP_NO_NUMBER: page('¿tus datos no son correctos?', 'step pop up ¿tus datos no son correctos?'),
  CREATE_POP_NO_USER: event(
    'btn_click',
    'pageview',
    'aun no eres parte de banco zelmar',
    'ingresar documento',
    { CATEGORY: 'crear recuperar clave', STEP_ERROR: 'error-no cliente' },
  ),
  CREATE_POP_NO_NUMBER_METHOD: click('intentar con otro metodo', 'step boton intentar con otro metodo'),
  CANCEL_POP_RETURN: page(
    'Perderas el progreso que llevas hasta ahora',
    'step pop up Perderas el progreso que llevas hasta ahora ',
    { ACTION: 'click' },
  ),
  CANCEL_POP_YES: click('sí, estoy seguro', 'step boton si, estoy seguro', { PATH_DESTINO: '/login' }),
  CREATE_POP_PIN_INCORRECT: page('los sentimos', 'step pop up los datos ingresados no son correctos', {
    CATEGORY: 'crear recuperar clave',
    STEP_ERROR: 'error-datos incorrectos',
  }),
  CREATE_POP_PIN_TIME_HERE: page('sigues ahi', 'step pop up se agoto el tiempo de espera', {
    CATEGORY: 'crear recuperar clave',
    STEP_ERROR: 'error-tiempo caducado',
  }),
  CREATE_POP_PIN_BLOCK: page('los sentimos', 'step pop up acceso bloqueado', {
    CATEGORY: 'crear recuperar clave',
    STEP_ERROR: 'error-acceso bloqueado',
  }),
  CREATE_POP_PIN_SERVER: page('los sentimos', 'step pop up no se puede realizar tu solicitud', {
    CATEGORY: 'crear recuperar clave',
    STEP_ERROR: 'error-servicio caido',
  }),
};

function event(
  EVENT: string,
  ACTION: string,
  PRODUCT: string,
  STEP: string,
  others?: Partial<AnalyticsEventEntry>,
): AnalyticsEventEntry {
  return { EVENT, PRODUCT, ACTION, CATEGORY: 'Crear recuperar clave', STEP, ...others };
}

function page(product: string, step: string, others?: Partial<AnalyticsEventEntry>) {
  return event('virtual_page', 'pageview', product, step, others);
}

function click(product: string, step: string, others?: Partial<AnalyticsEventEntry>) {
  return event('btn_click', 'click', product, step, others);
}

function input(product: string, step: string) {
  return event('input', 'input', product, step);
}

function checkbox(product: string, step: string) {
  return event('checkbox', 'checkbox', product, step);
}
