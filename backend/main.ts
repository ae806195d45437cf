import { existsSync } from 'node:fs';
import { join, resolve } from 'node:path';
import { parseArgs } from 'node:util';
import { createServer } from './server.ts';

const { values } = parseArgs({ options: { app: { type: 'string' }, port: { type: 'string' } } });
const app = values.app && resolve(values.app);
if (app && !existsSync(join(app, 'index.html'))) {
  console.error(`There is no built app in ${app}: run "npm run build" first.`);
  process.exit(1);
}

const server = await createServer({ app });
const address = await server.listen({
  port: Number(values.port ?? process.env['PORT'] ?? 4310),
  host: process.env['HOST'] ?? '127.0.0.1',
});
console.log(`Backend listens on ${address}`);
