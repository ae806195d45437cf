/**
 * Names the header's three clicks for analytics; the record type makes a set passed in place of
 * the default cover all three.
 */
interface ClickName {
  OBJECT_NAME: string;
  EVENT_NAME: string;
}

export type HeaderClickNames = Record<'BACK' | 'SEARCH' | 'ALTERNATE_CTA', ClickName>;

export const CATEGORY_HEADER_CLICK_NAMES: HeaderClickNames = {
  BACK: { OBJECT_NAME: 'back_button', EVENT_NAME: 'button_click' },
  SEARCH: { OBJECT_NAME: 'search_button', EVENT_NAME: 'search_button_click' },
  ALTERNATE_CTA: { OBJECT_NAME: 'all_transactions', EVENT_NAME: 'all_transactions_click' },
};
