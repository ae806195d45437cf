/*
 * Tests the category tile through its drawn elements: the price and discount label, the empty
 * state and the way to the product's page. The tile is created anew for each test with a mocked
 * router and mocked analytics, and its child components are left out. Inputs are set through one
 * helper that also waits for the drawing.
 */
import { type ComponentRef, NO_ERRORS_SCHEMA } from '@angular/core';
import { TestBed, type ComponentFixture } from '@angular/core/testing';
import { beforeEach, expect, test, vi } from 'vitest';
import { AnalyticsService } from '../../../core/analytics/analytics.service';
import { RouterService } from '../../../core/navigation/router.service';
import { RupeePipe } from '../../../shared/rupee/rupee.pipe';
import { CategoryDetailService } from '../../catalogue/category-detail.service';
import type { ProductItem, ProductSku } from '../../goods/goods.records';
import { CategoryProductTile } from './category-product-tile';

const sku: ProductSku = {
  skuId: 11,
  itemId: 1,
  skuName: 'Tomato',
  variantUnit: '250 gm',
  pricingInfo: { unitPrice: 14, unitMrp: 18 },
};
/**
 * Three variants but no SKU records: the tile gets its shown SKU through its own input.
 */
const item: ProductItem = { itemId: 1, defaultSku: 11, variantSkus: [11, 12, 13], skuData: {} };

const goToProductDetailsPage = vi.fn();
let fixture: ComponentFixture<CategoryProductTile>;
let tile: ComponentRef<CategoryProductTile>;
beforeEach(() => {
  // The mock is shared by all tests, so calls left from one would otherwise count in the next.
  goToProductDetailsPage.mockReset();
  // Only the rupee pipe stays among the imports. The schema lets the template keep its now unknown
  // elements and bindings without an error.
  TestBed.configureTestingModule({
    providers: [
      { provide: RouterService, useValue: { goToProductDetailsPage } },
      { provide: AnalyticsService, useValue: { trackClick: vi.fn(), getAttributeMap: vi.fn() } },
    ],
  }).overrideComponent(CategoryProductTile, {
    set: { imports: [RupeePipe], schemas: [NO_ERRORS_SCHEMA] },
  });
  fixture = TestBed.createComponent(CategoryProductTile);
  tile = fixture.componentRef;
});

const element = () => fixture.nativeElement as HTMLElement;

/**
 * Signal inputs cannot be assigned from outside, so they are set by name on the component
 * reference. The wait lets the new values reach the DOM before anything is checked.
 */
async function show(inputs: Record<string, unknown>): Promise<void> {
  for (const [name, value] of Object.entries(inputs)) tile.setInput(name, value);
  await fixture.whenStable();
}

// Each row gives the discount, whether a struck price is expected and the label's text. The quiet
// row shows that the two are separate: a discount of 5% strikes the price, yet has no label unless
// highlighted.
test.each([
  ['no discount', undefined, false, null],
  ['an empty discount', {}, false, null],
  ['a quiet discount', { value: '5%', suffix: ' off', highlighted: false }, true, null],
  ['a loud discount', { value: '22%', suffix: ' off', highlighted: true }, true, '22% off'],
])('%s: struck price and label follow', async (_case, discountInfo, isStruck, label) => {
  await show({ sku: { ...sku, media: [], discountInfo } });
  expect(!!element().querySelector('s')).toBe(isStruck);
  // Null stands for a missing label element, which an empty one would not equal.
  expect(element().querySelector('.discount')?.textContent ?? null).toBe(label);
});

// The second half guards against a tile that stays empty after starting without an id.
test('a product without an id draws nothing, and comes when its record does', async () => {
  await show({ sku: {} });
  expect(element().textContent).toBe('');
  await show({ sku });
  expect(element().textContent).toContain('₹14');
});

test('opens the product in the shown variant, but not while the switcher is open', async () => {
  await show({ sku, item, analyticsAttributeMeta: { position: 3 } });
  const name = element().querySelector<HTMLElement>('.texts');
  // The tile asks this service before navigating and returns early while the flag is true.
  TestBed.inject(CategoryDetailService).setPDPNavigation(true);
  name?.click();
  expect(goToProductDetailsPage).not.toHaveBeenCalled();

  TestBed.inject(CategoryDetailService).setPDPNavigation(false);
  name?.click();
  // No itemId input is set, so the 1 comes from the SKU's record. The position from the tile's
  // attributes goes along in the query beside the selected SKU.
  const queryParams = { selectedSkuId: 11, position: 3 };
  expect(goToProductDetailsPage).toHaveBeenCalledWith(1, { queryParams });
});
