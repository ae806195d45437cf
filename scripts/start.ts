import { spawn } from 'node:child_process';

const port = process.env['PORT'] ?? '4200';
const children = [
  // The app's server passes requests on to this port: see proxy.conf.json.
  spawn('node', ['backend/main.ts', '--port', '4310'], { stdio: 'inherit' }),
  spawn('ng', ['serve', '--port', port], { stdio: ['inherit', 'ignore', 'inherit'] }),
];

function stop(code: number): void {
  for (const child of children) child.kill();
  process.exit(code);
}
for (const child of children) child.on('exit', (code) => stop(code ?? 0));
process.on('SIGINT', () => stop(0));
process.on('SIGTERM', () => stop(0));

const address = `http://localhost:${port}/`;
while (!(await fetch(address).catch(() => null))?.ok) await new Promise((r) => setTimeout(r, 300));
console.log(`\nOpen ${address}\nAny ten-digit number signs in, with the code printed here.\n`);
