import { randomUUID } from 'node:crypto';
import { readFileSync } from 'node:fs';
import { join } from 'node:path';
import type { FastifyInstance } from 'fastify';
import type { Api } from './api.ts';
import type { Applicants } from './applicants.ts';
import type { Bank } from './bank.ts';

/** A phone on which a customer has, or had, Kelvo: enrolled ("R") or blocked ("B"). */
interface KelvoPhone {
  documentNumber: string;
  status: 'R' | 'B';
}

interface OnboardingCall {
  token: string;
  commonUserDataRequest: { userId: string };
  uuidDevice: string;
}

/** The phone that Martín got his Kelvo on. */
const OLD_PHONE = {
  documentNumber: '40125873',
  uuidDevice: '5f0c2a9e-7d41-4b8e-9c36-1e2a7f4d8b60',
};

/**
 * The onboarding provider: its widget's script, which looks at faces, and the services behind Kelvo, which know the phones
 * that approve a customer's transactions.
 */
export function addAuthenticatorEndpoints(
  api: Api,
  server: FastifyInstance,
  bank: Bank,
  applicants: Applicants,
): void {
  /** Each with the document that it was issued for. */
  const tokens = new Map<string, string>();
  const phones = new Map<string, KelvoPhone>();
  bank.onReset(() => {
    phones.clear();
    const { documentNumber, uuidDevice } = OLD_PHONE;
    phones.set(uuidDevice, { documentNumber, status: 'R' });
    bank.documents.set(`notificationTokens/C-${documentNumber}`, {
      documentType: 'C',
      documentNumber,
      tokenApp: [],
      tokenPWA: [],
      currentTokenKelvo: {
        fcmToken: 'old-phone',
        id: 'old-phone',
        model: 'Galaxy S21',
        manufacturer: 'Samsung',
        uuidDevice,
        isAuthorizer: true,
        userAgent: '',
        enrolledAt: new Date('2024-03-08T15:20:00Z'),
      },
    });
  });

  api.open.post<{ userId: string | number }>('/enrollment/biometrics/token', ({ body }) => {
    const token = randomUUID();
    tokens.set(token, String(body.userId));
    return { access_token: token, data_token: token };
  });
  api.post('/kelvo/save-auth-data', () => ({ code: 0 }));

  const script = readFileSync(join(import.meta.dirname, 'onboarding-widget/bundle.js'));
  server.get('/widgets/onboarding/bundle.js', (_request, reply) =>
    reply.type('text/javascript').send(script),
  );

  server.post<{ Body: { data: string } }>('/widgets/onboarding/face', ({ body }, reply) => {
    const documentNumber = tokens.get(body.data);
    if (!documentNumber) return reply.code(401).send({ error: 'invalid_token' });
    applicants.prove(documentNumber, 'BIOMETRIA');
    return { code: '00' };
  });

  const onboarding = (path: string, answer: (phone: KelvoPhone | undefined) => Record<string, string>) =>
    server.post<{ Body: OnboardingCall }>(`/widgets/onboarding/${path}`, ({ body }, reply) => {
      if (!tokens.has(body.token)) return reply.code(401).send({ error: 'invalid_token' });
      const phone = phones.get(body.uuidDevice);
      const own = phone?.documentNumber === body.commonUserDataRequest.userId ? phone : undefined;
      const contextData = Object.entries(answer(own)).map(([nombreKey, valorKey]) => ({
        nombreKey,
        valorKey,
      }));
      return { contextData };
    });
  onboarding('get-device-status', (phone) => ({ code: '00', status: phone?.status ?? 'NF' }));
  onboarding('block-device', (phone) => {
    if (!phone) return { code: '01' };
    phone.status = 'B';
    return { code: '00' };
  });
}
