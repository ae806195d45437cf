/*
 * Runs the restart loop against a fake `start` and reads the order of events from a log. One pass
 * covers a restart that has to wait, a second asked for meanwhile, and a start that fails.
 */
import type { ApplicationRef } from '@angular/core';
import { beforeEach, describe, expect, it, vi } from 'vitest';
import { keepBooted } from './boot';
import { BootControl } from './boot-control';

describe('keepBooted', () => {
  const log: string[] = [];
  const settle = () => new Promise((resolve) => setTimeout(resolve, 10));
  let started = 0;

  beforeEach(() => {
    document.body.innerHTML = '<vexa-root>former</vexa-root>';
  });

  it('ends the running application, and starts one at a time when all is ready', async () => {
    const start = async () => {
      const name = (started += 1);
      log.push(`start ${name} on "${document.querySelector('vexa-root')?.textContent}"`);
      await settle();
      document.querySelector('vexa-root')!.textContent = `app ${name}`;
      // The second start fails, to show that the queue still goes on to the third.
      if (name === 2) throw new Error('no luck');
      return { destroy: () => log.push(`end ${name}`) } as unknown as ApplicationRef;
    };
    const errors = vi.spyOn(console, 'error').mockImplementation(() => undefined);

    await keepBooted(start);
    document.documentElement.style.setProperty('--vexa-bottom-nav-height', '0px');
    document.body.classList.add('offline');
    let release!: () => void;
    BootControl.getbootControl().restart(new Promise<void>((resolve) => (release = resolve)));
    // Brings no preparation of its own, yet must not cut short the wait for the first.
    BootControl.getbootControl().restart();
    await settle();
    // The old application has ended, but nothing starts before `release`.
    expect(log).toEqual(['start 1 on ""', 'end 1']);
    release();
    await vi.waitFor(() => expect(document.body.textContent).toBe('app 3'));

    // There is no `end 2`, as a failed start leaves nothing to destroy. The empty quotes show that
    // each start found a fresh root element.
    expect(log).toEqual(['start 1 on ""', 'end 1', 'start 2 on ""', 'start 3 on ""']);
    expect(errors).toHaveBeenCalledWith('NG Bootstrap Error =>', expect.any(Error));
    expect(document.documentElement.style.length).toBe(0);
    expect(document.body.classList.contains('offline')).toBe(false);
    expect(document.querySelectorAll('vexa-root')).toHaveLength(1);
  });
});
