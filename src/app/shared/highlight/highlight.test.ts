/*
 * Checks the pipe's output as text and then the highlight component in a real DOM. Markup is hard
 * to compare by eye, so a helper turns marks into brackets, with the colour in front where there
 * is one.
 */
import { TestBed } from '@angular/core/testing';
import { expect, test } from 'vitest';
import { HighlightTextPipe } from './highlight-text.pipe';
import { VexaTextHighlight } from './vexa-text-highlight';

const highlight = new HighlightTextPipe();
/** Marks as brackets, coloured ones with their colour. */
const read = (markup?: string | null) =>
  markup
    ?.replace(/<span class="searchHighlight">(.*?)<\/span>/g, '[$1]')
    .replace(/<font color="(.*?)" class="searchHighlight">(.*?)<\/font>/g, '[$1:$2]');

// Terms are matched against what a reader sees: tags and attributes stay untouched, and an entity
// counts as one character. So 'amp' finds nothing in '&amp;', while '& p' marks '&amp; p'. A match
// that must start the text passes over an opening tag, yet leaves 'A milk' alone.
test.each([
  ['milk and Milk', 'milk', 'MULTI_MATCH', false, '[milk] and [Milk]'],
  ['milk and Milk', 'Milk', 'MULTI_MATCH', true, 'milk and [Milk]'],
  ['milk and Milk', 'Milk', undefined, true, '[milk] and [Milk]'],
  ['A milk, a milk', 'milk', 'SINGLE_MATCH', true, 'A [milk], a milk'],
  ['<b>milk</b> milk', 'milk', 'SINGLE_AND_STARTS_WITH_MATCH', true, '<b>[milk]</b> milk'],
  ['A milk', 'milk', 'SINGLE_AND_STARTS_WITH_MATCH', true, 'A milk'],
  ['milk', 'milk', '', true, 'milk'],
  ['₹50 (50% off) 50x', '50% off)', 'MULTI_MATCH', true, '₹50 ([50% off)] 50x'],
  ['a\\b', '\\', 'MULTI_MATCH', true, 'a[\\]b'],
  ['<b class="b">b</b>', 'b', 'MULTI_MATCH', true, '<b class="b">[b]</b>'],
  ['Salt &amp; pepper', 'amp', 'MULTI_MATCH', true, 'Salt &amp; pepper'],
  ['Salt &amp; pepper', '& p', 'MULTI_MATCH', true, 'Salt [&amp; p]epper'],
  ['Salt & pepper', '&', 'MULTI_MATCH', true, 'Salt [&] pepper'],
  ['1 &lt; 2', '<', 'MULTI_MATCH', true, '1 [&lt;] 2'],
] as const)('in "%s" the term "%s" (%s, by case: %s)', (text, term, match, byCase, marked) => {
  expect(read(highlight.transform(text, term, match, byCase))).toBe(marked);
});

test('a list marks the first place of each text, in turn, and never its own marks', () => {
  // The first milk is marked red; 'red' then occurs only inside that mark's attribute and is left
  // alone; the empty text is skipped; 'A' is marked last. The term 'bread' is ignored because
  // there is a list.
  const texts = [{ text: 'milk', textColor: 'red' }, { text: 'red' }, { text: '' }, { text: 'A' }];
  const mark = (text: string) =>
    read(highlight.transform(text, 'bread', 'MULTI_MATCH', true, undefined, null, texts));
  expect(mark('A milk, milk and bread')).toBe('[A] [red:milk], milk and bread');
});

test('what would run or leave its attribute is harmless', async () => {
  const fixture = TestBed.createComponent(VexaTextHighlight);
  fixture.componentRef.setInput('text', 'Save <b>₹50</b><img src="x" onerror="alert(1)">');
  fixture.componentRef.setInput('highlightedText', '₹50');
  // The quote would end the colour attribute and let a click handler follow it.
  fixture.componentRef.setInput('highLightedTextColor', 'red" onclick="alert(2)');
  await fixture.whenStable();
  const element = fixture.nativeElement as HTMLElement;
  // The mark itself has to survive, inside the bold tag it was found in, so the result is not
  // merely stripped of everything.
  expect(element.querySelector('b font.searchHighlight')?.textContent).toBe('₹50');
  expect(element.querySelector('[onerror], [onclick]')).toBeNull();
});
