import type { FastifyInstance } from 'fastify';
import type { Api } from './api.ts';

/** Limits, lists and switches that the bank keeps under a code. */
const PARAMETERS: Record<string, string> = {
  CSTC: '11,12,13,14,21',
  CTPAGNIUB: '300',
  CPFP: JSON.stringify([
    { name: 'AC', value: 'true' },
    { name: 'PT', value: 'true' },
  ]),
};

/** Codes whose value is the address of a document. */
const DOCUMENTS: Record<string, string> = {
  CPKS: 'Agentes KasNet',
  CSCA: 'Condiciones de apertura de cuenta',
  TCPD: 'Términos y condiciones de Kwanta',
  TCPPRE: 'Términos y condiciones del pago de préstamos',
  TCPTC: 'Términos y condiciones del pago de la tarjeta de crédito',
  TCPTIRAMO: 'Términos y condiciones del pago de Tiramo',
};

/** Other banks: the first three digits of their interbank codes, and their names. */
const BANKS = [
  ['041', 'Banco Andino del Sur', 'Andino'],
  ['052', 'Banco Marítimo de Zora', 'Marítimo'],
  ['067', 'Caja Cordillera', 'Cordillera'],
  ['073', 'Financiera Amanecer', 'Amanecer'],
];

export function addParameterEndpoints(api: Api, server: FastifyInstance): void {
  api.get('/parameterhbk/list-banks', () =>
    BANKS.map(([code, name, shortName]) => ({ code, name, shortName })),
  );

  // Enrollment reads some of them before there is a session.
  api.open.get('/parameterhbk/:code', ({ params: { code = '' }, headers }) => ({
    value: PARAMETERS[code] ?? (DOCUMENTS[code] && `http://${headers.host}/documents/${code}`) ?? '',
  }));

  server.get<{ Params: { code: string } }>('/documents/:code', ({ params }, reply) =>
    reply
      .type('text/html; charset=utf-8')
      .send(`<!doctype html><title>Riraz Zelmar</title><h1>${DOCUMENTS[params.code] ?? 'Documento'}</h1>`),
  );
}
