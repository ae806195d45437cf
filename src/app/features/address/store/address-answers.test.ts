/*
 * Checks how the address searches end, running the real effects and reducer behind the adapter
 * with a stubbed ApiService. One test feeds answers without content, the other lets answers arrive
 * after a later search has begun. Both read the outcome from the adapter's streams, the found list
 * on one side and the current state on the other.
 */
import { TestBed } from '@angular/core/testing';
import { provideEffects } from '@ngrx/effects';
import { provideStore } from '@ngrx/store';
import { Subject, firstValueFrom, of } from 'rxjs';
import { expect, test } from 'vitest';
import { ApiService } from '../../../core/api/api.service';
import { AddressPageAdapter } from '../address-page.adapter';
import { AddressCurrentState } from '../address.records';
import { AddressEffects } from './address.effects';
import { addressReducer } from './address.reducer';

// The two cases take different paths. An empty object succeeds with an empty list; null cannot be
// destructured, so the effect throws inside its pipe and dispatches the failure action. Both must
// end the wait.
test.each([
  ['without the list', {}],
  ['with nothing', null],
])('a search answered %s ends, and has found nothing', async (_name, answer) => {
  TestBed.configureTestingModule({
    providers: [
      provideStore({ address: addressReducer, user: (state = {}) => state }),
      provideEffects(AddressEffects),
      { provide: ApiService, useValue: { get: () => of(answer) } },
    ],
  });
  const adapter = TestBed.inject(AddressPageAdapter);
  const searches = [
    [() => adapter.searchPremise({}), adapter.premise$],
    [() => adapter.searchPopularPremise({}), adapter.popularPremise$],
    [() => adapter.searchGooglePremise({}), adapter.googlePremise$],
  ] as const;
  // The stub answers synchronously, so the state is settled when search returns. The places have
  // no initial list and stay undefined after a failure, hence the fallback to an empty one.
  for (const [search, found$] of searches) {
    search();
    expect((await firstValueFrom<unknown>(found$)) ?? []).toEqual([]);
    expect(await firstValueFrom(adapter.addressState$)).toBe(AddressCurrentState.NO_ACTION);
  }
});

test('the late answer of another search ends no wait, and what it found is for nobody', async () => {
  const answers: Subject<object>[] = [];
  // Each request gets a Subject of its own, so the test decides when and in which order the
  // answers come.
  const get = () => {
    const answer = new Subject<object>();
    answers.push(answer);
    return answer;
  };
  TestBed.configureTestingModule({
    providers: [
      provideStore({ address: addressReducer, user: (state = {}) => state }),
      provideEffects(AddressEffects),
      { provide: ApiService, useValue: { get } },
    ],
  });
  const adapter = TestBed.inject(AddressPageAdapter);
  adapter.searchPopularPremise({});
  adapter.searchGooglePremise({});
  // Asked last, so the state waits for the societies; this request also cuts off the one for
  // places.
  adapter.searchPremise({});
  const [popular, places, societies] = answers;
  // Its list is stored, but the wait for the societies goes on.
  popular?.next({ premises: [] });
  // Nobody listens to this Subject any more, so the old place does not reach the store.
  places?.next({ suggestions: [{ place_id: 'old' }] });
  expect(await firstValueFrom(adapter.addressState$)).toBe(AddressCurrentState.SEARCHING_SOCIETIES);
  expect(await firstValueFrom(adapter.googlePremise$)).toBeUndefined();
  societies?.next({ premises: [] });
  expect(await firstValueFrom(adapter.addressState$)).toBe(AddressCurrentState.NO_ACTION);
});
