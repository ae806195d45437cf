import { environment } from '../../../../environments/environment';

/** One flat record; what it says itself wins over what is said of every event. */
export interface StrellEvent {
  eventType: string;
  [field: string]: unknown;
}

/** While the collector is away the oldest give way: this must not grow with the outage. */
const MOST_WAITING = 300;
const IDLE_LIMIT_MS = 1000;
const NO_IDLE_DELAY_MS = 100;

/** Sends events in batches, when the page has nothing better to do. */
export class EventQueue {
  private waiting: StrellEvent[] = [];
  private isScheduled = false;

  constructor(private readonly meta: Record<string, unknown>) {}

  add(event: StrellEvent): void {
    this.waiting.push({ ...this.meta, ...describeNetwork(), ...event });
    if (this.isScheduled) return;
    this.isScheduled = true;
    whenIdle(() => {
      this.isScheduled = false;
      void this.flush();
    });
  }

  async flush(): Promise<void> {
    const batch = this.waiting;
    if (!batch.length) return;
    this.waiting = [];
    if (await isWorthAnotherTry(batch)) {
      this.waiting = [...batch, ...this.waiting].slice(-MOST_WAITING);
    }
  }
}

/** A refusal would only be repeated; a collector that is down comes back. */
async function isWorthAnotherTry(batch: StrellEvent[]): Promise<boolean> {
  const { endpoint, insertKey } = environment.telemetry;
  if (!endpoint || !insertKey) return false;
  try {
    const { status } = await fetch(endpoint, {
      method: 'POST',
      mode: 'cors',
      // The last batch leaves while the page is being closed.
      keepalive: document.hidden,
      headers: { 'X-Insert-Key': insertKey, 'Content-Type': 'application/json' },
      body: JSON.stringify(batch),
    });
    return status >= 500;
  } catch {
    return true;
  }
}

function describeNetwork(): Record<string, string> {
  const { connection } = navigator as Navigator & {
    connection?: { effectiveType?: string; saveData?: boolean };
  };
  if (!connection) return {};
  return {
    networkType: connection.effectiveType || '--',
    saveData: connection.saveData ? 'true' : '--',
  };
}

function whenIdle(run: () => void): void {
  // Safari has no idle callback.
  if ('requestIdleCallback' in window) requestIdleCallback(run, { timeout: IDLE_LIMIT_MS });
  else setTimeout(run, NO_IDLE_DELAY_MS);
}
