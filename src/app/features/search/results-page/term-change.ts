/** Whether a text asks for something else than the held term. Blanks around it ask for nothing. */
export function hasSearchTermChanged(held?: string | null, text?: string | null): boolean {
  if (!held) return !!text?.trim();
  return !text || text.trim() !== held.trim();
}
