/*
 * Puts together the page of a single product. Each variant gets its own media, button and notes,
 * while the descriptive sections are written once, from the default SKU. Variants refer to those
 * sections by number, so the numbering in both places has to agree. An unknown item is refused
 * with a 404 before anything is built.
 */
import { Refusal } from '../envelope.ts';
import { chance } from '../chance.ts';
import type { Catalogue, ProductSku } from './products.ts';
import { defaultSku } from './widgets.ts';

export function productDetails(catalogue: Catalogue, itemId: number, selectedSku?: number) {
  const product = catalogue.items.get(itemId);
  if (!product) throw new Refusal('No such product.', null, 404);
  const { item } = product;
  const variants = Object.values(item.skuData);
  // A selected SKU counts only if it is among this product's variants; otherwise, or without one,
  // the product's own default is opened.
  return {
    pageData: {
      defaultSku: item.variantSkus.find((id) => id === selectedSku) ?? item.defaultSku,
      variants: Object.fromEntries(variants.map((sku) => [sku.skuId, variantPage(sku)])),
    },
    widgets: null,
    widgetDataDict: sections(defaultSku(product)),
    itemData: { [itemId]: item },
    skuData: {},
  };
}

function variantPage(sku: ProductSku) {
  // Worked out from the SKU's id and not from orders: a chance of 0.5 gives 40 + 450 = 490.
  const buyers = 40 + Math.floor(chance(sku.skuId, 'buyers') * 900);
  const urgencyInfo = `${buyers} neighbours ordered this week`;
  // The first picture is split off so that the video can follow it directly. Only SKUs with a
  // proposition get a video, and the remaining pictures keep their order.
  const [first, ...others] = sku.media.map(({ path }) => ({ type: 'image', path }));
  const video = { type: 'video', path: 'videos/kitchen.mp4', thumbnail: sku.media[0]?.path };
  return {
    media: [first, ...(sku.productProposition ? [video] : []), ...others],
    urgencyInfo,
    freshnessInfo: ['Packed the night before delivery', 'Checked by hand', urgencyInfo],
    ctaInfo: {
      text: buttonText(sku),
      disable: sku.oosInfo.outOfStock,
      labels: sku.oosInfo.outOfStock
        ? [label('clock', 'We are out of it:', sku.oosInfo.btnInfo.subtitle.toLowerCase())]
        : [label('cart', 'Order before', '11 PM'), label('food', 'On your table by', 'breakfast')],
    },
    widgetIds: ['1', '2', '3'],
  };
}

/**
 * Being out of stock is tested first, so a sold out SKU with a next date still reads "Sold out".
 * That date turns the button into "Pre-order" only while there is stock.
 */
function buttonText({ oosInfo }: ProductSku): string {
  if (oosInfo.outOfStock) return 'Sold out';
  return oosInfo.nextAvailableDate ? 'Pre-order' : 'Add to cart';
}

/**
 * The second text is the one that stands out.
 */
const label = (icon: string, text: string, highlight: string) => ({
  icon,
  texts: [
    { text, highlighted: false },
    { text: highlight, highlighted: true },
  ],
});

function sections(sku: ProductSku): Record<string, unknown> {
  const { skuName, brand, media, productProposition, shelfLifeInfo } = sku;
  // Items are pairs of type and data. The closing "as const" keeps them as pairs for the compiler,
  // so that they can be taken apart below.
  const described = [
    {
      widgetType: 'productInfoSection',
      title: 'About this product',
      items: [
        ['tags', { urls: ['fresh', 'local', 'tested'].map((badge) => `badges/${badge}.png`) }],
        [
          'longtext',
          {
            sentences: [
              `${skuName} by ${brand.brandName}.`,
              productProposition || 'A kitchen regular.',
            ],
          },
        ],
        [
          'bullets',
          {
            points: [
              { icon: 'plant', title: 'Made with care', description: 'Small lots\nShort journeys' },
              { icon: 'clock', title: 'Shelf life', description: shelfLifeInfo },
            ],
          },
        ],
        ['callout', { title: 'Not happy?', description: 'Tell us within a day for a refund.' }],
      ],
    },
    {
      widgetType: 'howWeBringBestToYouSection',
      title: 'How we bring you the best',
      items: [
        ['longtext', { sentences: ['We buy from people we know and visit.'] }],
        ['image', { url: media[1]?.path, thumbnail: '' }],
        ['video', { url: 'videos/kitchen.mp4', thumbnail: media[0]?.path }],
      ],
    },
    {
      widgetType: 'packagingInfoSection',
      title: 'Packaging',
      items: [
        [
          'paragraphwithtitle',
          {
            title: 'Storage',
            description:
              'Keep in a cool and dry place. Once opened, move what is left into a closed container, keep it away from the stove and from sunlight, and use it within the week. Fresh goods belong into the lower part of the refrigerator.',
          },
        ],
        [
          'paragraphwithtitle',
          { title: 'Packed by', description: `${brand.brandName}, Bengaluru` },
        ],
      ],
    },
  ] as const;
  // Sections are numbered from 1 by their place, and as object keys the numbers become "1", "2"
  // and "3", the very widgetIds that variantPage lists. Adding or removing a section means
  // changing that list too.
  return Object.fromEntries(
    described.map(({ widgetType, title, items }, index) => [
      index + 1,
      {
        widgetId: index + 1,
        widgetType,
        widgetData: { title, items: items.map(([itemType, itemData]) => ({ itemType, itemData })) },
      },
    ]),
  );
}
