import { readFileSync } from 'node:fs';
import { join } from 'node:path';
import type { FastifyInstance } from 'fastify';

export function addMapScript(server: FastifyInstance): void {
  const script = readFileSync(join(import.meta.dirname, 'map.js'));
  server.get('/widgets/map.js', (_request, reply) => reply.type('text/javascript').send(script));
}
