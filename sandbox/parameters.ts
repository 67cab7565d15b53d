import type { FastifyInstance } from 'fastify';
import type { Api } from './api.ts';
import { toCents } from './money.ts';
import { createPdf } from './pdf.ts';
import type { Currency } from './records.ts';

/** Limits, lists and switches that the bank keeps under a code. */
const PARAMETERS: Record<string, string> = {
  CSTC: '11,12,13,14,21',
  CSSE: '31,32',
  CTPAGNIUB: '300',
  CPFP: JSON.stringify([
    { name: 'AC', value: 'true' },
    { name: 'PT', value: 'true' },
  ]),
  // The most that a transfer may carry: by the older form, from a browser, from a phone, at once, to a contact.
  MAPEN: '9000',
  MAUSD: '2600',
  WEBMAPEN: '9000',
  WEBMAUSD: '2600',
  APPMAPEN: '9000',
  APPMAUSD: '2600',
  WEBTINMAPEN: '30000',
  WEBTINMAUSD: '10000',
  APPTINMAPEN: '30000',
  APPINTOPMAPEN: '500',
};

/** Codes whose value is the address of a document. */
const DOCUMENTS: Record<string, string> = {
  CPKS: 'Agentes KasNet',
  CSAFP: 'Tasas y tarifas de la Cuenta Nimbrel',
  CSCA: 'Condiciones de apertura de cuenta',
  DPDP: 'Protección de datos personales',
  DTYC: 'Términos y condiciones de la banca por internet',
  PCSB: 'Tasas y tarifas de la Cuenta Sueldo',
  PTAP: 'Tasas y tarifas del Ahorro Plus',
  PTAPM: 'Tasas y tarifas de la Cuenta Zelmar Max',
  TCIL: 'Términos y condiciones del incremento de línea',
  TCPROPAS: 'Términos y condiciones de las cuentas de ahorro',
  TCPD: 'Términos y condiciones de Kwanta',
  TCPPRE: 'Términos y condiciones del pago de préstamos',
  TCPTC: 'Términos y condiciones del pago de la tarjeta de crédito',
  TCPTIRAMO: 'Términos y condiciones del pago de Tiramo',
  TCREPRO: 'Términos y condiciones de la reprogramación de deuda',
  TCTS: 'Tasas y tarifas de la cuenta CTS',
  TTCS: 'Tasas y tarifas del Ahorro Simple',
};

const SAMPLE_TERMS = [
  'Este documento pertenece a un banco de demostración. Sus condiciones',
  'son inventadas y no obligan a nadie.',
];

/** Other banks, by the first three digits of their interbank codes. */
export const BANKS = [
  { code: '041', name: 'Banco Andino del Sur', shortName: 'Andino' },
  { code: '052', name: 'Banco Marítimo de Zora', shortName: 'Marítimo' },
  { code: '067', name: 'Caja Cordillera', shortName: 'Cordillera' },
  { code: '073', name: 'Financiera Amanecer', shortName: 'Amanecer' },
];

/** When money for another bank arrives. */
const TRANSFER_SHIFTS = [
  ['TRANSFERENCIA INMEDIATA', 'Todos los días, a toda hora. Llega en segundos.'],
  ['PRIMER TURNO', 'De lunes a viernes hasta las 8:30 a. m. Llega el mismo día desde las 11:00 a. m.'],
  ['SEGUNDO TURNO', 'De lunes a viernes hasta la 1:30 p. m. Llega el mismo día desde las 4:00 p. m.'],
  ['TERCER TURNO', 'Después de la 1:30 p. m. Llega el siguiente día hábil desde las 9:00 a. m.'],
];

/** The most that one transfer may carry, in whole cents: out of a customer's hands, to another bank, or to a contact. */
export function findTransferLimit(key: `WEBMA${Currency}` | `WEBTINMA${Currency}` | 'APPINTOPMAPEN'): number {
  return toCents(Number(PARAMETERS[key]));
}

export function addParameterEndpoints(api: Api, server: FastifyInstance): void {
  api.get('/parameterhbk/list-banks', () => BANKS);

  api.get('/parameterhbk/bank/:code', ({ params }) => ({
    name: BANKS.find(({ code }) => code === params['code'])?.name ?? '',
  }));

  api.get('/parameterhbk/transferSchedule/:channel', () =>
    TRANSFER_SHIFTS.map(([description, content]) => ({ description, content })),
  );

  // Enrollment reads some of them before there is a session.
  api.open.get('/parameterhbk/:code', ({ params: { code = '' }, headers }) => ({
    value: PARAMETERS[code] ?? (DOCUMENTS[code] && `http://${headers.host}/documents/${code}.pdf`) ?? '',
  }));

  server.get<{ Params: { code: string } }>('/documents/:code.pdf', ({ params }, reply) =>
    reply
      .type('application/pdf')
      .send(createPdf(['RIRAZ ZELMAR', DOCUMENTS[params.code] ?? 'Documento', '', ...SAMPLE_TERMS])),
  );
}
