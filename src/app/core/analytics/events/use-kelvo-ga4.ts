/** An event of the approval page, sent whole. */
export interface Ga4EventEntry {
  /**
   * Goes to gtag as the event's name, apart from the parameters: `pushGAEventTracker` passes it as
   * it stands.
   */
  readonly EVENT_TYPE: string;
  /**
   * Spread last in `pushGAEventTracker`, over path, channel, time, category and user id, so a
   * field added here under one of those names would win over the common value.
   */
  readonly EVENT_PARAMS: {
    readonly product: string;
    readonly action: string;
    /** "0" for a success, "2" or "4" for a failure. */
    readonly status: string;
    /**
     * The error entries share 'step transaccion rechazada', so there `step_error` tells one
     * failure from another.
     */
    readonly step: string;
    /**
     * Set by `error()` alone. An entry made by `event()` lacks the key altogether.
     */
    readonly step_error?: string;
    readonly auth_method: string;
  };
}

/** Approving and rejecting a transaction with Kelvo. */
export const USE_KELVO_GA4 = {
  MAIN_AUTH: {
    STEP_PAGEVIEW: event(
      'virtual_page',
      'pageview',
      'ingresa tu kelvo para autorizar',
      'step ingresar kelvo',
    ),
    STEP_INPUT: event('input', 'click', 'ingresar kelvo ', 'step ingresar kelvo'),
    STEP_AUTHORIZE: event('btn_click', 'click', 'autorizar', 'step ingresar kelvo'),
    STEP_CLICK_REJECT: event('btn_click', 'click', 'rechazar', 'step ingresar kelvo'),
    STEP_FORGOT: event('btn_click', 'click', 'olvidé mi kelvo', 'step ingresar kelvo'),
    STEP_FINAL_AUTH: event(
      'virtual_page',
      'pageview',
      'autorizacion exitosa',
      'step autorizacion exitosa kelvo',
    ),
    STEP_FINAL_REJECTED: event(
      'virtual_page',
      'pageview',
      'autorizacion rechazada',
      'step autorizacion rechazada kelvo',
    ),
    STEP_FINAL_CLICK: event('btn_click', 'click', 'volver al inicio', 'step volver al inicio'),
    STEP_FORGOT_PAGEVIEW: event('virtual_page', 'pageview', 'olvidaste tu kelvo', 'step olvido kelvo'),
    STEP_FORGOT_CLICK: event('btn_click', 'click', 'volver a activar', 'step olvido kelvo'),
    STEP_CANCEL_CLICK: event('btn_click', 'click', 'cancelar', 'step olvido kelvo'),
    STEP_REJECTED_MODAL: event(
      'pop_up',
      'pageview',
      'rechazar transaccion',
      'step modal rechazar transaccion',
    ),
    STEP_RMODAL_CLICK: event('btn_click', 'click', 'rechazar', 'step rechazar transaccion'),
    STEP_GOBACK_CLICK: event('btn_click', 'click', 'volver', 'step rechazar transaccion'),
    STEP_REJECTED_ERROR: error(
      'rechazar transaccion',
      '2',
      'step transaccion rechazada',
      'step error rechazar transaccion',
    ),
    STEP_BIOMETRIC: event('virtual_page', 'pageview', 'autorizar con faceid', 'step autorizacion faceid'),
    STEP_LIMIT_PIN: error('limite de intentos', '2', 'step transaccion rechazada', 'step limite pin'),
    STEP_LIMIT_FACTORID: error('limite de intentos', '2', 'step transaccion rechazada', 'step limite faceid'),
    STEP_ERROR_MODAL: error(
      'no se ha podido completar la autorizacion',
      '4',
      'step transaccion rechazada',
      'step no se ha podido completar la autorizacion',
    ),
  },
};

/**
 * Must stay a hoisted function, like `error()`: the catalogue above calls both while the module
 * loads, and a `const` down here would not be initialized yet.
 */
function event(EVENT_TYPE: string, action: string, product: string, step: string): Ga4EventEntry {
  // `action` comes before `product` in the arguments, and both are strings, so the compiler misses
  // a swap. `event('btn_click', 'click', 'cancelar', …)` gives product 'cancelar', action 'click'
  // and status '0'.
  return { EVENT_TYPE, EVENT_PARAMS: { product, action, status: '0', step, auth_method: 'kelvo' } };
}

/**
 * Takes `product` first, unlike `event()`, and the status from the caller: '2' for a limit of
 * attempts, '4' for an authorization that could not be completed.
 */
function error(product: string, status: string, step: string, step_error: string): Ga4EventEntry {
  return {
    EVENT_TYPE: 'functional_error',
    EVENT_PARAMS: { product, action: 'pageview', status, step, step_error, auth_method: 'kelvo' },
  };
}
