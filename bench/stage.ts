/*
 * Provides the browser, the servers and the signed-in phones that the measures run on. Asking for
 * a phone starts the server of its folder if none runs yet, opens a fresh context on it and signs
 * a customer in. Servers are shared by folder and live until close, while a context is left to the
 * measure that asked for it.
 */
import { type ChildProcess, spawn } from 'node:child_process';
import { once } from 'node:events';
import { type Browser, type CDPSession, type Page, chromium } from '@playwright/test';
import { Control, Customer } from '../e2e/control.ts';
import { chromiumPath } from '../scripts/chromium.ts';

export const APP = 'dist';
export const EMPTY = '.bench/empty-page';
/**
 * The throughputs are in bytes per second, hence the division by 8: 1,600,000 bits become 200,000
 * bytes.
 */
const PHONE_NETWORK = {
  offline: false,
  latency: 150,
  downloadThroughput: 1_600_000 / 8,
  uploadThroughput: 750_000 / 8,
};

export interface Phone {
  page: Page;
  session: CDPSession;
  customer: Customer;
}

/** What every measure works with: a browser, and a server of its own for each built folder. */
export class Stage {
  readonly browser: Browser;
  readonly #servers: ChildProcess[] = [];
  /**
   * Holds promises, not finished addresses, so a second call made while a server is still starting
   * shares it.
   */
  readonly #urls = new Map<string, Promise<string>>();

  private constructor(browser: Browser) {
    this.browser = browser;
  }

  static async open(): Promise<Stage> {
    return new Stage(await chromium.launch({ executablePath: chromiumPath() }));
  }

  async close(): Promise<void> {
    await this.browser.close();
    for (const server of this.#servers) server.kill();
  }

  /** Where the build in this folder is served. */
  url(folder = APP): Promise<string> {
    const url = this.#urls.get(folder) ?? this.#serve(folder);
    this.#urls.set(folder, url);
    return url;
  }

  /** A phone on which a customer with 40 widgets on home is signed in. */
  async phone({ slowdown = 1, folder = APP } = {}): Promise<Phone> {
    const url = await this.url(folder);
    const context = await this.browser.newContext({
      baseURL: url,
      viewport: { width: 390, height: 844 },
      isMobile: true,
      hasTouch: true,
    });
    const page = await context.newPage();
    const session = await context.newCDPSession(page);
    const customer = new Customer(new Control(url), '9000000000');
    await customer.set({ home: { widgets: 40 } });
    await customer.signIn(page);
    // Slowed only after the sign-in, which therefore runs at full speed.
    await session.send('Emulation.setCPUThrottlingRate', { rate: slowdown });
    return { page, session, customer };
  }

  async #serve(folder: string): Promise<string> {
    // Port 0 lets the system pick a free port, so servers of several folders can run side by side;
    // the address is then read from the output.
    const server = spawn(process.execPath, ['backend/main.ts', '--app', folder, '--port', '0'], {
      stdio: ['ignore', 'pipe', 'inherit'],
    });
    this.#servers.push(server);
    // If the output ends before anything is printed, line is undefined and the error below is
    // thrown instead of waiting forever.
    const [line] = await Promise.race([once(server.stdout, 'data'), once(server.stdout, 'end')]);
    // Keeps reading and discarding, since a full pipe could hold the server up.
    server.stdout.resume();
    const [url] = /http:\S+/.exec(String(line)) ?? [];
    if (!url) throw new Error(`No server for ${folder}: ${String(line)}`);
    return url;
  }
}

export async function usePhoneNetwork({ session }: Phone): Promise<void> {
  await session.send('Network.enable');
  await session.send('Network.emulateNetworkConditions', PHONE_NETWORK);
}
