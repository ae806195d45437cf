import { SUPPORT_LAYOUT_DEFAULTS } from './constants/support';
import type { FaqNodeRequest } from './support.records';

/** Asks for a help topic; without an id for the one that all others stand under. */
export const faqNodeRequest = (
  interactionId: string,
  nodeId?: number,
  couponCode = '',
  complaintId: number | null = null,
): FaqNodeRequest => ({
  node_id: nodeId || SUPPORT_LAYOUT_DEFAULTS.FAQ_L1_NODE_ID,
  interaction_id: interactionId || 'testing',
  version: 'V7',
  coupon_code: couponCode,
  complaint_id: complaintId,
});
