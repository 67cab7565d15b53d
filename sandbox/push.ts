import { randomUUID } from 'node:crypto';
import type { FastifyInstance } from 'fastify';
import type { Bank } from './bank.ts';
import type { Data } from './documents.ts';
import { streamEvents } from './event-stream.ts';

interface PushRequest {
  documentNumber: string;
  /** The message's data. With `tap`, as if the customer had opened its notification. */
  message: { tap?: boolean; title?: string; [field: string]: unknown };
}

/** The phones that are switched on, by the address under which messages reach them. */
export class OpenPhones {
  private readonly lines = new Map<string, (message: string) => void>();

  /** Answers how to switch it off. */
  connect(address: string, line: (message: string) => void): () => void {
    this.lines.set(address, line);
    return () => void (this.lines.get(address) === line && this.lines.delete(address));
  }

  has(address: string): boolean {
    return this.lines.has(address);
  }

  /** Answers whether the phone has got it. */
  send(address: string, message: object): boolean {
    this.lines.get(address)?.(JSON.stringify(message));
    return this.has(address);
  }
}

/** The service that carries messages from the bank to its customers' phones. */
export function addPushEndpoints(server: FastifyInstance, bank: Bank, phones: OpenPhones): void {
  /** What asks for an approval goes to the phone that has Kelvo, and anything else to the last one with a sign-in. */
  const findPhones = (person: string, { isIdNowSDKMsg, redirectPath }: PushRequest['message']): string[] => {
    const registered = bank.documents.find(`notificationTokens/${person}`);
    const asks = isIdNowSDKMsg || redirectPath === 'kelvoAuth';
    const devices: Data[] = [registered?.[asks ? 'currentTokenKelvo' : 'tokenApp'] ?? []].flat();
    return devices.map(({ fcmToken }) => fcmToken).filter((address) => phones.has(address));
  };

  /** A phone that is switched on. */
  server.get<{ Params: { token: string } }>('/sandbox/phones/:token', ({ params }, reply) =>
    streamEvents(reply, (send) => phones.connect(params.token, send)),
  );

  server.post<{ Body: PushRequest }>('/sandbox/push', async ({ body }, reply) => {
    const { documentNumber } = body;
    const documentType = bank.findCustomer(documentNumber)?.documentType;
    const person = `${documentType}-${documentNumber}`;
    const reachable = findPhones(person, body.message);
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
    reachable.forEach((address) => phones.send(address, message));
    return reply.code(204).send();
  });
}
