const STEP_MS = 200;

/**
 * Two fingers zoom level by level, as long as they are held apart or together. `step` gets 1 for
 * in and -1 for out; what is returned ends it.
 */
export function pinchSteps(element: HTMLElement, step: (levels: number) => void): () => void {
  let distance: number | undefined;
  let lastStep = 0;
  const listeners = new AbortController();
  const on = (name: 'touchstart' | 'touchmove' | 'touchend', listen: (event: TouchEvent) => void) =>
    element.addEventListener(name, listen, { passive: true, signal: listeners.signal });

  on('touchstart', ({ touches }) => {
    distance = touches.length === 2 ? spread(touches) : undefined;
  });
  on('touchmove', (event) => {
    if (distance === undefined || event.touches.length !== 2) return;
    const levels = Math.sign(spread(event.touches) - distance);
    if (levels === 0 || event.timeStamp - lastStep < STEP_MS) return;
    lastStep = event.timeStamp;
    step(levels);
  });
  on('touchend', () => (distance = undefined));
  return () => listeners.abort();
}

function spread(touches: TouchList): number {
  const [a, b] = [touches[0], touches[1]];
  return a && b ? Math.hypot(a.pageX - b.pageX, a.pageY - b.pageY) : 0;
}
