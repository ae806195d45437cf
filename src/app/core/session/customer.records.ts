/**
 * Describes a customer with address and referral data; these are types only, so nothing is checked
 * at runtime.
 */
export interface LatLng {
  lat: number;
  lng: number;
}

export interface CustomerAddress {
  id?: number;
  hasAddress?: boolean;
  skipAddressLocation?: LatLng | null;
  enableInitialLatLngCollection?: boolean;
  city?: { id: number; name: string; cityId: number };
  /**
   * Other fields read as unknown and have to be narrowed before use.
   */
  [field: string]: unknown;
}

export interface ReferralInfo {
  isReferrerEligible: boolean;
  claimedReferrals: number;
  totalAllowedReferrals: number;
}

export interface Customer {
  id: number;
  firstName: string;
  lastName: string;
  email: string;
  mobileNumber: string;
  isWhatsAppOptIn: boolean;
  referralInfo?: ReferralInfo;
  walletBalance: number;
  deliveryCount: number;
  address?: CustomerAddress;
}
