/** What can be switched off and on: a card itself, or one of its services. */
export interface CardRestriction {
  label: 'ESTADO_TARJETA' | 'LINEA_ACTIVA' | 'COMPRAS_EXTRANJERO_ACTIVO' | 'COMPRAS_INTERNET_ACTIVO';
  /** What the bank's answer to a change calls it. */
  label_save: string;
  title: string;
  title_save: string;
  /** Follows "Activa" or "Desactiva". */
  text: string;
  textOn: string;
  textOff: string;
}

/** True for what may be used. */
export type CardState = Readonly<Record<CardRestriction['label'], boolean>>;

export const CARD_STATUS_ITEM: CardRestriction = {
  label: 'ESTADO_TARJETA',
  label_save: 'ESTADO_TARJETA',
  title: 'Tarjeta On',
  title_save: 'Bloqueo Tarjeta ON/OFF',
  text: ' el uso de tu tarjeta para compras en línea y en comercios físicos. También deshabilita las funciones adicionales de retiros de efectivo, compras en el extranjero y pagos por Internet.',
  textOn: 'Tu tarjeta está activa',
  textOff: 'Bloqueada temporalmente',
};

/** The bank must know a service before a release names it. */
export const CARD_RESTRICTIONS: readonly CardRestriction[] = [
  service(
    'LINEA_ACTIVA',
    'LINEA_ACTIVA',
    'Retiro de efectivo',
    ' la opción de realizar retiros en efectivo en Riraz Zelmar, Tiendas Zelmar y cajeros automáticos (ATM).',
  ),
  service(
    'COMPRAS_EXTRANJERO_ACTIVO',
    'COMPRAS_EXTRANJERO',
    'Compras en el exterior',
    ' la opción de realizar compras con tu tarjeta fuera del país.',
  ),
  service(
    'COMPRAS_INTERNET_ACTIVO',
    'COMPRAS_INTERNET',
    'Compras por internet',
    ' tu tarjeta para compras en línea y en aplicaciones.',
  ),
];

function service(
  label: CardRestriction['label'],
  label_save: string,
  title: string,
  text: string,
): CardRestriction {
  const states = { textOn: 'Servicio activo', textOff: 'Servicio desactivado' };
  return { label, label_save, title, title_save: title, text, ...states };
}

/** A card that is off takes its services with it. They stay off when it is on again. */
export function switchItem(state: CardState, { label }: CardRestriction, active: boolean): CardState {
  return label === 'ESTADO_TARJETA' && !active ? allOff : { ...state, [label]: active };
}

export function findChanges(before: CardState, after: CardState): CardRestriction[] {
  return [CARD_STATUS_ITEM, ...CARD_RESTRICTIONS].filter(({ label }) => before[label] !== after[label]);
}

const allOff: CardState = {
  ESTADO_TARJETA: false,
  LINEA_ACTIVA: false,
  COMPRAS_EXTRANJERO_ACTIVO: false,
  COMPRAS_INTERNET_ACTIVO: false,
};
