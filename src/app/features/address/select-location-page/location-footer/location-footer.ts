/*
 * Derives the state of the confirm button from what the page knows of the pin: its address,
 * whether the place is served, and which work is under way. It holds no state of its own; the
 * inputs feed computed signals for the text, the spinner and whether confirming is allowed, and
 * clicks leave as outputs.
 */
import { Component, booleanAttribute, computed, inject, input, output } from '@angular/core';
import { SETTINGS_KEYS } from '../../../../core/config/settings-keys';
import { SettingsService } from '../../../../core/config/settings.service';
import { VexaButton } from '../../../../shared/button/vexa-button';
import { VexaText } from '../../../../shared/text/vexa-text';
import type { FormattedAddress } from '../../address.records';
import { ADDRESS_ANALYTICS } from '../../constants/address-analytics';
import { AddressBar } from './address-bar';

/** Where the delivery would go, and the button that says so. */
@Component({
  selector: 'location-footer',
  imports: [AddressBar, VexaButton, VexaText],
  templateUrl: './location-footer.html',
  styleUrl: './location-footer.css',
})
export class LocationFooter {
  /** The first look around: also a place that isn't served can be kept. */
  readonly isFirstLook = input(false, { transform: booleanAttribute });
  readonly title = input<string | null>();
  readonly confirmText = input<string | null>();
  readonly address = input<FormattedAddress | null>();
  /**
   * True by default, so the wording for an unserved place appears only once the parent says so.
   */
  readonly isServed = input(true, { transform: booleanAttribute });
  readonly isBusy = input(false, { transform: booleanAttribute });
  readonly isSaving = input(false, { transform: booleanAttribute });
  /** Shown on the button while the device is being located exactly. */
  readonly progressText = input<string | null>();
  readonly pinAttributes = input<readonly string[] | null>();
  readonly confirmAttributes = input<readonly string[] | null>();
  readonly handleSearchClick = output<void>();
  readonly handleConfirm = output<void>();

  protected readonly unserved = inject(SettingsService).getSettingsValue(
    SETTINGS_KEYS.UNSERVICABLE_LOCATION,
  );
  protected readonly names = ADDRESS_ANALYTICS.CLICK;

  protected readonly showsUnserved = computed(() => this.isFirstLook() && !this.isServed());
  /**
   * Progress comes first, then the wording for an unserved place on a first look, then the usual
   * text. An empty progress text counts as none.
   */
  protected readonly buttonText = computed(
    () =>
      this.progressText() ||
      (this.showsUnserved() ? this.unserved.continueWithLocationText : this.confirmText()),
  );
  /**
   * Progress text takes the place of the spinner while busy, but not while saving.
   */
  protected readonly isLoading = computed(
    () => this.isSaving() || (this.isBusy() && !this.progressText()),
  );
  /**
   * An address is needed in any case, and nothing may be under way. On a first look that is
   * enough; otherwise the place must be served and its city have an id, so a served address
   * without a city can't be confirmed.
   */
  protected readonly canConfirm = computed(() => {
    if (this.isBusy() || this.isSaving() || !this.address()) return false;
    return this.isFirstLook() || (this.isServed() && Boolean(this.address()?.city?.id));
  });
}
