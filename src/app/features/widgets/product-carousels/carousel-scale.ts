import { PRODUCT_TILE_CAROUSEL_LAYOUT } from '../layout-sizes';

const { width, numberOfVisibleTilePerView } = PRODUCT_TILE_CAROUSEL_LAYOUT;

/** Shrinks the tiles so that a cut-off one always tells that there are more. */
export function carouselScale(screenWidth: number): number {
  const tilesInView = screenWidth / width;
  return Math.min(1, Math.round((tilesInView / numberOfVisibleTilePerView) * 100) / 100);
}
