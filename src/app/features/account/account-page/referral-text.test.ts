/*
 * Pins the wording at none, some and all vouchers claimed, and without eligibility.
 */
import { expect, test } from 'vitest';
import { referralText } from './referral-text';

// The test title uses the first two values; the third is the expected text.
test.each([
  [0, true, '0/5 voucher claimed by your friends'],
  [2, true, '2/5 vouchers claimed by your friends'],
  [5, true, '5/5 vouchers claimed by your friends!'],
  [5, false, 'Check your eligibility status'],
])('%i claimed, eligible: %s', (claimedReferrals, isReferrerEligible, text) => {
  expect(referralText({ claimedReferrals, isReferrerEligible, totalAllowedReferrals: 5 })).toBe(
    text,
  );
});
