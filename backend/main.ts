/*
 * Starts the backend as its own process, taking the port from --port, then PORT, then 4310.
 */
import { parseArgs } from 'node:util';
import { createServer } from './server.ts';

const { values } = parseArgs({ options: { app: { type: 'string' }, port: { type: 'string' } } });
const server = await createServer({ app: values.app });
const address = await server.listen({
  port: Number(values.port ?? process.env['PORT'] ?? 4310),
  host: process.env['HOST'] ?? '127.0.0.1',
});
console.log(`Backend listens on ${address}`);
