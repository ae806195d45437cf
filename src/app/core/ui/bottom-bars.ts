/** What stands at the bottom of the screen while pages scroll bears this class. */
const BOTTOM_BARS = '.bottomBar';
const TOUCHING_PX = 4;

/** How much of the screen the bars take that stand on its edge, or on one another. */
export function heightOfBottomBars(document: Document): number {
  const { clientHeight: edge, clientWidth } = document.documentElement;
  const bars = [...document.querySelectorAll(BOTTOM_BARS)]
    .map((bar) => bar.getBoundingClientRect())
    // A covered page isn't laid out, and one that is being left has slid aside.
    .filter((bar) => bar.height > 0 && bar.left < clientWidth / 2 && bar.right > clientWidth / 2)
    .sort((a, b) => b.bottom - a.bottom);
  const top = bars.reduce(
    (reached, bar) => (bar.bottom >= reached - TOUCHING_PX ? Math.min(reached, bar.top) : reached),
    edge,
  );
  return edge - top;
}
