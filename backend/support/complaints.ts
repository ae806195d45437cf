/*
 * Turns what a customer reports about a delivery into a ticket and, for small sums, an immediate
 * wallet refund. Both POST routes build their claims with claimsOf, so the preview and the real
 * complaint apply the same checks and the same limit. The second route then opens the ticket,
 * marks the orders as told and pays, in that order, because the refund is stored under the
 * ticket's id. The list route reads the tickets back with their field names changed to snake case.
 */
import type { Api } from '../api.ts';
import { Refusal } from '../envelope.ts';
import { openTicket, ticketsOf } from '../orders/tickets.ts';
import type { PlacedOrder } from '../placed-orders.ts';
import { dayFromNow, rupees, slug } from '../text.ts';
import { give } from '../wallet.ts';
import type { Account } from '../world.ts';
import {
  deliveryToComplainOf,
  issues,
  reasonAgainst,
  sections,
  toldOf,
  unitsOf,
} from './complaint-form.ts';
import { refundsOf } from './refunds.ts';

/** What is paid back without a person looking at it, in rupees. */
const REFUND_AT_ONCE = 500;

interface Line {
  order_id: number;
  /**
   * The id of a kind of issue, which issueOf looks up in issues. The complaint_id in the answer is
   * another number, the ticket's own.
   */
  complaint_id: number;
  quantity: number;
}

interface ComplaintRequest {
  order_date: string;
  complaint_images?: string[];
  [sections.items]?: Line[];
  [sections.service]?: { name: string }[];
}

interface Claim {
  order: PlacedOrder;
  quantity: number;
  amount: number;
}

export function complaints(api: Api): void {
  const { skus } = api.world.catalogue;
  const nameOf = ({ skuId }: PlacedOrder) => skus.get(skuId)?.skuName ?? 'Product';

  api.on<ComplaintRequest>(
    'POST self-serve/v1/multi-select-next-pages',
    ({ account, body }) => {
      const claims = claimsOf(account, body);
      return {
        image_upload_page: {
          required: !!issueOf(body)?.needsPhoto,
          order_ids: claims.map(({ order }) => order.orderId),
        },
        pod_feedback_page: { required: false },
        is_refund_applicable: isPaidAtOnce(claims),
      };
    },
    complaintSchema,
  );

  api.on<ComplaintRequest>(
    'POST self-serve/v1/complaints',
    ({ account, body }) => {
      const claims = claimsOf(account, body);
      const issue = issueOf(body);
      const service = body[sections.service] ?? [];
      // A complaint about service alone has no claims and one about items alone has no service, so
      // only a request with neither is refused.
      if (!claims.length && !service.length) throw new Refusal('Tell us what went wrong.');
      // Somebody looks at it with the customer.
      if (issue?.needsPhoto && !body.complaint_images?.length) return { type: 1 };

      // The refusals and the request for a photo all come before this point, so they open no
      // ticket, mark no order and move no money.
      const isPaid = isPaidAtOnce(claims);
      const text = issue?.name ?? service.map(({ name }) => name).join(', ');
      const { complaintId } = openTicket(account, {
        orderDate: body.order_date,
        complaintType: slug(text),
        complaintTypeText: text,
        skuNames: claims.map(({ order }) => nameOf(order)),
        raisedAt: new Date(),
        isResolved: isPaid,
      });
      // Without this mark a second complaint about the same order would not be refused, and it
      // would be paid again.
      toldOf(account).orderIds.push(...claims.map(({ order }) => order.orderId));
      if (isPaid) payBack(account, complaintId, body.order_date, text, claims);
      return {
        type: 0,
        complaints: [{ complaint_id: complaintId }],
        redirection_details: redirectionOf(claims, isPaid, complaintId),
      };
    },
    complaintSchema,
  );

  api.on('GET self-serve/v1/complaint-list', ({ account, query }) => {
    const tickets = ticketsOf(account);
    // Days are compared as text below, which relies on creation times starting with year, month
    // and day. A longer text from the first day still sorts after the bare date, so that day is
    // included.
    const first = dayFromNow(-Number(query['num_days'] ?? 30));
    return {
      complaint_list: tickets
        .filter(({ complaintCreationTime }) => complaintCreationTime >= first)
        .sort((a, b) => b.complaintCreationTime.localeCompare(a.complaintCreationTime))
        .map((ticket) => inSnakeCase({ ...ticket, ccSupportDetails: furtherHelp })),
      complaint_exist: tickets.length > 0,
    };
  });

  function payBack(
    account: Account,
    complaintId: number,
    date: string,
    issue: string,
    claims: Claim[],
  ): void {
    const lines = claims.map(({ order, quantity, amount }) => ({
      orderId: order.orderId,
      skuId: order.skuId,
      skuName: nameOf(order),
      quantity,
      amount,
    }));
    give(account, totalOf(claims), {
      kind: 'Refund',
      title: `Refund: ${issue}`,
      description: lines.map(({ skuName }) => skuName).join(', '),
    });
    // The refund details route finds the refund by this complaint id and waits a moment after the
    // time in at.
    refundsOf(account)[complaintId] = { at: Date.now(), date, issue, lines };
  }
}

