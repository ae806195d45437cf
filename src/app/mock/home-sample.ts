/*
 * Builds the answer for the home page: a list of nested widgets plus the page, product and item
 * data that go with it. Small helpers make the repeated tiles and their targets, and the widget
 * list calls them with ids from separate number ranges, which makes a tile easy to trace to its
 * widget. Most product tiles take their ids from HOME_SKU_IDS, which comes from the same module as
 * the product data. Everything is computed once, when the module loads.
 */
import { EntityType } from '../core/constants/widgets';
import { ItemType, WidgetType } from '../features/widgets/widget.records';
import { HOME_ITEM_DATA, HOME_SKU_DATA, HOME_SKU_IDS } from './product-samples';

/**
 * A relative path without a host, shared by the image tiles, the category tiles and the product
 * tiles that have a picture.
 */
const TILE = 'prod/media/tiles/market.png';
const BANNER = 'prod/media/tiles/morning.png';
/**
 * One object shared by reference among many tiles and widgets, so changing it in place through one
 * of them would change them all.
 */
const style = { backgroundColor: '#F4F9F1' };

/**
 * Leaves out label and data entirely when they are not given, because spreading false adds no
 * keys. The checks compare with undefined rather than test for truth, so an id of 0 or an empty
 * label would be kept. target('static') gives just { type: 'static' }, while target('static', 11)
 * adds data: { targetId: 11 }.
 */
const target = (type: string, targetId?: number, label?: string) => ({
  type,
  ...(label !== undefined && { label }),
  ...(targetId !== undefined && { data: { targetId } }),
});

/**
 * Calls create with indexes from 0 to count - 1, which is why callers add 1 or a base number:
 * list(6, ...) with 41 + index yields target ids 41 to 46.
 */
const list = <T>(count: number, create: (index: number) => T): T[] =>
  Array.from({ length: count }, (_, index) => create(index));

/**
 * The texts are spread last, so they add header, title or subtitle to a tile and would also
 * replace style, target or url if they named them. Without texts the tile is a bare picture.
 */
const imageTile = (itemId: number, type: string, targetId?: number, texts = {}) => ({
  itemId,
  itemType: ItemType.IMAGE,
  itemData: { style, target: target(type, targetId), url: TILE, ...texts },
});

/**
 * Uses the product id both as the item id and as the entity id. Callers wrap it in an arrow
 * function instead of handing it straight to map, since map would pass the index as the second
 * argument and it would end up as targetId.
 */
const skuTile = (entityId: number, targetId?: number) => ({
  itemId: entityId,
  itemType: ItemType.SKU,
  itemData: {
    entityId,
    entityType: EntityType.SKU,
    target: target('collection-item', targetId),
    url: TILE,
  },
});

/**
 * The widgets at the top run through ranks 1 to 8 and then 5 again, so a reader that needs rank
 * order has to sort. The four nested widgets all have rank 0 and depend on array order. The
 * category tiles all share itemId 1, so that id is not unique within a widget; their cat_id runs
 * from 31 to 36, and only the first adds widget_id. Of HOME_SKU_IDS, widget 312 shows the first
 * five, 314 the first two again, and 308 the rest. Widget 309 makes up its own ids, 7501 to 7505.
 */
