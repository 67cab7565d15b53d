import { HomeRoutes, RouteConstants } from '@app/core/constants/route-constants';
import type { VoucherButton, VoucherCell, VoucherTemplate } from './voucher-template';

const transferRows = [
  'Cuenta de origen',
  'Cuenta de destino',
  'Riraz destinatario',
  'Comisión',
  'ITF',
  'Fecha',
  'Hora',
  'Canal',
  'Operación',
  'N° Transacción',
];
const phoneTransferRows = [
  'Teléfono destinatario',
  'Riraz destinatario',
  'Fecha',
  'Hora',
  'Monto',
  'N° Transacción',
  'ITF',
  'Comisión',
  'Monto total',
];

/** The receipt of each kind of operation. Every call gives a new one, to be filled at will. */
export const VoucherTemplates = {
  CREDIT_LINE_VOUCHER: (): VoucherTemplate => ({
    type: 'EXTEND_CREDIT_LINE_VOUCHER',
    title: '<strong>¡Todo Listo!</strong> Incremento de línea exitoso',
    mobileTitle: 'Incremento de línea exitoso',
    card: {
      header: {
        staticText: 'Has incrementado la línea de crédito de tu Tarjeta Zelmar Mastercard a ',
        dynamicText: '',
      },
      subHeader: emailLine('Hemos enviado la constancia a '),
      leftSide: [
        cell('description', 'N° Tarjeta Zelmar Mastercard '),
        cell('description hidden-mobile', 'Línea de crédito anterior'),
        cell('description hidden-mobile', 'Línea de crédito nueva'),
      ],
      rightSide: [cell('title'), cell('title hidden-mobile'), cell('title hidden-mobile')],
      footerLeftSide: [cell('title', 'Fecha'), cell('description')],
      footerRightSide: [],
    },
    leftButton: button('Volver al Inicio', RouteConstants.HOME),
    rightButton: button('Ir a tu Tarjeta Zelmar', HomeRoutes.CREDIT_CARD_DETAILS),
  }),

  LEGACY_TRANSFER_VOUCHER: (): VoucherTemplate => ({
    type: 'TRANSFER_VOUCHER',
    title: '',
    mobileTitle: 'Transferencia realizada',
    card: {
      header: transferSentence('Has transferido '),
      subHeader: emailLine('Hemos enviado la constancia a '),
      leftSide: [cell('title', 'Origen'), cell('description'), cell('description')],
      rightSide: [cell('title right', 'Destino'), cell('description right'), cell('description right')],
      ...dateAndNumber(),
    },
    ...transferButtons('Volver al inicio'),
  }),

  TRANSFER_PAGE_VOUCHER: () =>
    transfer('Enviamos el comprobante de transferencia a ', transferRows, 'Volver al inicio'),

  INTERBANK_TRANSFER_VOUCHER: () =>
    transfer('Enviaremos el comprobante de transferencias a ', transferRows, 'Ir al inicio'),

  PHONE_TRANSFER_VOUCHER: () => {
    const voucher = transfer(
      'Enviamos el comprobante de transferencia a ',
      phoneTransferRows,
      'Volver al inicio',
    );
    voucher.card.header.staticText4 = ' de ';
    return voucher;
  },

  /** The bank neither confirmed the transfer nor said why. */
  INCOMPLETE_TRANSFER_VOUCHER: (): VoucherTemplate => ({
    type: 'TRANSFER_VOUCHER',
    wasUnsuccessful: true,
    title: 'Transferencia incompleta',
    mobileTitle: 'Transferencia incompleta',
    card: {
      header: { staticText: '', dynamicText: 'Lo sentimos' },
      subHeader: {
        staticText: 'No hemos podido realizar la transferencia\n',
        dynamicText: 'Disculpa los inconvenientes\nPor favor, inténtalo nuevamente',
        hidden: false,
      },
      leftSide: [],
      rightSide: [],
      footerLeftSide: [],
      footerRightSide: [],
    },
    ...transferButtons('Volver al inicio'),
  }),

  CARD_ON_OFF_VOUCHER: (): VoucherTemplate & { leftButtonAux: VoucherButton } => ({
    type: 'TRANSFER_VOUCHER',
    title: '',
    mobileTitle: '',
    card: {
      header: {
        staticText: 'Los cambios en tu tarjeta han sido guardados en forma exitosa.',
        dynamicText: '',
        staticText2: 'Tu solicitud ha sido procesada con éxito, pero no pudimos completar algunos cambios.',
        dynamicText2: '',
        staticText3: ' ',
        dynamicText3: '',
      },
      subHeader: emailLine('Enviaremos un comprobante de este cambio a '),
      ...rows(['Tarjeta', 'Operación', 'Fecha', 'Hora', 'Canal']),
      ...dateAndNumber(),
    },
    leftButton: button('Ir al inicio', RouteConstants.HOME),
    rightButton: button('Volver a On/Off', HomeRoutes.ON_OFF_CARDS),
    /** In place of the left button when some changes failed. */
    leftButtonAux: button('Contactanos', HomeRoutes.EMERGENCY),
  }),

  PAYMENT_VOUCHER: (): VoucherTemplate => ({
    type: 'PAYMENTS_VOUCHER',
    title: '<strong>¡Todo Listo!</strong> El pago fue exitoso.',
    mobileTitle: 'Pago exitoso',
    card: {
      header: { staticText: '', dynamicText: '' },
      subHeader: emailLine('Hemos enviado el comprobante de pago a '),
      leftSide: [],
      rightSide: [],
      footerLeftSide: [cell('title', 'Fecha'), cell('description')],
      footerRightSide: [cell('title', 'Nº Transacción'), cell('description')],
    },
    leftButton: button('Volver a Pagos', HomeRoutes.PAYMENTS),
    rightButton: button('Volver a inicio', RouteConstants.HOME),
  }),

  POINTS_REDEMPTION_VOUCHER: (): VoucherTemplate => ({
    type: 'REDEEM_VOUCHER',
    title: '<strong>¡Todo Listo!</strong> El canje fue exitoso.',
    mobileTitle: 'Canje exitoso',
    card: {
      header: {
        staticText: 'Has canjeado tu ',
        dynamicText: '',
        staticText2: ' por ',
        dynamicText2: '',
        staticText3: ' ZelmarOltrea',
      },
      subHeader: { staticText: '', dynamicText: '', hidden: true },
      leftSide: [],
      rightSide: [],
      footerLeftSide: [cell('title', 'Fecha de emisión'), cell('description')],
      footerRightSide: [cell('title right', 'Fecha de expiración'), cell('description right')],
    },
    leftButton: {
      ...button('Ver mis canjes', HomeRoutes.ZELMAR_POINTS_DASHBOARD),
      // The tab with the redemptions.
      customState: { tabindex: 2 },
    },
    rightButton: button('Volver al inicio', RouteConstants.HOME),
  }),
};

