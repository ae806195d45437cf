/** How many characters of an element's text stand on its first lines; all while it is not drawn. */
export function charactersOnLines(element: HTMLElement, lines: number): number {
  const text = element.firstChild;
  if (!text) return 0;
  const range = document.createRange();
  range.setStart(text, 0);
  let fitting = 0;
  let most = text.textContent?.length ?? 0;
  while (fitting < most) {
    const middle = Math.ceil((fitting + most) / 2);
    range.setEnd(text, middle);
    // One box a line.
    if (range.getClientRects().length <= lines) fitting = middle;
    else most = middle - 1;
  }
  return fitting;
}
