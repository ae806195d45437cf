/*
 * Builds the body of the home page below its masthead, as an ordered list of pairs of widget type
 * and widget data. The shelf supplies categories, collections and products, and small helpers turn
 * these into tiles. The account matters just to the sections on past orders and recent searches,
 * which may add nothing. Top-level sections carry no id of their own: homePage numbers them by
 * position, so their order here decides their ids as well as their place. Widgets nested inside
 * another are built here and so bring their own ids.
 */
import type { Collection } from './collections.ts';
import { banner } from './mastheads.ts';
import { placedOrders } from '../placed-orders.ts';
import { slug } from '../text.ts';
import type { Account } from '../world.ts';
import { recentSearches, trendingSearches } from './search.ts';
import type { Shelf } from './shelf.ts';
import {
  defaultSku,
  itemTiles,
  skuTiles,
  toCategory,
  toCollection,
  widget,
  type Part,
  type WidgetItem,
} from './widgets.ts';

/**
 * Sections that are there on every page stand in the list as plain pairs, while buyAgain and
 * recentSearches return lists that are spread in, so that an empty one leaves no gap. The account
 * is optional, and without it the page is still complete. homePage may repeat the whole result to
 * lengthen a page, so it must hold at least one pair; the fixed sections see to that.
 */
export function homeWidgets(shelf: Shelf, account?: Account): Part[] {
  const { categories } = shelf;
  // Takes the first aisle of each category, in category order. The slice with flatMap drops a
  // category that has no aisles, where reading aisles[0] would put undefined in the list. The
  // aisle carousel below shows entries 9 to 18, that is the tenth to nineteenth, so it carries on
  // where the nine categories of the first section stop. With fewer than ten entries it is empty.
  const aisles = categories.flatMap((category) =>
    category.aisles.slice(0, 1).map((aisle) => ({ category, aisle })),
  );
  // The widget_id of 2 in the first section is that section's own place on the page: the masthead
  // is 1 and this comes next. Moving the section means changing that number too. The category ids
  // are also written by hand and have to keep fitting the titles beside them, as 113, 114 and 115
  // do for rice, atta and dals. The key 1 given to posters is a position counted from zero, so the
  // second poster becomes the video. The shares in the top five fall by four from 92, giving 92,
  // 88, 84, 80 and 76.
  return [
    [
      'categorySection',
      {
        title: 'What do you need?',
        target: { type: 'category-list', label: 'See all categories' },
        items: categories.slice(0, 9).map(({ id, name, image }) => ({
          itemId: id,
          itemType: 'imageWithTextTile',
          itemData: {
            url: image,
            title: name,
            target: {
              type: 'category-list',
              data: { queryParams: { categoryId: id, widget_id: 2 } },
            },
          },
        })),
      },
    ],
    ...buyAgain(shelf, account),
    [
      'simpleCarousel',
      {
        title: 'Around the table',
        subtitle: 'Ideas for tomorrow',
        autoscroll: true,
        style: { backgroundColor: '#fef3e7' },
        items: posters(shelf.collections('breakfast', 'tiffin', 'sunday', 'chai'), {
          1: 'videos/kitchen.mp4',
        }),
      },
    ],
    [
      'productTileCarousel',
      {
        title: 'Picked this morning',
        subtitle: 'Vegetables and fruit at their best',
        target: { ...toCategory(101), label: 'See all' },
        items: itemTiles(shelf.from(10, 101, 102, 103)),
      },
    ],
    [
      'tileGridCarousel',
      {
        title: 'Stroll the aisles',
        target: { type: 'category-list', label: 'Explore all' },
        items: aisles.slice(9, 19).map(({ category, aisle }) => ({
          itemId: aisle.id,
          itemType: 'imageTile',
          itemData: {
            url: aisle.image.replace('tiles/', 'posters/'),
            target: toCategory(category.id, aisle.id),
          },
        })),
      },
    ],
    [
      'recommendedTopProductTileCarousel',
      {
        header: 'This week’s top five',
        title: 'What the neighbours buy',
        subtitle: 'Counted every Sunday',
        autoscroll: true,
        items: skuTiles(shelf.collection('loved').products.slice(0, 5), 'itemizedSkuTile').map(
          (item, index) => ({
            ...item,
            itemData: { ...item.itemData, subtitle: `${92 - index * 4}% buy it again` },
          }),
        ),
      },
    ],
    [
      'widgetOfWidgets',
      {
        title: 'Small prices, full bags',
        subtitle: 'Under ₹50',
        style: { backgroundColor: '#f0eefc' },
        widgets: [
          widget(101, 'tileCarousel', {
            autoscroll: false,
            items: chips(shelf.collections('steals', 'monsoon', 'midnight', 'new')),
          }),
          widget(102, 'productTileCarousel', {
            title: 'Steals of the day',
            items: skuTiles(shelf.collection('steals').products.slice(0, 8)),
          }),
        ],
      },
    ],
    [
      'stories',
      {
        title: 'Meet the growers',
        subtitle: 'Where your food comes from',
        autoscroll: true,
        target: { ...toCollection(shelf.collection('organic').id), label: 'Shop organic' },
        items: [
          story(1, 'imageTile', 'scenes/greens-carrot/6fa35a-ee9148.jpg'),
          story(2, 'videoTile', 'videos/farm.mp4'),
          story(3, 'imageTile', 'scenes/berry-pear/74567f-ced37c.jpg'),
        ],
      },
    ],
    [
      'l2ProductTileCarousel',
      {
        title: 'In focus: dairy',
        style: { backgroundColor: '#17564e' },
        items: itemTiles(shelf.from(6, 104, 105, 106)),
      },
    ],
    [
      'grid',
      {
        header: 'Chef’s corner',
        title: 'Worth a try',
        subtitle: 'New in the kitchen',
        autoscroll: false,
        items: shelf.from(6, 111, 116, 120).map((product) => {
          // The same id names the tile and tells its link which product page to open, so the two
          // cannot drift apart.
          const { itemId } = product.item;
          // The picture is the first one of the default SKU. If that SKU has no media, url is
          // undefined, but the tile and its link remain.
          return {
            itemId,
            itemType: 'imageTile',
            itemData: {
              url: defaultSku(product).media[0]?.path,
              target: { type: 'pdp', data: { targetId: itemId } },
            },
          };
        }),
      },
    ],
    banner(),
    [
      'productLargeTileCarousel',
      {
        title: 'Stock up for the month',
        subtitle: 'Rice, atta and dals',
        target: { ...toCategory(113), label: 'See all' },
        items: itemTiles(shelf.from(8, 113, 114, 115)),
      },
    ],
    [
      'collapsibleImage',
      {
        items: ['banners', 'sheets'].map((kind, index) =>
          story(index + 1, 'imageWithTextTile', `${kind}/498969/how-it-gets-to-you.jpg`),
        ),
      },
    ],
    [
      'tileCarousel',
      {
        header: 'Collections',
        title: 'Made for your week',
        subtitle: 'Swipe for more',
        items: chips(shelf.collections('salad', 'mango', 'millet', 'baby', 'home')),
      },
    ],
    ['trendingSearches', trendingSearches()],
    ...recentSearches(account),
    [
      'widgetOfWidgets',
      {
        title: 'One last thing',
        widgets: [
          widget(103, 'stories', {
            items: [
              story(1, 'imageTile', 'scenes/chocolate-cookie/8a5c48-d9a468.jpg'),
              story(2, 'imageTile', 'scenes/cone/f2b8a8.jpg'),
            ],
          }),
          widget(104, 'productTileCarousel', {
            title: 'Something sweet',
            target: { ...toCategory(123), label: 'See all' },
            items: skuTiles(shelf.from(6, 123, 124)),
          }),
        ],
      },
    ],
  ];
}

