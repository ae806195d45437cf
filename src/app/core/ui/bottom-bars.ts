/** What stands at the bottom of the screen while pages scroll bears this class. */
const BOTTOM_BARS = '.bottomBar';
const TOUCHING_PX = 4;

/** How much of the screen the bars take that stand on its edge, or on one another. */
export function heightOfBottomBars(document: Document): number {
  const edge = document.documentElement.clientHeight;
  const bars = [...document.querySelectorAll(BOTTOM_BARS)]
    .map((bar) => bar.getBoundingClientRect())
    // A covered page isn't laid out.
    .filter(({ height }) => height > 0)
    .sort((a, b) => b.bottom - a.bottom);
  const top = bars.reduce(
    (reached, bar) =>
      bar.bottom >= reached - TOUCHING_PX ? Math.min(reached, bar.top) : reached,
    edge,
  );
  return edge - top;
}
