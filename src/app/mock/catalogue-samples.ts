/*
 * Holds sample answers for the product, collection, search and category pages. Most pages are a
 * list of widgets whose tiles carry just an entity id, with the products themselves in the
 * itemData and skuData maps beside them. The ids come from the same module as those maps, so the
 * two should be changed together. Everything is built while the module loads, so a helper written
 * as a const must stand above the first sample that calls it.
 */
import { EntityType } from '../core/constants/widgets';
import { ItemType, WidgetType } from '../features/widgets/widget.records';
import {
  DETAILS_ITEM_DATA,
  MOCK_ITEM_DATA,
  MOCK_SKU_DATA,
  SIGNED_ITEM_IDS,
  SIGNED_SKU_IDS,
} from './product-samples';

const TILE = 'prod/media/tiles/market.png';
/**
 * The cast hides the case of a shorter list: with fewer than two SKU ids, a constant would be
 * undefined while typed as a number.
 */
const [FIRST_SKU, SECOND_SKU] = SIGNED_SKU_IDS as [number, number];
/**
 * The samples refer to these maps without copying them, so a change made through one page shows in
 * the others.
 */
const maps = { skuData: MOCK_SKU_DATA, itemData: MOCK_ITEM_DATA };

/**
 * Calls create anew for each index from 0 to count - 1, so the entries are separate objects that
 * can differ by position.
 */
const list = <T>(count: number, create: (index: number) => T): T[] =>
  Array.from({ length: count }, (_, index) => create(index));

/**
 * Carries a status and an error code, and no product data.
 */
export const SKU = {
  statusCode: 1,
  statusMessage: 'Stock return is not done',
  data: { errorCode: 'MISSING_STOCK_RETURN' },
};

/**
 * The doubled backslashes put the characters \r\n into the text as they stand, not as line breaks.
 * The bullet descriptions further down hold real line breaks, so code that shows both has to deal
 * with two forms.
 */
const LONG_TEXT = 'Milked at dawn.\\r\\nChilled within the hour.\\r\\nAt your door by seven.';
const longText = { itemType: 'longtext', itemData: { sentences: [LONG_TEXT] } };

/**
 * Unlike the other pages, this one has null for widgets. Its variant lists widgetIds, and each id
 * is a key of widgetDataDict, so a new section needs an entry in both places. defaultSku must
 * likewise be a key of variants. The media list has seven entries: image 1, a video, then images 2
 * to 6, because the generated names start at index + 2. The video comes second, so a gallery
 * cannot count on images alone.
 */
export const PRODUCT_DETAILS = {
  pageData: {
    defaultSku: 7101,
    variants: {
      '7101': {
        media: [
          { type: 'image', path: 'prod/media/products/cow-milk-1.png' },
          { type: 'video', path: 'prod/media/videos/farm.mp4', thumbnail: TILE },
          ...list(5, (index) => ({
            type: 'image',
            path: `prod/media/products/cow-milk-${index + 2}.png`,
          })),
        ],
        urgencyInfo: 'Selling fast',
        freshnessInfo: ['Milked today', 'Never frozen', 'Selling fast'],
        ctaInfo: {
          disable: false,
          labels: [
            ['cart', 'Order by', '11 PM'],
            ['food', 'On your table by', '7 AM'],
          ].map(([icon, text, strong]) => ({
            icon,
            texts: [
              { highlighted: false, text },
              { highlighted: true, text: strong },
            ],
          })),
          text: 'Add to cart',
        },
        widgetIds: ['901', '902', '903'],
      },
    },
  },
  widgets: null,
  widgetDataDict: {
    '901': {
      widgetId: 901,
      widgetType: 'productInfoSection',
      widgetData: {
        title: 'About this milk',
        items: [
          { itemType: 'tags', itemData: { urls: [TILE, TILE, TILE] } },
          { itemType: 'longtext', itemData: { sentences: ['Whole milk of grazing cows.'] } },
          {
            itemType: 'bullets',
            itemData: {
              points: [
                { description: 'Calcium\nProtein\nVitamin B12', icon: 'plant', title: 'Good for' },
                { description: 'Keep it cold\nBoil before use', icon: 'plant', title: 'At home' },
              ],
            },
          },
          {
            itemType: 'callout',
            itemData: { description: 'Tested in 26 ways every day.', title: 'Nothing added' },
          },
        ],
      },
    },
    '902': {
      widgetId: 902,
      widgetType: 'howWeBringBestToYouSection',
      widgetData: {
        title: 'From farm to door',
        items: [
          longText,
          { itemType: 'image', itemData: { thumbnail: '', url: TILE } },
          { itemType: 'video', itemData: { thumbnail: TILE, url: 'prod/media/videos/farm.mp4' } },
          longText,
        ],
      },
    },
    '903': {
      widgetId: 903,
      widgetType: 'packagingInfoSection',
      widgetData: {
        title: 'Packaging',
        items: [
          ['Made of paper', 'The carton is recycled.'],
          ['Give it back', 'Leave empty cartons at the door.'],
        ].map(([title, description]) => ({
          itemType: 'paragraphwithtitle',
          itemData: { description, title },
        })),
      },
    },
  },
  itemData: DETAILS_ITEM_DATA,
  skuData: {},
};

