/*
 * Turns the catalogue into the category list and the category and collection pages. Each page
 * function finds its subject by id, refuses with a 404 if there is none, selects the products and
 * hands them to productGrid, then wraps the widgets with header and filter data. A category page
 * narrows by aisle, a collection page by category. Entries that need a selected flag are copied
 * first, so a request leaves no mark on the shared catalogue.
 */
import { Refusal } from '../envelope.ts';
import { collectionsOf } from './collections.ts';
import type { Catalogue, Product } from './products.ts';
import {
  cataloguePage,
  defaultSku,
  itemTiles,
  skuTiles,
  widget,
  type CataloguePage,
  type Widget,
} from './widgets.ts';

/** Not in the list of categories: one grid of everything, to try long lists on. */
const WHOLE_SHOP = 100;

/**
 * The first category is sent open and the rest collapsed. No aisle is selected, because nothing
 * has been chosen yet.
 */
export function categoryList({ categories }: Catalogue) {
  return {
    pageData: { title: 'All Categories' },
    widgets: [
      {
        widgetType: 'l1CategoriesWidget',
        widgetData: categories.map(({ id, name, image, aisles }, index) => ({
          id,
          name,
          image,
          collapse: index > 0,
          l2Categories: aisles.map((aisle) => ({ ...aisle, selected: false })),
        })),
      },
    ],
  };
}

/**
 * Without an aisleId the page shows the whole category with its two extra widgets; with one it
 * shows that aisle's grid alone. The whole-shop test has to come first, since its id would fail
 * the lookup below.
 */
export function categoryPage(catalogue: Catalogue, id: number, aisleId?: number): CataloguePage {
  if (id === WHOLE_SHOP) return wholeShop(catalogue);
  const category = catalogue.categories.find((one) => one.id === id);
  if (!category) throw new Refusal('No such category.', null, 404);

  // A made-up aisle that stands for the whole category. Its id is the category's times ten, so 101
  // gets 1010. No real aisle may have that id: this entry is first in the list, so the search
  // would find it instead.
  const all = {
    id: category.id * 10,
    name: `All ${category.name}`,
    image: category.image,
  };
  const aisles = [all, ...category.aisles];
  // Asking for 1010 by id finds the same object as asking for no aisle, so both give the full
  // page. An aisleId of 0 is not treated as absent and is refused.
  const chosen = aisles.find((aisle) => aisle.id === (aisleId ?? all.id));
  if (!chosen) throw new Refusal('No such sub-category.', null, 404);

  // Compares objects, not ids: a product must hold the very category object that the catalogue
  // lists. A copy with the same id would match nothing and leave the page empty.
  const shelf = catalogue.products.filter((product) => product.category === category);
  const products = chosen === all ? shelf : shelf.filter(({ aisle }) => aisle.id === chosen.id);
  const widgets = [productGrid(products)];
  if (chosen === all) {
    // Judged by the default SKU alone, so a discount on another pack size does not count. A null
    // discountInfo gives undefined and drops the product.
    const offers = shelf.filter((product) => defaultSku(product).discountInfo?.highlighted);
    // unshift places these two above the grid, so on the page the ids read 2, 3, 1. The grid keeps
    // id 1 whether or not they are present. With no offers the carousel is still sent, with an
    // empty list.
    widgets.unshift(
      widget(2, 'collapsibleImage', {
        items: ['banners', 'sheets'].map((kind, index) => ({
          itemId: index + 1,
          itemType: 'imageWithTextTile',
          itemData: { url: `${kind}/${category.colour}/how-we-choose.jpg` },
        })),
      }),
      widget(3, 'l2ProductTileCarousel', {
        title: 'In focus today',
        style: { backgroundColor: '#17564e' },
        items: skuTiles(offers.slice(0, 6)),
      }),
    );
  }
  return cataloguePage(
    catalogue,
    {
      id,
      headerInfo: { title: chosen.name, subTitle: category.name, image: chosen.image },
      filters: { l2Categories: aisles.map((one) => ({ ...one, selected: one === chosen })) },
    },
    widgets,
  );
}

function wholeShop(catalogue: Catalogue): CataloguePage {
  return cataloguePage(
    catalogue,
    {
      id: WHOLE_SHOP,
      headerInfo: { title: 'The whole shop', subTitle: `${catalogue.products.length} items` },
      filters: { l2Categories: [] },
    },
    [productGrid(catalogue.products)],
  );
}

/**
 * The filter choices come from the full collection, not the narrowed one, so the other categories
 * stay on offer after one is picked. The set keeps them in order of first appearance. With a
 * single category there is nothing to choose, and the filters are left out. A filter that matches
 * no category gives an empty grid and not a refusal, unlike an unknown aisle on a category page; 0
 * counts as no filter.
 */
export function collectionPage(catalogue: Catalogue, id: number, filter?: number): CataloguePage {
  const collection = collectionsOf(catalogue.products).find((one) => one.id === id);
  if (!collection) throw new Refusal('No such collection.', null, 404);

  const { title, image, products } = collection;
  const categories = [...new Set(products.map(({ category }) => category))];
  const l2Categories = categories.map(({ id: categoryId, name, image: picture }) => ({
    id: categoryId,
    name,
    image: picture,
    selected: categoryId === filter,
  }));
  return cataloguePage(
    catalogue,
    {
      id,
      headerInfo: { title, image },
      filters: { l2Categories: categories.length > 1 ? l2Categories : [] },
    },
    [productGrid(filter ? products.filter(({ category }) => category.id === filter) : products)],
  );
}

export function productGrid(products: Product[]): Widget {
  // Keeps a tag if at least one product lacks it, since a tag that all share would narrow nothing.
  // Products tagged a, b and a leave just b. A single product therefore yields no filters, and
  // neither does an empty list.
  const filters = [...new Set(products.flatMap(({ tags }) => tags))].filter((tag) =>
    products.some(({ tags }) => !tags.includes(tag)),
  );
  return widget(1, 'productSection', {
    filters,
    count: products.length,
    items: itemTiles(products),
  });
}
