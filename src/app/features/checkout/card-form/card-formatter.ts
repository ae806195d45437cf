/*
 * Connects the gateway's formatter with card number and expiry, and reports their state after each
 * change. All reports build on one meta object, so a report about one field still carries the
 * verdict on the other. The CVV isn't formatted; it just takes its length from the network.
 */
import type { CardFormMeta } from '../../wallet/payment.records';
import type { CustomGateway, FormattedField } from '../gateway/web-gateway';
import { cvvLengthOf } from './card-data';

export interface CardFields {
  form: HTMLElement;
  card: HTMLInputElement;
  expiry: HTMLInputElement;
  cvv: HTMLInputElement;
}

const MISSING = '*This field is a mandatory field';
const INVALID = { card: 'Invalid Card Number', expiry: 'Invalid Expiry Date' };

/** Lets the gateway format and judge the fields, and leads on from one that is complete. */
export function formatCardFields(
  gateway: CustomGateway,
  { form, card, expiry, cvv }: CardFields,
  report: (meta: CardFormMeta) => void,
): () => void {
  const formatter = gateway.setFormatter(form);
  let meta: CardFormMeta = { network: '', validation: {} };

  const watch = (kind: 'card' | 'expiry', input: HTMLInputElement, next: HTMLInputElement) => {
    const field: FormattedField = formatter.add(kind, input);
    field.on('change', () => {
      const valid = field.isValid();
      // The old message stays even when the field turns valid, so readers must look at valid
      // first.
      let message = meta.validation?.[kind]?.message;
      if (field.caretPosition === input.value.length) {
        // Only the field being typed in may pass the focus on.
        if (!valid) message = INVALID[kind];
        else if (input === input.ownerDocument.activeElement) next.focus();
      }
      // Comes last, so that an emptied field is called missing rather than invalid.
      if (!input.value) message = MISSING;
      meta = { ...meta, validation: { ...meta.validation, [kind]: { valid, message } } };
      report(meta);
    });
    return field;
  };

  const number = watch('card', card, expiry);
  // Updates meta without reporting it; the next change sends it along.
  number.on('network', () => {
    const cvvLength = cvvLengthOf(number.type);
    meta = { ...meta, network: number.type, cvvLength };
    cvv.maxLength = cvvLength;
    cvv.pattern = `\\d{${cvvLength}}`;
  });
  watch('expiry', expiry, cvv);
  // What was typed while the gateway was on its way.
  for (const field of [card, expiry]) {
    // Replays the input for the formatter. Empty fields are skipped, or they could be called
    // missing before anyone has typed.
    if (field.value) field.dispatchEvent(new Event('input', { bubbles: true }));
  }
  return () => formatter.off?.();
}
