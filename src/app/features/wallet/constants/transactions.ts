/** What the transactions view lists. */
export const WalletPageType = {
  WALLET: 'wallet',
  VEXA_CREDITS: 'vexa_credits',
  VEXA_CREDITS_EXPIRY: 'vexa_credits_expiry',
} as const;
/**
 * The type shares its name with the const, so one import serves both as values and as the union of
 * the three strings.
 */
export type WalletPageType = (typeof WalletPageType)[keyof typeof WalletPageType];

export const TransactionBatch = { FETCH_FIRST_BATCH: -1 } as const;

/**
 * Keys and shown words can differ: VEXA_CREDITS reads 'Grocery Cash' on screen.
 */
export const TRANSACTION_TEXTS = {
  PAID_AFTER_DISCOUNT: 'Paid after discount',
  VEXA_CREDITS: 'Grocery Cash',
  UPDATED_BALANCE: 'Updated Balance',
  GROCERY_CASH_USED: 'Grocery Cash Used',
  GROCERY_CASH_BALANCE: 'Grocery Cash Balance',
  REFUND: 'Refund',
  PAYMENT_ID: 'Payment id',
  BOUGHT_SC: 'Bought Grocery Cash',
} as const;

/**
 * Each pair ties a colour, addressed by a dotted path such as 'paymentDetails.paidAmount.color',
 * to a CSS custom property. Both sides are plain strings that nothing here checks against a record
 * or a stylesheet, so a rename there has to be repeated here.
 */
export const TRANSACTION_CARD_STYLE_VARIABLES = [
  { attributeName: 'tagInfo.color', attributeStyleVariableName: '--card-tag-bgColor' },
  { attributeName: 'amountInfo.color', attributeStyleVariableName: '--card-amount-color' },
  {
    attributeName: 'balanceAmountInfo.color',
    attributeStyleVariableName: '--card-balance-amount-color',
  },
  {
    attributeName: 'paymentDetails.paidAmount.color',
    attributeStyleVariableName: '--card-paid-amount-color',
  },
  {
    attributeName: 'paymentDetails.groceryCash.color',
    attributeStyleVariableName: '--card-grocery-cash-amount-color',
  },
  { attributeName: 'cta.color', attributeStyleVariableName: '--card-cta-color' },
  { attributeName: 'bgColor', attributeStyleVariableName: '--card-bg-color' },
  { attributeName: 'borderColor', attributeStyleVariableName: '--card-border-color' },
] as const;
