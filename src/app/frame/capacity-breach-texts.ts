/**
 * Holds the built-in wording of the full-capacity strip and its dialog, whose ID is used to open
 * and close it.
 */
export const CAPACITY_BREACH_TEXTS = {
  TOAST: {
    TEXT: "We're experiencing high demand and can't take any more orders for tomorrow.",
    ACTION_TEXT: 'Know more',
  },
  MODAL: {
    ID: 'capacityBreachModal',
    TITLE: 'We open again tomorrow',
    SUB_TITLE:
      "We're really sorry about this. Please come back tomorrow and fill your cart with all things quellfair !",
    ACTION_TEXT: 'Ok, Got it !',
  },
} as const;
