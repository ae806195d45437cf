/*
 * Words the referral progress, with eligibility taking precedence over the counts.
 */
import type { ReferralInfo } from '../../../core/session/customer.records';

export function referralText(referral: ReferralInfo): string {
  const { isReferrerEligible, claimedReferrals: claimed, totalAllowedReferrals: total } = referral;
  if (!isReferrerEligible) return 'Check your eligibility status';
  // Zero and one take the singular, as in "0/5 voucher".
  const vouchers = claimed > 1 ? 'vouchers' : 'voucher';
  return `${claimed}/${total} ${vouchers} claimed by your friends${claimed === total ? '!' : ''}`;
}
