/** What must happen next before the order can be paid, or the payment itself. */
export type FooterKind = 'unavailable' | 'payment' | 'billing' | 'newAddress' | 'address';

export interface FooterNeeds {
  unavailableItemsCount: number;
  hasAddress: boolean;
  isBillingDetailsSetup: boolean;
  isUserNSA: boolean;
  /** The address is completed after the map, not on it. */
  isAddressRevampM2Enabled: boolean;
}

/**
 * The order of the tests is the order in which the user is led. Unavailable items come before all
 * else, and billing details are asked for once an address exists. Without an address, 'newAddress'
 * needs both the experiment and a user who is not flagged isUserNSA.
 */
export function footerKind(needs: FooterNeeds): FooterKind {
  if (needs.unavailableItemsCount > 0) return 'unavailable';
  if (needs.hasAddress) return needs.isBillingDetailsSetup ? 'payment' : 'billing';
  return !needs.isUserNSA && needs.isAddressRevampM2Enabled ? 'newAddress' : 'address';
}

/**
 * Added to both heights when a slot is selected on a screen that is not low.
 */
const SLOT_STRIP = 60;
const WALLET_ROW = 55;
/** On a phone held sideways, slot and wallet share a row. */
export const LOW_SCREEN = '(max-height: 480px)';
/**
 * Counted once, whether slot, wallet or both are visible.
 */
const LOW_ROW = 48;
const LOW_PAYMENT = 60;

/** In pixels: the page's room for the footer, and where the mini cart rests on it. */
export interface FooterHeights {
  footer: number;
  miniCart: number;
}

/**
 * Typed by FooterKind, so a new kind does not compile until it has heights. For kinds other than
 * 'payment' these very objects are returned, so callers must not change them.
 */
const HEIGHTS: Record<FooterKind, FooterHeights> = {
  unavailable: { footer: 262, miniCart: 165 },
  payment: { footer: 245, miniCart: 147 },
  billing: { footer: 245, miniCart: 155 },
  newAddress: { footer: 275, miniCart: 185 },
  address: { footer: 245, miniCart: 142 },
};
/**
 * The base for payment with a disabled wallet, in place of HEIGHTS.payment.
 */
const PAYMENT_WITH_ERROR: FooterHeights = { footer: 262, miniCart: 165 };

/**
 * The payment details and the low screen matter for 'payment' alone; other kinds return their
 * fixed entry.
 */
export function footerHeights(
  kind: FooterKind,
  payment: { hasSlot: boolean; hidesWallet: boolean; isWalletDisabled: boolean },
  isLow = false,
): FooterHeights {
  if (kind !== 'payment') return HEIGHTS[kind];
  if (isLow) {
    const hasRow = payment.hasSlot || !payment.hidesWallet;
    // With a slot and a disabled wallet this is 60 + 48 + 18 = 126, and the footer gets 126 + 98 =
    // 224. The 98 equals the gap between the two heights in HEIGHTS.payment, 245 - 147.
    const miniCart = LOW_PAYMENT + (hasRow ? LOW_ROW : 0) + (payment.isWalletDisabled ? 18 : 0);
    return { footer: miniCart + 98, miniCart };
  }
  const { footer, miniCart } = payment.isWalletDisabled ? PAYMENT_WITH_ERROR : HEIGHTS.payment;
  // Can be negative: no slot and a hidden wallet give -55, so 245 and 147 shrink to 190 and 92.
  const extra = (payment.hasSlot ? SLOT_STRIP : 0) - (payment.hidesWallet ? WALLET_ROW : 0);
  return { footer: footer + extra, miniCart: miniCart + extra };
}

export interface ErrorFooterTexts {
  errorTitle: string;
  errorSubTitle?: string;
  ctaTitle: string;
  iconName: string;
}

/**
 * A count of 1 reads in the singular and 2 or more in the plural. footerKind picks 'unavailable'
 * for counts above 0, so its zero case does not arise here.
 */
export function errorFooterTexts(
  kind: FooterKind,
  unavailableItemsCount: number,
): ErrorFooterTexts {
  if (kind === 'unavailable') {
    const items = unavailableItemsCount > 1 ? 'items' : 'item';
    return {
      errorTitle: `${unavailableItemsCount} ${items} unavailable`,
      errorSubTitle: `Please remove unavailable ${items} to proceed`,
      ctaTitle: `Remove unavailable ${items}`,
      iconName: 'error_v2',
    };
  }
  if (kind === 'billing') {
    return {
      errorTitle: 'All payment & invoice details will be shared over Email',
      ctaTitle: 'Enter Billing Details',
      iconName: 'PROFILE_FILLED',
    };
  }
  // The fallback for the remaining kinds, so 'payment' and 'newAddress' get the address texts too.
  return {
    errorTitle: 'Please add delivery address',
    ctaTitle: 'Add address',
    iconName: 'location_v2',
  };
}
