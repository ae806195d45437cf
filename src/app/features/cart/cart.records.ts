import type { FirstPurchaseData } from '../../core/analytics/phone/purchase-values';
import type { CartMeta, DiscountInfo, PaymentData, SlotId } from './cart-meta.records';

export const CartItemType = {
  ADDON: 'addon',
  SUBSCRIPTION_NEW: 'subscription_new',
  SUBSCRIPTION_RECHARGE: 'subscription_recharge',
} as const;
export type CartItemType = (typeof CartItemType)[keyof typeof CartItemType];

export const PricingType = {
  EXCLUSIVE: 'exclusive',
  NORMAL: 'normal',
  ACCESS_UNLOCAKED: 'access_unlocked',
} as const;
export type PricingType = (typeof PricingType)[keyof typeof PricingType];

export const CartCurrentState = {
  NO_ACTION: '0',
  UPDATING_CART: '1',
  PLACING_ORDER: '2',
  VALIDATION_FAILED: '3',
  CHECKOUT_FAILED: '4',
  FETCHING_MINI_CART_META: '5',
  FETCHING_MINI_CART_META_FAILED: '6',
  FETCHING_CART_COLLECTION: '7',
  FETCHING_CART_COLLECTION_FAILED: '8',
  PRE_CHECKOUT_VALIDATION: '9',
  PRE_CHECKOUT_VALIDATION_SUCCESS: '10',
  PRE_CHECKOUT_VALIDATION_FAILURE: '11',
} as const;
export type CartCurrentState = (typeof CartCurrentState)[keyof typeof CartCurrentState];

/** The server is being asked about the cart. */
export const RUNNING_VALIDATIONS: readonly CartCurrentState[] = [
  CartCurrentState.UPDATING_CART,
  CartCurrentState.PRE_CHECKOUT_VALIDATION,
];

export const CartCollectionState = {
  NO_ACTION: '0',
  FETCHING_CART_COLLECTION: '1',
  FETCHING_CART_COLLECTION_DONE: '2',
  FETCHING_CART_COLLECTION_FAILED: '3',
} as const;
export type CartCollectionState = (typeof CartCollectionState)[keyof typeof CartCollectionState];

/** "unknown" when the order went out and no answer came. */
export type CheckoutStatus = 'initiate' | 'success' | 'failure' | 'unknown';

export interface CartItem {
  type: CartItemType;
  sku_id: number;
  /** 0 in a request removes the line. */
  quantity: number;
  /** A free line, kept apart from a paid one of the same SKU. */
  is_reward_sku?: boolean;
  /** Local calendar day, YYYY-MM-DD. */
  delivery_date?: string;
  pricing_info?: {
    unit_mrp?: number;
    unit_price?: number;
    access_price?: number;
    pricing_type?: PricingType;
    non_access_price?: number;
    hub_sku_access_price?: number;
    hub_sku_unit_price?: number;
    meta?: unknown;
  };
  /** Where a search result was added from; search conversions are reported with it. */
  tagInfo?: { algoliaEvents?: Record<string, unknown> };
  subscription_id?: number;
  coupon_code?: string;
  payment_data?: PaymentData;
  discount_info?: DiscountInfo;
  validation?: { is_valid: boolean; message?: string; status_code?: number };
  sku_details?: {
    id?: number;
    item_id: number;
    item_name: string;
    name: string;
    media: { type: string; path: string };
    variant_unit: string;
    quantity?: { min: number; max: number };
    /** Missing on what can no longer be had. */
    brand?: { name: string; id: number };
  };
  time_slot?: string;
  delivery_type?: string;
  delivery_type_actual?: string;
  header_text?: string;
  indicator_text?: string;
  sku_footer?: { text: string; url: string };
  is_subscribable?: boolean;
  discovery_l1_category_id?: number;
  discovery_l2_category_id?: number;
}

export interface CartRequestBody {
  items: CartItem[];
  uuid: string;
  meta?: CartMeta | null;
  vexa_access_removed_from_cart?: boolean;
  coupon_code?: string;
  use_vexa_credits?: boolean;
  selected_slot_id?: SlotId;
}

/** The copy on the device: a whole request body, or the trimmed answer of a validation. */
export interface StoredCart extends Partial<CartRequestBody> {
  unavailable_items?: CartItem[];
  /** The stored coupon is still to be applied by the next validation. */
  couponApplying?: boolean;
}

