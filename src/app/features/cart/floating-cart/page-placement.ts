/*
 * Turns a url into a kind of page, and that kind into what stands over the page and how much room
 * is kept free for it. The url is tested against patterns in a fixed order; the content of the
 * cart then settles the cases that a kind leaves open. Nothing here touches the document: the
 * caller gets plain flags and property values to apply.
 */
import { pathOf, withoutTyped } from '../../../core/navigation/page-in-front';

/** What stands above the page, and the room that pages leave for it: root custom properties. */
export interface CartPlacement {
  hasStrip: boolean;
  hasBar: boolean;
  room: Record<string, string>;
}

export interface CartContent {
  hasItems: boolean;
  /** An offer to tell of: there is none beside an applied coupon. */
  hasOffer: boolean;
}

type PageKind = 'home' | 'hidden' | 'cart' | 'listing' | 'offers' | 'other';

/**
 * Not anchored, and tested before “cart”: “/product/details/7?cart_total=14” is hidden although
 * its query contains that word.
 */
const HIDDEN =
  /search\/explore|\/product\/details|\/account|login|\/wallet|\/transactions|\/address|\/support|close-account|complaints|\/onboarding|\/about|delivery-proof|search\/no-result-feedback|billing-details|instructions-form-v2/;

/** The first match counts; names in a query count too, so that links can choose. */
export function pageKindOf(opened: string): PageKind {
  // Typed text is dropped first, so a search for “showMiniCart” doesn't ask for the strip.
  const url = withoutTyped(opened);
  const isResults = url.includes('search/results');
  const asksForStrip = url.includes('showMiniCart');
  const path = pathOf(url);
  // For “orders” the path alone counts, unlike the other names, which may also stand in the query.
  if (url === '/' || /home|category-list/.test(url) || path.includes('orders')) return 'home';
  if (HIDDEN.test(url) || (isResults && !asksForStrip)) return 'hidden';
  if (url.includes('cart')) return 'cart';
  // Search results that get this far have asked for the strip; the others were hidden above.
  if (isResults || /\/category-details|\/collection/.test(url)) return 'listing';
  return /\/offer|refer/.test(url) ? 'offers' : 'other';
}

const BUTTON = { '--add-to-cart-button-height': '32px', '--add-to-cart-button-width': '88px' };
const TEXT_COLOR = '--vexa-mini-cart-text-color';
const LOOK = { ...BUTTON, [TEXT_COLOR]: 'rgba(2, 6, 12, 0.92)' };

const strip = (margin: number, size: number) => ({
  '--vexa-mini-cart-margin': `${margin}px`,
  '--vexa-mini-cart-size': `${size}px`,
});
const NO_STRIP = { '--vexa-mini-cart-size': '0px' };
/** Over the bar. */
const ON_BAR = strip(16, 94);
const ordersGap = (size: number) => ({ '--order-page-bottom-gap': `${size}px` });

export function placeCart(kind: PageKind, { hasItems, hasOffer }: CartContent): CartPlacement {
  switch (kind) {
    case 'home': {
      // With items the strip lies over the bar (size 94, gap 95); without them it is lower (44,
      // gap 50). With no offer the gap is 60.
      const offered = hasItems
        ? { ...ON_BAR, ...ordersGap(95) }
        : { ...strip(0, 44), ...ordersGap(50) };
      const room = hasOffer ? offered : { ...NO_STRIP, ...ordersGap(60) };
      return { hasStrip: hasOffer, hasBar: true, room: { ...LOOK, ...room } };
    }
    case 'hidden':
      return { hasStrip: false, hasBar: false, room: { ...LOOK, ...NO_STRIP } };
    // The strip component is present here even without an offer; the offer only changes the bottom
    // margin.
    case 'cart':
      return {
        hasStrip: true,
        hasBar: false,
        room: {
          ...strip(0, 44),
          '--add-to-cart-button-height': '28px',
          '--add-to-cart-button-width': '80px',
          [TEXT_COLOR]: 'rgba(2, 6, 12, 0.75)',
          '--cart-delivery-del-bottom-margin': hasOffer ? '33px' : '0px',
        },
      };
    case 'listing':
      return {
        hasStrip: hasOffer,
        hasBar: true,
        room: { ...LOOK, ...(hasOffer ? ON_BAR : NO_STRIP) },
      };
    case 'offers':
      return { hasStrip: false, hasBar: false, room: {} };
    case 'other': {
      // Stricter than a listing, where an offer is enough: here the cart must have items too.
      const hasStrip = hasItems && hasOffer;
      return { hasStrip, hasBar: true, room: { ...LOOK, ...(hasStrip ? ON_BAR : NO_STRIP) } };
    }
  }
}
