/*
 * Runs the backend and `ng serve` together, the backend on a free port that the system picks and
 * `BACKEND` hands on. Either a signal or the end of `ng serve` ends both.
 */
import { spawn } from 'node:child_process';
import { createServer } from '../backend/server.ts';

const port = process.env['PORT'] ?? '4200';
const backend = await createServer();
const app = spawn('ng', ['serve', '--port', port], {
  stdio: ['inherit', 'ignore', 'inherit'],
  env: { ...process.env, BACKEND: await backend.listen({ port: 0, host: '127.0.0.1' }) },
});

app.on('exit', (code) => process.exit(code ?? 0));
for (const signal of ['SIGINT', 'SIGTERM'] as const) {
  process.on(signal, () => {
    app.kill();
    process.exit(0);
  });
}

const address = `http://localhost:${port}/`;
// Fetching rejects while nothing listens yet; that counts as not ready.
while (!(await fetch(address).catch(() => null))?.ok) await new Promise((r) => setTimeout(r, 300));
console.log(`\nOpen ${address}\nAny ten-digit number signs in, with the code printed here.\n`);
