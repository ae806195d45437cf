import { Injectable, effect, inject, signal, untracked } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { queryParam } from '../../../core/navigation/route-params';
import { RouterService } from '../../../core/navigation/router.service';
import { AddressPageAdapter } from '../address-page.adapter';
import { AddressCurrentState, type WorkingAddress } from '../address.records';
import { AddressService } from '../address.service';
import { AddressOrigin } from '../constants/address';

/**
 * From the cart, and after a reload, the form opens without the map before it: the saved address
 * is fetched first, so that nothing typed can be overwritten by it.
 */
@Injectable()
export class AddressPriming {
  private readonly adapter = inject(AddressPageAdapter);
  private readonly addressService = inject(AddressService);
  private readonly routerService = inject(RouterService);
  private readonly state = toSignal(this.adapter.addressState$, { requireSync: true });

  readonly isDone = signal(true);

  constructor() {
    const from = queryParam('from') as AddressOrigin | undefined;
    if (from) this.addressService.setRedirectFlag(from);
    const before = this.addressService.getAddressData();
    const isLocated = !!before.location && !!before.formattedAddress?.city;
    if (from !== AddressOrigin.CART && isLocated) return;

    this.isDone.set(false);
    this.adapter.fetchAddress();
    effect(() => {
      if (this.isDone() || this.state() === AddressCurrentState.FETCHING_ADDRESS) return;
      untracked(() => {
        this.isDone.set(true);
        this.locate(before);
      });
    });
  }

  /** City and society street are read off the map's answers, which the fetch has put away. */
  private locate(before: WorkingAddress): void {
    const { location: saved } = this.addressService.getAddressData();
    const location = saved ?? before.location;
    if (!location) {
      const queryParams = { origin: this.addressService.getRedirectFlag() };
      void this.routerService.goToAddressMapPage({ queryParams, replaceUrl: true });
      return;
    }
    if (!saved) {
      for (const key of ['location', 'formattedAddress', 'reverseGeocode'] as const) {
        this.addressService.setAddressData(before[key], key);
      }
      if (before.formattedAddress?.city) return;
    }
    this.adapter.fetchReverseGeoCode({ latlng: `${location.lat},${location.lng}` });
    this.adapter.fetchLocationStatus({ latitude: location.lat, longitude: location.lng });
  }
}
