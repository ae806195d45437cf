import { Injectable, inject, signal } from '@angular/core';
import { SettingsService } from '../../../core/config/settings.service';
import { SETTINGS_KEYS } from '../../../core/config/settings-keys';

/** Counts how often rows of sub-categories have moved by themselves since the app was started. */
@Injectable({ providedIn: 'root' })
export class SubCatAnimationService {
  private readonly maxSubCategoryAnimation = Number(
    inject(SettingsService).getSettingsValue(SETTINGS_KEYS.SUB_CATEGORY_ANIMATION_MAX_LIMIT),
  );
  private subCatAnimationCounter = 0;
  private readonly isAllowed = signal(true);
  readonly isSubCategoryAnimation = this.isAllowed.asReadonly();

  increaseCounter(): void {
    this.subCatAnimationCounter++;
    this.isAllowed.set(this.subCatAnimationCounter < this.maxSubCategoryAnimation);
  }
}
