/** A phone shows its keyboard as long as a field has the focus. */
export function closeKeyboard(document: Document): void {
  (document.activeElement as HTMLElement | null)?.blur();
}
