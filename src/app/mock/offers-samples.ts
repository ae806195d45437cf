/**
 * Holds the offer answers: the mini cart with a coupon applied, the details of that coupon, and a
 * list of offers to discover. The three share the code in COUPON, so they keep speaking of the
 * same offer when it changes. Both the details and the listed offers get their benefit block from
 * applyDetails.
 */
const COUPON = 'HARVEST50';

export const MINI_CART = {
  data: {
    couponCode: COUPON,
    cartCta: { text: 'APPLY', appUrl: COUPON, action: 'apply', isBasketOffer: null },
    leftSection: {
      text: `Use ${COUPON} to get 50% off`,
      imageUrl: null,
      cta: {
        text: 'View details',
        appUrl: `offer-details/${COUPON}`,
        action: 'route',
        isBasketOffer: null,
      },
      highlightedTexts: [
        { text: COUPON, textColor: 'green' },
        { text: '50% off', textColor: 'orange' },
      ],
    },
    rightSection: null,
    applyBottomsheetInfo: {
      title: { text: `${COUPON} is applied`, highlightedText: COUPON },
      description: { text: 'You save 50% on this order', highlightedText: null },
    },
    offerStatus: 'unlocked',
    offerType: 'coupon',
  },
};

/**
 * The default of 100 also applies when the caller passes undefined, as offer does for an entry
 * without a benefit. SALAD30 passes 150 and keeps it.
 */
const applyDetails = (show_on_cart: boolean, maximum_benefit_amount = 100) => ({
  show_on_cart,
  city_based_offer_info: {
    '1': { benefit_percentage: 50, maximum_benefit_amount, sku_exclusion_list: [] },
  },
});

/**
 * The terms get their numbers from their position, so one can be inserted or moved without
 * renumbering the rest.
 */
export const OFFER_DETAILS = {
  offerName: COUPON,
  displayInfo: {
    title: '50% off your first harvest',
    description: 'Up to ₹100 on fruit and vegetables',
    bannerImg: '',
  },
  tnc: [
    'Valid on fruit and vegetables.',
    'Up to ₹100 off.',
    'Once a customer.',
    'Not with other offers.',
    'Not on subscriptions.',
    'Refunds are reduced by the discount.',
    'The offer can end at any time.',
  ].map((term, index) => `${index + 1}. ${term}`),
  redeemSteps: null,
  faq: null,
  apply_details: applyDetails(true),
  offerContext: 'CART',
  show_offer_name: true,
  is_dummy_coupon: false,
  collection_url: '',
  paymentDetails: null,
  show_copy_block_flag: true,
};

/**
 * Only the fields that differ between offers. Leaving out failure marks an offer as applicable,
 * and collection switches on its link to products.
 */
interface Offer {
  id: number;
  name: string;
  title: string;
  rank: number;
  failure?: string;
  benefit?: number;
  collection?: string;
}

/**
 * Expands a short entry into a full offer. Success, tap_to_apply_flag and show_on_cart all follow
 * from failure being absent. With a collection, show_collection_cta is true and cta links to it;
 * otherwise both are null, not false. The two miniCart spreads exclude each other, so the key
 * appears once, and only its place among the keys varies.
 */
function offer({ id, name, title, rank, failure, benefit, collection }: Offer) {
  const isSuccess = !failure;
  const expiry = { expiry_datetime: null, expiry_text: null };
  const miniCart = { mini_cart_info_bo: null };
  return {
    offer_id: id,
    offer_name: name,
    offer_context: 'CART',
    title,
    description: `${title} on your order`,
    is_success: isSuccess,
    failure_reason: failure ?? null,
    offer_type: 'coupon',
    display_section: 'featured',
    display_rank: rank,
    preview_image_url: `https://assets.example.com/offers/${id}.png`,
    apply_details: applyDetails(isSuccess, benefit),
    show_offer_name: true,
    collection_url: collection ?? '',
    show_collection_cta: collection ? true : null,
    include_in_access_savings: false,
    tap_to_apply_flag: isSuccess,
    ...(!collection && miniCart),
    cta: collection ? { text: 'View products', appUrl: collection } : null,
    ...expiry,
    ...(collection && miniCart),
  };
}

/**
 * The offers have display ranks 5, 2 and 9, so array order is not rank order. Only the first can
 * be applied.
 */
export const OFFER_DISCOVERY = {
  data: {
    offer_sections: [
      {
        section_info: {
          title: 'Offers for you',
          subtitle: 'One for each order',
          icon: 'deals',
          type: 'featured',
        },
        offers: [
          { id: 901, name: COUPON, title: '50% off', rank: 5 },
          {
            id: 902,
            name: 'DAIRY20',
            title: '20% off dairy',
            rank: 2,
            failure: 'Only on dairy products',
          },
          {
            id: 903,
            name: 'SALAD30',
            title: '30% off salads',
            rank: 9,
            failure: 'Only on products of Salad days',
            benefit: 150,
            collection: 'collection/71',
          },
        ].map(offer),
      },
    ],
    latest_expiring_offer: null,
  },
};
