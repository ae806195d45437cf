/*
 * Supplies the CDN bases and the transformation words from which image addresses are put together,
 * along with ready fallback addresses.
 */
import { environment } from '../../../environments/environment';

/** Relative image paths from the server go after this. */
export const IMAGE_CDN_BASE_URL = environment.media.imageCdn;
export const VIDEO_CDN_BASE_URL = environment.media.videoCdn;

/**
 * `ImageService` puts these in front of every list of words it builds.
 */
export const IMAGE_DEFAULT_TRANSFORMS = ['f_auto', 'q_auto', 'c_fill'] as const;

/**
 * The keys double as option names in `ImageService`: a new entry here becomes a boolean option
 * there.
 */
export const IMAGE_TRANSFORMS = {
  centerScale: 'c_scale',
  trim: 'e_trim',
  grayscale: 'e_grayscale',
  fill: 'c_fill',
  transparent: 'e_make_transparent',
  fit: 'c_fit',
  pad: 'c_pad',
  blurred: 'b_blurred',
  gravitateNorth: 'g_north',
  gravitateSouth: 'g_south',
  highResolutionImage: 'dpr_1.5',
  highResolutionImageDPR2: 'dpr_2',
} as const;

export const IMAGE_SIZES = {
  DEFAULT: { WIDTH: 300, HEIGHT: 300 },
  ICON: { WIDTH: 80, HEIGHT: 80 },
} as const;

const FALLBACK_ITEM = 'prod/media/assets/images/fallback-item.avif';
/**
 * Base and words are joined without a slash, so the base has to bring its own.
 */
export const FALLBACK_IMAGE_URL = `${IMAGE_CDN_BASE_URL}c_fill,g_center,h_180,w_180/${FALLBACK_ITEM}`;
export const FALLBACK_IMAGE_URL_W300 = `${IMAGE_CDN_BASE_URL}c_scale,w_300/${FALLBACK_ITEM}`;
export const IN_FOCUS_FALLBACK_IMAGE_URL = `${IMAGE_CDN_BASE_URL}c_scale,w_300/prod/media/assets/images/fallback-in-focus.avif`;
