import { TestBed } from '@angular/core/testing';
import { expect, test } from 'vitest';
import {
  SearchAutoSuggestionsWidget,
  type SearchSuggestions,
  type SuggestionSelection,
} from './search-auto-suggestions-widget';

async function create(searchTerm: string, widgetData?: SearchSuggestions) {
  const fixture = TestBed.createComponent(SearchAutoSuggestionsWidget);
  fixture.componentRef.setInput('searchTerm', searchTerm);
  fixture.componentRef.setInput('widgetData', widgetData);
  const chosen: SuggestionSelection[] = [];
  fixture.componentInstance.handleSuggestionClick.subscribe((selection) => chosen.push(selection));
  await fixture.whenStable();
  const rows = [...fixture.nativeElement.querySelectorAll('button')] as HTMLButtonElement[];
  return { rows, chosen, element: fixture.nativeElement as HTMLElement };
}

test('offers what the server suggests, with the typed term marked', async () => {
  const terms = ['milk bread', undefined, 'amul MILK'];
  const { rows, chosen, element } = await create('Milk', {
    items: terms.map((searchTerm) => ({ itemData: searchTerm ? { searchTerm } : undefined })),
  });
  const texts = (row: Element) =>
    [...row.querySelectorAll('.label, .term')].map(({ textContent }) => textContent);
  expect(rows.map((row) => texts(row).join(' '))).toEqual([
    'Milk Bread',
    'Amul Milk',
    'Show all results for Milk',
  ]);
  expect(element.querySelectorAll('li .searchHighlight')).toHaveLength(2);
  rows.forEach((row) => row.click());
  expect(chosen).toEqual([
    { searchTerm: 'milk bread', isShowAll: false },
    { searchTerm: 'amul MILK', isShowAll: false },
    { searchTerm: 'Milk', isShowAll: true },
  ]);
});

test('shows markup in terms as it was typed', async () => {
  const typed = '<img src="x"> & (';
  const { rows, element } = await create(typed, { items: [{ itemData: { searchTerm: typed } }] });
  expect(element.querySelector('img')).toBeNull();
  expect(rows[0]?.textContent).toContain('<img Src="x"> & (');
  expect(rows[1]?.querySelector('.term')?.textContent).toBe(typed);
  expect(rows[0]?.querySelector('.searchHighlight')?.textContent?.toLowerCase()).toBe(typed);
});
