export const SlotSelectionType = {
  /** The customer must pick a slot before paying. */
  MULTI_SLOT: 'multi_slot',
  SLOT_PRESELECTED: 'slot_preselected',
} as const;
export type SlotSelectionType = (typeof SlotSelectionType)[keyof typeof SlotSelectionType];

/** Amounts are rupees. */
export interface PaymentData {
  pre_discount?: number;
  post_discount?: number;
  vexa_credits_used?: number;
  real_amount?: number;
  discount?: number;
  pre_delivery_fee?: number;
  delivery_fee?: number;
  tax_amount?: number;
}

export interface DiscountInfo {
  coupon_code?: string | null;
  is_applied?: boolean;
  is_recharge_coupon?: boolean;
  discount_amount?: number;
  vexa_credits_awarded?: number;
  discount_type?: string;
  benefit_source?: string;
  /** Why the coupon failed, or what it gives. */
  message?: string;
  tnc?: unknown;
  success_message?: string;
  success_message_title?: string;
  /** Offers tied to a payment method. */
  paymentDetails?: { paymentOfferId?: string; instruments?: Record<string, unknown>[] } | null;
}

/** The server's text with its looks. */
export interface StyledText {
  text?: string | null;
  textColor?: string | null;
  textType?: string | null;
  type?: string | null;
  fontSize?: string | null;
  highlightedText?: string | null;
  highlightedTextColor?: string | null;
  highlightedTextStyle?: string | null;
  highlightedTexts?: { text: string; textColor?: string }[] | null;
  isNumber?: boolean | null;
  animationNumValues?: unknown;
  currencyType?: string | null;
  customClass?: string | null;
  component_key?: string | null;
}

export interface BillDetailLine {
  title?: StyledText | null;
  value?: StyledText | null;
  subtitle?: StyledText | null;
  chip?: StyledText | null;
  strikeout_value?: StyledText | null;
  show_border?: boolean;
  show_info_icon?: boolean;
  component_key?: string;
  /** Names the member of the cart's meta that explains this line. */
  info_meta_key?: string | null;
  banner?: unknown;
}

export interface BillSection {
  is_disabled?: boolean;
  details?: BillDetailLine[];
}

/** Bill sections by key, beside the amounts that are reported with a payment. */
export type PaymentSummary = { instrumentation?: Record<string, unknown>[] } & Record<
  string,
  BillSection | Record<string, unknown>[] | undefined
>;

export interface WalletInfo {
  /** The wallet covers the amount to pay. */
  is_sufficient?: boolean;
  /** Rupees missing in the wallet. */
  extra_required?: number;
  disable_wallet_balance?: boolean;
  disable_wallet_balance_text?: string;
  balance?: number;
  vexa_credits_balance?: number;
  vexa_credits_usable?: number;
  updated_vexa_credits_balance?: number;
  expiry?: { vexa_credits?: string };
}

export interface WalletSummary {
  is_disabled?: boolean;
  disabled_state_info?: StyledText;
  wallet_balance_info?: { label: StyledText; value: StyledText };
  show_wallet_info?: boolean;
}

/** What a benefit or a fee is about, for a sheet. */
export interface BenefitSheetInfo {
  heading?: StyledText | null;
  imagePath?: string | null;
  bulletPoints?: StyledText[] | null;
  details?: { label?: StyledText; value?: StyledText; showBorder?: boolean }[] | null;
  disclaimer?: {
    info?: string;
    cta?: { text?: string; url?: string; isOutsideRedirection?: boolean } | null;
  } | null;
}

export interface OfferBenefitsInfo {
  title?: StyledText;
  bottomsheet_info?: BenefitSheetInfo | null;
}

export interface CartHeaderInfo {
  title?: string;
  /** One line each. */
  description?: string[];
}

/** The amount to pay and its caption. */
export interface CartFooterInfo {
  label?: StyledText;
  value?: StyledText;
}

export type SlotId = number | string;

export interface SlotOption {
  slotId?: SlotId;
  heading?: string;
  title?: string;
  subtitle?: string;
  isDisabled?: boolean;
  defaultSelected?: boolean;
  chip?: { text?: string; backgroundColor?: string; textColor?: string } | null;
  imgUrl?: string | null;
}

export interface DeliveryInfoSheet {
  title?: string;
  imgUrl?: string;
  notes?: string[];
}

export interface SlotConfig {
  selectionType?: SlotSelectionType;
  heading?: string;
  /** None until a slot is chosen. */
  selectedSlot?: { title?: string; subtitle?: string; bottomsheetInfo?: DeliveryInfoSheet } | null;
  slotSelectionOptions?: SlotOption[];
}

/** Goes back to the server as it came, with the members that no screen reads. */
export interface CartMeta {
  payment_data?: PaymentData;
  payment_summary?: PaymentSummary;
  discount_info?: DiscountInfo | null;
  wallet_info?: WalletInfo | null;
  wallet_summary?: WalletSummary | null;
  cart_footer?: CartFooterInfo | null;
  offer_benefits_info?: OfferBenefitsInfo | null;
  offer_apply_pop_up_info?: { title?: string; description?: string; subtitle?: string } | null;
  unavailable_items_header_info?: CartHeaderInfo | null;
  delivery_date_changed_header_info?: CartHeaderInfo | null;
  slotConfig?: SlotConfig | null;
  [member: string]: unknown;
}
