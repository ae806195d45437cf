/*
 * Answers two requests about coupons: which of them a given cart can use, and what a single one
 * offers. The first prices the posted cart anew and tries each coupon on the worth of its goods;
 * the second needs no cart. Neither changes an account or applies a coupon for good.
 */
import type { Api } from '../api.ts';
import { Refusal } from '../envelope.ts';
import { rupees } from '../text.ts';
import { applyCoupon, coupons, type Coupon } from './coupons.ts';
import { priceCart, type CartRequest } from './price-cart.ts';

const MORE_PRODUCTS = 'category-details/100';

/** Every coupon, and what a cart has to hold for it. */
export function offers(api: Api): void {
  api.on<CartRequest>(
    'POST cart/v1/offer-discovery',
    ({ body }) => {
      // Only the worth of the goods is read from the bill. The slot plays no part in it, so false
      // will do for the choice of one.
      const { goods } = priceCart(body, api.world.catalogue, false).bill;
      const found = coupons.map((coupon) => discovered(coupon, goods));
      const section = (title: string, isSuccess: boolean) => ({
        section_info: { title, subtitle: null, icon: null, type: 'coupons' },
        offers: found.filter((offer) => offer.is_success === isSuccess),
      });
      // A section without offers is dropped, so a cart below the first threshold gets only the
      // second one.
      return {
        latest_expiring_offer: null,
        offer_sections: [section('For your cart', true), section('More to unlock', false)].filter(
          (one) => one.offers.length > 0,
        ),
      };
    },
    { type: 'object', required: ['items'], properties: { items: { type: 'array' } } },
  );

  api.on('GET offers/v1/offer', ({ query }) => {
    // Capitals don't matter here, and a missing name matches no coupon and is refused.
    const coupon = coupons.find(({ code }) => code === query['offerName']?.toUpperCase());
    if (!coupon) throw new Refusal('There is no such offer.');
    const { code, title, description, terms } = coupon;
    return {
      offerName: code,
      displayInfo: { title, description, bannerImg: null },
      tnc: terms.map((term, index) => `${index + 1}. ${term}`),
      show_copy_block_flag: true,
      cta: { url: MORE_PRODUCTS, btnText: 'VIEW PRODUCTS' },
      apply_details: { amount: coupon.worth(coupon.from) },
    };
  });
}

/**
 * The defaults only satisfy the types, as applyCoupon returns undefined for an empty code alone.
 * For goods of 600, HARVEST10 fails and asks for 99 more.
 */
function discovered({ code, description, from }: Coupon, goods: number) {
  const { isApplied = false, worth = 0 } = applyCoupon(code, goods) ?? {};
  return {
    offer_name: code,
    description,
    preview_image_path: 'tiles/basket-coupon/dba36c-e59a72.jpg',
    is_success: isApplied,
    failure_reason: isApplied ? null : `Add items worth ${rupees(Math.ceil(from - goods))} more`,
    cta: isApplied ? null : { text: 'VIEW PRODUCTS', appUrl: MORE_PRODUCTS },
    offer_details: { payment_data: { pre_discount: goods, post_discount: goods - worth } },
  };
}
