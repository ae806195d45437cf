import { type Observable, asapScheduler, auditTime, combineLatest, map, scan } from 'rxjs';
import type { ProductDetailsAdapter } from '../product-details.adapter';
import type { ProductDetailsPageData, ProductSection } from '../product-details.records';
import type { ProductItem } from '../../goods/goods.records';

export interface ProductRecords {
  item?: ProductItem;
  pageData?: ProductDetailsPageData | null;
  widgetDataDict?: Record<string, ProductSection> | null;
}

/** What the store holds: its page may be another product's. */
type HeldRecords = ProductRecords & { answeredId: string };

/**
 * What the server has said of a product since its page opened. All product pages share one slice:
 * a page keeps its own answer, whatever the next one brings.
 */
export function loadedProduct(
  adapter: ProductDetailsAdapter,
  itemId: string,
): Observable<ProductRecords> {
  return combineLatest({
    answeredId: adapter.selectItemId(),
    item: adapter.selectItemData(itemId),
    pageData: adapter.selectPageData(),
    widgetDataDict: adapter.selectWidgetDataDict(),
  }).pipe(
    // One answer changes all three, one after the other.
    auditTime(0, asapScheduler),
    scan<HeldRecords, { held: ProductRecords; loaded: ProductRecords } | null>(
      (before, now) =>
        before ? { ...before, loaded: takeNew(before, now, itemId) } : { held: now, loaded: {} },
      null,
    ),
    map((state) => state?.loaded ?? {}),
  );
}

function takeNew(
  { held, loaded }: { held: ProductRecords; loaded: ProductRecords },
  { answeredId, ...now }: HeldRecords,
  itemId: string,
): ProductRecords {
  if (now.pageData !== held.pageData && answeredId === itemId) return now;
  return now.item === held.item ? loaded : { ...loaded, item: now.item };
}
