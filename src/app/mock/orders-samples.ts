/*
 * Builds two fixed answers of the orders backend for use as mock data: a failure reply and a full
 * page of orders. Compact product rows pass through small builder functions, which turn them into
 * SKU details and order lines, and the page literal spreads those lines and adds what differs per
 * order. Products that no order names are built from a second table and indexed by item id with
 * the helper from the product samples. Everything is evaluated once, when the module loads, so
 * importers share the same objects.
 */
import { OrderItemStatus } from '../features/orders/constants/order-status';
import { SupportTicketStatus } from '../features/orders/constants/support-ticket';
import { byId } from './product-samples';

/**
 * Returns an object with a `path`, while the helper of the same name in the product samples
 * returns the bare string. Views count from 1: `curd` and 1 give `prod/media/products/curd-1.png`.
 */
const picture = (name: string, view = 1) => ({
  path: `prod/media/products/${name}-${view}.png`,
});

/**
 * A failed reply keeps its messages in `data`, as a list under the name of the field they concern.
 */
export const ACCOUNT = {
  statusCode: 1,
  data: { firstName: ['This field may not be blank.'] },
  statusMessage: 'failure',
};

/**
 * Expands a row into the SKU details of an order line. The picture names come from the product
 * name in lower case with hyphens, so 'Brown Bread' with two pictures yields `brown-bread-1.png`
 * and `brown-bread-2.png`. Both options may be left out, which means one picture and no
 * deprecation.
 */
function skuInfo(
  [itemId, skuId, name, variantUnit, unitMrp, unitPrice]: SkuRow,
  { pictures = 1, deprecated = false } = {},
) {
  // Spreading `false` adds nothing, so `deprecated` is missing from a current SKU instead of being
  // present as false.
  return {
    itemId,
    ...(deprecated && { deprecated }),
    media: Array.from({ length: pictures }, (_, view) =>
      picture(name.toLowerCase().replaceAll(' ', '-'), view + 1),
    ),
    skuId,
    skuName: `Green Heron - ${name}`,
    variantUnit,
    pricingInfo: { unitMrp, unitPrice },
  };
}
/**
 * The item id comes before the SKU id, the reverse of `DisplayRow` in the product samples. Both
 * are plain numbers, so the compiler doesn't notice a swap, and the order lines read the SKU id by
 * position as `sku[1]`.
 */
type SkuRow = [
  itemId: number,
  skuId: number,
  name: string,
  unit: string,
  unitMrp: number,
  unitPrice: number,
];

/**
 * A line still to be delivered, complete with its SKU details. The entity id is derived from the
 * order id, so 310400101 gets 310405101 and distinct orders keep distinct entities.
 */
const upcomingLine = (orderId: number, scheduledQuantity: string, sku: SkuRow, pictures = 1) => ({
  orderId,
  skuId: sku[1],
  status: OrderItemStatus.ORDER_SCHEDULED,
  entityId: orderId + 5000,
  entityType: 'addon',
  scheduledQuantity,
  skuInfo: skuInfo(sku, { pictures }),
});

/**
 * Turns title and value tuples into the objects of one status group; `statusContext` is a list of
 * such groups.
 */
const pairs = (rows: [title: string, value: string][]) =>
  rows.map(([title, value]) => ({ title, value }));

/**
 * A line of a past delivery, without SKU details: the caller adds `skuInfo` itself. The last
 * argument names the delivered quantity first and the ordered one second, so `['1 pc', '2 pc']`
 * means one of two arrived.
 */
const pastLine = (orderId: number, sku: SkuRow, message: string, [sent, asked]: string[]) => ({
  orderId,
  entityType: 'addon',
  skuId: sku[1],
  entityId: orderId + 5000,
  statusInfo: { icon: 'APPROVE_FILLED', message },
  deliveredQuantity: sent,
  scheduledQuantity: asked,
});

const prominent = (text: string, textProminence = 'dark') => ({ text, textProminence });

