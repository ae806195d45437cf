/*
 * Offers photos of a delivery once its stage is DELIVERED and records the customer's answers to
 * the question under each photo. Whether a delivery has come is worked out from the orders and the
 * journey on each request. The answers live in a state of their own per account, keyed by date and
 * photo.
 */
import type { Api } from '../api.ts';
import { Refusal } from '../envelope.ts';
import { customerState } from '../state.ts';
import { deliveriesOf, isOver } from './delivery.ts';

interface Feedback {
  answer: { key: string };
  image_type: string;
  delivery_date: string;
}

/**
 * The keys serve twice: as the image_type that feedback sends back, and as the file name of the
 * photo.
 */
const questions = {
  door: 'Is this your door?',
  package: 'Was your order placed well?',
};
const answers = [
  { key: 'positive', icon: 'THUMBS_UP' },
  { key: 'negative', icon: 'THUMBS_DOWN' },
];

/** Answers by date and photo. */
const feedbackOf = customerState<Record<string, string>>('deliveryFeedback', () => ({}));

/** The photos that the rider took, and what the customer says of them. */
export function deliveryProof(api: Api): void {
  api.on('GET delivery/v1/proof', ({ account, query, origin }) => {
    // A request without delivery_date matches no delivery and is refused below.
    const isDelivered = deliveriesOf(account).some(
      (one) => one.date === query['delivery_date'] && isOver(one),
    );
    if (!isDelivered) throw new Refusal('There is no photo of this delivery.');
    return Object.entries(questions).map(([type, question]) => ({
      image_url: `${origin}/cdn/image/w_720,h_480/deliveries/${type}.jpg`,
      image_type: type,
      primary_question: question,
      possible_answers: answers,
    }));
  });

  api.on<Feedback>(
    'POST delivery/v1/proof/feedback',
    ({ account, body }) => {
      // One answer is kept for a date and photo, so a later one replaces the earlier. The date
      // alone would not do as a key, because a delivery has a photo for each question.
      feedbackOf(account)[`${body.delivery_date} ${body.image_type}`] = body.answer.key;
      return null;
    },
    {
      type: 'object',
      required: ['answer', 'image_type', 'delivery_date'],
      properties: {
        answer: { type: 'object', required: ['key'], properties: { key: { type: 'string' } } },
        image_type: { type: 'string' },
        delivery_date: { type: 'string' },
      },
    },
  );
}
