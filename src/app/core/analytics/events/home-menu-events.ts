import { settings } from '@settings';
import type { AnalyticsEventEntry } from './analytics-event-entry';

/** What the side menu, the header and the dashboard report. The menu finds its entries by their destination. */
export const MenuEvents = {
  HOME_ACTDATOS_BTN: click('/home/contact-information', 'actualiza tus datos', 'homepwa', 'menu_header'),
  HOME_INICIO_MENU: menu('/home', 'inicio'),
  HOME_DATOS_BTN: menu('/home/contact-information', 'tus datos'),
  HOME_PROMOTIONS_MENU: menu('/home/promotions', 'promociones'),
  HOME_AHORRO_MENU: menu('/home/ahorro', 'ahorros'),
  HOME_TRANSFERS_MENU: menu('/home/transfers', 'transferencias'),
  HOME_PAYMENTS_MENU: menu('/home/payments', 'pagos'),
  HOME_ONOFCARDS_MENU: menu('/home/on-of-cards', 'tarjeta on/off'),
  HOME_CREDIT_MENU: menu('/home/credit', 'prestamos'),
  HOME_ZELMAROLTREA_MENU: menu('/home/zelmar-points/zelmar-points-dashboard', 'zelmaroltrea'),
  HOME_AJUSTES_MENU: menu('/home/options', 'ajustes', 'menu_footer'),
  HOME_REDDEAGENCIAS_MENU: menu('/home/zelmar-agencies', 'red de agencias', 'menu_footer'),
  HOME_AGENCIASKASNET_MENU: menu(
    settings.PUBLIC_CONTACTS.KASNET_AGENCIES_URL,
    'agencias kasnet',
    'menu_footer',
  ),
  HOME_EMERGENCY_MENU: menu('/home/emergency', 'emergencias', 'menu_footer'),
  HOME_PAGE: {
    PATH_DESTINO: 'null',
    EVENT: 'virtual_page',
    PRODUCT: 'home',
    ACTION: 'pageview',
    CATEGORY: 'homepwa',
  },
  HOME_CLOSE_SESSIONS: click('/login', 'cerrar sesion', 'homepwa', ['header', 'menu']),
  HOME_ZELMAR_POINT: click('/home/zelmar-points/zelmar-points-dashboard', 'tienes zelmar puntos', 'homepwa', [
    'header',
    'footer',
  ]),
  HOME_PAYMENT_TC: cardClick('/home/payments/zelmar-card/', 'pagar tarjeta'),
  HOME_SEE_MOVEMENTS: cardClick('home/credit-card-details ', 'ver movimientos'),
  HOME_STATE_COUNT: cardClick('home/credit-card-details/1', 'estado de cuenta'),
  HOME_DALVERO: click('/home/transfers', 'transferir', 'inicio', 'dalvero'),
  HOME_TIRAMO_BANNER: banner('/home/tiramo', 'solicitar', 'cintillo_tiramo'),
  HOME_KWANTA_BANNER: banner('/home/kwanta-auto', 'solicitar', 'cintillo_kwanta'),
  HOME_SIMULAR_INICIO: cardClick(undefined, 'simular'),
  HOME_NOTIFICATIONS: click('null', 'notificaciones', 'homepwa', 'menu_header'),
};

function event(
  EVENT: string,
  PATH_DESTINO: string | undefined,
  PRODUCT: string,
  CATEGORY: string,
  SUB_CATEGORY: string | string[],
): AnalyticsEventEntry {
  return { PATH_DESTINO, EVENT, PRODUCT, ACTION: 'click', CATEGORY, SUB_CATEGORY };
}

function menu(path: string, product: string, place = 'menu') {
  return event('menu', path, product, 'homepwa', place);
}

function banner(path: string, product: string, place: string) {
  return event('banner', path, product, 'homepwa', place);
}

function click(path: string, product: string, area: string, place: string | string[]) {
  return event('btn_click', path, product, area, place);
}

function cardClick(path: string | undefined, product: string) {
  return event('btn_click', path, product, 'inicio', 'tarjeta zelmar mastercard');
}
