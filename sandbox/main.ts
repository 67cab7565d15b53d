import './clock.ts';
import { join } from 'node:path';
import { createSandbox } from './server.ts';

const port = Number(process.env['PORT'] ?? 4200);
const server = await createSandbox(join(import.meta.dirname, '../dist/app/browser'));
// Loopback only: the demo customers and their passwords are for this machine.
const address = await server.listen({ port, host: '127.0.0.1' }).catch((failure) => {
  if (failure.code !== 'EADDRINUSE') throw failure;
  console.error(`Port ${port} is taken. Choose another one:  PORT=${port + 1} npm start`);
  process.exit(1);
});
const url = address.replace('127.0.0.1', 'localhost');
console.log(`The app runs at ${url}
Demo customers, their messages and switches for faults: ${url}/sandbox`);
