/*
 * Finds a position by which place suggestions can be ordered, and keeps it in the address service.
 * The search page starts the finding when it is entered and reads the known position with each
 * search. The device's position is preferred, and the centre of the saved address's city stands in
 * for it. A setting switches both the finding and the reading off.
 */
import { Injectable, inject } from '@angular/core';
import { SettingsService } from '../../../core/config/settings.service';
import { SETTINGS_KEYS } from '../../../core/config/settings-keys';
import { PlatformService } from '../../../core/native/platform.service';
import type { LatLng } from '../../../core/session/customer.records';
import { AddressService } from '../address.service';
import { getCityLocation } from '../coordinates';
import { LocationService } from '../location.service';
import { LOCATION_PERMISSION_STATES } from '../constants/location';

const { DISABLED, UNAUTHORIZED } = LOCATION_PERMISSION_STATES.ios;

/** Places near the customer come first. Asked for once; until it is known, places come unsorted. */
@Injectable({ providedIn: 'root' })
export class SearchLocation {
  private readonly addressService = inject(AddressService);
  private readonly settingsService = inject(SettingsService);
  private readonly locationService = inject(LocationService);
  private readonly platformService = inject(PlatformService);

  known(): LatLng | undefined {
    return this.isUsed() ? this.addressService.getLocationForSearch() : undefined;
  }

  async find(): Promise<void> {
    // A position that is already stored is kept, so entering the page again doesn't ask the device
    // again.
    if (!this.isUsed() || this.addressService.getLocationForSearch()) return;
    // A failure while locating, such as a rejected status call, ends in the city centre too.
    this.addressService.setLocationForSearch(await this.locate().catch(() => this.getCityCentre()));
  }

  private async locate(): Promise<LatLng | undefined> {
    const status: string | undefined = await this.locationService.getLocationStatus();
    const isRefused = status === DISABLED || status === UNAUTHORIZED;
    // On iOS a refused permission goes straight to the city centre; on other platforms the
    // position is requested whatever the status says.
    if (this.platformService.isIOS() && isRefused) return this.getCityCentre();
    return this.locationService.fetchCurrentLocation();
  }

  private getCityCentre(): LatLng | undefined {
    // Without a saved address or a city id there is no position to fall back on.
    const cityId = this.addressService.getAddressData('savedAddress')?.city?.id;
    return cityId ? getCityLocation(cityId) : undefined;
  }

  private isUsed(): boolean {
    return this.settingsService.getSettingsValue(
      SETTINGS_KEYS.SHOW_LOCATION_BASED_PLACES_SUGGESTION,
    );
  }
}
