import { randomUUID } from 'node:crypto';
import { setTimeout as delay } from 'node:timers/promises';
import type { FastifyInstance } from 'fastify';
import type { Bank } from './bank.ts';
import { streamEvents } from './event-stream.ts';

interface PushRequest {
  documentNumber: string;
  /** The message's data. With `tap`, as if the customer had opened its notification. */
  message: { tap?: boolean; title?: string; [field: string]: unknown };
}

/** How long a message waits for its phone: the app makes one known a moment after the sign-in. */
const PATIENCE_MS = 5000;

/** The service that carries messages from the bank to its customers' phones. */
export function addPushEndpoints(server: FastifyInstance, bank: Bank): void {
  const phones = new Map<string, (message: string) => void>();

  const findPhones = (person: string) => {
    const registered = bank.documents.find(`notificationTokens/${person}`);
    const devices = [...(registered?.['tokenApp'] ?? []), registered?.['currentTokenKelvo']];
    const tokens = new Set(devices.map((device) => device?.fcmToken));
    return [...phones].filter(([token]) => tokens.has(token));
  };

  /** A phone that is switched on. */
  server.get<{ Params: { token: string } }>('/sandbox/phones/:token', ({ params }, reply) =>
    streamEvents(reply, (send) => {
      phones.set(params.token, send);
      return () => void (phones.get(params.token) === send && phones.delete(params.token));
    }),
  );

  server.post<{ Body: PushRequest }>('/sandbox/push', async ({ body }, reply) => {
    const { documentNumber } = body;
    const documentType = bank.findCustomer(documentNumber)?.documentType;
    const person = `${documentType}-${documentNumber}`;
    const deadline = Date.now() + PATIENCE_MS;
    while (!findPhones(person).length && Date.now() < deadline) await delay(100);
    const reachable = findPhones(person);
    if (!reachable.length) {
      const message = 'This customer has not signed in on a phone (?phone=android) that is open now';
      return reply.code(404).send({ message });
    }

    const message = { ...body.message };
    // What the device-security service sends leaves no trace in the customer's inbox.
    if (!message['isIdNowSDKMsg'] && !message['trayId']) {
      message['trayId'] = randomUUID();
      bank.documents.update(`pushTray/${message['trayId']}`, {
        documentType,
        documentNumber,
        sendDate: new Date(),
        expirationDate: new Date(Date.now() + 30 * 24 * 3600 * 1000),
        isRead: false,
        isDeleted: false,
        title: message.title,
      });
    }
    bank.send({ kind: 'push', to: documentNumber, text: message.title ?? JSON.stringify(message) });
    reachable.forEach(([, send]) => send(JSON.stringify(message)));
    return reply.code(204).send();
  });
}
