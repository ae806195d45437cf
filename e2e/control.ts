import type { Page } from '@playwright/test';
import type { Fault, Seen } from '../backend/watch.ts';

type Answer = 'fails' | 'is refused' | 'is cut off' | 'never comes' | 'comes late';

const FAULTS: Record<Answer, Partial<Fault>> = {
  fails: { answer: 500 },
  'is refused': { answer: 'refuse' },
  'is cut off': { answer: 'cut' },
  'never comes': { answer: 'hang' },
  'comes late': { delay: 2000 },
};

/** Behind the scenes of one backend. Paths are written as in the app's endpoint table: "home/v1". */
export class Control {
  readonly url: string;

  constructor(url: string) {
    this.url = url;
  }

  async send<T = unknown>(method: string, path: string, body?: unknown): Promise<T> {
    const response = await fetch(`${this.url}/control/${path}`, {
      method,
      ...(body !== undefined && {
        body: JSON.stringify(body),
        headers: { 'content-type': 'application/json' },
      }),
    });
    if (!response.ok) throw new Error(`${method} ${path}: ${await response.text()}`);
    return (await response.json()) as T;
  }

  /** Spoils the next answer: `next('home/v1', 'is refused', { message: 'Closed today' })`. */
  next(path: string, answer: Answer, more?: Partial<Fault>): Promise<unknown> {
    return this.always(path, answer, { times: 1, ...more });
  }

  /** Spoils every answer until `mend`. */
  always(path: string, answer: Answer, more?: Partial<Fault>): Promise<unknown> {
    return this.send('POST', 'faults', { path, ...FAULTS[answer], ...more });
  }

  mend(): Promise<unknown> {
    return this.send('DELETE', 'faults');
  }

  /** The requests to this path so far, oldest first. */
  asked(path: string, method = ''): Promise<Seen[]> {
    return this.send('GET', `requests?${new URLSearchParams({ path, method })}`);
  }
}

export class Customer {
  readonly phone: string;
  readonly #control: Control;

  constructor(control: Control, phone: string) {
    this.#control = control;
    this.phone = phone;
  }

  /** What the backend knows of them: the record, the sign-in code and each feature's state. */
  look<T>(): Promise<T> {
    return this.#control.send('GET', `customers/${this.phone}`);
  }

  /** Merges into that: `set({ customer: { walletBalance: 0 } })`. */
  set(change: Record<string, object>): Promise<unknown> {
    return this.#control.send('PATCH', `customers/${this.phone}`, change);
  }

  /** A verb of a feature behind the scenes: `tell('deliveries/advance')`. */
  tell(verb: string, body: object = {}): Promise<unknown> {
    return this.#control.send('POST', `customers/${this.phone}/${verb}`, body);
  }

  /** Puts a session token where the app keeps it; the next page load is signed in. */
  async signIn(page: Page, store: 'indexedDB' | 'localStorage' = 'indexedDB'): Promise<void> {
    const path = `customers/${this.phone}/sign-in`;
    const { key } = await this.#control.send<{ key: string }>('POST', path);
    await page.goto(`${this.#control.url}/assets/app-icon.svg`);
    if (store === 'indexedDB') await page.evaluate(storeRecord, ['authToken', key] as const);
    else
      await page.evaluate(
        (token) => localStorage.setItem('brenlow-prod/authToken', JSON.stringify(token)),
        key,
      );
  }

  /** Installs the app by a friend's invitation, before the first sign-in. */
  async comeInvited(page: Page, referralCode: string): Promise<void> {
    await page.goto(`${this.#control.url}/assets/app-icon.svg`);
    const link = JSON.stringify({ referralCode });
    await page.evaluate(storeRecord, ['deferredDeepLinkingUrlForReferee', link] as const);
  }

  /** A link into the app that was opened before the sign-in. */
  async keepLink(page: Page, url: string): Promise<void> {
    await page.goto(`${this.#control.url}/assets/app-icon.svg`);
    await page.evaluate(storeRecord, ['deferredDeepLinkUrl', url] as const);
  }

  /** The cart of an earlier visit: quantities by SKU. The next page load brings it back. */
  async keepCart(page: Page, quantities: Record<number, number>): Promise<void> {
    const items = Object.entries(quantities).map(([sku_id, quantity]) => ({
      type: 'addon',
      sku_id: Number(sku_id),
      quantity,
    }));
    const cart = { items, uuid: '3f2b8c1e-0000-4000-8000-000000000001' };
    await page.evaluate(storeRecord, ['quellfairCart', cart] as const);
  }
}

function storeRecord([key, value]: readonly [string, unknown]): Promise<void> {
  return new Promise((resolve, reject) => {
    const request = indexedDB.open('brenlow-prod', 1);
    request.onupgradeneeded = () => request.result.createObjectStore('records');
    request.onerror = () => reject(request.error);
    request.onsuccess = () => {
      const transaction = request.result.transaction('records', 'readwrite');
      transaction.objectStore('records').put(value, key);
      transaction.oncomplete = () => {
        request.result.close();
        resolve();
      };
    };
  });
}
