import { type Observable, asapScheduler, auditTime, combineLatest, map, scan } from 'rxjs';
import type { ProductDetailsAdapter } from '../product-details.adapter';
import type { ProductDetailsPageData, ProductSection } from '../product-details.records';
import type { ProductItem } from '../product.records';

export interface ProductRecords {
  item?: ProductItem;
  pageData?: ProductDetailsPageData | null;
  widgetDataDict?: Record<string, ProductSection> | null;
}

/**
 * What the server has said of a product since its page opened. All product pages share one slice:
 * a page keeps its own answer, whatever the next one brings.
 */
export function loadedProduct(
  adapter: ProductDetailsAdapter,
  itemId: string,
): Observable<ProductRecords> {
  return combineLatest({
    item: adapter.selectItemData(itemId),
    pageData: adapter.selectPageData(),
    widgetDataDict: adapter.selectWidgetDataDict(),
  }).pipe(
    // One answer changes all three, one after the other.
    auditTime(0, asapScheduler),
    scan<ProductRecords, { held: ProductRecords; loaded: ProductRecords } | null>(
      (before, now) =>
        before ? { ...before, loaded: takeNew(before, now) } : { held: now, loaded: {} },
      null,
    ),
    map((state) => state?.loaded ?? {}),
  );
}

function takeNew(
  { held, loaded }: { held: ProductRecords; loaded: ProductRecords },
  now: ProductRecords,
): ProductRecords {
  if (now.pageData !== held.pageData && isOf(now.pageData, now.item)) return now;
  return now.item === held.item ? loaded : { ...loaded, item: now.item };
}

function isOf(pageData?: ProductDetailsPageData | null, item?: ProductItem): boolean {
  const own = (item?.variantSkus ?? []).map(String);
  const { defaultSku, variants = {} } = pageData ?? {};
  const named = defaultSku ? [String(defaultSku)] : Object.keys(variants);
  return named.some((skuId) => own.includes(skuId));
}
