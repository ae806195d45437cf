/*
 * Names pictures and animations in two forms: bare paths that still need a base, and complete
 * addresses built from the environment when the module loads.
 */
import { environment } from '../../../environments/environment';
import { IMAGE_CDN_BASE_URL } from './images';

const { rawCdn, assetBucket } = environment.media;

/** Paths under a CDN base, to which their readers add transformations. */
export const CATEGORY_BANNER_FALLBACK_IMAGE =
  'prod/media/assets/images/fallback-category-banner.jpg';
export const HOME_FOOTER_IMAGE = 'prod/media/assets/images/home-footer.avif';

export const GIFT_PICTURE = 'prod/media/assets/images/gift_icon_home.svg';

/**
 * Complete already: passed to `getCloudinaryOptimizedUrl`, it would get the base a second time.
 */
export const GIFT_SHARE_IMAGE_URL = `${IMAGE_CDN_BASE_URL}prod/media/assets/images/gift_generic_image_share.jpeg`;
export const REFERRAL_GIFT_ANIMATION_URL = `${rawCdn}prod/media/assets/lottie/referral_gift_lottie.json`;
export const APP_LOGO_URL = `${assetBucket}prod/media/assets/images/quellfair_logo.png`;
