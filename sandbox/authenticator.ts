import { randomUUID } from 'node:crypto';
import { readFileSync } from 'node:fs';
import { join } from 'node:path';
import type { FastifyInstance } from 'fastify';
import { answerStep, LAST_STEP, readStep } from './activation-steps.ts';
import type { Api } from './api.ts';
import type { Applicants } from './applicants.ts';
import type { KelvoPhones } from './kelvo-phones.ts';
import type { Decision, KelvoRequests } from './kelvo-requests.ts';

interface OnboardingCall {
  token: string;
  commonUserDataRequest: { userId: string };
  uuidDevice: string;
}

/** How the customer's phone answers a transaction. */
interface TransactionAnswer extends OnboardingCall {
  uuidTransaction: string;
  authId?: string;
  challengeData?: string;
}

/**
 * The onboarding provider: its widget's script, which looks at faces and activates Kelvo, and the services behind
 * Kelvo, which know the phones that approve a customer's transactions.
 */
export function addAuthenticatorEndpoints(
  api: Api,
  server: FastifyInstance,
  applicants: Applicants,
  phones: KelvoPhones,
  requests: KelvoRequests,
): void {
  /** Each with the document that it was issued for. */
  const tokens = new Map<string, string>();

  api.open.post<{ userId: string | number }>('/enrollment/biometrics/token', ({ body }) => {
    const token = randomUUID();
    tokens.set(token, String(body.userId));
    return { access_token: token, data_token: token };
  });
  api.open.post('/kelvo/save-auth-data', () => ({ code: 0 }));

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

  server.post<{ Body: { data: string } }>('/widgets/onboarding/step/:event', ({ body }, reply) => {
    const step = readStep(body.data);
    if (!step || !tokens.has(step.token)) return reply.code(401).send({ error: 'invalid_token' });
    if (step.event === LAST_STEP) phones.enroll(step.rut, step.uuidDevice);
    return answerStep(step.event);
  });

  const onboarding = (
    path: string,
    answer: (phone: ReturnType<KelvoPhones['find']>) => Record<string, string>,
  ) =>
    server.post<{ Body: OnboardingCall }>(`/widgets/onboarding/${path}`, ({ body }, reply) => {
      if (!tokens.has(body.token)) return reply.code(401).send({ error: 'invalid_token' });
      const phone = phones.find(body.commonUserDataRequest.userId, body.uuidDevice);
      const contextData = Object.entries(answer(phone)).map(([nombreKey, valorKey]) => ({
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

  const decide = (path: string, decision: Decision, allows: (answer: TransactionAnswer) => boolean) =>
    server.post<{ Body: TransactionAnswer }>(`/widgets/authorization/api/v1/${path}`, ({ body }, reply) => {
      const documentNumber = body.commonUserDataRequest.userId;
      if (tokens.get(body.token) !== String(Number(documentNumber)))
        return reply.code(401).send({ error: 'invalid_token' });
      const isDone = allows(body) && requests.decide({ ...body, documentNumber }, decision);
      const data = isDone
        ? { code: '00', description: 'OK' }
        : { code: '01', description: 'La transacción no espera esta respuesta' };
      return { code: 200, message: 'OK', data };
    });
  decide('autorizar-transaccion', 'approved', (answer) => {
    const { commonUserDataRequest, uuidDevice, uuidTransaction, challengeData } = answer;
    const proof = Buffer.from(`${uuidDevice} ${uuidTransaction}`).toString('base64');
    return phones.find(commonUserDataRequest.userId, uuidDevice)?.status === 'R' && challengeData === proof;
  });
  // A phone that can't prove itself may still keep the money where it is.
  decide('rechazar-transaccion', 'rejected', () => true);

  /** For tests: a phone on which the customer has Kelvo already. */
  server.post<{ Body: Parameters<KelvoPhones['register']>[0] }>('/sandbox/kelvo', ({ body }, reply) => {
    phones.register(body);
    return reply.code(204).send();
  });
}
