/*
 * Builds CART, a sample answer for a cart of six lines, from small factories that fill in full
 * records around a few values. The text factories add the styling fields to a wording, line turns
 * a product and a date into a cart line, and billLine makes the rows of the bill. The sums are
 * typed in and not computed, so a change to a price or to the number of lines must be carried
 * through meta as well. CART is put together once, when the module loads, and its importers share
 * that one object.
 */
import { CartItemType, PricingType } from '../features/cart/cart.records';

const COUPON = 'HARVEST50';
const FIRST_DATE = '2026-03-13';
const SECOND_DATE = '2026-03-14';
const SLOT = '03:00-07:00';
const LATER_SLOT = '09:00-13:00';
const GREEN = '#1F7A4D';

/**
 * The set argument is spread last, so it can replace any default. The savings rows use this to set
 * currencyType to 'rupee', and the offer title to highlight a part of its text.
 */
const longText = (text: string, textType = 'b2Medium', set = {}) => ({
  text,
  textColor: '#222222',
  fontSize: null,
  component_key: null,
  highlightedText: null,
  highlightedTextColor: null,
  highlightedTextStyle: null,
  isNumber: null,
  animationNumValues: null,
  currencyType: null,
  textType,
  customClass: null,
  highlightedTexts: null,
  ...set,
});

/**
 * Here the style name sits under type, where the other text factories use textType, so the shapes
 * are not interchangeable.
 */
const typedText = (text: string) => ({
  text,
  textColor: 'rgba(34, 34, 34, 0.8)',
  fontSize: null,
  highlightedText: null,
  highlightedTextColor: null,
  type: 'caption',
});

/**
 * An amount can be given in two ways in this sample: as a bare number with a currencyType, such as
 * '30' with 'rupee', or with the symbol inside the text, such as '₹270', and no currencyType.
 * Using both at once would state the currency twice.
 */
const labelText = (text: string, currencyType: 'rupee' | null = null) => ({
  text,
  textColor: '#222222',
  fontSize: null,
  highlightedText: null,
  highlightedTextColor: null,
  isNumber: null,
  currencyType,
  textType: 'paragraph',
});

const shortText = (text: string, textType = 'paragraph') => ({
  text,
  textColor: '#222222',
  textType,
  highlightedTexts: null,
});

/**
 * Serves a single line as well as the whole cart: each line gets 5, and meta gets 30 for its six
 * lines. Meta then overrides tnc, which is null here.
 */
const discountInfo = (amount: number) => ({
  coupon_code: COUPON,
  is_applied: true,
  is_recharge_coupon: null,
  discount_amount: amount,
  vexa_credits_awarded: 0,
  discount_type: 'discount',
  benefit_source: null,
  message: null,
  tnc: null,
  success_message: null,
});

interface Product {
  skuId: number;
  name: string;
  unit: string;
  /**
   * Left out for the products in GONE. Its absence changes the link of a line and drops two of its
   * fields.
   */
  itemId?: number;
}

/**
 * The amounts are the same for every product: a unit price of 50 less a discount of 5 gives 45.
 * The link prefers the item id, so Milk leads to /product/details/5101, while Litchi, which has
 * none, falls back to its SKU id and leads to /product/details/7401. Spreading an undefined itemId
 * adds nothing, so item_id and brand are then absent as keys and not merely undefined. The media
 * path is made from the name in lower case, which gives milk-1.png for Milk.
 */
const line = ({ skuId, name, unit, itemId }: Product, delivery_date: string) => ({
  type: CartItemType.ADDON,
  sku_id: skuId,
  delivery_date,
  discovery_l1_category_id: null,
  discovery_l2_category_id: null,
  quantity: 1,
  coupon_code: COUPON,
  time_slot: SLOT,
  delivery_type_actual: 'REGULAR_DELIVERY',
  delivery_type: 'REGULAR_DELIVERY',
  header_text: 'Arriving by 7 AM',
  is_reward_sku: false,
  validation: { is_valid: true, message: 'Ok', status_code: 0 },
  payment_data: {
    pre_discount: 50,
    post_discount: 45,
    vexa_credits_used: 0,
    real_amount: 45,
    discount: 5,
  },
  sku_footer: { text: null, url: `/product/details/${itemId ?? skuId}` },
  is_subscribable: false,
  indicator_text: null,
  discount_info: discountInfo(5),
  pricing_info: {
    unit_mrp: 55,
    unit_price: 50,
    access_price: null,
    pricing_type: PricingType.NORMAL,
    non_access_price: 50,
    hub_sku_access_price: null,
    hub_sku_unit_price: 50,
    meta: null,
  },
  sku_details: {
    id: skuId,
    ...(itemId && { item_id: itemId }),
    item_name: name,
    name: `Green Heron - ${name}`,
    media: { type: 'image', path: `prod/media/products/${name.toLowerCase()}-1.png` },
    variant_unit: unit,
    quantity: { min: 1, max: 10 },
    ...(itemId && { brand: { name: 'Green Heron', id: 41 } }),
  },
});

