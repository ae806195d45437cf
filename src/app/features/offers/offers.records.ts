export const OffersCurrentState = {
  IDLE: 'idle',
  FETCHING_OFFER_DETAILS: 'fetching_offer_details',
  FETCHING_OFFERS: 'fetching_offers',
  NO_OFFER_AVAILABLE_API_FAILURE: 'no_offer_available_api_failure',
  NO_EXPIRING_OFFER_AVAILABLE_API_FAILURE: 'no_exipiring_offer_available_api_failure',
  REFRESH_REQUIRED: 'refresh_required',
} as const;
export type OffersCurrentState = (typeof OffersCurrentState)[keyof typeof OffersCurrentState];

export interface DiscoveryOffer {
  /** The coupon code. */
  offer_name: string;
  description?: string;
  preview_image_path?: string;
  /** The offer applies to this cart. */
  is_success?: boolean;
  failure_reason?: string;
  cta?: { text?: string; appUrl?: string } | null;
  offer_details?: { payment_data?: { pre_discount?: number; post_discount?: number } };
}

export interface OfferSection {
  section_info?: { title?: string };
  offers?: DiscoveryOffer[];
}

export interface OfferDiscoveryResponse {
  latest_expiring_offer?: Partial<DiscoveryOffer> | null;
  offer_sections: OfferSection[];
}

export interface OfferDetails {
  offerId?: number;
  offerName: string;
  displayInfo?: { title?: string; description?: string; bannerImg?: string };
  /** Each starts with its number. */
  tnc?: unknown[];
  show_copy_block_flag?: boolean;
  cta?: { url?: string; btnText?: string };
  apply_details?: { amount?: number };
}

export interface OffersState {
  currentState: OffersCurrentState;
  error: unknown;
  /** By offer id, or by name for an offer without one. */
  offerDetails: Record<string, OfferDetails>;
  basketOffersIntentFlag: boolean;
  centralOfferRes: OfferDiscoveryResponse;
}
