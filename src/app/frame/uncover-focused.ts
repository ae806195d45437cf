/**
 * A bar may lie over what the Tab key has reached: the browser scrolls it no further than to the
 * edge of the page.
 */
export function uncoverFocused({ activeElement }: Document): void {
  if (!activeElement || !isCovered(activeElement)) return;
  activeElement.scrollIntoView({ block: 'center' });
}

function isCovered(element: Element): boolean {
  const { left, width, top, bottom } = element.getBoundingClientRect();
  return [top + 1, bottom - 1].some((y) => {
    const hit = element.ownerDocument.elementFromPoint(left + width / 2, y);
    return !!hit && !element.contains(hit) && !hit.contains(element);
  });
}
