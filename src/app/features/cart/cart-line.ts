export interface SkuPrices {
  unitMrp?: number;
  unitPrice?: number;
}
