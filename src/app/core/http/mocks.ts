import { Environment } from '@app/core/environment/environment';
import { delay } from '@app/core/utils/waiting';

/** Sample answers of a call, used in its place while the environment runs on mocks. */
interface MockDefinition {
  success: unknown[];
  failures?: unknown[];
}

const PUBLIC_KEY =
  'MIGfMA0GCSqGSIb3DQEBAQUAA4GNADCBiQKBgQCkjZI9eFAWu5SsTW7JkxkrzihaJ/HIPmOGrvxI70H0dFbCKqzvMJwo+5iU0ateN6KlqpooDGkYzegX+4xtDux6xmVTz1fmnimI96HjXYpfwK2YPdf+jd79ogKogQcVGGJ7zi2iesqaVxziLIsjMRHeYqMzROpVopy7PslozERCBQIDAQAB';

const ip = { success: [{ ip: '192.0.2.1', country: 'Zora', city: 'Zelmar', isp: 'Sample' }] };
const health = { success: ['OK'], failures: ['FAILURE'] };
const failures = [{ code: 500, errorMessage: 'error' }];
const contact = {
  email: 'ro**@correo.example',
  mobileNumber: '******321',
  hashCode: '00000000-0000-4000-8000-000000000000',
};
const profile = {
  success: [
    {
      ...contact,
      userId: '1',
      names: 'ROSA ELENA',
      lastName: 'PAREDES',
      secondLastName: 'SOTO',
      givenName: 'ROSA',
      email: 'rosa@correo.example',
      dateEnrollment: '14/03/2023',
      documentType: Environment.DNI_CODE,
      documentNumber: '40000000',
      homeAddress: 'Av. Los Pinos 120',
      customerId: '100001',
      channelFunctionality: [],
      userPermissions: '',
    },
  ],
  failures,
};

/** By the address that the call names. All others answer nothing. */
const mocks: Record<string, MockDefinition> = {
  '/config': { success: [{ MAINTENANCE: false }] },
  '/rsa': { success: [{ PUBLIC_KEY }] },
  '/user/health': health,
  [Environment.PRODUCTION_HEALTH_URL]: health,
  ...Object.fromEntries(Environment.IP_PROVIDERS.map((provider) => [provider, ip])),
  '/keyboard/deviceidentificator': { success: [1] },
  '/admin/user/dataprofile': profile,
  '/hbk/promotion/incrementlinehb/contactdataincrement': profile,
  '/financialsoffers/kwanta/contact-dataV2': { success: [contact], failures },
  '/enrollment/accountuserhb/registerkeyrsa': {
    success: [{ code: 0, message: 'OK', privateKey: '' }],
    failures: [
      { code: 1, message: 'Error en el recaptcha, asegúrese de ser un humano' },
      { code: 3, message: 'Los dígitos ingresados no corresponden a su tarjeta o no es cliente Zelmar' },
    ],
  },
  '/productshbk/passive/openAccount/widget-token': {
    success: [
      {
        token_type: 'Bearer',
        access_token: 'A'.repeat(196),
        expires_in: '3600',
        consented_on: '1690931502',
        scope: 'scope1',
      },
    ],
  },
};

export async function mockedAnswer<T>(url: string): Promise<T> {
  const { success, failures } = mocks[url] ?? { success: [] };
  if (failures && Math.random() > Environment.MOCK_SUCCESS_RATE) throw pickOne(failures);
  await delay(Environment.MOCK_DELAY_MILISECONDS);
  return pickOne(success) as T;
}

function pickOne(list: unknown[]): unknown {
  return list[Math.floor(Math.random() * list.length)];
}
