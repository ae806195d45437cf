import { TestBed } from '@angular/core/testing';
import { provideEffects } from '@ngrx/effects';
import { provideStore } from '@ngrx/store';
import { firstValueFrom, of } from 'rxjs';
import { expect, test } from 'vitest';
import { ApiService } from '../../../core/api/api.service';
import { AddressPageAdapter } from '../address-page.adapter';
import { AddressCurrentState } from '../address.records';
import { AddressEffects } from './address.effects';
import { addressReducer } from './address.reducer';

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
  for (const [search, found$] of searches) {
    search();
    expect((await firstValueFrom<unknown>(found$)) ?? []).toEqual([]);
    expect(await firstValueFrom(adapter.addressState$)).toBe(AddressCurrentState.NO_ACTION);
  }
});
