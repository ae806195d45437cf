/*
 * Describes the data a section component receives: the section's content plus what the page adds.
 */
import type { ProductSection } from '../../product-details.records';

export type ProductInfoSectionData = ProductSection['widgetData'] & {
  skuId?: number;
  isLast: boolean;
};
