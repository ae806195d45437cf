/*
 * Lets a test decide which elements are in view. `scrollIntoView` records the state in `inView`
 * and has the connected observers report it; an observer that starts later gets the recorded state
 * from `observe`. Both collections belong to the module, so their contents outlast a single test.
 */
import { vi } from 'vitest';

const observers = new Set<FakeObserver>();
const inView = new Map<Element, boolean>();

class FakeObserver {
  private readonly targets = new Set<Element>();

  constructor(private readonly callback: IntersectionObserverCallback) {
    observers.add(this);
  }

  observe(target: Element): void {
    this.targets.add(target);
    // Calls back before `observe` returns, and stays silent for an element that no test has
    // mentioned.
    if (inView.has(target)) this.report(target);
  }

  unobserve(target: Element): void {
    this.targets.delete(target);
  }

  disconnect(): void {
    observers.delete(this);
  }

  report(target: Element): void {
    if (!this.targets.has(target)) return;
    const isIntersecting = inView.get(target) ?? false;
    const entry = {
      target,
      isIntersecting,
      intersectionRatio: isIntersecting ? 1 : 0,
      intersectionRect: target.getBoundingClientRect(),
    };
    this.callback([entry as IntersectionObserverEntry], this as unknown as IntersectionObserver);
  }
}

/** Gives the test page a screen of which the test says what is on it. */
export function fakeIntersections(): void {
  vi.stubGlobal('IntersectionObserver', FakeObserver);
}

export function scrollIntoView(isVisible: boolean, ...targets: Iterable<Element>[]): void {
  for (const target of targets.flatMap((list) => [...list])) {
    inView.set(target, isVisible);
    // Loops over a copy, since a callback may connect new observers, which `observe` has already
    // informed.
    for (const observer of [...observers]) observer.report(target);
  }
}
