/*
 * Checks that the banner stops asking once the stored flag turns false while its page is away.
 */
import { TestBed } from '@angular/core/testing';
import { expect, test, vi } from 'vitest';
import { SettingsService } from '../../../core/config/settings.service';
import { AddressService } from '../../address/address.service';
import type { OrderDeliveryList } from '../orders.records';
import { AddAddressInstructionsBanner } from './add-address-instructions-banner';

test('doesn’t ask again once the photo was given on the page after it', async () => {
  // Months count from 0, so this is 4 May at 20:00, before the banner's limit of 23. Only `Date`
  // is faked; real timers keep running for `whenStable`.
  vi.useFakeTimers({ now: new Date(2026, 4, 4, 20), toFake: ['Date'] });
  const addressService = TestBed.inject(AddressService);
  TestBed.inject(SettingsService).setExperiments({
    door_image_nudge: { variant: { type: 'variant_a' } },
  });
  addressService.setDoorImageCollectionInDB(true);
  const fixture = TestBed.createComponent(AddAddressInstructionsBanner);
  const page = document.createElement('div');
  // Gives the banner a page element inside an Ionic outlet, on which the view events below are
  // dispatched.
  document.body.appendChild(document.createElement('ion-router-outlet')).append(page);
  page.append(fixture.nativeElement);
  const deliveryInfo = [{ deliveryDate: new Date().toISOString() }];
  fixture.componentRef.setInput('futureOrders', { deliveryInfo } as OrderDeliveryList);
  fixture.componentRef.setInput('pastOrders', { deliveryInfo: [] });
  const isAsking = async () => {
    await fixture.whenStable();
    await fixture.whenStable();
    return page.textContent?.includes('Help us identify your home!');
  };
  expect(await isAsking()).toBe(true);

  page.dispatchEvent(new Event('ionViewDidLeave'));
  // Changed between leaving and entering: the deliveries stay the same, so only the return can
  // prompt a new read.
  addressService.setDoorImageCollectionInDB(false);
  page.dispatchEvent(new Event('ionViewWillEnter'));
  expect(await isAsking()).toBe(false);
  vi.useRealTimers();
});
