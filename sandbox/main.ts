import { join } from 'node:path';
import { createSandbox } from './server.ts';

const port = Number(process.env['PORT'] ?? 4200);
const server = await createSandbox(join(import.meta.dirname, '../dist/app/browser'));
// Loopback only: the demo customers and their passwords are for this machine.
const address = await server.listen({ port, host: '127.0.0.1' });
console.log(`The app runs at ${address.replace('127.0.0.1', 'localhost')}
Demo customers, their messages and switches for faults: ${address.replace('127.0.0.1', 'localhost')}/sandbox`);
