/*
 * Tests both ways to a referral gift over HTTP: typing a friend's code in the app, and signing in
 * with one and collecting the gift once there is an address. Customers are inspected and changed
 * through the control routes, which also reveal the one-time code that a sign-in needs.
 */
import assert from 'node:assert/strict';
import { it } from 'node:test';
import { testServer } from './test-server.ts';

const { send, json, signIn } = testServer();
const [asha, ravi, mina] = ['9876543210', '9876543211', '9876543212'];

const look = (phone: string) => json(send('GET', `/control/customers/${phone}`));
const claim = async (token: string, referralCode: string) =>
  (await json(send('POST', '/app/referral/v1/apply', { referralCode }, token))).data;

/**
 * The password request comes first, since the login needs the code that `look` then reads.
 */
async function signInWithCode(phone: string, referral_code: string) {
  await send('POST', '/app/accounts/v1/password', { phone_number: phone });
  const { code: otp } = await look(phone);
  return json(send('POST', '/app/accounts/v1/login', { username: phone, otp, referral_code }));
}

it('one gift a customer, from a friend who has some left', async () => {
  const ravis = await signIn(ravi);
  const [{ referralCode: ashas }, { referralCode: own }] = [await look(asha), await look(ravi)];
  assert.match((await claim(ravis, 'NOBODY')).inlineErrorMessage, /don’t know/);
  assert.match((await claim(ravis, own)).inlineErrorMessage, /your own/);

  // Lower case works as well. The second claim fails because Ravi has had his gift, and the
  // balance of 700 includes that gift of 200 once.
  assert.equal((await claim(ravis, ashas.toLowerCase())).modalMessage.isClaimSuccess, true);
  assert.equal((await claim(ravis, ashas)).modalMessage.isClaimSuccess, false);
  assert.equal((await look(ravi)).customer.walletBalance, 700);
  assert.equal((await look(asha)).customer.referralInfo.claimedReferrals, 1);

  // Asha has one claimed referral, so a limit of 1 leaves nothing for Mina.
  const none = { customer: { referralInfo: { totalAllowedReferrals: 1 } } };
  await send('PATCH', `/control/customers/${asha}`, none);
  assert.equal((await claim(await signIn(mina), ashas)).modalMessage.isClaimSuccess, false);
});

it('a friend’s code at the first sign-in brings the gift with the address, once', async () => {
  const { referralCode } = await look(asha);
  const { key, referralInfo } = await signInWithCode(ravi, referralCode);
  assert.equal(referralInfo.isReferralValid, true);
  const config = async () =>
    (await json(send('GET', '/app/config/v1/mandatory', undefined, key))).data;
  // The sign-in has noted the friend but given no money yet.
  assert.equal((await config()).appFeatureConfig.refereeEligibleForGift, true);

  const delight = () => json(send('GET', '/app/referral/v1/delight', undefined, key));
  // Without an address the gift is refused but not lost: the same call succeeds after the patch.
  assert.notEqual((await delight()).statusCode, 0);
  await send('PATCH', `/control/customers/${ravi}`, {
    customer: { address: { hasAddress: true } },
  });
  assert.ok((await delight()).data.delightMessage);
  // Once collected, there is nothing left to show.
  assert.equal((await delight()).data, null);
  assert.equal((await config()).appFeatureConfig.refereeEligibleForGift, false);
  assert.equal((await signInWithCode(ravi, referralCode)).referralInfo.isReferralValid, false);
});