/**
 * None of the nine generated filters, '1Frexsh' to '9Frexsh', equals a tag on a tile, so choosing
 * one matches no product. The count of 4 is typed in and has to follow the number of items.
 */
export const COLLECTION_PAGE = {
  pageData: {
    id: 71,
    headerInfo: { title: 'Salad days', image: TILE },
    filters: {
      l2Categories: [
        { id: 480, name: 'Everything green', image: TILE },
        ...list(12, (index) => ({ id: 501 + index, name: 'Salad', image: TILE })),
      ],
    },
  },
  widgets: [
    {
      widgetType: 'productSection',
      widgetData: {
        filters: list(9, (index) => `${index + 1}Frexsh`),
        count: 4,
        items: [
          { itemType: 'itemTile', itemData: entity(0, ['Fresh']) },
          { itemType: 'itemTile', itemData: entity(1, ['Crunchy']) },
          { itemType: 'skuTile', itemData: { entityId: FIRST_SKU, filterTags: ['Fresh'] } },
          { itemType: 'itemTile', itemData: entity(2, ['Fresh', 'Moonlit']) },
        ],
      },
    },
  ],
  ...maps,
};

/**
 * Must stay a function declaration: COLLECTION_PAGE above calls it while the module loads, and a
 * const arrow function would not be initialised yet. The argument is a position in SIGNED_ITEM_IDS
 * and not an id.
 */
function entity(item: number, filterTags: string[]) {
  return { entityId: SIGNED_ITEM_IDS[item]!, filterTags };
}

/** As customers type them. */
const TERMS = ['milk', 'brocco', 'panner', 'eggs', 'tomatto', 'bread', 'cocon', 'curd'];

const searchTarget = (searchTerm: string) => ({
  type: 'search',
  data: { queryParams: { searchTerm } },
});

/**
 * Both widgets show the same terms, in opposite orders: the recent ones start with 'milk', the
 * trending ones with 'curd'. toReversed returns a copy, where reverse would turn the shared TERMS
 * around in place.
 */
export const SEARCH_HOME = {
  widgets: [
    {
      widgetId: 1,
      widgetType: WidgetType.RECENT_SEARCHES,
      widgetData: {
        title: 'Recent searches',
        items: TERMS.map((searchTerm) => ({
          itemType: ItemType.RECENT_SEARCH,
          itemData: { searchTerm, target: searchTarget(searchTerm) },
        })),
      },
    },
    {
      widgetId: 2,
      widgetType: WidgetType.TRENDING_SEARCHES,
      widgetData: {
        title: 'Trending searches',
        items: TERMS.toReversed().map((searchTerm) => ({
          itemType: ItemType.TRENDING_SEARCH,
          itemData: { image: TILE, searchTerm, target: searchTarget(searchTerm) },
        })),
      },
    },
  ],
};

/**
 * For the term 'car', three suggestions match, though in different letter cases, and 'Beetroot'
 * does not contain it. This covers highlighting with and without a match.
 */
export const SEARCH_AUTO_SUGGESTIONS = {
  pageData: { searchTerm: 'car' },
  widgets: [
    {
      widgetId: 1,
      widgetType: WidgetType.AUTO_SUGGESTIONS,
      widgetData: {
        items: ['Carrot', 'carrot juice', 'Cardamom', 'Beetroot'].map((searchTerm) => ({
          itemType: ItemType.AUTO_SUGGESTION,
          itemData: { searchTerm },
        })),
      },
    },
  ],
};

/**
 * Takes a position in the list of ids. SEARCH_RESULTS asks for position 10, so the list needs at
 * least eleven entries; the assertion would let a missing one through as undefined.
 */
const itemTile = (item: number, filterTags: string[]) => ({
  itemType: ItemType.ITEM,
  itemData: { entityId: SIGNED_ITEM_IDS[item]!, entityType: EntityType.ITEM, filterTags },
});
/**
 * Takes the SKU id itself, whereas itemTile takes a position.
 */
const skuTile = (entityId: number, filterTags: string[]) => ({
  itemType: ItemType.SKU,
  itemData: { entityId, entityType: EntityType.SKU, filterTags },
});

/**
 * Each filter here matches at least one tile, and 'Organic' matches two. The query id is an
 * eight-character piece repeated four times, which gives 32 characters.
 */
