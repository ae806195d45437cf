/*
 * Checks when a looping animation reports its end, with the player replaced by a fake. The fake
 * keeps the listeners that the component registers, and each case fires one of them by hand.
 */
import { TestBed } from '@angular/core/testing';
import { expect, test, vi } from 'vitest';
import { VexaLottie } from './vexa-lottie';

const listeners = new Map<string, () => void>();
const loadAnimation = vi.fn((_options: unknown) => ({
  addEventListener: (name: string, listener: () => void) => listeners.set(name, listener),
  destroy: () => undefined,
}));
// The mock is hoisted, but its factory runs only when the component imports the player, and by
// then loadAnimation exists.
vi.mock('lottie-web/build/player/esm/lottie_light.min.js', () => ({ default: { loadAnimation } }));

test.each([
  { prefersStill: false, event: 'loopComplete', ended: 1 },
  { prefersStill: true, event: 'DOMLoaded', ended: 1 },
  { prefersStill: false, event: 'DOMLoaded', ended: 0 },
  { prefersStill: false, event: 'data_failed', ended: 1 },
])('a loop tells its end: $event, still $prefersStill', async ({ prefersStill, event, ended }) => {
  vi.stubGlobal('matchMedia', () => ({ matches: prefersStill }));
  const fixture = TestBed.createComponent(VexaLottie);
  fixture.componentRef.setInput('path', 'confetti.json');
  fixture.componentRef.setInput('loop', true);
  const onEnd = vi.fn();
  fixture.componentInstance.loopComplete.subscribe(onEnd);
  fixture.detectChanges();
  await vi.waitFor(() => expect(loadAnimation).toHaveBeenCalled());
  expect(loadAnimation.mock.lastCall?.[0]).toMatchObject({ loop: true, autoplay: !prefersStill });

  listeners.get(event)?.();
  expect(onEnd).toHaveBeenCalledTimes(ended);
  // Otherwise the next case would find this call and not wait for its own.
  loadAnimation.mockClear();
});
