/**
 * Turns a held two-finger touch into single steps of the zoom. A touch start stores how far apart
 * the fingers are, moves compare with that, and a lifted finger forgets it; this state belongs to
 * one call, so each element has its own.
 */
const STEP_MS = 200;

interface PinchHandlers {
  begin: () => void;
  /** One level in (1) or out (-1). */
  step: (levels: number) => void;
}

/** Two fingers zoom level by level, as long as they are held apart or together. Gives its end. */
export function pinchSteps(element: HTMLElement, { begin, step }: PinchHandlers): () => void {
  let distance: number | undefined;
  let lastStep = 0;

  const start = (event: TouchEvent) => {
    if (event.touches.length !== 2) return;
    event.preventDefault();
    distance = spread(event.touches);
    begin();
  };
  const move = (event: TouchEvent) => {
    if (distance === undefined || event.touches.length !== 2) return;
    event.preventDefault();
    if (event.timeStamp - lastStep < STEP_MS) return;
    // Compared with the start, not the last move: from 100 to 130 pixels gives 1 again every 200
    // ms while held, and back at 100 gives 0.
    const levels = Math.sign(spread(event.touches) - distance);
    if (levels === 0) return;
    lastStep = event.timeStamp;
    step(levels);
  };
  const end = () => (distance = undefined);

  const listeners = [
    ['touchstart', start],
    ['touchmove', move],
    ['touchend', end],
    ['touchcancel', end],
  ] as const;
  for (const [name, listener] of listeners) {
    // `preventDefault` works only in a listener that isn't passive.
    element.addEventListener(name, listener as EventListener, { passive: false, capture: true });
  }
  return () => {
    for (const [name, listener] of listeners) {
      element.removeEventListener(name, listener as EventListener, { capture: true });
    }
  };
}

function spread(touches: TouchList): number {
  const [a, b] = [touches[0], touches[1]];
  return a && b ? Math.hypot(a.pageX - b.pageX, a.pageY - b.pageY) : 0;
}