/** What the customer has ordered, the latest first. */
function buyAgain(shelf: Shelf, account?: Account): Part[] {
  // One SKU id for each placed order, so something ordered twice is listed twice here. Without an
  // account the list is empty, and the section disappears further down.
  const skuIds = account ? placedOrders(account).map(({ skuId }) => skuId) : [];
  // The orders arrive oldest first, so they are turned round before the cut; slicing first would
  // keep the eight oldest. reverse changes its array in place, which is harmless to the account's
  // orders because map has just built a new array. The limit counts products, not orders.
  const products = shelf.holding(skuIds.reverse()).slice(0, 8);
  // An empty list, not an empty carousel: spread into the page it adds nothing, and every later
  // section then moves up by one id.
  if (!products.length) return [];
  return [
    [
      'reorderProductTileCarousel',
      {
        title: 'Buy again',
        subtitle: 'Your kitchen regulars',
        items: itemTiles(products),
        target: { type: 'orders', label: 'See past orders' },
      },
    ],
  ];
}

/**
 * A tile with a picture or video and nothing else: no title and no target, so it does not link
 * anywhere. The caller has to choose an itemType that suits the url, as nothing here checks that
 * an mp4 goes with videoTile. The ids are given by the caller too and count from 1 within one
 * list, so they repeat between sections.
 */
const story = (itemId: number, itemType: string, url: string): WidgetItem => ({
  itemId,
  itemType,
  itemData: { url },
});

/** Tall pictures with the title drawn in; a video takes the place of some. */
const posters = (collections: Collection[], videos: Record<number, string>): WidgetItem[] =>
  collections.map(({ id, title, image }, index) => ({
    itemId: id,
    itemType: videos[index] ? 'videoTile' : 'imageTile',
    itemData: {
      url:
        videos[index] ??
        image.replace('scenes/', 'posters/').replace('.jpg', `/${slug(title)}.jpg`),
      title,
      target: toCollection(id),
    },
  }));

/**
 * The collection's own picture is used unchanged and the title is sent beside it as text. posters
 * differs in that its title is part of the picture, so it rewrites the path: scenes/a/b.jpg
 * becomes posters/a/b/ followed by the slugged title and .jpg. A change to how collection images
 * are named has to suit both.
 */
const chips = (collections: Collection[]): WidgetItem[] =>
  collections.map(({ id, title, image }) => ({
    itemId: id,
    itemType: 'imageWithTextTile',
    itemData: { url: image, title, target: toCollection(id) },
  }));
