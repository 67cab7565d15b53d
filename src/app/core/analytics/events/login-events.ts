import type { AnalyticsEventEntry } from './analytics-event-entry';

export const LoginEvents = {
  LOGIN_PAGE: { PATH_DESTINO: 'null', EVENT: 'virtual_page', PRODUCT: 'login', CATEGORY: 'login' },
  LOGIN_INGRESAR: click('/home', 'ingresar', 'login'),
  LOGIN_NO_SOY: click('/login', 'no soy', 'login'),
  LOGIN_CREAR_RECUPERAR_CLAVE: click('/enrollment', 'crear o recuperar clave', 'login'),
} satisfies Record<string, AnalyticsEventEntry>;

/** Found by their destination. */
export const LoginFooterEvents = {
  FOOTER_AGENCIA: click('/zelmar-agencies', 'agencia', 'footer'),
  FOOTER_KELVO: click('/intro-kelvo', 'kelvo', 'footer'),
  FOOTER_EMERGENCIA: click('/emergency', 'emergencia', 'footer'),
};

function click(PATH_DESTINO: string, PRODUCT: string, SUB_CATEGORY: string): AnalyticsEventEntry {
  return { PATH_DESTINO, EVENT: 'btn_click', PRODUCT, ACTION: 'click', CATEGORY: 'login', SUB_CATEGORY };
}
