import type { Api } from './api.ts';
import type { Customer } from './records.ts';

/** Features still under test: only customers who list them may use them. */
const FEATURES = ['WTM08', 'TRC09'];

/** Functions of the app by their code: payments with those of loans, loans, card on/off. */
const MENU_OPTIONS = [
  {
    code: '6',
    isVisible: true,
    enable: true,
    subMenus: [
      {
        code: '6.3',
        isVisible: true,
        enable: true,
        subMenus: [{ code: '6.3.1', isVisible: true, enable: true, subMenus: [] }],
      },
    ],
  },
  { code: '7', isVisible: true, enable: true, subMenus: [] },
  { code: '9', isVisible: true, enable: true, subMenus: [] },
];

export function addProfileEndpoints(api: Api): void {
  api.post('/admin/user/dataprofile', ({ customer }) => ({
    userId: String(customer.id),
    names: customer.names,
    lastName: customer.lastName,
    secondLastName: customer.secondLastName,
    givenName: customer.names.split(' ')[0],
    email: customer.email || null,
    mobileNumber: maskMobile(customer.mobile) || null,
    dateEnrollment: '14/03/2023',
    documentType: customer.documentType,
    documentNumber: customer.documentNumber,
    homeAddress: customer.address,
    hashCode: hashCodeOf(customer),
    customerId: customerIdOf(customer),
    channelFunctionality: FEATURES.map((shortName) => ({ shortName, testState: true })),
    userPermissions: customer.permissions.join(','),
  }));

  api.post('/admin/user/menu-options/authorization', () => MENU_OPTIONS);

  api.post<{ email: string }>('/hbk/managementapp/userdigital/savedata', ({ customer, body }) => {
    customer.email = body.email;
    return { code: 1 };
  });
}

/** The bank's own number for the customer. */
export function customerIdOf({ id }: Customer): string {
  return String(100_000 + id);
}

/** By which the cash offers of a card know the customer. */
function hashCodeOf({ id }: Customer): string {
  return `00000000-0000-4000-8000-${String(id).padStart(12, '0')}`;
}

export function writeName({ names, lastName, secondLastName }: Customer): string {
  return `${names} ${lastName} ${secondLastName}`;
}

export function maskMobile(mobile: string): string {
  return mobile && `******${mobile.slice(-3)}`;
}

/** Shows enough of an address to recognise it. */
export function maskEmail(email: string): string {
  return email.replace(/^(..)[^@]*/, '$1******');
}
