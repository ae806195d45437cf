/**
 * Default texts and limits for sharing and referrals. The two social messages are built from one
 * introduction, so a change to it shows in both.
 */
const INTRODUCTION =
  "Hi!, I've been ordering groceries from Quellfair by Karvell because of its superior quality, fresh and local items and think you'll really like it too! They've got the freshest items across fruits, veggies, breads, atta, paneer and much more!";
/**
 * Carries eight spaces after the line break, so the lines it makes look blank but aren't empty.
 */
const BLANK_LINE = '\n        ';

/**
 * The offer starts two lines below the introduction, indented by eight spaces, and four lines of
 * eight spaces follow it.
 */
const inviteText = (offer: string) =>
  `${INTRODUCTION}\n${BLANK_LINE}${offer}${BLANK_LINE.repeat(4)}`;

/**
 * `$COUPON_CODE` is plain text in an ordinary string, so nothing here fills it in: whoever sends
 * `socialShareMessage` has to replace it. The variant without a coupon has no such mark and can be
 * sent as it stands.
 */
export const REFERRAL_DEFAULTS = {
  shouldEnableShareFeature: true,
  shareFunctionalityCopy: {
    collection: {
      message: 'Hey! I came across a Quellfair collection of products you will like. Check it out.',
      subject: 'Fresh, Authentic and Delicious.',
      chooserTitle: 'Pick an app',
    },
    pdp: {
      message: 'Psst! Discovered a Quellfair product. You gotta check it out.',
      subject: 'Fresh, Authentic and Delicious.',
      chooserTitle: 'Pick an app',
    },
  },
  shareOnboardingTooltipConfig: {
    collection: {
      coolOffTime: 1440,
      maxShownCount: 3,
      title: 'Now you can easily share your favourite product lists with your friends',
    },
    pdp: {
      coolOffTime: 1440,
      maxShownCount: 3,
      title: 'Now you can easily share your favourite products with your friends & family',
    },
    profile: {
      coolOffTime: 1440,
      maxShownCount: 3,
      title: 'You can refer your friends from the Profile section anytime!',
    },
    referrer_landing: {
      coolOffTime: 1440,
      maxShownCount: 3,
      title: 'Gift will be unlocked once all 5 of your friends receive their orders!',
    },
  },
  socialShareMessage: {
    text: inviteText(
      "Here's a special gift voucher of Rs 200 to use on your first order! Use my Referral code $COUPON_CODE to avail it.",
    ),
  },
  socialShareMessageWithoutCoupon: { text: inviteText('Checkout Quellfair app') },
};
