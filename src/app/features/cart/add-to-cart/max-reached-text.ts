/**
 * The message for a customer who asks for too many.
 */
export const MAX_REACHED_TEXT = 'Sorry! You’ve reached the maximum order quantity of this item.';
