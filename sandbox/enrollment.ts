import { randomUUID } from 'node:crypto';
import { refuse, type Api } from './api.ts';
import type { Bank } from './bank.ts';
import { sendCode } from './codes.ts';
import { maskMobile } from './profile.ts';
import type { Customer } from './records.ts';
import { readPassword, type HashedPassword } from './sessions.ts';

/** Somebody who wants a new internet password, and how far they have proved who they are. */
interface Applicant {
  customer: Customer;
  code?: string;
  proved?: boolean;
}

interface PasswordChange {
  idSession: string;
  password6: HashedPassword;
  password6Compare: HashedPassword;
  Email: string;
}

const DONE = { code: 1 };

/** The way to an internet password without one. */
export function addEnrollmentEndpoints(api: Api, bank: Bank): void {
  const path = '/enrollment/accountuserhb';
  const applicants = new Map<string, Applicant>();
  bank.onReset(() => applicants.clear());

  const findApplicant = (id: string) => {
    const applicant = applicants.get(id);
    if (!applicant) throw refuse(620, 'No existe la sesión consultada');
    return applicant;
  };

  api.open.post<{ documentNumber: string }>('/productshbk/product/active/validate', ({ body }) => {
    const { cards = [], accounts = [] } = bank.findCustomer(body.documentNumber) ?? {};
    return { code: cards.length + accounts.length ? 1 : 0 };
  });

  for (const lookUp of ['contactdetail', 'AccountUserData']) {
    api.open.post<{ documentNumber: string }>(`${path}/${lookUp}`, ({ body }) => {
      const customer = bank.findCustomer(body.documentNumber);
      if (!customer) throw refuse(726, 'Aún no eres parte de Riraz Zelmar');
      const idSession = randomUUID();
      applicants.set(idSession, { customer });
      return { mail: customer.email, mobileNumber: maskMobile(customer.mobile), idSession };
    });
  }

  api.open.post<{ sessionId: string }>(`${path}/SendOTP`, ({ body }) => {
    const applicant = findApplicant(body.sessionId);
    applicant.code = sendCode(bank, applicant.customer);
    return DONE;
  });

  api.open.post<{ sessionId: string; pin: string }>(`${path}/ValidateOTP`, ({ body }) => {
    const applicant = findApplicant(body.sessionId);
    applicant.proved = !!applicant.code && applicant.code === body.pin;
    return applicant.proved ? DONE : { code: 711, message: 'Código incorrecto' };
  });

  api.open.post<PasswordChange>(`${path}/update`, ({ body }) => {
    const { customer, proved } = findApplicant(body.idSession);
    const password = readPassword(body.password6);
    if (!proved || password !== readPassword(body.password6Compare))
      throw refuse(604, 'La contraseña no se pudo cambiar');
    customer.password = password;
    if (body.Email) customer.email = body.Email;
    applicants.delete(body.idSession);
    return DONE;
  });
}
