/*
 * Builds and updates the items of the complaint form, kept in a map by order id, without changing
 * its arguments. foldSections turns a server answer into form fields, and the other exported
 * functions handle one change each: choosing, stepping the quantity, marking errors. They go
 * through changeItem, which copies the map and the item, and hand back the same map when there is
 * nothing to change.
 */
import type { OrderItem } from '../../orders/orders.records';
import type {
  ItemErrors,
  SelfServeEntry,
  SelfServeIssueItem,
  SelfServeNodeRequest,
  SelfServePage,
  SelfServeSection,
  SelfServeState,
} from '../support.records';

const MANDATORY = 'This field is a mandatory field';

type Items = SelfServeState['orderRelatedIssues'];
type Form = Pick<
  SelfServeState,
  'orderData' | 'serviceData' | 'notesData' | 'quantityData' | 'issueTypesData'
> & { orderRelatedIssues: Items };

/**
 * Spread first wherever it is used, so the fields that follow win over it.
 */
const UNTOUCHED = {
  isOrderDetails: false,
  feedbackParamsObject: {},
  feedbackParamsComment: '',
  feedbackParamsCommentError: '',
} satisfies SelfServeIssueItem;

/**
 * An id that is not in the map gets a new entry made of the change alone, since spreading
 * undefined adds nothing. Callers that need an existing item must check for it first.
 */
export function changeItem(items: Items, id: number, change: Partial<SelfServeIssueItem>): Items {
  return { ...items, [id]: { ...items[id], ...change } };
}

/** Lays the sections that an answer holds over those that the form has. */
export function foldSections(
  page: SelfServePage | null | undefined,
  request: SelfServeNodeRequest,
  orderHistory: readonly OrderItem[] = [],
  items: Items = {},
): Partial<Form> {
  // Starting from the given items means that an answer without sections still returns them
  // unchanged.
  const form: Partial<Form> & { orderRelatedIssues: Items } = { orderRelatedIssues: items };
  // Those of another day would stand in for types that are left out.
  if (!request.order_id && !request.complaint_id) form.issueTypesData = {};
  // Limits and feedback questions belong to the one item the request named; without an order_id
  // they are ignored. The map is read at call time, so each change builds on the sections folded
  // before it.
  const changeAsked = (change: Partial<SelfServeIssueItem>): void => {
    const id = request.order_id;
    if (id) form.orderRelatedIssues = changeItem(form.orderRelatedIssues, id, change);
  };

  for (const section of page?.templates ?? []) {
    switch (section?.component_type) {
      case 'order_related':
        form.orderData = section;
        // An item listed again is replaced as a whole, including what was entered for it, while
        // items under other ids stay.
        form.orderRelatedIssues = {
          ...form.orderRelatedIssues,
          ...itemsOf(section, orderHistory),
        };
        break;
      case 'delivery_issues':
        form.serviceData = section;
        break;
      case 'comments':
        form.notesData = section;
        break;
      case 'max_quantity':
        form.quantityData = section;
        changeAsked(limitedTo(section.quantity));
        break;
      case 'feedback_params':
        changeAsked({
          feedbackParams: section.feedback_params,
          feedback_request_id: section.feedback_request_id,
        });
        break;
      case 'order_issue_selection':
        form.issueTypesData = section;
        break;
    }
  }
  return form;
}

/** An entry counts only with the record of its order. */
function itemsOf(section: SelfServeSection, orderHistory: readonly OrderItem[]): Items {
  const items: Items = {};
  for (const entry of section.expand_template ?? []) {
    // The check on orderId keeps an order without an id from matching an entry that has none
    // either, as undefined equals undefined.
    const orderData = orderHistory.find(({ orderId }) => orderId && orderId === entry.order_id);
    if (orderData) items[orderData.orderId] = itemOf(entry, orderData);
  }
  return items;
}

/**
 * An entry that arrives selected starts at the full amount: with scheduledQty 3 it gets quantity 3
 * of 3, otherwise 0 of 3. These fields come after the entry's own, so they win.
 */
function itemOf(entry: SelfServeEntry, orderData: OrderItem): SelfServeIssueItem {
  const { scheduledQty = 0 } = orderData;
  return {
    ...UNTOUCHED,
    ...entry,
    orderData,
    selected: entry.is_ond_selected,
    quantity: entry.is_ond_selected ? scheduledQty : 0,
    maxQuantity: scheduledQty,
    issue: '',
    error: '',
    quantityError: false,
    feedbackParamText: '',
  };
}

/**
 * Ticking and unticking both start the item over: feedback is cleared, and isOrderDetails goes
 * back to false, which hides the counter. A scheduledQty of 1 sets the quantity to 1 at once,
 * while 4 starts at 0 and leaves the customer to count.
 */
export function chooseItem(items: Items, selected: boolean, item: SelfServeIssueItem): Items {
  const { orderData } = item;
  if (!orderData?.orderId) return items;
  return changeItem(items, orderData.orderId, {
    ...UNTOUCHED,
    ...limitedTo(orderData.scheduledQty),
    orderData,
    selected,
    feedbackParams: [],
  });
}

/** One unit needs no question. */
const limitedTo = (maxQuantity?: number): Partial<SelfServeIssueItem> => ({
  maxQuantity,
  quantity: maxQuantity === 1 ? 1 : 0,
});

/**
 * Keeps the quantity between 0 and maxQuantity. With a limit of 3, plus takes 2 to 3 and then has
 * no effect; minus takes 1 to 0 and then has no effect. Only the sign of the direction counts, so
 * 5 also adds one.
 */
export function stepQuantity(items: Items, id: number, direction: number): Items {
  const item = items[id];
  if (!item) return items;
  const { quantity = 1, maxQuantity = 0 } = item;
  const isWithin = direction > 0 ? quantity < maxQuantity : quantity >= 1;
  if (!isWithin) return items;
  const step = Math.sign(direction);
  return changeItem(items, id, { quantity: quantity + step, quantityError: false });
}

/**
 * Sets all three error fields on each failing item, so a mark from an earlier attempt that no
 * longer applies is cleared. Items without an id, or without an entry in `errors`, pass through as
 * they are.
 */
export function markErrors(
  items: Items,
  failing: readonly SelfServeIssueItem[],
  errors: Record<number, ItemErrors>,
): Items {
  return failing.reduce((marked, { order_id: id }) => {
    const error = id === undefined ? undefined : errors[id];
    if (id === undefined || !error) return marked;
    return changeItem(marked, id, {
      error: error.isParams ? MANDATORY : '',
      feedbackParamsCommentError: error.feedbackParamsComment ? MANDATORY : '',
      quantityError: error.isQuantityIssue,
    });
  }, items);
}
