/*
 * Builds the part of the cart answer that surrounds the lines: amounts, rows of the bill, wallet,
 * coupon and notices. metaOf gets everything worked out beforehand and only arranges it, so no
 * price is decided here. The bill appears twice, once as styled rows for reading and once as bare
 * amounts for reports. Small helpers give texts their colour and type, and discountInfo also
 * serves the single lines of the cart.
 */
import { rupees } from '../text.ts';
import { DELIVERY_FEE, FREE_DELIVERY_FROM, type Bill } from './bill.ts';
import type { AppliedCoupon } from './coupons.ts';
import type { Lines } from './lines.ts';
import { slotConfig, type Slot } from './slots.ts';

const dark = 'rgba(2, 6, 12, 0.92)';
const light = 'rgba(2, 6, 12, 0.75)';
const green = '#0f7d58';

/**
 * Lines, bill and slot have to come from the same pricing, or the notices would contradict the
 * amounts.
 */
interface Circumstances {
  lines: Lines;
  bill: Bill;
  balance: number;
  /**
   * Absent while a customer who may choose hasn't chosen; slotConfig then leaves out the selected
   * slot.
   */
  slot?: Slot;
  canChooseSlot: boolean;
}

/** What the cart page reads aloud: bill, wallet, coupon, slot and what has changed. */
export function metaOf({ lines, bill, balance, slot, canChooseSlot }: Circumstances) {
  // A balance of 300 against a bill of 420 leaves 120 missing. A fuller wallet gives 0 rather than
  // a negative number, and is_sufficient rests on that. The answer rounds the gap up, so that
  // topping up by whole rupees closes it.
  const missing = Math.max(0, bill.toPay - balance);
  return {
    payment_data: {
      pre_discount: bill.goods,
      post_discount: bill.goods - bill.discount,
      vexa_credits_used: 0,
      pre_delivery_fee: DELIVERY_FEE,
      delivery_fee: bill.deliveryFee,
      tax_amount: bill.tax,
      real_amount: bill.toPay,
    },
    payment_summary: {
      cost_break_up: { is_disabled: false, details: billLines(bill) },
      instrumentation: amounts(bill, balance),
    },
    delivery_fee_message_info: {
      heading: text('Delivery fee', dark, 'h4Black'),
      bulletPoints: [
        text(`Carts from ${rupees(FREE_DELIVERY_FROM)} come for free.`, light, 'b2Regular'),
        text(`Smaller ones cost ${rupees(DELIVERY_FEE)} and tax.`, light, 'b2Regular'),
      ],
    },
    // Said also of a cart without one: the app tells by it that a coupon has gone.
    discount_info: bill.coupon ? discountInfo(bill.coupon) : { is_applied: false },
    wallet_info: {
      balance,
      is_sufficient: missing === 0,
      extra_required: Math.ceil(missing),
      disable_wallet_balance: false,
      disable_wallet_balance_text: null,
      vexa_credits_balance: 0,
      vexa_credits_usable: 0,
    },
    wallet_summary: {
      show_wallet_info: true,
      is_disabled: false,
      disabled_state_info: text('', light, 'caption'),
      wallet_balance_info: {
        label: text('Wallet balance', light, 'b3Medium'),
        value: text(rupees(balance), dark, 'b3Medium'),
      },
    },
    cart_footer: {
      label: text('To pay', light, 'b3Medium'),
      value: text(rupees(bill.toPay), dark, 'b1Bold'),
    },
    ...(bill.coupon?.isApplied && benefits(bill.coupon)),
    unavailable_items_header_info: lines.unavailable.length
      ? {
          title: `${count(lines.unavailable.length)} sold out`,
          description: ['Remove what is sold out to order the rest.'],
        }
      : null,
    delivery_date_changed_header_info: lines.available.some(({ isLater }) => isLater)
      ? {
          title: 'Some items will come later',
          description: ['Have a look at the new delivery days.'],
        }
      : null,
    slotConfig: slotConfig(slot, canChooseSlot),
  };
}

/**
 * Rows appear in the order of this list. Discount and tax have a row only when they aren't zero,
 * while the delivery row is there even when it costs nothing, to show the usual fee struck out.
 */
