import { registerPlugin } from '@capacitor/core';

/** Asks the store for its review dialog; the store decides whether one is shown. */
export interface InAppReviewPlugin {
  requestReview(): Promise<void>;
}

export const InAppReview = registerPlugin<InAppReviewPlugin>('InAppReview');
