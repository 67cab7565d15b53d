import type { AnalyticsEventEntry } from './analytics-event-entry';

const HOME = 'step vista home';
const MOVEMENTS = 'step vista movimientos';
const PURCHASES_OFF = 'step opcion compras por internet';
const METHOD = 'step seleccion metodo autorizacion';
const SHOWN = 'step mostrando datos';

/** How customers come to see their card's data, or fail to. */
export const VDT_ANALYTICS_EVENTS = {
  HOME_PAGE: view(HOME),
  SHOW_VDT_HOME: click('ver datos', HOME),
  GO_TO_MOVEMENTS: click('ver detalle', HOME),
  MOVEMENTS_PAGE: view(MOVEMENTS),
  SHOW_VDT_MOVEMENTS: click('ver datos de tarjeta', MOVEMENTS),
  MODAL_ONLINE_PURCHARSE_OFF: view(PURCHASES_OFF),
  GO_TO_SETTINGS: click('ir a ajustes', PURCHASES_OFF),
  MODAL_OPENED: view(METHOD),
  MODAL_CLOSED: click('cerrar', METHOD),
  KELVO_SELECTED: click('kelvo', METHOD),
  SMS_SELECTED: click('codigo sms', METHOD),
  /** With the chosen method as `STEP_PART`. */
  VDT_SUCCESSFUL: { ...view(SHOWN), EVENT: 'end_flow' },
  VDT_CLOSED_SUCCESSFULLY: click('cerrar', SHOWN),
  VDT_CLOSED_PURCHARSE_ONLINE_OFF: click('cerrar', PURCHASES_OFF),
  VDT_BLACK_LIST: { ...view('step lista negra'), STEP_PART: 'kelvo' },
};

function view(STEP: string): AnalyticsEventEntry {
  return entry('virtual_page', 'pageview', STEP);
}

function click(PRODUCT: string, STEP: string): AnalyticsEventEntry {
  return { ...entry('btn_click', 'click', STEP), PRODUCT };
}

function entry(EVENT: string, ACTION: string, STEP: string): AnalyticsEventEntry {
  return {
    EVENT,
    ACTION,
    CATEGORY: 'visualizacion de tarjeta',
    SUB_CATEGORY: 'tarjeta zelmar mastercard',
    STEP,
  };
}
