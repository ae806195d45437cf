import { TestBed } from '@angular/core/testing';
import { Store, provideStore } from '@ngrx/store';
import { expect, it, vi } from 'vitest';
import { HomeAdapter } from './home.adapter';

it('counts a request made ahead as the first one of the page', () => {
  TestBed.configureTestingModule({ providers: [provideStore()] });
  const adapter = TestBed.inject(HomeAdapter);
  const dispatch = vi.spyOn(TestBed.inject(Store), 'dispatch');
  adapter.fetchAhead();
  adapter.fetchAhead();
  adapter.fetchHomePage();
  expect(dispatch).toHaveBeenCalledTimes(1);
  adapter.fetchHomePage();
  expect(dispatch).toHaveBeenCalledTimes(2);
});
