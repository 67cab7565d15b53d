import type { AnalyticsEventEntry } from './analytics-event-entry';

/** Activating Kelvo on a phone. */
export const KelvoActivationEvents = {
  INTRO_KELVO: {
    ...page('intro Kelvo', 'step activa tu kelvo', 'step inicio activacion'),
    ANONYMOUS: true,
  },
  INTRO_KELVO_BTN: { ...click('activar'), ANONYMOUS: true },
  LOGIN_KELVO: { ...page('login Kelvo', 'step activa tu kelvo', 'step ingreso cuenta'), ANONYMOUS: true },
  LOGIN_KELVO_BTN: { ...click(), ANONYMOUS: true },
  SELECT_DNI: page('seleccion tipo dni', 'step validacion dni', 'step seleccion tipo dni'),
  SELECT_DNI_BTN: click('continuar'),
  DNI_INSTRUCTION: page('validaremos tu identidad', 'step validacion dni', 'step validar identidad'),
  DNI_INSTRUCTION_BTN: click('empecemos'),
  FRONT_DNI: page('validacion dni', 'step validacion dni', 'step documento frontal'),
  BACK_DNI: page('validacion dni', 'step validacion dni', 'step documento trasero'),
  MODAL_BUTTON: click('continuar', 'step validacion dni', 'step documento trasero'),
  FACE_INSTRUCTION: page('validaremos tu identidad', 'step validacion face id', 'step validar identidad'),
  FACE_INSTRUCTION_BTN: click('empecemos'),
  MATCH_FACE: page('validacion face', 'step validacion face id', 'step selfie inicio'),
  FINAL_MATCH_FACE: page('validacion face', 'step biometria confirmada'),
  SELECT_METHODS: page('seleccion metodo de seguridad', 'step metodo de seguridad', 'step seleccion metodo'),
  SELECT_METHODS_BTN: click(),
  FACEID_MODAL: page('permitir face id', 'step metodo de seguridad', 'step permiso face id inicio'),
  FACEID_MODAL_BTN: click('permitir'),
  FINGER_MODAL: page('permitir face id', 'step metodo de seguridad', 'step permiso huella digital inicio'),
  FINGER_MODAL_BTN: click('permitir'),
  CREATE_PIN: page('crea clave kelvo', 'step metodo de seguridad', 'step creacion clave inicio'),
  CREATE_PIN_BTN: click('crear kelvo'),
  FINAL_SCREEN: page('listo', 'step metodo de seguridad', 'step creacion clave final'),
  FINAL_SCREEN_TOUCHID: page('listo', 'step metodo de seguridad', 'step creacion huella digital final'),
  FINAL_SCREEN_FACEID: page('listo', 'step metodo de seguridad', 'step permiso face id final'),
} satisfies Record<string, AnalyticsEventEntry>;

/** A tap on one of `KelvoActivationEvents`' pages. Some buttons stand for several products. */
export function tapOn(
  { STEP, STEP_PART }: AnalyticsEventEntry,
  button: AnalyticsEventEntry,
  PRODUCT = button.PRODUCT,
): AnalyticsEventEntry {
  return { ...button, PRODUCT, STEP, STEP_PART };
}

function page(PRODUCT: string, STEP: string, STEP_PART?: string): AnalyticsEventEntry {
  return { EVENT: 'virtual_page', PRODUCT, ACTION: 'pageview', CATEGORY: 'kelvo', STEP, STEP_PART };
}

function click(PRODUCT?: string, STEP?: string, STEP_PART?: string): AnalyticsEventEntry {
  return { EVENT: 'btn_click', PRODUCT, ACTION: 'click', CATEGORY: 'kelvo', STEP, STEP_PART };
}
