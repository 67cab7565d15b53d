import { HomeRoutes } from './route-constants';

export interface MenuButton {
  title: string;
  route: string;
  /** Icon class. */
  icon: string;
  /** The bank names the buttons that a customer may not see by this code. */
  activationCode: string;
}

/** An entry of the side menu as the cloud store configures it. */
export interface MenuEntry {
  title: string;
  route: string;
  icon?: string;
  orderDesktop: number;
  orderMobile: number;
  visibleDesktop: boolean;
  visibleMobile: boolean;
  /** The oldest versions of the phone's app that show the entry. */
  minAndroidVersion?: string;
  minIOSVersion?: string;
  loanSubmenuActive?: boolean;
}

export interface MenuConfiguration {
  primary: Record<string, MenuEntry>;
  secondary: Record<string, MenuEntry>;
}

/** In place of a path: the shell opens the list of KasNet agents in a browser. */
export const KASNET_ROUTE = 'KASNET';

/** Quick access from the dashboard and the footer bar. */
export const HomeButtons: readonly MenuButton[] = [
  button('A Contacto', `/${HomeRoutes.TRANSFER_TO_CONTACT}`, 'i-tranfer-interop-purple'),
  button('Transferencias', `/${HomeRoutes.TRANSFERS}`, 'i-menu-transfer'),
  button('Pagos', `/${HomeRoutes.PAYMENTS}`, 'i-menu-payment'),
  button('Préstamos', `/${HomeRoutes.CREDIT}`, 'i-menu-advances'),
  button('Promociones', `/${HomeRoutes.PROMOTIONS}`, 'i-menu-benefits'),
];

/** The side menu while the cloud store has none. */
export const DefaultMenu: MenuConfiguration = {
  primary: {
    inicio: entry(1, 'Inicio', '/home', 'i-menu-home'),
    erewtr: entry(2, 'Tus Datos', `/${HomeRoutes.CONTACT_INFORMATION}`, 'i-menu-contact-information'),
    beneficios: entry(3, 'Promociones', `/${HomeRoutes.PROMOTIONS}`, 'i-menu-benefits'),
    inversiones: entry(4, 'Depósito a plazos', `/${HomeRoutes.INVEST}`, 'i-menu-money'),
    ahorro: entry(5, 'Ahorros', `/${HomeRoutes.AHORRO}`, 'i-money-icon'),
    transferencias: entry(6, 'Transferencias', `/${HomeRoutes.TRANSFERS}`, 'i-menu-transfer'),
    pagos: { ...entry(7, 'Pagos', `/${HomeRoutes.PAYMENTS}`, 'i-menu-payment'), loanSubmenuActive: true },
    tarjeta: entry(8, 'Tarjeta on/off', `/${HomeRoutes.ON_OFF_CARDS}`, 'i-menu-onoff'),
    prestamos: entry(9, 'Préstamos', `/${HomeRoutes.CREDIT}`, 'i-menu-advances'),
    zelmarpuntos: entry(10, 'ZelmarOltrea', `/${HomeRoutes.ZELMAR_POINTS_DASHBOARD}`, 'i-menu-points'),
    kelvo: entry(11, 'Kelvo', `/${HomeRoutes.UNSUBSCRIBE_KELVO}`, 'i-menu-kelvo-purple'),
  },
  secondary: {
    ajustes: entry(1, 'Ajustes', `/${HomeRoutes.OPTIONS}`),
    agencias: entry(2, 'Red de agencias', `/${HomeRoutes.ZELMAR_AGENCIES}`),
    kasnet: entry(3, 'Agencias KasNet', KASNET_ROUTE),
  },
};

function button(title: string, route: string, icon: string): MenuButton {
  return { title, route, icon, activationCode: '0' };
}

function entry(order: number, title: string, route: string, icon?: string): MenuEntry {
  return {
    title,
    route,
    icon,
    orderDesktop: order,
    orderMobile: order,
    visibleDesktop: true,
    visibleMobile: true,
  };
}
