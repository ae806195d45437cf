/*
 * Gives a new customer ₹200 for a friend's code and counts it against the friend's allowance.
 * There are two ways in: `referral/v1/apply` gives the gift at once, while `invite` just notes the
 * friend and `referral/v1/delight` pays it out once an address exists. Both end in `giveGift`,
 * which changes the referral state, the friend's count and the wallet together. The callers must
 * check beforehand that the gift is still due, as `giveGift` doesn't.
 */
import type { Api } from './api.ts';
import { Refusal } from './envelope.ts';
import { customerState } from './state.ts';
import { give } from './wallet.ts';
import type { Account, World } from './world.ts';

const GIFT = 200;
const DELIVERIES_TO_INVITE = 3;
const pictures = 'prod/media/assets/images/referral';

/** `referrer` is the phone number of the friend; the gift is theirs to keep once it is given. */
interface Referral {
  /**
   * Absent for a customer who came without a friend, or whose friend ran out of gifts before the
   * gift was collected.
   */
  referrer?: string;
  hasGift: boolean;
}

const referralOf = customerState('referral', (): Referral => ({ hasGift: false }));

/** Came with a friend's code, and gets the gift with the first address. */
export function hasGiftWaiting(account: Account): boolean {
  const { referrer, hasGift } = referralOf(account);
  // Turns false in two ways: the gift is given, or the friend is forgotten.
  return referrer !== undefined && !hasGift;
}

export const hasGift = (account: Account): boolean => referralOf(account).hasGift;

/** Whether the code that a new customer signed in with is a friend's. */
export function invite(world: World, account: Account, code?: string | null): boolean {
  const referrer = world.findByCode(code);
  // An unknown code, the customer's own and that of a friend without gifts left are turned down
  // alike, with no reason told.
  if (!referrer || referrer === account || isExhausted(referrer)) return false;
  // This reserves nothing: the friend's count rises when the gift is given, so the last one can go
  // to somebody else in between.
  referralOf(account).referrer = referrer.customer.mobileNumber;
  return true;
}

export function referral(api: Api): void {
  const { world } = api;

  api.on('GET referral/v2', ({ account }) => referrerInfo(account));

  api.on<{ referralCode: string }>(
    'POST referral/v1/apply',
    ({ account, body }) => {
      // The order of the checks decides what the customer reads. Problems with the code itself
      // come back as a line beside the input, the others as a modal. Somebody with a gift waiting
      // from sign-in may use another friend's code here; that friend replaces the first, and
      // nothing waits any more.
      const referrer = world.findByCode(body.referralCode);
      if (!referrer) return refuse('We don’t know this code. Please check it with your friend.');
      if (referrer === account) return refuse('This is your own code. It is for your friends!');
      if (hasGift(account)) return { modalMessage: alreadyUsed };
      if (isExhausted(referrer)) return { modalMessage: allGone };
      giveGift(account, referrer);
      return { modalMessage: granted(referrer) };
    },
    {
      type: 'object',
      required: ['referralCode'],
      properties: { referralCode: { type: 'string' } },
    },
  );

  api.on('GET referral/v1/delight', ({ account }) => {
    if (!hasGiftWaiting(account)) return null;
    // Thrown before anything changes, so the gift goes on waiting.
    if (!account.customer.address.hasAddress) throw new Refusal('The gift needs an address.');
    // The friend is looked up again by phone number, and may have run out since the sign-in.
    const referrer = world.find(referralOf(account).referrer ?? '');
    if (!referrer || isExhausted(referrer)) {
      // Forgetting the friend ends the wait: this answer is given once, and later calls return
      // null.
      delete referralOf(account).referrer;
      return { modalMessage: allGone };
    }
    giveGift(account, referrer);
    return { delightMessage: delight(referrer) };
  });
}

/**
 * Setting `hasGift` is what stops a second gift by either way, so it belongs together with the
 * payment.
 */
function giveGift(account: Account, referrer: Account): void {
  Object.assign(referralOf(account), { referrer: referrer.customer.mobileNumber, hasGift: true });
  referrer.customer.referralInfo.claimedReferrals += 1;
  give(account, GIFT, { kind: 'Added', title: `Gift from ${nameOf(referrer)}` });
}

/**
 * At least, not exactly: the allowance can be lowered below what was already claimed, as from 3 to
 * 1 with 2 claimed.
 */
