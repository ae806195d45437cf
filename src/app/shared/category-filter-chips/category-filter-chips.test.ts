/*
 * Renders three filters, two of them equal, and checks the pressed state and the emitted values.
 */
import { TestBed } from '@angular/core/testing';
import { expect, test, vi } from 'vitest';
import { CategoryFilterChips } from './category-filter-chips';

test('shows every filter, a repeated one too, and tells which was tapped', async () => {
  // Chips are tracked by their text, so the second 'Milk' makes Angular warn about a duplicate
  // key; the mock keeps that out of the test output.
  vi.spyOn(console, 'warn').mockReturnValue();
  const fixture = TestBed.createComponent(CategoryFilterChips);
  fixture.componentRef.setInput('filterData', ['Milk', 'Curd', 'Milk']);
  fixture.componentRef.setInput('selectedFilter', 'Curd');
  const tapped: string[] = [];
  fixture.componentInstance.handleFilterClick.subscribe((filter) => tapped.push(filter));
  await fixture.whenStable();
  const chips = [...fixture.nativeElement.querySelectorAll('button')] as HTMLButtonElement[];
  // The attribute is read where the DOM implementation lacks the `ariaPressed` property.
  expect(chips.map((chip) => chip.ariaPressed ?? chip.getAttribute('aria-pressed'))).toEqual([
    'false',
    'true',
    'false',
  ]);
  chips.forEach((chip) => chip.click());
  expect(tapped).toEqual(['Milk', 'Curd', 'Milk']);
});
