import { TestBed } from '@angular/core/testing';
import { expect, test, vi } from 'vitest';
import { RudderService } from '../../core/analytics/rudder.service';
import { VexaSearchInput } from './vexa-search-input';

test('clearing asks the parent, tells the query and keeps the keyboard up', async () => {
  const trackClick = vi.spyOn(TestBed.inject(RudderService), 'trackClick');
  const fixture = TestBed.createComponent(VexaSearchInput);
  const changes: string[] = [];
  fixture.componentInstance.handleChangeText.subscribe((text) => changes.push(text));
  fixture.componentRef.setInput('searchTerm', 'milk');
  fixture.componentRef.setInput('queryId', 'q1');
  fixture.componentRef.setInput('saAttribute1', { page: 'results' });
  await fixture.whenStable();
  const field = fixture.nativeElement.querySelector('input') as HTMLInputElement;

  fixture.nativeElement.querySelector('[aria-label="Clear search"]').click();
  expect(changes).toEqual(['']);
  expect(field.value).toBe('milk');
  expect(document.activeElement).toBe(field);
  expect(trackClick).toHaveBeenCalledWith(
    expect.objectContaining({
      object_value: 'milk',
      attribute1: '{"page":"results","query_id":"q1"}',
    }),
  );

  fixture.componentRef.setInput('searchTerm', '');
  await fixture.whenStable();
  expect(field.value).toBe('');
  expect(fixture.nativeElement.querySelector('[aria-label="Clear search"]')).toBeNull();
});