const MILK: Product = { skuId: 7101, itemId: 5101, name: 'Milk', unit: '500 ml' };
const CURD: Product = { skuId: 7102, itemId: 5102, name: 'Curd', unit: '400 gm' };
/**
 * These become lines through the same factory as the ordered products, so they too say is_valid:
 * true. What marks them as unavailable is the list they are placed in.
 */
const GONE: Product[] = [
  { skuId: 7401, name: 'Litchi', unit: '250 gm' },
  { skuId: 7402, name: 'Jamun', unit: '200 gm' },
  { skuId: 7403, name: 'Fig', unit: '6 pc' },
];

/**
 * The key is the one required argument. Sections that are given just a key carry null for their
 * name, delivery time and disclaimer.
 */
const section = (
  section_key: string,
  section_name: string | null = null,
  delivery_time_info: string | null = null,
  disclaimer: string | null = null,
) => ({ section_name, section_key, delivery_time_info, disclaimer });

interface BillLine {
  key: string;
  title: string;
  value: string;
  info: string | null;
  hasIcon?: boolean;
  hasBorder?: boolean;
  textType?: string;
  /**
   * Extra fields that some rows have and others lack. The first three rows of the bill add banner
   * and strikeout_value, and the last two have neither key.
   */
  more?: object;
}

/**
 * A missing textType reaches longText as undefined, which makes its default 'b2Medium' apply, so
 * just the row to pay is bold. The more fields are spread last and would win over a field of the
 * same name.
 */
const billLine = ({ key, title, value, info, hasIcon, hasBorder, textType, more }: BillLine) => ({
  title: longText(title, textType),
  value: longText(value, textType),
  show_border: hasBorder ?? false,
  show_info_icon: hasIcon ?? false,
  component_key: key,
  info_meta_key: info,
  chip: null,
  ...more,
});

const slot = (delivery_timeslots: string, title: string) => ({
  status: 'ORDER_SCHEDULED',
  delivery_timeslots,
  title,
});

/**
 * Has to equal the key of the matching entry in meta, since the bill rows refer to that message by
 * name. Renaming one without the other leaves the rows pointing at nothing.
 */
const DELIVERY_FEE_INFO = 'delivery_fee_message_info';

/**
 * The sums follow from the six lines in CART. Six times 50 is 300 before the discount, six times 5
 * is 30 off, and 270 is left to pay. The struck-out ₹330 is six times the MRP of 55, so the item
 * discount is 330 - 300 = 30. With the coupon's 30 the savings come to 60, which is 18.18 percent
 * of 330. The wallet goes from 500 to 500 - 270 = 230. Unavailable products take no part in any of
 * this.
 */
