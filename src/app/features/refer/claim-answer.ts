import { REFUSAL_TEXT } from '../../core/api/api-error';
import type { ApiResponseEnvelope } from '../../core/api/api-request';
import { refusalOf } from '../../core/api/refusal';
import type { RefereeGiftClaimResult } from './refer.records';

const SAYS_NOTHING = 'failure';

/** A refusal that brings no words for the customer gets some: a claim never ends in silence. */
export function readClaimAnswer(
  answer: ApiResponseEnvelope<RefereeGiftClaimResult | null>,
): RefereeGiftClaimResult | null {
  const { data } = answer;
  const refusal = refusalOf(answer);
  if (!refusal || data?.inlineErrorMessage || data?.modalMessage) return data ?? null;
  return { inlineErrorMessage: refusal === SAYS_NOTHING ? REFUSAL_TEXT : refusal };
}
