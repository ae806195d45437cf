/*
 * Picks the terms, the match mode and the case rule, and leaves the marking to markText. A
 * non-empty list of terms wins over the single term, and each of its terms is applied to the
 * result of the one before.
 */
import { Pipe, type PipeTransform } from '@angular/core';
import { type HighlightMatch, type HighlightedTextItem, markText } from './mark-text';

type Text = string | null | undefined;

const MATCHES: readonly unknown[] = [
  'SINGLE_MATCH',
  'SINGLE_AND_STARTS_WITH_MATCH',
  'MULTI_MATCH',
] satisfies HighlightMatch[];
const isMatch = (match: unknown): match is HighlightMatch => MATCHES.includes(match);

/** Marks terms in a markup text; the result is markup, to be bound where it is sanitised. */
@Pipe({ name: 'highlightText' })
export class HighlightTextPipe implements PipeTransform {
  transform(
    text: Text,
    highlightedText?: Text,
    match?: HighlightMatch | '' | null,
    caseSensitive = false,
    className = 'searchHighlight',
    color?: Text,
    highlightedTexts?: readonly HighlightedTextItem[] | null,
  ): Text {
    if (!text) return text;
    if (highlightedTexts?.length) {
      return highlightedTexts.reduce(
        (marked, { text: term, textColor }) =>
          term ? markText(marked, term, { className, color: textColor }, 'SINGLE_MATCH') : marked,
        text,
      );
    }
    // An empty or null match turns marking off, but undefined falls through to marking several
    // places regardless of case, even when caseSensitive is true.
    if (!highlightedText || match === '' || match === null) return text;
    return isMatch(match)
      ? markText(text, highlightedText, { className, color }, match, !caseSensitive)
      : markText(text, highlightedText, { className, color }, 'MULTI_MATCH', true);
  }
}