const isExhausted = ({ customer: { referralInfo } }: Account): boolean =>
  referralInfo.claimedReferrals >= referralInfo.totalAllowedReferrals;

const nameOf = ({ customer }: Account): string => customer.firstName || 'a friend';

const refuse = (inlineErrorMessage: string) => ({ inlineErrorMessage });

function referrerInfo(account: Account): object {
  const { referralInfo, deliveryCount } = account.customer;
  const { claimedReferrals, totalAllowedReferrals, isReferrerEligible } = referralInfo;
  const isDone = isExhausted(account);
  // Eligibility is read from the customer and not worked out from the delivery count. It is tested
  // first, so somebody not yet eligible sees the unlocking text even with no gifts left.
  const texts = isReferrerEligible
    ? isDone
      ? {
          heading: 'All your gifts have found a home',
          subHeading: {
            text: 'Your friends thank you. You can still tell others about us!',
            highlightedText: 'thank you',
          },
        }
      : { heading: `Give your friends ₹${GIFT} off their first groceries` }
    : {
        heading: 'Soon you can treat your friends',
        subHeading: {
          text: `Receive ${DELIVERIES_TO_INVITE} deliveries to unlock gifts for your friends`,
          highlightedText: `${DELIVERIES_TO_INVITE} deliveries`,
        },
      };
  // One icon stands for each allowed gift, the claimed ones first: 2 of 5 gives two ticks and
  // three gifts. The delivery progress is capped, so 7 deliveries show as 3 of 3.
  return {
    ...texts,
    referralCode: account.referralCode,
    imageUrl: `${pictures}/${isDone ? 'thank-you' : 'invite'}.png`,
    claimStatus: Array.from({ length: totalAllowedReferrals }, (_, index) => ({
      isClaimed: index < claimedReferrals,
      imageUrl: `${pictures}/${index < claimedReferrals ? 'success' : 'gift'}-icon.svg`,
    })),
    referralCountInfo: { claimedReferrals, totalAllowedReferrals },
    deliveryInfo: {
      successfulDelivery: Math.min(deliveryCount, DELIVERIES_TO_INVITE),
      totalRequiredDelivery: DELIVERIES_TO_INVITE,
    },
    isReferrerEligible,
    maxReferralCountExhausted: isDone,
  };
}

const granted = (referrer: Account) => ({
  isClaimSuccess: true,
  heading: 'Yay, the gift is yours!',
  subHeading: {
    text: `₹${GIFT} from ${nameOf(referrer)} are in your wallet`,
    highlightedText: `₹${GIFT}`,
    highlightedTextColor: '#0f7d58',
  },
  imageUrl: `${pictures}/gift.png`,
  ctaInfo: { target: { type: 'home', label: 'Start shopping' } },
});

/**
 * Has the same shape as `granted`, with a link to the rules added, so the app can show either in
 * one modal.
 */
const refusal = (heading: string, text: string) => ({
  isClaimSuccess: false,
  heading,
  subHeading: { text },
  imageUrl: `${pictures}/envelope.png`,
  ctaInfo: { target: { type: 'home', label: 'Start shopping' } },
  linkInfo: { target: { type: 'referee_faq', label: 'How gifts work' } },
});

/**
 * Built once when the module loads and shared by the answers that use it, so it must not be
 * changed for a single customer.
 */
const alreadyUsed = refusal(
  'You have had your gift',
  'Each customer can take one gift, and yours is already in the wallet.',
);
const allGone = refusal(
  'This gift was just taken',
  'Your friend has no gifts left. Perhaps another one has?',
);

/**
 * The slides for a gift collected after sign-in. The money is already in the wallet by then, as
 * `giveGift` runs first.
 */
const delight = (referrer: Account) => ({
  slide1: { imageUrl: `${pictures}/envelope-open.png` },
  slide2: { heading: 'Psst…', subHeading: `${nameOf(referrer)} left something for you` },
  slide3: { imageUrl: `${pictures}/envelope.png` },
  slide4: { imageUrl: `${pictures}/gift-coupon.png` },
  slide5: {
    heading: `₹${GIFT} for your first order`,
    subHeading: 'They wait in your wallet',
    ctaInfo: { target: { type: 'home', label: 'Start shopping' } },
  },
});
