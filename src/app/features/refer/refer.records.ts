/*
 * Describes the data that the refer pages and the store exchange: what a referrer sees, how a
 * claim was answered, and the state that holds both. Nearly everything is optional, so readers
 * have to cope with missing parts.
 */
import type { NavigationTarget } from '../../core/navigation/navigation-target';

export const ReferFetchState = {
  NO_ACTION: '0',
  FETCHING_DATA: '1',
  ERROR_FETCHING_DATA: '2',
} as const;
/**
 * Shares its name with the constant above and is the union of its values, so a new state is added
 * there alone.
 */
export type ReferFetchState = (typeof ReferFetchState)[keyof typeof ReferFetchState];

export interface ReferrerInfo {
  referralCode: string;
  heading?: string;
  subHeading?: { text?: string; highlightedText?: string };
  imageUrl?: string;
  /** One entry per voucher. */
  claimStatus?: { isClaimed: boolean; imageUrl: string }[];
  referralCountInfo?: { claimedReferrals: number; totalAllowedReferrals: number };
  deliveryInfo?: { successfulDelivery: number; totalRequiredDelivery: number };
  isReferrerEligible?: boolean;
  maxReferralCountExhausted?: boolean;
}

export interface ReferModalMessage {
  isClaimSuccess?: boolean;
  heading?: string;
  subHeading?: {
    text?: string;
    textType?: string;
    textColor?: string;
    highlightedText?: string;
    highlightedTextColor?: string;
  };
  imageUrl?: string;
  ctaInfo?: { target?: NavigationTarget };
  linkInfo?: { target?: NavigationTarget };
}

/**
 * The inline error goes to the code field, the modal message to the dialog.
 */
export interface RefereeGiftClaimResult {
  inlineErrorMessage?: string;
  modalMessage?: ReferModalMessage;
}

/**
 * The failure message is looked at first; the slides count only without it.
 */
export interface RefereeDelightInfo {
  modalMessage?: ReferModalMessage;
  delightMessage?: {
    slide1: { imageUrl: string };
    slide2: { heading: string; subHeading: string };
    slide3: { imageUrl: string };
    slide4: { imageUrl: string };
    slide5: { heading: string; subHeading: string; ctaInfo: { target: NavigationTarget } };
  };
}

export interface ReferState {
  currentState: ReferFetchState;
  /**
   * Has to be narrowed before use, as its shape is left open.
   */
  error: unknown;
  referrerData: ReferrerInfo | null;
  refereeGiftApplyData: RefereeGiftClaimResult | null;
  refereeDelightInfo: RefereeDelightInfo | null;
}
