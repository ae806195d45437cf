/*
 * Checks two things about the pick list page with the real reducers: which flats it lists for the
 * tower in the form, and that it asks for the towers again when the store has none. Each test puts
 * its data in place before it creates the page.
 */
import { TestBed } from '@angular/core/testing';
import { ActivatedRoute } from '@angular/router';
import { Store, provideStore } from '@ngrx/store';
import { expect, test, vi } from 'vitest';
import { RouterService } from '../../../core/navigation/router.service';
import { userReducer } from '../../user/store/user.reducer';
import { AddressPageAdapter } from '../address-page.adapter';
import { AddressService } from '../address.service';
import { searchPremiseAddressRequestSuccessAction } from '../store/address.actions';
import { addressReducer } from '../store/address.reducer';
import { PickListPage } from './pick-list-page';

/**
 * One flat per tower, so a single row tells which tower was used.
 */
const buildings = [
  { id: 1, name: 'A', doors: [{ id: 11, name: '101' }] },
  { id: 2, name: 'B', doors: [{ id: 21, name: '201' }] },
];

/**
 * The type stands in the query of a stubbed route, where the page reads which field it fills.
 */
function configure(type: string): void {
  TestBed.configureTestingModule({
    providers: [
      provideStore({ address: addressReducer, user: userReducer }),
      { provide: RouterService, useValue: {} },
      { provide: ActivatedRoute, useValue: { snapshot: { queryParams: { type } } } },
    ],
  });
}

// The first form has id and name, the second a name alone: B with id 2 must give 201, and A must
// give 101.
test.each([
  ['chosen', { buildingId: 2, buildingName: 'B' }, '201'],
  ['saved without its id', { buildingName: 'A' }, '101'],
])('the flats are those of the tower that was %s', async (_name, form, flat) => {
  configure('doorNumber');
  const payload = { buildings };
  TestBed.inject(Store).dispatch(searchPremiseAddressRequestSuccessAction({ payload }));
  TestBed.inject(AddressService).setAddressData(form, 'apartmentFormData');
  const fixture = TestBed.createComponent(PickListPage);
  await fixture.whenStable();
  const rows = [...fixture.nativeElement.querySelectorAll('.rowTexts')] as HTMLElement[];
  expect(rows.map((row) => row.textContent?.trim())).toEqual([flat]);
});

// Nothing is dispatched here, so the store holds no towers and the constructor has to send the
// request.
test('towers that were lost on their way are asked for again', () => {
  configure('buildingName');
  TestBed.inject(AddressService).setAddressData({ premiseId: 7 }, 'apartmentFormData');
  const search = vi.spyOn(TestBed.inject(AddressPageAdapter), 'searchPremiseAddress');
  TestBed.createComponent(PickListPage);
  expect(search).toHaveBeenCalledExactlyOnceWith(7);
});
