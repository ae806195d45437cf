export type HighlightMatch = 'SINGLE_MATCH' | 'SINGLE_AND_STARTS_WITH_MATCH' | 'MULTI_MATCH';

export interface HighlightedTextItem {
  text: string;
  textColor?: string;
}

export interface Mark {
  className: string;
  color?: string | null;
}

const TAG = `</?[a-zA-Z](?:"[^"]*"|'[^']*'|[^'">])*>`;
const ENTITY = '&#?\\w+;';

/** How a character of a plain text may stand in a markup text. */
const CHARACTERS: Partial<Record<string, string>> = {
  '&': `&(?:amp;|(?!#?\\w+;))`,
  '<': '(?:<|&lt;)',
  '>': '(?:>|&gt;)',
  '"': '(?:"|&quot;)',
  "'": "(?:'|&#0*39;)",
};

const ESCAPES: Partial<Record<string, string>> = {
  '&': '&amp;',
  '<': '&lt;',
  '>': '&gt;',
  '"': '&quot;',
  "'": '&#39;',
};

/** Makes a plain text, such as what the customer typed, safe to show as markup. */
export function escapeMarkup(text: string): string {
  return text.replace(/[&<>"']/g, (character) => ESCAPES[character] ?? character);
}

/**
 * Wraps the places where a plain `term` stands in a markup text. Tags and entities are stepped
 * over, so that a term never matches a part of them.
 */
export function markText(
  text: string,
  term: string,
  mark: Mark,
  match: HighlightMatch,
  ignoresCase = false,
): string {
  const pattern = new RegExp(`${TAG}|(${toPattern(term)})|${ENTITY}`, ignoresCase ? 'gi' : 'g');
  let isDone = false;
  return text.replace(pattern, (found: string, hit: string | undefined, offset: number) => {
    if (!hit || isDone) return found;
    isDone = match !== 'MULTI_MATCH';
    const isElsewhere = match === 'SINGLE_AND_STARTS_WITH_MATCH' && hasText(text.slice(0, offset));
    return isElsewhere ? found : wrap(hit, mark);
  });
}

const toPattern = (term: string): string =>
  term.replace(
    /[\\^$.*+?()[\]{}|/&<>"']/g,
    (character) => CHARACTERS[character] ?? `\\${character}`,
  );

const hasText = (markup: string): boolean => markup.replace(new RegExp(TAG, 'g'), '') !== '';

function wrap(text: string, { className, color }: Mark): string {
  const attributes = `class="${escapeMarkup(className)}"`;
  return color
    ? `<font color="${escapeMarkup(color)}" ${attributes}>${text}</font>`
    : `<span ${attributes}>${text}</span>`;
}
