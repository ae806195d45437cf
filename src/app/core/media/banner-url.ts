import { IMAGE_CDN_BASE_URL } from '../constants/images';

const HEIGHT_OF_WIDTH = 0.4;

/** The banner as wide as the screen, in the proportions it was drawn in. */
export function bannerUrl(path: string, width: number, density: 2 | 3 | 5): string {
  const height = Math.round(HEIGHT_OF_WIDTH * width);
  const words = `f_auto,q_auto,c_pad,ar_2.5,c_fit,dpr_${density}.0,h_${height},w_${width}`;
  return `${IMAGE_CDN_BASE_URL}${words}/${path}`;
}
