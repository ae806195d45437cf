/*
 * Decides what a customer may complain about and builds the form for it. The app asks in steps
 * with one endpoint: a date alone gives the kinds of issue, a date with an issue gives the items,
 * and a date with an order gives its quantity. Each step checks the delivery again. The rules are
 * exported so that other code can apply the same ones.
 */
import type { Api } from '../api.ts';
import type { Catalogue } from '../catalogue/products.ts';
import { Refusal } from '../envelope.ts';
import { type Delivery, deliveriesOf, isOver } from '../orders/delivery.ts';
import type { PlacedOrder } from '../placed-orders.ts';
import { customerState } from '../state.ts';
import { dayFromNow } from '../text.ts';
import type { Account } from '../world.ts';

/**
 * The refusal text in deliveryToComplainOf repeats this number and must change with it.
 */
const DAYS_TO_COMPLAIN = 10;

interface Issue {
  id: number;
  name: string;
  needsPhoto: boolean;
}

export const issues: readonly Issue[] = [
  { id: 101, name: 'Missing/not delivered', needsPhoto: false },
  { id: 102, name: 'Damaged or spoilt', needsPhoto: true },
  { id: 103, name: 'Quality - Expired', needsPhoto: true },
  { id: 104, name: 'Wrong item', needsPhoto: true },
];
const MISSING = 101;

/** The ids under which a complaint names its parts. */
export const sections = { items: 11, service: 12, notes: 13 } as const;

const serviceIssues = [
  { id: 201, name: 'Delivered late' },
  { id: 202, name: 'Left at the wrong door' },
  { id: 203, name: 'My instructions were not followed' },
];

/** Orders whose trouble has been told already. */
export const toldOf = customerState<{ orderIds: number[] }>('complainedOrders', () => ({
  orderIds: [],
}));

/**
 * The limit is inclusive: a delivery dated exactly ten days ago still counts. One whose orders
 * were all cancelled has nothing to complain about.
 */
export const canComplain = (delivery: Delivery): boolean =>
  isOver(delivery) &&
  delivery.date >= dayFromNow(-DAYS_TO_COMPLAIN) &&
  delivery.orders.some(({ isCancelled }) => !isCancelled);

export function deliveryToComplainOf(account: Account, date: string): Delivery {
  const delivery = deliveriesOf(account).find((one) => one.date === date);
  if (!delivery || !canComplain(delivery)) {
    throw new Refusal('Problems can be reported for 10 days after a delivery.');
  }
  return delivery;
}

/** How many units may be complained about: missing ones are known and paid back. */
export const unitsOf = ({ quantity, missing = 0 }: PlacedOrder): number => quantity - missing;

/**
 * Returns undefined when the order may be reported. An earlier complaint comes first, whatever the
 * quantity. With 3 ordered and 1 missing, 2 units remain and nothing stands against it; with all 3
 * missing, the text depends on whether the issue is the missing one.
 */
export function reasonAgainst(
  account: Account,
  order: PlacedOrder,
  issueId: number | undefined,
): string | undefined {
  if (toldOf(account).orderIds.includes(order.orderId)) return 'You have told us already';
  if (unitsOf(order) > 0) return undefined;
  return issueId === MISSING ? 'Refunded already' : 'This did not come';
}

interface FormRequest {
  order_date: string;
  order_id?: number;
  complaint_id?: number;
}

/** What can be reported about one delivery. */
export function complaintForm(api: Api): void {
  api.on<FormRequest>(
    'POST self-serve/v1/nodes/fetch',
    ({ account, body }) => {
      const delivery = deliveryToComplainOf(account, body.order_date);
      if (!body.order_id)
        return { templates: formOf(account, delivery, body, api.world.catalogue) };
      // Looks only within this delivery, so an order from another date or customer is refused.
      const order = delivery.orders.find(({ orderId }) => orderId === body.order_id);
      if (!order) throw new Refusal('This was not part of the delivery.');
      return {
        templates: [
          { component_type: 'max_quantity', name: 'How many?', quantity: unitsOf(order) },
          {
            component_type: 'feedback_params',
            feedback_params: [],
            feedback_request_id: order.orderId,
          },
        ],
      };
    },
    {
      type: 'object',
      required: ['order_date'],
      properties: {
        order_date: { type: 'string' },
        order_id: { type: 'integer' },
        complaint_id: { type: 'integer' },
      },
    },
  );
}

function formOf(
  account: Account,
  { orders }: Delivery,
  { complaint_id: issueId }: FormRequest,
  catalogue: Catalogue,
): object[] {
  const service = {
    component_type: 'delivery_issues',
    id: sections.service,
    name: 'Was something wrong with the delivery?',
    expand_template: serviceIssues,
  };
  const notes = {
    component_type: 'comments',
    id: sections.notes,
    name: 'Anything else?',
    default_expand_accordion: false,
    expand_template: [{ id: 301, name: 'Tell us more' }],
  };
  // Without an issue there is no item list yet, as the reasons against items depend on it.
  // needsPhoto is left out of what is sent.
  if (!issueId) {
    const types = issues.map(({ id, name }) => ({ id, name }));
    return [{ component_type: 'order_issue_selection', expand_template: types }, service, notes];
  }
  // Cancelled orders are dropped, while those with a reason against them stay visible but
  // disabled, with the reason shown.
  const items = orders
    .filter(({ isCancelled }) => !isCancelled)
    .map((order) => {
      const reason = reasonAgainst(account, order, issueId);
      return {
        id: order.orderId,
        order_id: order.orderId,
        sku_name: catalogue.skus.get(order.skuId)?.skuName ?? 'Product',
        sku_item_id: order.skuId,
        business_category_id: 1,
        is_ond_selected: false,
        disabled: !!reason,
        disable_reason: reason ?? '',
      };
    });
  return [
    {
      component_type: 'order_related',
      id: sections.items,
      name: 'Which items?',
      expand_template: items,
    },
    service,
    notes,
  ];
}
