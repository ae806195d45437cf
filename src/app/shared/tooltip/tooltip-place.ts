/** The edge of the bubble that carries the arrow: a bubble with its arrow at the top hangs below. */
export type TooltipPosition = 'left' | 'right' | 'top' | 'bottom';

export interface TooltipPlace {
  left: number;
  top: number;
  /** Where the arrow stands on its edge, from the left or the top. */
  arrow: number;
}

type Size = Pick<DOMRect, 'width' | 'height'>;
/** Where the bubble may stand. */
type Screen = Size & Pick<DOMRect, 'left'>;

const GAP = 10;
/** Keeps the arrow clear of the rounded corners. */
const ARROW_INSET = 16;

export function placeTooltip(
  anchor: DOMRect,
  bubble: Size,
  screen: Screen,
  position: TooltipPosition,
): TooltipPlace {
  const middle = { x: anchor.left + anchor.width / 2, y: anchor.top + anchor.height / 2 };
  const wanted = {
    top: { left: middle.x - bubble.width / 2, top: anchor.bottom + GAP },
    bottom: { left: middle.x - bubble.width / 2, top: anchor.top - bubble.height - GAP },
    left: { left: anchor.right + GAP, top: middle.y - bubble.height / 2 },
    right: { left: anchor.left - bubble.width - GAP, top: middle.y - bubble.height / 2 },
  }[position];
  const left = clamp(
    wanted.left,
    screen.left + GAP,
    screen.left + screen.width - bubble.width - GAP,
  );
  const top = clamp(wanted.top, GAP, screen.height - bubble.height - GAP);
  const arrow =
    position === 'top' || position === 'bottom'
      ? clamp(middle.x - left, ARROW_INSET, bubble.width - ARROW_INSET)
      : clamp(middle.y - top, ARROW_INSET, bubble.height - ARROW_INSET);
  return { left, top, arrow };
}

const clamp = (value: number, min: number, max: number) => Math.max(min, Math.min(value, max));
