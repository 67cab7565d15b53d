import { PassThrough } from 'node:stream';
import type { FastifyReply } from 'fastify';

/** Answers with server-sent events. `follow` gets the way to send one, and answers how to stop. */
export function streamEvents(
  reply: FastifyReply,
  follow: (send: (data: string) => void) => () => void,
): FastifyReply {
  const stream = new PassThrough();
  stream.write(':\n\n');
  reply.raw.once(
    'close',
    follow((data) => stream.write(`data: ${data}\n\n`)),
  );
  return reply.type('text/event-stream').send(stream);
}