function transfer(emailText: string, labels: string[], homeLabel: string): VoucherTemplate {
  return {
    type: 'TRANSFER_VOUCHER',
    title: '',
    mobileTitle: 'Transferencia realizada',
    card: {
      header: transferSentence('Transferiste '),
      subHeader: emailLine(emailText),
      ...rows(labels),
      ...dateAndNumber(),
    },
    ...transferButtons(homeLabel),
  };
}

function transferSentence(start: string) {
  return {
    staticText: start,
    dynamicText: '',
    staticText2: ' desde tu ',
    dynamicText2: '',
    staticText3: ' a ',
    dynamicText3: '',
  };
}

function emailLine(staticText: string) {
  return { staticText, dynamicText: '', hidden: false };
}

/** A label on the left, its value on the right. */
function rows(labels: string[]) {
  return {
    leftSide: labels.map((label) => cell('title', label)),
    rightSide: labels.map(() => cell('description right')),
  };
}

function dateAndNumber() {
  return {
    footerLeftSide: [cell('title', 'Fecha'), cell('description')],
    footerRightSide: [cell('title right', 'Nº Transacción'), cell('description right')],
  };
}

function transferButtons(homeLabel: string) {
  return {
    leftButton: button(homeLabel, RouteConstants.HOME),
    rightButton: button('Volver a transferencias', HomeRoutes.TRANSFERS),
  };
}

function cell(classes: string, content = ''): VoucherCell {
  return { class: classes, content };
}

function button(title: string, route: string): VoucherButton {
  return { title, route, customState: {} };
}
