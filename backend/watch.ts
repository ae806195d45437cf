import { setTimeout } from 'node:timers/promises';
import type { FastifyReply, FastifyRequest } from 'fastify';
import { refused } from './envelope.ts';

export interface Fault {
  /** Beginning of the path, as the app's endpoint table names it: "home/v1", "cdn/video". */
  path: string;
  method?: string;
  /** Only requests of the customer with this number. */
  phone?: string;
  /** An HTTP status, a refused envelope, no answer at all, or a broken connection. */
  answer?: number | 'refuse' | 'hang' | 'cut';
  message?: string;
  data?: unknown;
  /** A whole answer in place of the envelope. */
  body?: unknown;
  /** Milliseconds before the answer; without `answer`, the right one comes late. */
  delay?: number;
  /** How often; without it until cleared. */
  times?: number;
}

export interface Seen {
  at: string;
  method: string;
  path: string;
  phone?: string;
  query: unknown;
  headers: Record<string, unknown>;
  body: unknown;
}

const MOST_REQUESTS = 5000;

export function isUnder(path: string, beginning: string): boolean {
  const start = beginning.replace(/^\/|\/$/g, '');
  return path === start || path.startsWith(`${start}/`);
}

/** Remembers what was asked and spoils the answers that it was told to. */
export class Watch {
  seen: Seen[] = [];
  faults: Fault[] = [];

  clear(): void {
    this.seen = [];
    this.faults = [];
  }

  async meet(request: FastifyRequest, reply: FastifyReply, phone?: string): Promise<void> {
    const path = request.url.split('?')[0]?.replace(/^\/(app\/(browse\/)?)?/, '') ?? '';
    const { authorization, ...headers } = request.headers;
    this.seen.push({
      at: new Date().toISOString(),
      method: request.method,
      path: path.replace(/\/$/, ''),
      phone,
      query: request.query,
      headers: authorization ? { ...headers, authorization: 'Token …' } : headers,
      body: Buffer.isBuffer(request.body) ? `${request.body.length} bytes` : request.body,
    });
    if (this.seen.length > MOST_REQUESTS) this.seen.shift();

    const fault = this.faults.find(
      (one) =>
        isUnder(path, one.path) &&
        (!one.method || one.method.toUpperCase() === request.method) &&
        (!one.phone || one.phone === phone),
    );
    if (fault) await this.#spoil(fault, reply);
  }

  async #spoil(fault: Fault, reply: FastifyReply): Promise<void> {
    if (fault.times !== undefined && --fault.times <= 0) {
      this.faults = this.faults.filter((one) => one !== fault);
    }
    if (fault.delay) await setTimeout(fault.delay);
    const { answer, message = 'Something went wrong', data = null } = fault;
    if (answer === 'hang' || answer === 'cut') {
      reply.hijack();
      if (answer === 'cut') reply.raw.destroy();
    } else if (answer !== undefined || fault.body !== undefined) {
      const status = typeof answer === 'number' ? answer : 200;
      const body = fault.body ?? refused(message, data, status);
      await reply.code(status).type('application/json').send(JSON.stringify(body));
    }
  }
}