const furtherHelp = {
  title: 'Still not right?',
  customerAction: [{ type: 'chat', text: 'Chat with us' }],
};

/**
 * The first line's issue names the whole complaint; without items the result is undefined, and the
 * service names are used instead.
 */
const issueOf = (body: ComplaintRequest) =>
  issues.find(({ id }) => id === body[sections.items]?.[0]?.complaint_id);

const totalOf = (claims: readonly Claim[]): number =>
  claims.reduce((sum, { amount }) => sum + amount, 0);

/**
 * No claims add up to 0, which is within the limit, so they are ruled out first. Exactly 500 is
 * still paid at once, 501 is not.
 */
const isPaidAtOnce = (claims: readonly Claim[]): boolean =>
  claims.length > 0 && totalOf(claims) <= REFUND_AT_ONCE;

/** Refuses what did not come, what was told before, and more than was delivered. */
function claimsOf(account: Account, body: ComplaintRequest): Claim[] {
  const delivery = deliveryToComplainOf(account, body.order_date);
  // One bad line throws and so refuses the whole request; no partial list of claims comes back.
  return (body[sections.items] ?? []).map(({ order_id: id, complaint_id: issueId, quantity }) => {
    const order = delivery.orders.find(
      ({ orderId, isCancelled }) => orderId === id && !isCancelled,
    );
    if (!order) throw new Refusal('This was not part of the delivery.');
    const reason = reasonAgainst(account, order, issueId);
    if (reason) throw new Refusal(`${reason}.`);
    if (quantity > unitsOf(order)) throw new Refusal('That is more than we delivered.');
    // The share of the price paid, rounded to whole rupees per claim: 90 paid for 2 gives 45 for
    // one, and 100 paid for 3 gives 33 for one.
    return { order, quantity, amount: Math.round((order.paid / order.quantity) * quantity) };
  });
}

function redirectionOf(claims: readonly Claim[], isPaid: boolean, id: number) {
  if (isPaid) return { page_name: 'complaint-refund-details', delay_time: 2, retry_after: 1 };
  if (!claims.length) {
    return {
      page_name: 'support',
      toast_message: 'Thank you for telling us. We will talk to the rider.',
    };
  }
  return {
    page_name: 'support',
    open_chat: true,
    agent_message: `My complaint ${id} is about ${rupees(totalOf(claims))}. Please have a look.`,
  };
}

/**
 * Renames keys at every depth and leaves plain values alone: customerAction becomes
 * customer_action. A Date would come out as an empty object, because it has no fields of its own
 * to list.
 */
function inSnakeCase(value: unknown): unknown {
  if (Array.isArray(value)) return value.map(inSnakeCase);
  if (typeof value !== 'object' || value === null) return value;
  const fields = Object.entries(value).map(([name, field]) => [
    name.replace(/[A-Z]/g, (letter) => `_${letter.toLowerCase()}`),
    inSnakeCase(field),
  ]);
  return Object.fromEntries(fields);
}

/**
 * The computed keys keep this in step with ComplaintRequest. The minimum quantity of 1 matters
 * because claimsOf tests only the upper bound.
 */
const complaintSchema = {
  type: 'object',
  required: ['order_date'],
  properties: {
    order_date: { type: 'string' },
    complaint_images: { type: 'array', items: { type: 'string' } },
    [sections.items]: {
      type: 'array',
      items: {
        type: 'object',
        required: ['order_id', 'complaint_id', 'quantity'],
        properties: {
          order_id: { type: 'integer' },
          complaint_id: { type: 'integer' },
          quantity: { type: 'integer', minimum: 1 },
        },
      },
    },
    [sections.service]: {
      type: 'array',
      items: { type: 'object', required: ['name'], properties: { name: { type: 'string' } } },
    },
  },
};