export interface CartSection {
  section_key: string;
  section_name?: string;
  delivery_time_info?: unknown;
  disclaimer?: unknown;
}

export interface Cart {
  uuid: string;
  items?: CartItem[];
  unavailable_items?: CartItem[];
  sections?: CartSection[];
  meta: CartMeta;
}

export interface CartResponse {
  cart: Cart;
  hasAddress: boolean;
}

export interface CartCouponStatus {
  couponCode: string;
  isApplied?: boolean;
  message?: string;
  couponApplying: boolean;
}

/** What became of a code that the customer gave. */
export interface CouponAnswer {
  couponCode: string;
  isApplied: boolean;
  /** Why it was refused. */
  message: string;
}

export interface MiniCartCta {
  text?: string;
  highlightedTextColor?: string;
  /** "route" opens `appUrl`; with "apply" it is a coupon code. */
  action?: 'route' | 'apply';
  appUrl?: string;
  isBasketOffer?: boolean;
}

export interface MiniCartMeta {
  couponCode?: string;
  offerType?: string;
  offerStatus?: 'locked' | 'unlocked';
  leftSection?: {
    text?: string;
    textColor?: string;
    highlightedText?: string;
    highlightedTextColor?: string;
    highlightedTexts?: { text: string; textColor?: string }[];
    imageUrl?: string;
    cta?: MiniCartCta;
  };
  rightSection?: Record<string, unknown> | null;
  cartCta?: MiniCartCta;
  applyBottomsheetInfo?: {
    title?: { text?: string; highlightedText?: string };
    description?: { text?: string; highlightedText?: string };
  };
}

/** The server's answer to a placed order, with four members that the app adds. */
export interface CartCheckoutResult extends FirstPurchaseData {
  /** `collectDoorImage` asks for a photo of the door after this order. */
  meta?: { collectDoorImage?: boolean };
  appsFlyerEventNames?: string[];
  refreshOffers: boolean;
  refreshProfile: boolean;
  hasVexaPass: boolean;
  hasSubscriptions: boolean;
}

export interface FloatingCartSummary {
  cartTotal: number;
  itemCount: number;
  totalSaving: number;
}

export interface CartItemGroups {
  oneTimeList: { date: string; items: CartItem[] }[];
}

interface SkuInstrumentationEntry {
  sku_id: number;
  date?: string;
  coupon_code?: string | null;
  unit_mrp: string;
  unit_price: string;
  sku_name?: string;
  quantity: string;
}

/** The lines as events report them. */
export interface SkuInstrumentation {
  available_sku: SkuInstrumentationEntry[];
  unavailable_sku: SkuInstrumentationEntry[];
}

export interface CartState {
  currentState: CartCurrentState;
  miniCartState: CartCurrentState;
  cartCollectionState: CartCollectionState;
  /** The lines that can be delivered; after a local change all lines. */
  cartItems: CartItem[];
  unavailableItems?: CartItem[];
  /** The lines that a running validation was asked about; its answer replaces those held. */
  requestedItems: CartItem[] | null;
  cartItemsDict: Record<string, CartItem> | null;
  cartMeta: CartMeta | null;
  sections?: CartSection[];
  /** The lines changed since the last validation. */
  cartModified: boolean;
  /** Money came, say, while the server was asked: its answer is old when it arrives. */
  changedSinceRequest: boolean;
  couponApplying: boolean;
  error: unknown;
  uuid: string;
  coupon_code: string;
  /** The code that was given last, until the server has said whether it holds. */
  triedCoupon: string;
  /** To the last code that was given. */
  couponAnswer: CouponAnswer | null;
  useVexaCredits: boolean;
  miniCartMeta: MiniCartMeta | null;
  isCouponAppliedViaMiniCart: boolean;
  isVexaAccessRemovedFromCart: boolean;
  /** An order was placed since start-up. */
  cartCheckout: boolean;
  itemGroup: CartItemGroups | null;
  cartCheckoutStatus: CheckoutStatus | null;
  hasAddress: boolean;
  selectedSlotId: SlotId | null;
  isBillingDetailsSetup: boolean;
  /** The last order asks for a photo of the door. */
  shouldRedirectToOrderPage?: boolean;
}

export const Ecommerce = {
  CartType: { DELIVER_ONCE: 'deliver-once', SUBSCRIPTION: 'subscription', BOTH: 'both' },
} as const;
