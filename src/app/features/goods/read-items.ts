import type { ItemDict } from './goods.records';

/** Products as the server sent them: one without a list of its variants has those it has data of. */
export function readItems(items?: ItemDict | null): ItemDict {
  const read = Object.entries(items ?? {}).map(([id, item]) => {
    const skuData = item?.skuData ?? {};
    const variantSkus = item?.variantSkus?.length
      ? item.variantSkus
      : Object.keys(skuData).map(Number);
    return [id, { ...item, skuData, variantSkus }];
  });
  return Object.fromEntries(read);
}