/**
 * Complaints differ only in status, tag and icon. They share one `complaintId` on purpose of the
 * test for repeated entries, which expects each of them to get its own row.
 */
const complaint = (complaintStatus: string, complaintStatusTag: string) => ({
  complaintId: 4180233,
  complaintCreationTime: '2026-03-11T08:12:44.501832',
  orderDate: '2026-03-11',
  timeSlot: '03:00-07:00',
  complaintType: 'Partial order delivered',
  complaintTypeText: 'Item(s) are missing from my order',
  skuNames: ['Green Heron - Curd 400 gm'],
  complaintStatusTimeline: {
    complaintStatusTag,
    complaintStatus,
    updatedAt: '09:20 AM, 11 Mar',
    iconImageType: complaintStatus === SupportTicketStatus.RESOLVED ? 'approve_filled' : 'error',
  },
  complaintTimeline: null,
  channel: 'inhouse self serve',
  feedbackInfo: null,
  ccSupportDetails: null,
});

const BANANA: SkuRow = [5104, 7104, 'Banana', '6 pc', 60, 48];
const TOMATO: SkuRow = [5105, 7105, 'Tomato', '500 gm', 35, 31.5];
/**
 * The refund of ₹40 in the past orders is typed by hand and equals this price for the one unit
 * that didn't arrive.
 */
const CURD: SkuRow = [5102, 7102, 'Curd', '400 gm', 45, 40];
/**
 * The cancelled order repeats these amounts as text: ₹50 less a discount of ₹5 leaves the ₹45
 * refunded. A new price here has to be carried over there.
 */
const BREAD: SkuRow = [5107, 7107, 'Brown Bread', '400 gm', 50, 45];

/** Products that no order line names, as they come with the page. */
const OFFERED: [
  name: string,
  pictures: number,
  discount: string | null,
  isHighlighted?: boolean,
][] = [
  ['Guava', 2, null],
  ['Papaya', 3, null],
  ['Mint', 4, '10% off', true],
  ['Coriander', 2, '12% off', true],
  ['Beetroot', 2, '8% off', false],
  ['Radish', 3, '15% off', false],
];

/**
 * Makes one entry of `itemData` with a single SKU, which is therefore also the default. Ids,
 * stock, tag and proposition all depend on the position in `OFFERED`, so reordering the table
 * changes more than the order.
 */
function offeredItem(
  [name, pictures, value, highlighted]: (typeof OFFERED)[number],
  index: number,
) {
  // Item and SKU ids run in step: Guava at index 0 gets 5301 and 7301, Radish at index 5 gets 5306
  // and 7306.
  const itemId = 5301 + index;
  const skuId = 7301 + index;
  // True for Beetroot and Radish, at indexes 4 and 5. It picks the button's subtitle, the next
  // date and the stock flag together.
  const isBackSoon = index > 3;
  // A discount label brings the same price, 35 against 40, whatever percentage it shows; without a
  // label the price stays 40 and `discountInfo` is null.
  return {
    defaultSku: skuId,
    itemId,
    skuData: {
      [skuId]: {
        brand: { brandId: 41, brandName: 'Green Heron' },
        dietary: 'VEG',
        discountInfo: value === null ? null : { highlighted, value },
        itemId,
        media: Array.from({ length: pictures }, (_, view) => picture(name.toLowerCase(), view + 1)),
        oosInfo: {
          btnInfo: { subtitle: isBackSoon ? 'from Friday' : 'for now', title: 'Sold out' },
          nextAvailableDate: isBackSoon ? '2026-03-14' : null,
          outOfStock: !isBackSoon,
        },
        pricingInfo: { unitMrp: 40, unitPrice: value === null ? 40 : 35 },
        productProposition: index % 2 ? 'Picked the evening before.' : '',
        quantity: { max: 10, min: 1 },
        shelfLifeInfo: 'Stays good for 3 days.',
        skuId,
        skuName: `Green Heron - ${name}`,
        source: null,
        tag: index === 0 ? 'New' : null,
        variantUnit: '250 gm',
      },
    },
    variantSkus: [skuId],
  };
}