export const HOME = {
  widgets: [
    {
      widgetId: 301,
      widgetType: WidgetType.HEADER,
      rank: 1,
      widgetData: {
        autoscroll: true,
        header: 'Good morning',
        items: [
          imageTile(1, 'static', 11),
          imageTile(2, 'static', 12, {
            header: 'New',
            title: 'Mangoes are here',
            subtitle: 'From Ratnagiri',
          }),
          imageTile(3, 'static', 13),
        ],
        style: { backgroundColor: '#EFEF' },
      },
    },
    {
      widgetId: 302,
      widgetType: WidgetType.SIMPLE_CAROUSEL,
      rank: 2,
      widgetData: {
        autoscroll: true,
        items: [imageTile(1, 'collection-item', 21)],
        style,
        title: 'This week',
        subtitle: 'Picked for you',
      },
    },
    {
      widgetId: 303,
      widgetType: WidgetType.CATEGORY_SECTION,
      rank: 3,
      widgetData: {
        target: { label: 'See all', type: 'category-list' },
        title: 'Shop by category',
        items: ['Fruit', 'Vegetables', 'Dairy', 'Bakery', 'Staples', 'Snacks'].map(
          (name, index) => ({
            itemId: 1,
            itemType: ItemType.IMAGE_TILE,
            itemData: {
              name,
              image: TILE,
              target: {
                type: 'category-list',
                data: { queryParams: { cat_id: 31 + index, ...(index === 0 && { widget_id: 9 }) } },
              },
            },
          }),
        ),
        style,
      },
    },
    {
      widgetId: 304,
      widgetType: WidgetType.TILE_GRID_CAROUSEL,
      rank: 4,
      widgetData: {
        items: list(6, (index) => imageTile(index + 1, 'collection-item', 41 + index)),
        style,
        subtitle: '',
        target: { data: { targetId: 0 }, label: 'View all', type: 'categoryL1' },
        title: 'Kitchen basics',
      },
    },
    {
      widgetId: 305,
      widgetType: WidgetType.WIDGET_OF_WIDGETS,
      rank: 5,
      widgetData: {
        style: { backgroundColor: '#F4F9F1FF' },
        widgets: [
          {
            widgetId: 311,
            widgetType: WidgetType.TILE_CAROUSEL,
            rank: 0,
            widgetData: {
              autoscroll: false,
              header: 'Stories of farms',
              items: list(3, (index) => ({
                itemId: index + 1,
                itemType: ItemType.IMAGE_TILE,
                itemData: {
                  target: target('collection-item', 51 + index),
                  title: `Farm ${index + 1}`,
                  url: BANNER,
                },
              })),
              style,
              title: 'Meet the farmers',
              subtitle: 'Within 100 km',
            },
          },
          {
            widgetId: 312,
            widgetType: WidgetType.PRODUCT_TILE_CAROUSEL,
            rank: 0,
            widgetData: {
              autoscroll: true,
              header: 'Their harvest',
              title: 'From these farms',
              subtitle: 'Picked yesterday',
              style,
              target: null,
              items: HOME_SKU_IDS.slice(0, 5).map((entityId) => ({
                itemId: entityId,
                itemType: ItemType.SKU,
                itemData: {
                  entityId,
                  entityType: EntityType.SKU,
                  target: {
                    type: 'collection-item',
                    label: '',
                    data: { targetId: entityId, queryParams: { selectedSkuId: 7999 } },
                  },
                },
              })),
            },
          },
        ],
      },
    },
    {
      widgetId: 306,
      widgetType: WidgetType.GRID,
      rank: 6,
      widgetData: {
        header: 'Four ways',
        items: ['pdp', 'static', 'offer', 'category'].map((type, index) =>
          imageTile(index + 1, type, 61 + index),
        ),
        style,
        subtitle: 'Something for everyone',
        title: 'Explore',
      },
    },
    {
      widgetId: 307,
      widgetType: WidgetType.WIDGET_OF_WIDGETS,
      rank: 7,
      widgetData: {
        style,
        subtitle: '',
        title: 'Breakfast',
        widgets: [
          {
            widgetId: 313,
            widgetType: WidgetType.STORIES,
            rank: 0,
            widgetData: {
              autoscroll: true,
              items: [imageTile(1, 'static'), imageTile(2, 'static')],
              style,
            },
          },
          {
            widgetId: 314,
            widgetType: WidgetType.PRODUCT_TILE_CAROUSEL,
            rank: 0,
            widgetData: {
              autoscroll: true,
              items: HOME_SKU_IDS.slice(0, 2).map((id) => skuTile(id)),
              style,
              subtitle: '',
              target: target('collection', 71, 'View all'),
              title: 'On the table by seven',
            },
          },
        ],
      },
    },
    {
      widgetId: 308,
      widgetType: WidgetType.PRODUCT_TILE_CAROUSEL,
      rank: 8,
      widgetData: {
        items: HOME_SKU_IDS.slice(5).map((id) => skuTile(id, id)),
        style,
        subtitle: '',
        title: 'Fresh today',
      },
    },
    {
      widgetId: 309,
      widgetType: WidgetType.RECOMMENDED_TOP_PRODUCT_TILE_CAROUSEL,
      rank: 5,
      widgetData: {
        header: 'Loved',
        items: list(5, (index) => ({
          itemId: 7501 + index,
          itemType: ItemType.ITEMIZED_SKU_TILE,
          itemData: {
            entityId: 7501 + index,
            entityType: EntityType.SKU,
            target: target('pdp', 7501 + index),
            url: TILE,
            title: `Neighbours' choice ${index + 1}`,
            subtitle: `${90 - index}% buy it again`,
          },
        })),
        style,
        subtitle: 'What your neighbours buy',
        title: 'Bought again and again',
      },
    },
  ],
  pageData: { wallet: { balance: 148.25 } },
  skuData: HOME_SKU_DATA,
  itemData: HOME_ITEM_DATA,
};
