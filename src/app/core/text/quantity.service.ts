/*
 * Writes a quantity with its unit, and with a pack count when there is more than one pack.
 */
import { Injectable, inject } from '@angular/core';
import { UNIT_NAMES } from './unit-names';
import { UtilService } from './util.service';

const OTHER_UNIT = { singular: 'unit', plural: 'units' };

@Injectable({ providedIn: 'root' })
export class QuantityService {
  private readonly utilService = inject(UtilService);

  toText(unit: string, quantity: number | string, packs?: number): string {
    const text = `${Number(quantity)} ${this.getUnitName(unit, quantity)}`;
    return packs && packs > 1 ? `${packs} X ${text}` : text;
  }

  getUnitName(unit: string, quantity: number | string): string {
    const { singular, plural } = UNIT_NAMES[unit] ?? OTHER_UNIT;
    // Anything up to 1 is singular, zero and fractions included: 0.5 of 'l' gives 'L', 2 gives
    // 'Ltrs'.
    return this.utilService.toTitleCase(Number(quantity) <= 1 ? singular : plural);
  }
}
