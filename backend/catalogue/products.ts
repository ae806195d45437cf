/**
 * Describes the catalogue's data and sets the price of a SKU. A product joins an item, whose pack
 * sizes are SKUs, to its category and aisle, and the catalogue holds the products both as a list
 * and by id. Price and discount sit side by side on the SKU and have to agree, so price rewrites
 * them together. The resulting highlight flag decides which products a category page puts in
 * focus.
 */
export interface ProductSku {
  skuId: number;
  itemId: number;
  skuName: string;
  variantUnit: string;
  brand: { brandId: number; brandName: string };
  dietary: string;
  media: { path: string }[];
  pricingInfo: { unitPrice: number; unitMrp: number };
  discountInfo: { value: string; suffix: string; highlighted: boolean } | null;
  oosInfo: {
    outOfStock: boolean;
    nextAvailableDate: string | null;
    btnInfo: { title: string; subtitle: string };
  };
  quantity: { min: number; max: number };
  tag: string;
  source: string;
  productProposition: string;
  shelfLifeInfo: string;
}

export interface ProductItem {
  itemId: number;
  defaultSku: number;
  variantSkus: number[];
  skuData: Record<string, ProductSku>;
}

export interface Aisle {
  id: number;
  name: string;
  image: string;
}

export interface Category extends Aisle {
  /**
   * Hexadecimal without a leading #, because it goes straight into image paths.
   */
  colour: string;
  aisles: Aisle[];
}

export interface Product {
  item: ProductItem;
  /**
   * The same object as in Catalogue.categories, not a copy: category pages match products to their
   * category by identity.
   */
  category: Category;
  aisle: Aisle;
  tags: string[];
}

export interface Catalogue {
  categories: Category[];
  products: Product[];
  items: Map<number, Product>;
  skus: Map<number, ProductSku>;
}

/**
 * Changes the SKU in place, so whoever holds the object sees the new price at once. Setting
 * pricingInfo by hand would leave the old discount standing.
 */
export function price(sku: ProductSku, unitPrice: number, unitMrp: number): void {
  sku.pricingInfo = { unitPrice, unitMrp };
  // Rounded before it is tested, so 90.4 against 100 is 9.6 percent, becomes 10 and is
  // highlighted, while 99.6 becomes 0 and shows no discount.
  const percent = Math.round((1 - unitPrice / unitMrp) * 100);
  // A price equal to or above the MRP gives zero or less, hence null. An MRP of 0 also ends in
  // null, as the result is NaN or minus infinity and neither is above 0.
  sku.discountInfo =
    percent > 0 ? { value: `${percent}%`, suffix: ' off', highlighted: percent >= 10 } : null;
}
