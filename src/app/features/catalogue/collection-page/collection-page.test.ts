import { Component, NO_ERRORS_SCHEMA, input } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { ActivatedRoute, convertToParamMap } from '@angular/router';
import { Store, provideStore } from '@ngrx/store';
import { beforeEach, expect, test, vi } from 'vitest';
import { PageTimingService } from '../../../core/analytics/page-timing.service';
import type { ListingPageData } from '../catalogue.records';
import {
  fetchCollectionPageDataAction,
  fetchCollectionPageDataCompleteAction,
} from '../store/collection.actions';
import { collectionReducer } from '../store/collection.reducer';
import { CollectionPage } from './collection-page';

/**
 * Uses the real layout's selector, so the page's template picks it up. Without page data the text
 * is "true" once trimmed, with collection 1 loaded "false 1".
 */
@Component({ selector: 'collection-layout', template: '{{ isLoading() }} {{ pageData()?.id }}' })
class PlainLayout {
  readonly isLoading = input<boolean>();
  readonly pageData = input<ListingPageData | null>();
}

/**
 * One object shared by the pages; open replaces its paramMap just before creating a page, which
 * reads it during construction.
 */
const snapshot = { paramMap: convertToParamMap({}), queryParams: {} };
let asked: ReturnType<typeof vi.spyOn>;

beforeEach(() => {
  // The schema lets the page's template bind inputs and outputs that the plain layout does not
  // declare.
  TestBed.configureTestingModule({
    providers: [
      provideStore({ collection: collectionReducer }),
      { provide: ActivatedRoute, useValue: { snapshot } },
      { provide: PageTimingService, useValue: { recordEntered: vi.fn() } },
    ],
  }).overrideComponent(CollectionPage, {
    set: { imports: [PlainLayout], schemas: [NO_ERRORS_SCHEMA] },
  });
  // The spy still calls through, so dispatched actions reach the reducer.
  asked = vi.spyOn(TestBed.inject(Store), 'dispatch');
});

function open(collectionId: string) {
  snapshot.paramMap = convertToParamMap({ collectionId });
  const page = TestBed.createComponent(CollectionPage);
  // Waits for pending rendering before reading the text, so signal changes have reached the DOM.
  const shown = async () => {
    await page.whenStable();
    return (page.nativeElement as HTMLElement).textContent?.trim();
  };
  return {
    enter: () => page.componentInstance.ionViewWillEnter(),
    // Bracket access reaches the protected handler that the template would otherwise call.
    chooseShelf: () => page.componentInstance['handleSubCategoryClick']({ id: 5 }),
    shown,
  };
}

/**
 * Carries page data but no sign of who asked, so it lands in the shared state for the page that
 * asked last.
 */
const answer = (id: number) =>
  TestBed.inject(Store).dispatch(
    fetchCollectionPageDataCompleteAction({ data: { pageData: { id } } }),
  );

test('each of several open collections keeps its own', async () => {
  const first = open('1');
  answer(1);
  expect(await first.shown()).toBe('false 1');
  const second = open('2');
  // The second page must not show collection 1, though its data was in the store when the page
  // opened.
  expect(await second.shown()).toBe('true');
  answer(2);
  expect(await second.shown()).toBe('false 2');
  // Forgets the requests made on opening, so the last check concerns the re-entry alone.
  asked.mockClear();
  first.enter();
  expect(await first.shown()).toBe('false 1');
  expect(asked).not.toHaveBeenCalled();
});

// The first page is still loading when the second takes over the state, so entering it again has
// to send its request once more.
test('a collection whose answer another one has taken is asked for again', async () => {
  const first = open('1');
  open('2');
  answer(2);
  first.enter();
  expect(asked).toHaveBeenLastCalledWith(
    fetchCollectionPageDataAction({ collectionId: '1', subCategory: undefined }),
  );
  answer(1);
  expect(await first.shown()).toBe('false 1');
});

// After the shelf is chosen the text is "true 1": the page counts as loading while its former
// content stays in place.
test('a shelf that is asked for shows so, also while another collection is still on its way', async () => {
  const first = open('1');
  answer(1);
  expect(await first.shown()).toBe('false 1');
  const second = open('2');
  expect(await second.shown()).toBe('true');
  // The second page's loading must not show in the first, which keeps "false 1" until it asks for
  // something itself.
  expect(await first.shown()).toBe('false 1');
  first.chooseShelf();
  expect(await first.shown()).toBe('true 1');
});
