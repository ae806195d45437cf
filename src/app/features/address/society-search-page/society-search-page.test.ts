/*
 * Drives the society search page through its rendered rows and field, with the real reducers
 * behind it. No effects are provided, so a request gets no answer by itself: each test types a
 * term and then dispatches the success action that stands for the server's reply. The setup stores
 * a location and enters the page by hand before each test. The page tells new lists from old by
 * identity, which is why the helpers build a fresh array per answer.
 */
import { type ComponentFixture, TestBed } from '@angular/core/testing';
import { Store, provideStore } from '@ngrx/store';
import { NEVER } from 'rxjs';
import { beforeEach, expect, test, vi } from 'vitest';
import { RouterService } from '../../../core/navigation/router.service';
import { userReducer } from '../../user/store/user.reducer';
import { AddressPageAdapter } from '../address-page.adapter';
import type { ApartmentSuggestion, PremiseSearchResult } from '../address.records';
import { AddressService } from '../address.service';
import { AddressSearchService } from '../search/address-search.service';
import {
  searchGooglePremiseRequestSuccessAction,
  searchPremiseRequestSuccessAction,
} from '../store/address.actions';
import { addressReducer } from '../store/address.reducer';
import { SocietySearchPage } from './society-search-page';

/**
 * Shared by the tests in this file, so its call count has to be cleared before each of them.
 */
const routerService = { goBack: vi.fn() };
/**
 * Ids count from 1 and distances from 0: two names give ids 1 and 2 at distances 0 and 1.
 */
const societies = (...names: string[]): PremiseSearchResult[] =>
  names.map((name, id) => ({ id: id + 1, name, streetAddress: 'Palm Lane', distance: id }));
const place = (main_text: string) =>
  ({ place_id: main_text, structured_formatting: { main_text } }) as ApartmentSuggestion;

let fixture: ComponentFixture<SocietySearchPage>;
let store: Store;
let addressService: AddressService;
let askMapsService: ReturnType<typeof vi.spyOn>;

const rows = () =>
  [...fixture.nativeElement.querySelectorAll('vexa-address-search-result')] as HTMLElement[];
/**
 * Reads the first text of each row, in the order shown, so a test checks names and order at once.
 */
const texts = () =>
  rows().map((row) => row.querySelector('.rowTexts')?.firstElementChild?.textContent?.trim());

/**
 * Waits until the fixture is stable, so that the search for the term has started before an answer
 * is dispatched.
 */
async function type(term: string): Promise<void> {
  const field = fixture.nativeElement.querySelector('input') as HTMLInputElement;
  field.value = term;
  field.dispatchEvent(new Event('input', { bubbles: true }));
  field.dispatchEvent(new Event('blur'));
  await fixture.whenStable();
}

async function answer(...found: string[]): Promise<void> {
  store.dispatch(searchPremiseRequestSuccessAction({ payload: societies(...found) }));
  await fixture.whenStable();
}

beforeEach(async () => {
  vi.clearAllMocks();
  TestBed.configureTestingModule({
    providers: [
      provideStore({ address: addressReducer, user: userReducer }),
      { provide: RouterService, useValue: routerService },
      { provide: AddressSearchService, useValue: { validatePlace: () => NEVER } },
    ],
  });
  store = TestBed.inject(Store);
  addressService = TestBed.inject(AddressService);
  // Five decimals on purpose for the check below: the page sends four, so 12.97159 becomes 12.9716
  // and 77.59456 becomes 77.5946. It must be set before the page searches, as the page reads it
  // then.
  addressService.setAddressData({ lat: 12.97159, lng: 77.59456 }, 'location');
  // The spy records the call and still runs the real method.
  askMapsService = vi.spyOn(TestBed.inject(AddressPageAdapter), 'searchGooglePremise');
  fixture = TestBed.createComponent(SocietySearchPage);
  // No Ionic outlet is at work here, so the hook that starts the first search is called by hand.
  fixture.componentInstance.ionViewWillEnter();
  await fixture.whenStable();
});

test('asks the maps service when few societies are known, and forgets its answer after', async () => {
  await type('palm');
  await answer('Palm Court', 'Palm Grove');
  expect(askMapsService).toHaveBeenCalledExactlyOnceWith({
    input: 'palm',
    location: '12.9716,77.5946',
  });
  // The places are added below the two societies and do not replace them.
  store.dispatch(searchGooglePremiseRequestSuccessAction({ payload: [place('Palm House')] }));
  await fixture.whenStable();
  expect(texts()).toEqual(['Palm Court', 'Palm Grove', 'Palm House']);

  // Three societies are enough, so the maps service is not asked again, and Palm House must vanish
  // although the store still holds it.
  await type('neem');
  await answer('Neem A', 'Neem B', 'Neem C');
  expect(texts()).toEqual(['Neem A', 'Neem B', 'Neem C']);
  expect(askMapsService).toHaveBeenCalledOnce();
});

test('a society that no list holds is added under the name as typed, whatever is in it', async () => {
  await type('$& homes');
  await answer();
  store.dispatch(searchGooglePremiseRequestSuccessAction({ payload: [] }));
  await fixture.whenStable();
  const add = fixture.nativeElement.querySelector(
    'vexa-address-add-custom-info button',
  ) as HTMLElement;
  expect(add.textContent).toContain('Add "$& homes"');
  // The second click comes after the page has left; it must not lead back a second time.
  add.click();
  add.click();
  expect(routerService.goBack).toHaveBeenCalledOnce();
  // The button shows the term as typed, while the stored name is in title case: homes becomes
  // Homes and the $& stays.
  expect(addressService.getAddressData('apartmentFormData')).toEqual({
    premiseId: -1,
    societyName: '$& Homes',
  });
  expect(addressService.getAddressData('formAddressType')).toBe('unknownSociety');
});
