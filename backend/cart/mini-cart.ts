/*
 * Picks one coupon to show beneath a cart and words the offer around it. An earned coupon gets a
 * button to apply it, a locked one a link to its details and the amount still missing.
 */
import { rupees } from '../text.ts';
import type { Bill } from './bill.ts';
import { coupons, type Coupon } from './coupons.ts';

/** The best coupon that the cart has earned, else the next one to earn. */
export function miniCartOf({ goods }: Bill) {
  // An empty cart has no offer to tell of.
  if (!goods) return {};
  // Relies on the coupons rising by threshold: goods of 800 pass 299 and 699, and the last of
  // these, HARVEST10, is taken.
  const earned = coupons.filter(({ from }) => from <= goods).at(-1);
  // With nothing earned, the first coupon is also the nearest.
  const offer = earned ?? coupons[0];
  if (!offer) return {};
  const { text, terms } = earned ? unlocked(offer) : locked(offer, offer.from - goods);
  const apply = { text: 'Apply', action: 'apply', appUrl: offer.code, isBasketOffer: null };
  const details = {
    text: 'Details',
    action: 'route',
    appUrl: `offer-details/${offer.code}`,
    isBasketOffer: null,
  };
  return {
    couponCode: offer.code,
    offerType: 'coupon',
    offerStatus: earned ? 'unlocked' : 'locked',
    leftSection: {
      text,
      imageUrl: null,
      highlightedTexts: terms.map((term) => ({ text: term, textColor: '#0f7d58' })),
      cta: earned ? apply : details,
    },
    rightSection: null,
    cartCta: earned ? apply : { ...details, text: '' },
    applyBottomsheetInfo: {
      title: { text: `${offer.code} is applied`, highlightedText: offer.code },
      description: { text: offer.description, highlightedText: null },
    },
  };
}

/**
 * The terms must occur word for word in the text, as they are sent along as its highlights.
 */
const unlocked = ({ code, title }: Coupon) => ({
  text: `${title} with ${code}`,
  terms: [title, code],
});

/**
 * Goods of 120 lack 179 for the first coupon.
 */
function locked({ title }: Coupon, missing: number) {
  const more = rupees(Math.ceil(missing));
  return { text: `Add ${more} more for ${title}`, terms: [more, title] };
}
