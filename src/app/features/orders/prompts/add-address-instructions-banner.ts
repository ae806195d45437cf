/*
 * Decides whether to ask for a door photo. `isDue` weighs the experiment, the deliveries and the
 * clock; only if it holds is the stored flag read, and that answer becomes `isShown`. Coming back
 * to the front raises `entries`, which makes the flag be read afresh.
 */
import { Component, computed, inject, input, signal } from '@angular/core';
import { toObservable, toSignal } from '@angular/core/rxjs-interop';
import { combineLatest, of, switchMap } from 'rxjs';
import { SaImpression } from '../../../core/analytics/sa-impression';
import { SETTINGS_KEYS } from '../../../core/config/settings-keys';
import { SettingsService } from '../../../core/config/settings.service';
import { RouterService } from '../../../core/navigation/router.service';
import { UtilService } from '../../../core/text/util.service';
import { whileInFront } from '../../../core/ui/while-in-front';
import { VexaButton } from '../../../shared/button/vexa-button';
import { VexaImage } from '../../../shared/image/vexa-image';
import { VexaText } from '../../../shared/text/vexa-text';
import { AddressService } from '../../address/address.service';
import type { OrderDeliveryList } from '../orders.records';

/**
 * Belongs with the "11 PM" in `FOOTER_TEXT`; change both together.
 */
const LAST_HOUR = 23;

export const ADD_INTRUCTIONS_CALLOUT_TEXT = {
  HEADER: 'Help us identify your home!',
  INFOBOX: 'An image of your door helps prevent us calling you early in the morning.',
  ADD_INSTRUCTIONS_BUTTON: 'Add door image!',
  FOOTER_TEXT: 'You can share this anytime before 11 PM today!',
} as const;

/** On the evening before a customer's first delivery: asks for a photo of the door. */
@Component({
  selector: 'add-address-instructions-banner',
  imports: [SaImpression, VexaButton, VexaImage, VexaText],
  templateUrl: './add-address-instructions-banner.html',
  styleUrl: './add-address-instructions-banner.css',
})
export class AddAddressInstructionsBanner {
  protected readonly routerService = inject(RouterService);
  private readonly settingsService = inject(SettingsService);
  private readonly addressService = inject(AddressService);
  private readonly utilService = inject(UtilService);

  readonly futureOrders = input<OrderDeliveryList | null>();
  readonly pastOrders = input<OrderDeliveryList | null>();

  protected readonly texts = ADD_INTRUCTIONS_CALLOUT_TEXT;
  /** The photo may have been given on the page that this one came back from. */
  private readonly entries = signal(0);
  /**
   * Past orders must have arrived and be empty: while they are undefined or null the customer's
   * history is unknown, so the banner isn't due. A list without `deliveryInfo` counts as empty. Of
   * the future deliveries only the first entry is looked at, so the order of that list matters.
   */
  private readonly isDue = computed(() => {
    const [first] = this.futureOrders()?.deliveryInfo ?? [];
    const past = this.pastOrders();
    return (
      this.settingsService.isExperimentOn(SETTINGS_KEYS.ADDRESS_REVAMP_M1) &&
      !!first &&
      !!past &&
      !past.deliveryInfo?.length &&
      this.utilService.isCurrentHoursLessThanDefined(LAST_HOUR) &&
      this.utilService.getDiffBetweenDate(new Date(first.deliveryDate), new Date()) === 0
    );
  });
  /**
   * `switchMap` drops a read still under way when either source changes, so a late answer can't
   * replace a newer one. Until the first answer the signal is undefined, which counts as not
   * shown.
   */
  protected readonly isShown = toSignal(
    combineLatest([toObservable(this.isDue), toObservable(this.entries)]).pipe(
      switchMap(([isDue]) =>
        isDue ? this.addressService.getDoorImageCollectionFromDB() : of(false),
      ),
    ),
  );

  constructor() {
    whileInFront(() => {
      // The number itself is never used; going from 1 to 2 is enough to make `combineLatest` emit
      // again.
      this.entries.update((count) => count + 1);
      // Leaving needs no undoing, so the returned function does nothing.
      return () => undefined;
    });
  }
}
