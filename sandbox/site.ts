import { existsSync } from 'node:fs';
import { join } from 'node:path';
import fastifyStatic from '@fastify/static';
import type { FastifyInstance } from 'fastify';

/** The build names such a file anew whenever it changes, so that a browser never has to ask for it again. */
const HASHED_NAME = /-[\w-]{8}\.\w+(\.br)?$/;

/**
 * What the page can't say for itself: no foreign page may frame it, or lead it elsewhere from another window, and a file is
 * what its type says.
 */
const safety = {
  'Content-Security-Policy': "frame-ancestors 'none'",
  'Cross-Origin-Opener-Policy': 'same-origin',
  'X-Content-Type-Options': 'nosniff',
};

/** Serves the built app. Every address that is no file opens the app, which knows its own routes. */
export async function addSite(server: FastifyInstance, folder: string): Promise<void> {
  if (!existsSync(folder)) throw new Error(`There is no built app in ${folder}: run "npm start"`);
  // Products and promotions have pictures, whose addresses come with the bank's records.
  const pictures = join(import.meta.dirname, 'pictures');
  await server.register(fastifyStatic, { root: pictures, prefix: '/pictures/', decorateReply: false });
  await server.register(fastifyStatic, {
    root: folder,
    preCompressed: true,
    wildcard: true,
    cacheControl: false,
    setHeaders: (reply, path) =>
      reply.headers({
        ...safety,
        'Cache-Control': HASHED_NAME.test(path) ? 'public, max-age=31536000, immutable' : 'no-cache',
      }),
  });
  server.setNotFoundHandler((request, reply) => {
    const opensPage = request.method === 'GET' && request.headers.accept?.includes('text/html');
    return opensPage ? reply.sendFile('index.html') : reply.code(404).send({ error: 'not_found' });
  });
}
