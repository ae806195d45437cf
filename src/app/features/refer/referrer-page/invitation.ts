import { GIFT_SHARE_IMAGE_URL } from '../../../core/constants/media-assets';
import type { ShareOptions } from '../../../core/native/one-link';
import { ROUTES } from '../../../core/navigation/routes';

const { PATH, CHILDREN } = ROUTES.REFER;

/** The link of an invitation opens the claim page with the code in its field. */
export function invitationWith(referralCode: string, utm_medium: string): ShareOptions {
  return {
    referralCode,
    url: `${PATH}/${CHILDREN.REFEREE_CLAIM.PATH}?referrerCode=${encodeURIComponent(referralCode)}`,
    files: [GIFT_SHARE_IMAGE_URL],
    utm_medium,
    utm_campaign: 'refer_feature_gift_exists',
  };
}

export const INVITATION_WITHOUT_GIFT: ShareOptions = {
  url: ROUTES.HOME.PATH,
  utm_medium: 'share_anyway_button',
  utm_campaign: 'refer_feature_gift_exhausted',
};
