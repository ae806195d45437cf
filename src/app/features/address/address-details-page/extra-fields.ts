/*
 * Decides whether landmark and directions are asked for, and keeps the answer in AddressService,
 * from where isShown reads it back. Houses and new societies are settled at once; for other
 * unlisted societies the search service is asked how well the place is known. Each refresh
 * replaces the one before.
 */
import { DestroyRef, Injectable, inject } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import type { Subscription } from 'rxjs';
import { SETTINGS_KEYS } from '../../../core/config/settings-keys';
import { SettingsService } from '../../../core/config/settings.service';
import type { AddressPlaces } from '../address.records';
import { AddressService } from '../address.service';
import { AddressType } from '../constants/address';
import { AddressSearchService } from '../search/address-search.service';

/** Landmark and directions are asked for where riders wouldn't find the door without them. */
@Injectable()
export class ExtraFields {
  private readonly addressService = inject(AddressService);
  private readonly searchService = inject(AddressSearchService);
  private readonly settingsService = inject(SettingsService);
  private readonly destroyRef = inject(DestroyRef);
  private question?: Subscription;

  readonly isShown = this.addressService.showLandmarkField.asReadonly();

  refresh(type: string, society = '', places?: Partial<AddressPlaces> | null): void {
    // Stands before the returns, so that a late answer about the former society can't overrule the
    // new choice.
    this.question?.unsubscribe();
    const { enabled } = this.settingsService.getSettingsValue(SETTINGS_KEYS.LANDMARK_SEARCH);
    // With the setting off, the flags stay as they were.
    if (!enabled) return;
    const isUnlisted = type === AddressType.UNKNOWN_SOCIETY;
    if (!isUnlisted || this.addressService.isNewSociety()) {
      // The form of a listed society has no such fields: asked for, they could never be filled.
      this.show(isUnlisted || type === AddressType.INDIVIDUAL_HOUSE);
      return;
    }
    // These defaults catch undefined only, so null is caught again below. A missing deviation
    // becomes -1, and then the fields stay hidden whatever the answer; with 40 they appear unless
    // the service is confident.
    const { deviation = -1, types = [] } = places ?? {};
    this.question = this.searchService
      .fetchUvSocietyConfidence(String(deviation ?? -1), types ?? [], society)
      .pipe(takeUntilDestroyed(this.destroyRef))
      .subscribe((isConfident) => this.show(!isConfident && (deviation ?? -1) !== -1));
  }

  /**
   * Both flags change together, so neither field is shown without the other.
   */
  private show(shown: boolean): void {
    this.addressService.setShowLandmarkField(shown);
    this.addressService.setShowInstructionsTextField(shown);
  }
}
