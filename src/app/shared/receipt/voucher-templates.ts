import { HomeRoutes, RouteConstants } from '@app/core/constants/route-constants';
import type { VoucherButton, VoucherCell, VoucherTemplate } from './voucher-template';

const creditLineRows = [
  'N° Tarjeta Zelmar Mastercard ',
  'Línea de crédito anterior',
  'Línea de crédito nueva',
] as const;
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
] as const;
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
] as const;
const onOffRows = ['Tarjeta', 'Operación', 'Fecha', 'Hora', 'Canal'] as const;

type Values<Rows extends readonly string[]> = Record<Rows[number], string>;

/**
 * The receipt of each kind of operation, with the value of every label. Every call gives a new one, whose sentence and
 * e-mail address are still to be filled.
 */
export const VoucherTemplates = {
  CREDIT_LINE_VOUCHER: (values: Values<[...typeof creditLineRows, 'Fecha']>): VoucherTemplate => ({
    type: 'EXTEND_CREDIT_LINE_VOUCHER',
    title: '<strong>¡Todo Listo!</strong> Incremento de línea exitoso',
    mobileTitle: 'Incremento de línea exitoso',
    card: {
      header: {
        staticText: 'Has incrementado la línea de crédito de tu Tarjeta Zelmar Mastercard a ',
        dynamicText: '',
      },
      subHeader: emailLine('Hemos enviado la constancia a '),
      // Phones show only the card.
      leftSide: creditLineRows.map((label, row) =>
        cell(row ? 'description hidden-mobile' : 'description', label),
      ),
      rightSide: creditLineRows.map((label, row) =>
        cell(row ? 'title hidden-mobile' : 'title', values[label]),
      ),
      footerLeftSide: column('Fecha', values),
      footerRightSide: [],
    },
    leftButton: button('Volver al Inicio', RouteConstants.HOME),
    rightButton: button('Ir a tu Tarjeta Zelmar', HomeRoutes.CREDIT_CARD_DETAILS),
  }),

  LEGACY_TRANSFER_VOUCHER: (
    values: Record<'Origen' | 'Destino', [name: string, account: string]> &
      Values<['Fecha', 'Nº Transacción']>,
  ): VoucherTemplate => ({
    type: 'TRANSFER_VOUCHER',
    title: '',
    mobileTitle: 'Transferencia realizada',
    card: {
      header: transferSentence('Has transferido '),
      subHeader: emailLine('Hemos enviado la constancia a '),
      leftSide: column('Origen', values),
      rightSide: column('Destino', values, ' right'),
      ...dateAndNumber(values),
    },
    ...transferButtons('Volver al inicio'),
  }),

  TRANSFER_PAGE_VOUCHER: (values: Values<typeof transferRows>) =>
    transfer('Enviamos el comprobante de transferencia a ', rows(transferRows, values), 'Volver al inicio'),

  INTERBANK_TRANSFER_VOUCHER: (values: Values<typeof transferRows>) =>
    transfer('Enviaremos el comprobante de transferencias a ', rows(transferRows, values), 'Ir al inicio'),

  PHONE_TRANSFER_VOUCHER: (values: Values<typeof phoneTransferRows>) => {
    const voucher = transfer(
      'Enviamos el comprobante de transferencia a ',
      rows(phoneTransferRows, values),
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

  CARD_ON_OFF_VOUCHER: (
    values: Values<typeof onOffRows>,
  ): VoucherTemplate & { leftButtonAux: VoucherButton } => ({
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
      ...rows(onOffRows, values),
      ...dateAndNumber(),
    },
    leftButton: button('Ir al inicio', RouteConstants.HOME),
    rightButton: button('Volver a On/Off', HomeRoutes.ON_OFF_CARDS),
    /** In place of the left button when some changes failed. */
    leftButtonAux: button('Contactanos', HomeRoutes.EMERGENCY),
  }),

  PAYMENT_VOUCHER: (values: Values<['Fecha', 'Nº Transacción']>): VoucherTemplate => ({
    type: 'PAYMENTS_VOUCHER',
    title: '<strong>¡Todo Listo!</strong> El pago fue exitoso.',
    mobileTitle: 'Pago exitoso',
    card: {
      header: { staticText: '', dynamicText: '' },
      subHeader: emailLine('Hemos enviado el comprobante de pago a '),
      leftSide: [],
      rightSide: [],
      footerLeftSide: column('Fecha', values),
      footerRightSide: column('Nº Transacción', values),
    },
    leftButton: button('Volver a Pagos', HomeRoutes.PAYMENTS),
    rightButton: button('Volver a inicio', RouteConstants.HOME),
  }),

  POINTS_REDEMPTION_VOUCHER: (
    values: Values<['Fecha de emisión', 'Fecha de expiración']>,
  ): VoucherTemplate => ({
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
      footerLeftSide: column('Fecha de emisión', values),
      footerRightSide: column('Fecha de expiración', values, ' right'),
    },
    leftButton: {
      ...button('Ver mis canjes', HomeRoutes.ZELMAR_POINTS_DASHBOARD),
      // The tab with the redemptions.
      customState: { tabindex: 2 },
    },
    rightButton: button('Volver al inicio', RouteConstants.HOME),
  }),
};

function transfer(emailText: string, details: ReturnType<typeof rows>, homeLabel: string): VoucherTemplate {
  return {
    type: 'TRANSFER_VOUCHER',
    title: '',
    mobileTitle: 'Transferencia realizada',
    card: {
      header: transferSentence('Transferiste '),
      subHeader: emailLine(emailText),
      ...details,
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
function rows<Label extends string>(labels: readonly Label[], values: Record<Label, string>) {
  return {
    leftSide: labels.map((label) => cell('title', label)),
    rightSide: labels.map((label) => cell('description right', values[label])),
  };
}

/** A label, and each line of its value below it. */
function column<Label extends string>(
  label: Label,
  values: Record<Label, string | string[]>,
  side: '' | ' right' = '',
): VoucherCell[] {
  const lines = [values[label]].flat();
  return [cell(`title${side}`, label), ...lines.map((line) => cell(`description${side}`, line))];
}

/** Empty where the rows above tell both. */
function dateAndNumber(values = { Fecha: '', 'Nº Transacción': '' }) {
  return {
    footerLeftSide: column('Fecha', values),
    footerRightSide: column('Nº Transacción', values, ' right'),
  };
}

function transferButtons(homeLabel: string) {
  return {
    leftButton: button(homeLabel, RouteConstants.HOME),
    rightButton: button('Volver a transferencias', HomeRoutes.TRANSFERS),
  };
}

function cell(classes: string, content: string): VoucherCell {
  return { class: classes, content };
}

function button(title: string, route: string): VoucherButton {
  return { title, route, customState: {} };
}
