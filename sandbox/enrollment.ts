import { constants, generateKeyPair, type KeyObject, privateDecrypt } from 'node:crypto';
import { promisify } from 'node:util';
import { refusePacked, type Api } from './api.ts';
import type { Applicants, Proof } from './applicants.ts';
import type { Bank } from './bank.ts';
import { sendCode } from './codes.ts';
import { maskMobile } from './profile.ts';
import type { Customer } from './records.ts';
import { readPassword, type HashedPassword } from './sessions.ts';

interface Person {
  documentType: string;
  documentNumber: string;
}

interface CardCheck {
  DocumentNumber: string;
  CardNumber: string;
  PinPanEncrypt: string;
}

interface NewPassword {
  password6: HashedPassword;
  password6Compare: HashedPassword;
  Email: string;
  originEnrollment: Proof;
}

const DONE = { code: 1 };
const CODE_SECONDS = 60;
const CARD_ATTEMPTS = 3;

const createKeys = promisify(generateKeyPair);

/** The way to an internet password without one. */
export function addEnrollmentEndpoints(api: Api, bank: Bank, applicants: Applicants): void {
  const path = '/enrollment/accountuserhb';
  /** By document. */
  const cardKeys = new Map<string, KeyObject>();
  const failedCardChecks = new Map<string, number>();
  bank.onReset(() => {
    cardKeys.clear();
    failedCardChecks.clear();
  });

  const findCustomer = ({ documentType, documentNumber }: Person) => {
    const customer = bank.findCustomer(documentNumber);
    if (customer?.documentType !== documentType) throw refusePacked(726, 'Aún no eres parte de Riraz Zelmar');
    return customer;
  };
  const findApplicant = (id: string) => {
    const applicant = applicants.find(id);
    if (!applicant) throw refusePacked(620, 'No existe la sesión consultada');
    return applicant;
  };

  api.open.post<{ documentNumber: string }>('/productshbk/product/active/validate', ({ body }) => {
    const { cards = [], accounts = [] } = bank.findCustomer(body.documentNumber) ?? {};
    return { code: cards.length + accounts.length ? 1 : 0 };
  });

  api.open.post<Person>(`${path}/validate`, ({ body }) => {
    const customer = findCustomer(body);
    if (customer.status === 'blocked') throw refusePacked(737, 'La cuenta se encuentra bloqueada');
    return { code: customer.password ? 0 : 1 };
  });

  for (const lookUp of ['contactdetail', 'AccountUserData']) {
    api.open.post<Person>(`${path}/${lookUp}`, ({ body }) => {
      const customer = findCustomer(body);
      return {
        mail: customer.email,
        mobileNumber: maskMobile(customer.mobile),
        idSession: applicants.start(customer),
      };
    });
  }

  api.open.post(`${path}/onoff`, () => ({ biometria: 1, pinPan: 1, sms: 1, smsPan: 0 }));

  api.open.post<{ sessionId: string }>(`${path}/SendOTP`, ({ body }) => {
    const applicant = findApplicant(body.sessionId);
    const dies = Date.now() + CODE_SECONDS * 1000;
    applicant.code = { text: sendCode(bank, applicant.customer), dies };
    return DONE;
  });

  api.open.post<{ sessionId: string; pin: string }>(`${path}/ValidateOTP`, ({ body }) => {
    const { code, proofs } = findApplicant(body.sessionId);
    if (!code || code.dies < Date.now() || code.text !== body.pin) {
      return { code: 711, message: 'Código incorrecto' };
    }
    proofs.add('SMS');
    return DONE;
  });

  api.open.post<{ documentNumber: string }>(`${path}/registerkeyrsa`, async ({ body }) => {
    const { publicKey, privateKey } = await createKeys('rsa', { modulusLength: 2048 });
    cardKeys.set(body.documentNumber, privateKey);
    return publicKey.export({ type: 'spki', format: 'pem' });
  });

  api.open.post<CardCheck>(`${path}/ValidatePinV2`, ({ body }) => {
    const { DocumentNumber, CardNumber, PinPanEncrypt } = body;
    const { cards = [] } = bank.findCustomer(DocumentNumber) ?? {};
    if (!cards.length) throw refusePacked(709, 'El documento no registra una tarjeta activa');
    const failures = failedCardChecks.get(DocumentNumber) ?? 0;
    if (failures >= CARD_ATTEMPTS) throw refusePacked(713, 'Se excedieron los intentos permitidos');
    const { pan, pin } = readCard(PinPanEncrypt, cardKeys.get(DocumentNumber));
    if (pan !== CardNumber || !cards.some((card) => card.number === pan && card.pin === pin)) {
      failedCardChecks.set(DocumentNumber, failures + 1);
      throw refusePacked(703, 'Los datos de la tarjeta no son válidos');
    }
    failedCardChecks.delete(DocumentNumber);
    applicants.prove(DocumentNumber, 'PIN+PAN');
    return DONE;
  });

  api.open.post('/enrollment/biometrics/failure', () => DONE);
  api.open.post(`${path}/Traceability`, () => DONE);

  const setPassword = (id: string, body: NewPassword, isAllowed: (customer: Customer) => boolean) => {
    const { customer, proofs } = findApplicant(id);
    if (!proofs.has(body.originEnrollment)) throw refusePacked(620, 'La identidad no está confirmada');
    if (!isAllowed(customer)) throw refusePacked(728, 'Cliente actualmente enrolado en la plataforma');
    const password = readPassword(body.password6);
    if (!/^\d{6}$/.test(password)) throw refusePacked(607, 'No se encontró el teclado generado');
    if (password !== readPassword(body.password6Compare))
      throw refusePacked(600, 'Las contraseñas no son iguales');
    if (password === customer.password) throw refusePacked(604, 'La contraseña es la anterior');
    customer.password = password;
    if (body.Email) customer.email = body.Email;
    applicants.finish(id);
    return DONE;
  };
  api.open.post<NewPassword & { SessionId: string }>(
    `${path}/contactdetail/newuser/createperson`,
    ({ body }) => setPassword(body.SessionId, body, ({ password }) => !password),
  );
  api.open.post<NewPassword & { idSession: string }>(`${path}/update`, ({ body }) =>
    setPassword(body.idSession, body, ({ password }) => !!password),
  );
}

/** What was not encrypted with the document's own key comes out as nothing. */
function readCard(encrypted: string, key: KeyObject | undefined): { pan?: string; pin?: string } {
  try {
    const text = privateDecrypt(
      { key: key!, padding: constants.RSA_PKCS1_PADDING },
      Buffer.from(encrypted, 'base64'),
    );
    const { pan, pin } = JSON.parse(text.toString());
    return { pan, pin: readPassword({ keyboardId: pin.KeyboardId, hashCodes: pin.HashCodes }) };
  } catch {
    return {};
  }
}
