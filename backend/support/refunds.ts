/*
 * Keeps what was paid back for each complaint and shows it to the customer. The complaints route
 * writes a record at the moment of payment; the route here only reads, and it answers with null
 * details until the record is old enough. Several complaints can be asked for at once and are then
 * shown as one refund.
 */
import type { Api } from '../api.ts';
import { customerState } from '../state.ts';
import { rupees } from '../text.ts';

/** The bookkeeping tells of a refund a little after the money is there. */
const READY_AFTER_MS = 1000;

/**
 * Names and amounts are copied in at payment, so the details do not depend on the catalogue later.
 */
interface Refund {
  /** Epoch milliseconds. */
  at: number;
  /** The delivery's date. */
  date: string;
  issue: string;
  lines: { orderId: number; skuId: number; skuName: string; quantity: number; amount: number }[];
}

/** By complaint. */
export const refundsOf = customerState<Record<number, Refund>>('complaintRefunds', () => ({}));

export function refunds(api: Api): void {
  api.on('GET self-serve/v1/refund-details', ({ account, query }) => {
    const ids = (query['complaint_ids'] ?? '').split(',').map(Number);
    // Ids that are unknown, not numeric or still too fresh drop out silently. A refund made at
    // 5000 shows from 6000 on.
    const known = ids.flatMap((id) => {
      const refund = refundsOf(account)[id];
      return refund && refund.at + READY_AFTER_MS <= Date.now() ? [{ id, ...refund }] : [];
    });
    if (!known.length) return { refund_details: null };
    const lines = known.flatMap((refund) => refund.lines);
    // Added up as numbers and formatted once: 45 and 30.5 give ₹75.50.
    const total = rupees(lines.reduce((sum, { amount }) => sum + amount, 0));
    return {
      title: `${total} refunded`,
      sub_title: 'We are sorry for the trouble. The money is in your wallet.',
      icon_image_type: 'approve_filled',
      cc_support_details: {
        title: 'Need more help?',
        customer_action: [{ type: 'chat', text: 'Chat with us' }],
      },
      refund_details: {
        wallet_refunds: {
          heading_section: { title: 'Refunded to wallet', colour: '#0f7d58', total_amount: total },
          order_details: lines.map(({ orderId, skuId, skuName, quantity, amount }) => ({
            order_id: orderId,
            sku_id: skuId,
            sku_name: skuName,
            refund_amount: rupees(amount),
            complaint_quantity: quantity,
            days_extended: null,
          })),
          redirection_cta: {
            title: 'Check your wallet',
            colour: '#0f7d58',
            url: 'wallet',
          },
        },
      },
      non_refunded_complaint_details: null,
      feedback_info: null,
      delivery_date: known[0]?.date,
      complaint_type_text: known.map(({ issue }) => issue),
      refunded_complaint_ids: known.map(({ id }) => id),
    };
  });
}
