/*
 * Hands the introduction's media from the store to the page, emitting only when the selected value
 * changes.
 */
import { Injectable, inject } from '@angular/core';
import { Store } from '@ngrx/store';
import { selectOnboardingMedia } from '../../core/config/store/miscellaneous.selectors';

@Injectable({ providedIn: 'root' })
export class OnboardingAdapter {
  readonly onboardingMedia$ = inject(Store).select(selectOnboardingMedia);
}
