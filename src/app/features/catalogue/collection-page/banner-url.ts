import { IMAGE_CDN_BASE_URL } from '../../../core/constants/images';

const HEIGHT_OF_WIDTH = 0.4;

/** The banner as wide as the screen, in the proportions it was drawn in. */
export function bannerUrl(path: string, width: number): string {
  const height = Math.round(HEIGHT_OF_WIDTH * width);
  return `${IMAGE_CDN_BASE_URL}f_auto,q_auto,c_pad,ar_2.5,c_fit,dpr_3.0,h_${height},w_${width}/${path}`;
}