/**
 * One page with an upcoming delivery, a past one and the texts for having no orders, all present
 * at the same time. The test for repeated entries reads the complaints from the first past
 * delivery and counts three, so a change to that list must be matched there.
 */
export const ORDERS = {
  pageData: {
    futureOrders: {
      deliveryInfo: [
        {
          title: 'Tomorrow',
          subtitle: '13 Mar, 2026',
          deliveryDate: '2026-03-13',
          description: 'You can change this order until 11 PM',
          showAddCta: true,
          showCancelCta: true,
          showHelp: false,
          orders: [
            {
              ...upcomingLine(310400101, '1 pc', BANANA, 2),
              meta: { tag: 'SAMPLE', isSample: true },
            },
            upcomingLine(310400102, '2 Pkt', TOMATO),
          ],
        },
      ],
      totalDeliveryCount: 3,
      showViewAll: true,
    },
    pastOrders: {
      deliveryInfo: [
        {
          title: 'Wednesday',
          subtitle: '2026-03-11',
          deliveryDate: '2026-03-11',
          showHelp: true,
          orders: [
            {
              ...pastLine(310390101, CURD, 'Partly refunded', ['1 pc', '2 pc']),
              statusContext: [
                pairs([
                  ['Units Ordered', '2 pc'],
                  ['Units Delivered', '1 pc'],
                  ['Units Refunded', '1 pc'],
                ]),
                pairs([['Amount Refunded', '₹40']]),
              ],
              skuInfo: skuInfo(CURD, { deprecated: true }),
            },
            {
              ...pastLine(310390102, BREAD, 'Cancelled', ['0 pc', '1 pc']),
              statusContext: [
                pairs([
                  ['Units Ordered', '1 pc'],
                  ['Units Delivered', '0 pc'],
                ]),
              ],
              skuInfo: skuInfo(BREAD, { pictures: 2 }),
              cancelledOrder: true,
              statusBottomsheetInfo: {
                title: 'Order cancelled',
                subtitle: 'The amount is back in your wallet',
                items: [
                  {
                    label: prominent('Price', 'light'),
                    value: prominent('₹50'),
                    showBorder: false,
                  },
                  {
                    label: prominent('Discount', 'light'),
                    value: prominent('₹5'),
                    showBorder: false,
                  },
                  { label: prominent('Refund'), value: prominent('₹45'), showBorder: true },
                ],
              },
            },
          ],
          deliveryTimeline: {
            icon: 'DELIVERY_BIKE',
            title: 'Delivered',
            timeline: [
              {
                status: 'ORDER_SCHEDULED',
                achieved: true,
                title: 'Arriving by 7 AM',
                subtitle: '11:04 PM, 10 Mar',
              },
              {
                status: 'PICKED_UP',
                achieved: true,
                title: 'On the way',
                subtitle: '05:31 AM, 11 Mar',
              },
              {
                status: 'DELIVERED',
                achieved: true,
                title: 'Delivered',
                subtitle: '1 item was delivered. 06:12 AM, 11 Mar',
                showDeliveryProofCta: true,
              },
            ],
          },
          complaintList: [
            complaint(SupportTicketStatus.RESOLVED, 'Issue Resolved'),
            complaint(SupportTicketStatus.PROGRESS, 'We are looking into it'),
            complaint(SupportTicketStatus.RESOLVED, 'Closed - duplicate complaint'),
          ],
          ordersCountInfo: '2 items',
        },
      ],
      page: 1,
      nextPageExists: true,
    },
    noOrdersState: {
      bannerUrl: 'prod/media/assets/images/no-orders.png',
      title: 'No orders yet',
      subtitle: 'What you order shows here',
      ctaInfo: { target: { type: 'home', label: 'Start shopping' } },
    },
  },
  widgets: [],
  skuData: null,
  itemData: byId(OFFERED.map(offeredItem), ({ itemId }) => itemId),
};
