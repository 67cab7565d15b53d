/** How far the customer has come in opening an account. */
export const OpenAccountSteps = {
  SELECCION_CUENTA: 'st0A',
  BENEFICIO_CUENTA: 'st0B',
  TERMINOS_CONDICIONES: 'st1',
  INFORMACION_SALARIO: 'st2',
  RESUMEN_CUENTA: 'st3',
} as const;

/** Why a step is logged. Only `PRE_REGISTER` keeps the opening alive. */
export const OpenAccountReasons = {
  CANCELAR: 'rsn1',
  PRE_REGISTER: 'rsn4',
  CERRAR_SESION: 'rsn5',
} as const;

/** Session-storage keys: the account being opened and the step reached. */
export const OpenAccountStorageKeys = {
  CODE_OPEN_ACCOUNT: 'CODE',
  STEP_OPEN_ACCOUNT: 'STEP',
} as const;

/** Session-storage key: "1" when an opening failed, until home has loaded the products again. */
export const OPEN_ACCOUNT_FAILED_KEY = 'openAccount';