const meta = {
  del_time_info: 'Between 3 AM and 7 AM',
  vexa_access_banner: null,
  promotion_banner: null,
  auto_add_vexa_access: null,
  auto_applied_referral_coupon: null,
  service_fee_banner: null,
  access_savings_banner: null,
  reward_banner: {},
  free_delivery_header_banner: {
    title: 'Free delivery',
    subtitle: 'On this order',
    tnc: ['For orders above ₹99.', 'Once a day.', 'Not with other offers.'],
    icon: 'delivery',
    cta: 'Know more',
    ctaIcon: 'chevron_right',
  },
  vexa_pass_applied: false,
  show_vexa_pass_prompt: false,
  payment_data: {
    pre_discount: 300,
    post_discount: 270,
    vexa_credits_used: 0,
    pre_delivery_fee: 270,
    delivery_fee: 0,
    tax_amount: 0,
    real_amount: 270,
  },
  payment_summary: {
    cost_break_up: {
      details: [
        {
          key: 'amount_to_pay',
          title: 'Items total',
          value: '₹300',
          info: 'items_total_message_info',
          more: { banner: null, strikeout_value: longText('₹330') },
        },
        {
          key: 'cart_total',
          title: 'Cart total',
          value: '₹300',
          info: DELIVERY_FEE_INFO,
          hasIcon: true,
          more: { banner: null, strikeout_value: null },
        },
        {
          key: 'discount_given',
          title: 'Coupon discount',
          value: '₹30',
          info: null,
          more: { banner: null, strikeout_value: null },
        },
        {
          key: 'delivery_fee',
          title: 'Delivery fee',
          value: 'FREE',
          info: DELIVERY_FEE_INFO,
          hasIcon: true,
          hasBorder: true,
        },
        {
          key: 'delivery_fee',
          title: 'To pay',
          value: '₹270',
          info: DELIVERY_FEE_INFO,
          textType: 'b2Bold',
        },
      ].map(billLine),
      is_disabled: false,
    },
    instrumentation: [
      { delivery_fee: 0 },
      { tax: 0 },
      { discount_given: 30 },
      { grocery_cash_used: 0 },
      { cart_total: 300 },
      { amount_to_pay: 270 },
      { pay_from_vexa_wallet: 270 },
      { current_vexa_wallet_balance: 500 },
      { vexa_wallet_balance_after_payment: 230 },
      { amount_to_be_added_to_wallet: 0 },
    ],
  },
  discount_info: {
    ...discountInfo(30),
    tnc: 'Valid once a customer.',
    success_message_title: 'Coupon applied',
  },
  total_discount_amount: 30,
  tax_fee_message_info: null,
  wallet_info: {
    balance: 500,
    vexa_credits_balance: 0,
    vexa_credits_usable: 0,
    updated_vexa_credits_balance: 0,
    is_sufficient: true,
    extra_required: 0,
    expiry: { vexa_credits: null },
    disable_wallet_balance_text: null,
    disable_wallet_balance: false,
  },
  wallet_summary: {
    disabled_state_info: typedText('The wallet is not available'),
    is_disabled: false,
    wallet_balance_info: { label: typedText('Wallet balance'), value: typedText('₹500') },
    show_wallet_info: null,
  },
  message_info: {
    title: 'Order by 11 PM',
    description: 'It arrives before 7 AM',
    cta: null,
    state: null,
  },
  delivery_fee_message_info: {
    title: null,
    description: 'Orders above ₹99 are delivered free',
    short_info: null,
    link_info: null,
  },
  slot_info: {
    morning_slot: slot(SLOT, 'Morning'),
    REGULAR_DELIVERY: slot(SLOT, 'Morning'),
    day_slot: slot(LATER_SLOT, 'Day'),
    ALTERNATE_DELIVERY: slot(LATER_SLOT, 'Day'),
  },
  savings_info: {
    service_fee_saving: 0,
    item_discount: 30,
    vexa_access_discount: 0,
    vexa_credits_used: null,
    potential_vexa_access_discount: 0,
    coupon_discount: 30,
    total_savings: 60,
    savings_percent: 18.18,
  },
  switch_access_price: false,
  cart_prompt: null,
  auto_add_vexa_pass_prompt: null,
  toast_message_info: null,
  earned_cashback_details: [
    { label: labelText('Cashback'), value: labelText('10', 'rupee'), showBorder: false },
  ],
  total_saving_details: {
    headingLabel: [longText('You save ₹60', 'subtitle')],
    totalSavingsDetails: [
      ['Item discount', '30'],
      ['Coupon discount', '30'],
    ].map(([label, value]) => ({
      label: longText(label!, 'paragraph'),
      value: longText(value!, 'paragraph', { currencyType: 'rupee' }),
    })),
    bottomMessage: [
      { type: 'TEXT', inline: false, ...longText('Savings are worked out on the MRP.', 'caption') },
      { type: 'TEXT', inline: true, ...longText('More offers are', 'caption') },
      {
        type: 'CTA',
        inline: true,
        url: '/offers-list',
        isOutsideRedirection: false,
        ...longText('here', 'action14'),
      },
    ],
  },
  vexa_access_in_cart: false,
  service_fee_bottomsheet: {
    heading: shortText('Service fee', 'subtitle'),
    details: [
      ['Handling', '₹0'],
      ['Packing', '₹0'],
    ].map(([label, value]) => ({
      label: shortText(label!),
      value: shortText(value!),
      showBorder: false,
    })),
    disclaimer: {
      info: 'The fee keeps the night shift going.',
      cta: {
        text: 'Read the terms',
        isOutsideRedirection: true,
        url: 'https://example.com/service-fee',
      },
    },
  },
  cart_footer: { label: typedText('To pay'), value: typedText('₹270') },
  unavailable_items_header_info: {
    title: 'Not available',
    description: ['These items are sold out.', 'They are not part of the order.'],
  },
  offer_benefits_info: {
    title: longText('You get ₹30 off', 'b2Medium', {
      highlightedText: '₹30',
      highlightedTextColor: GREEN,
    }),
    bottomsheet_info: {
      heading: longText('Your benefits', 'subtitle'),
      details: [
        { label: labelText('Coupon'), value: labelText('30', 'rupee'), showBorder: false },
        { label: labelText('Delivery'), value: labelText('Free'), showBorder: false },
      ],
      disclaimer: null,
    },
  },
};

/**
 * The same product is repeated as separate lines of quantity 1 and not as one line with a higher
 * quantity. Milk stands twice on the first date, and curd once on the first and three times on the
 * second, so code that shows quantities has to group by SKU and date. The sections mix two that
 * have a name with five that carry a key alone.
 */
export const CART = {
  data: {
    cart: {
      uuid: '6f0c2a54-91de-4b7a-8a35-2c7be1d09f48',
      items: [
        line(MILK, FIRST_DATE),
        line(MILK, FIRST_DATE),
        line(CURD, FIRST_DATE),
        line(CURD, SECOND_DATE),
        line(CURD, SECOND_DATE),
        line(CURD, SECOND_DATE),
      ],
      sections: [
        section('vexa_access'),
        section('addon_summary', 'Your items', 'Arriving by 7 AM'),
        section(
          'subscription_summary',
          'Your subscriptions',
          'Every day by 7 AM',
          'Paid on the day of delivery',
        ),
        section('cart_collection'),
        section('coupon_code'),
        section('promotion_component'),
        section('payment_section'),
      ],
      meta,
      unavailable_items: GONE.map((product) => line(product, FIRST_DATE)),
    },
  },
};
