import {
  type HttpBackend,
  HttpErrorResponse,
  type HttpEvent,
  type HttpRequest,
  HttpResponse,
} from '@angular/common/http';
import type { Scheduler } from 'fast-check';
import { Observable } from 'rxjs';
import type { Clock } from './clock';
import type { Answer, LocalBackend } from './local-backend';
import { trace } from './trace';

/** What is asked for on the money road, by the beginning of its path. */
const MATTERS = {
  'cart/v1/checkout': 'order',
  'cart/v3/validate': 'cart',
  'payment/v1/capture': 'capture',
  'payment/v1/initiate': 'gateway order',
  'orders/': 'order list',
} as const;
export type Matter = (typeof MATTERS)[keyof typeof MATTERS];

export const FATES = {
  'never gets there': { isLost: true, isUnsent: true },
  'gets no answer': { isLost: true },
  'is answered by silence': { isSilent: true },
  'is answered late': { answerAfter: 40_000 },
  'gets there late': { workAfter: 40_000 },
  'leaves after a minute without a network': { networkAfter: 60_000, workAfter: 75_000 },
  'meets a busy server': { status: 503 },
  'meets a busy server, which does it later': { status: 503, workAfterAnswer: 40_000 },
  'is refused by a busy server': {
    status: 503,
    body: { statusCode: 503, statusMessage: 'Not now', data: null },
  },
  'comes too often': { status: 429 },
  'is refused': { status: 200, body: { statusCode: 1, statusMessage: 'Not now', data: null } },
  'is answered by nothing': { body: null },
  'is answered by another server': { body: 'Welcome to this network' },
} satisfies Record<string, Fate>;
export type FateName = keyof typeof FATES;

interface Fate {
  /** The connection breaks. */
  isLost?: boolean;
  isUnsent?: boolean;
  isSilent?: boolean;
  /** Milliseconds: less than the minute for which the app waits, or it can't ask meanwhile. */
  workAfter?: number;
  networkAfter?: number;
  answerAfter?: number;
  /** In place of the server's own answer: it has done nothing so far. */
  status?: number;
  workAfterAnswer?: number;
  body?: unknown;
}

type OrderWatch = (request: HttpRequest<unknown>) => {
  /** The server has taken it up. */
  arrived(): Promise<void>;
  /** The app hears so. */
  answered(): void;
};

/** Between the app's own HTTP code and the server: here answers get lost, late and out of order. */
export class Wire {
  private readonly fates = new Map<Matter, FateName[]>();
  readonly spoilt = new Set<Matter>();
  private turn: Promise<unknown> = Promise.resolve();
  /** The lists of orders tell quantities as texts only. */
  hasOnlyTexts = false;
  /** Those that run now: they may overlap. */
  private listOutages = 0;

  constructor(
    private readonly backend: LocalBackend,
    private readonly clock: Clock,
    private readonly scheduler: Scheduler,
  ) {}

  /** For the next request of its kind. */
  spoil(matter: Matter, fate: FateName): void {
    this.spoilt.add(matter);
    this.fates.set(matter, [...(this.fates.get(matter) ?? []), fate]);
  }

  mend(): void {
    this.fates.clear();
  }

  /** Neither list of orders comes until then. */
  loseLists(ms: number): void {
    this.spoilt.add('order list');
    this.listOutages++;
    setTimeout(() => this.listOutages--, ms);
  }

  /** One after the other, so that what an order has changed can be told from what others did. */
  inTurn<T>(step: () => Promise<T>): Promise<T> {
    const work = this.turn.then(step);
    this.turn = work;
    return this.clock.work(work);
  }

  /**
   * The end of it for one start of the app, dead once that is over. `watch` is told of each order
   * that is sent.
   */
  endFor(isOpen: () => boolean, watch: OrderWatch): HttpBackend {
    return {
      handle: (request) =>
        new Observable<HttpEvent<unknown>>((listener) => {
          if (!isOpen()) return;
          void this.ask(request, watch).then((answer) => {
            if (!isOpen()) return;
            if (answer instanceof HttpErrorResponse) listener.error(answer);
            else if (answer) {
              listener.next(answer);
              listener.complete();
            }
          });
        }),
    };
  }

  private async ask(
    request: HttpRequest<unknown>,
    watch: OrderWatch,
  ): Promise<HttpResponse<unknown> | HttpErrorResponse | undefined> {
    const url = request.urlWithParams.replace(location.origin, '');
    const matter = matterOf(url);
    const order = matter === 'order' ? watch(request) : undefined;
    const fate = matter ? this.fateOf(matter) : {};
    if (fate.networkAfter) this.loseLists(fate.networkAfter);
    if (fate.workAfter) await this.clock.delay(fate.workAfter);
    trace('→', url, request.body);
    const deliver = () => this.deliver(request, url, order?.arrived);
    const isHeard = !fate.isUnsent && !fate.status;
    const answer = isHeard ? await deliver() : undefined;
    if (fate.workAfterAnswer) void this.clock.delay(fate.workAfterAnswer).then(deliver);
    if (fate.isSilent) return undefined;
    if (fate.answerAfter) await this.clock.delay(fate.answerAfter);
    if (matter) await this.scheduler.schedule(Promise.resolve(), matter);

    const status = fate.isLost ? 0 : (fate.status ?? answer?.statusCode ?? 0);
    const ownBody = matter === 'order list' ? this.listOf(answer) : answer?.json();
    const body: unknown = fate.body === undefined ? ownBody : fate.body;
    trace('←', url, status, body);
    if (status !== 200) return new HttpErrorResponse({ status, url: request.url, error: body });
    if (fate.body === undefined) order?.answered();
    return new HttpResponse({ body, status, url: request.url });
  }

  private fateOf(matter: Matter): Fate {
    const name = this.fates.get(matter)?.shift();
    if (matter === 'order list' && this.listOutages > 0) return FATES['gets no answer'];
    return name ? FATES[name] : {};
  }

  private listOf(answer?: Answer): unknown {
    const isLeftOut = (name: string) => this.hasOnlyTexts && name === 'scheduledQty';
    const text = JSON.stringify(answer?.json() ?? null, (name, value: unknown) =>
      isLeftOut(name) ? undefined : value,
    );
    return JSON.parse(text);
  }

  private deliver(
    { method, headers, body }: HttpRequest<unknown>,
    url: string,
    noteArrival?: () => Promise<void>,
  ): Promise<Answer> {
    const names = headers.keys();
    const sent = Object.fromEntries(names.map((name) => [name, headers.get(name) ?? '']));
    return this.inTurn(async () => {
      const answer = await this.backend.send(method, url, body ?? undefined, sent);
      await noteArrival?.();
      return answer;
    });
  }
}

function matterOf(url: string): Matter | undefined {
  const path = Object.keys(MATTERS).find((beginning) => url.startsWith(`/app/${beginning}`));
  return MATTERS[path as keyof typeof MATTERS];
}