function billLines({ goods, discount, deliveryFee, tax, toPay }: Bill) {
  const isFree = deliveryFee === 0;
  // The border belongs under the last row before the total: under the tax if there is one, else
  // under the delivery fee. The info_meta_key has to match the name under which metaOf puts the
  // delivery fee message.
  return [
    billLine('cart_total', 'Item total', rupees(goods)),
    ...(discount ? [billLine('discount_given', 'Coupon discount', `− ${rupees(discount)}`)] : []),
    {
      ...billLine('delivery_fee', 'Delivery fee', isFree ? 'FREE' : rupees(deliveryFee)),
      ...(isFree && { strikeout_value: text(rupees(DELIVERY_FEE), light, 'b2Regular') }),
      show_info_icon: true,
      info_meta_key: 'delivery_fee_message_info',
      show_border: !tax,
    },
    ...(tax ? [{ ...billLine('tax', 'Tax on delivery', rupees(tax)), show_border: true }] : []),
    billLine('amount_to_pay', 'To pay', rupees(toPay), 'b2Bold'),
  ];
}

/**
 * Gives a row with all its extras off. billLines spreads it first and writes its own fields after
 * it, so that they win.
 */
function billLine(key: string, title: string, value: string, type = 'b2Medium') {
  // Green is chosen by the finished text, so this test and billLines must agree on the word FREE
  // and on the sign before a discount, which is a true minus and not a hyphen.
  const isGain = value === 'FREE' || value.startsWith('−');
  return {
    title: text(title, dark, type),
    value: text(value, isGain ? green : dark, type),
    subtitle: null,
    chip: null,
    strikeout_value: null,
    show_border: false,
    show_info_icon: false,
    component_key: key,
    info_meta_key: null as string | null,
  };
}

/** For the app's reports: one amount each. */
function amounts({ goods, discount, deliveryFee, tax, toPay }: Bill, balance: number) {
  // The wallet pays what it can and never more than the bill. With 300 in it and 420 to pay, 300
  // comes from the wallet, 0 stays and 120 has to be added.
  const fromWallet = Math.min(balance, toPay);
  // Becomes a list of objects with one key each, in the order written here.
  return Object.entries({
    delivery_fee: deliveryFee,
    tax,
    discount_given: discount,
    grocery_cash_used: 0,
    cart_total: goods,
    amount_to_pay: toPay,
    pay_from_vexa_wallet: fromWallet,
    current_vexa_wallet_balance: balance,
    vexa_wallet_balance_after_payment: balance - fromWallet,
    amount_to_be_added_to_wallet: toPay - fromWallet,
  }).map(([name, amount]) => ({ [name]: amount }));
}

/**
 * Fits refused coupons too: is_applied is then false, the amount 0, and the message says why.
 */
export const discountInfo = ({ code, isApplied, worth, message }: AppliedCoupon) => ({
  coupon_code: code,
  is_applied: isApplied,
  discount_amount: worth,
  discount_type: 'discount',
  benefit_source: 'coupon',
  message,
});

/**
 * metaOf calls this for an applied coupon only; otherwise its spread adds neither of these two
 * keys.
 */
function benefits({ code, worth }: AppliedCoupon) {
  // Used for the title and its highlight alike, so that the highlighted words are found in the
  // title letter for letter.
  const saved = rupees(worth);
  return {
    offer_benefits_info: {
      title: {
        ...text(`You save ${saved} with ${code}`, dark, 'b3Medium'),
        highlightedText: saved,
        highlightedTextColor: green,
      },
      bottomsheet_info: {
        heading: text('Your savings', dark, 'h4Black'),
        details: [
          {
            label: text(`Coupon ${code}`, light, 'b2Regular'),
            value: text(saved, green, 'b2Medium'),
            showBorder: false,
          },
        ],
        disclaimer: null,
      },
    },
    offer_apply_pop_up_info: {
      title: `${saved} saved`,
      description: `${code} is applied`,
      subtitle: 'Good morning indeed!',
    },
  };
}

const text = (words: string, textColor: string, textType: string) => ({
  text: words,
  textColor,
  textType,
});

const count = (items: number): string => (items === 1 ? '1 item' : `${items} items`);