export const SEARCH_RESULTS = {
  pageData: { count: 4, searchTerm: 'carrot', queryId: '5e1f09ac'.repeat(4) },
  widgets: [
    {
      widgetId: 1,
      widgetType: WidgetType.PRODUCT_GRID_WITH_FILTERS,
      widgetData: {
        filters: ['Fresh', 'Crunchy', 'Organic'],
        items: [
          itemTile(0, ['Fresh']),
          itemTile(1, ['Crunchy', 'Organic']),
          itemTile(10, ['Organic']),
          skuTile(SECOND_SKU, ['Fresh']),
        ],
      },
    },
  ],
  itemData: MOCK_ITEM_DATA,
  skuData: MOCK_SKU_DATA,
};

export const SEARCH_FEEDBACK = {
  id: 481207,
  customer: 2904113,
  text: 'Purple carrots',
  type: 'Product',
};

/**
 * The sixteen subcategories share two ids: even positions give 601 'Leaves', odd ones 602 'Roots',
 * and all are selected. A list that tracks its entries by id will therefore meet duplicates. Of
 * the nine filters, the six misspelt ones match no tile, and the tag 'Moonlit' has no filter.
 */
export const CATEGORY_PAGE = {
  pageData: {
    id: 32,
    headerInfo: { title: 'Vegetables', subTitle: '48 items', image: TILE },
    filters: {
      l2Categories: list(16, (index) => ({
        id: 601 + (index % 2),
        name: index % 2 ? 'Roots' : 'Leaves',
        image: TILE,
        selected: true,
      })),
    },
  },
  widgets: [
    {
      widgetId: 1,
      widgetType: WidgetType.COLLAPSIBLE_IMAGE,
      widgetData: {
        style: {},
        items: list(2, () => ({ itemType: ItemType.IMAGE_TILE, itemData: { url: TILE } })),
      },
    },
    {
      widgetId: 2,
      widgetType: WidgetType.L2_PRODUCT_TILE_CAROUSAL,
      widgetData: {
        title: 'Roots of the season',
        subtitle: '',
        style: { backgroundColor: '#2F5D50' },
        items: list(6, (index) => {
          // Two SKUs alternate over six tiles, so each appears three times. The last tile also has
          // a background of its own, written in the four-digit hex form that includes alpha.
          const entityId = index % 2 ? SECOND_SKU : FIRST_SKU;
          return {
            itemId: 1,
            itemType: ItemType.SKU,
            itemData: {
              entityId,
              entityType: EntityType.SKU,
              target: { type: 'pdp', data: { targetId: entityId } },
              ...(index === 5 && { style: { backgroundColor: '#FFFF' } }),
            },
          };
        }),
      },
    },
    {
      widgetId: 3,
      widgetType: WidgetType.PRODUCT_GRID_WITH_FILTERS,
      widgetData: {
        filters: [
          ...['Fresh', 'Crunchy', 'Organic'],
          ...['Freshh', 'Frsh', 'Crunchyy', 'Crnchy', 'Organicc', 'Orgnic'],
        ],
        items: [
          itemTile(0, ['Fresh']),
          itemTile(1, ['Crunchy', 'Moonlit']),
          itemTile(2, ['Organic']),
          skuTile(FIRST_SKU, ['Fresh']),
        ],
      },
    },
  ],
  ...maps,
};

/**
 * The order matters, since ids and the open state are worked out from the position. Vegetables, at
 * index 1, gets 31 + 1 = 32, the id that CATEGORY_PAGE carries.
 */
const CATEGORIES: [name: string, subCategories: number][] = [
  ['Fruit', 6],
  ['Vegetables', 8],
  ['Dairy', 10],
  ['Bakery', 5],
  ['Staples', 7],
  ['Snacks', 4],
  ['Drinks', 6],
  ['Breakfast', 3],
  ['Sweets', 2],
  ['Spices', 5],
  ['Home care', 4],
  ['Baby care', 1],
  ['Pet care', 2],
  ['Flowers', 5],
];

/**
 * Bakery and Staples, at positions 3 and 4, start uncollapsed. Each category has room for 20
 * subcategory ids: the third one of Dairy gets 1000 + 2 * 20 + 2 = 1042. A count above 20 would
 * run into the ids of the next category. Here widgetData is itself the array, without the items
 * wrapper used by the other widgets.
 */
export const CATEGORY_LIST = {
  pageData: { title: 'All categories' },
  widgets: [
    {
      widgetType: WidgetType.L1_CATEGORIES_WIDGET,
      widgetData: CATEGORIES.map(([name, count], index) => ({
        id: 31 + index,
        name,
        image: TILE,
        collapse: index !== 3 && index !== 4,
        l2Categories: list(count, (sub) => ({
          id: 1000 + index * 20 + sub,
          name: `${name} ${sub + 1}`,
          image: TILE,
          selected: false,
        })),
      })),
    },
  ],
};
