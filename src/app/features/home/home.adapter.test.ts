/*
 * Checks how often the adapter dispatches a request when one was made ahead. The real reducer runs
 * but no effects do, so a request stays loading until a test dispatches its outcome.
 */
import { TestBed } from '@angular/core/testing';
import { Store, provideStore } from '@ngrx/store';
import { afterEach, expect, it, vi } from 'vitest';
import { HomeAdapter } from './home.adapter';
import { fetchHomeRequestActionFailure } from './store/home.actions';
import { homeReducer } from './store/home.reducer';

afterEach(() => vi.useRealTimers());

it('counts a request made ahead as the first one of the page', () => {
  TestBed.configureTestingModule({ providers: [provideStore({ home: homeReducer })] });
  const adapter = TestBed.inject(HomeAdapter);
  const dispatch = vi.spyOn(TestBed.inject(Store), 'dispatch');
  adapter.fetchAhead();
  adapter.fetchAhead();
  adapter.fetchHomePage();
  // The loader holds back the second early call, and the page's first fetch only uses up the mark.
  expect(dispatch).toHaveBeenCalledTimes(1);
  adapter.fetchHomePage();
  expect(dispatch).toHaveBeenCalledTimes(2);
});

it('asks anew when a start that led elsewhere comes home later', () => {
  vi.useFakeTimers();
  TestBed.configureTestingModule({ providers: [provideStore({ home: homeReducer })] });
  const adapter = TestBed.inject(HomeAdapter);
  const store = TestBed.inject(Store);
  const dispatch = vi.spyOn(store, 'dispatch');
  adapter.fetchAhead();
  vi.advanceTimersByTime(20_000);
  // Twenty seconds is past the freshness limit, but a request still loading counts at any age.
  adapter.fetchAhead();
  expect(dispatch).toHaveBeenCalledTimes(1);

  store.dispatch(fetchHomeRequestActionFailure());
  dispatch.mockClear();
  adapter.fetchHomePage();
  expect(dispatch).toHaveBeenCalledTimes(1);
});
