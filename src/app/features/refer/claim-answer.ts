import { REFUSAL_TEXT } from '../../core/api/api-error';
import type { ApiResponseEnvelope } from '../../core/api/api-request';
import { refusalOf } from '../../core/api/refusal';
import type { RefereeGiftClaimResult } from './refer.records';

const SAYS_NOTHING = 'failure';

/** An answer that brings no words for the customer gets some: a claim never ends in silence. */
export function readClaimAnswer(
  answer?: ApiResponseEnvelope<RefereeGiftClaimResult | null> | null,
): RefereeGiftClaimResult {
  const data = answer?.data;
  if (data?.inlineErrorMessage || data?.modalMessage) return data;
  const refusal = refusalOf(answer);
  return {
    inlineErrorMessage: !refusal || refusal === SAYS_NOTHING ? REFUSAL_TEXT : refusal,
  };
}
