import { Injectable } from '@angular/core';
import type { CustomerAddress } from '../../core/session/customer.records';
import { readPath } from '../../core/text/records';

/** Holds the address that the customer is working on. */
@Injectable({ providedIn: 'root' })
export class AddressService {
  private addressData: Record<string, unknown> = {};

  setAddressData(value: unknown, key?: string): void {
    this.addressData = key
      ? { ...this.addressData, [key]: value }
      : (value as Record<string, unknown>);
  }

  getAddressData(path?: string): unknown {
    return path ? readPath(this.addressData, path, 'Empty name in path') : this.addressData;
  }

  shouldCollectAddressLatlong(address?: CustomerAddress): boolean {
    return address?.enableInitialLatLngCollection ?? false;
  }
}
