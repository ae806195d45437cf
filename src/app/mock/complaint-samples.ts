/*
 * Expands a short table of complaint kinds into a list of 116 complaints, each with its own id,
 * times, status and texts. The table is first repeated by its counts, then read with a fixed
 * stride, so that neighbours in the list differ in kind. Times are reckoned back from one fixed
 * instant, which keeps the result the same on every run. A separate sample describes a refund and
 * does not draw on the list.
 */
import { SupportTicketStatus } from '../features/orders/constants/support-ticket';
import {
  clockText,
  creationText,
  dateText,
  dayText,
  hoursAfter,
  longDateText,
  resolutionText,
  updateText,
} from './sample-times';

/**
 * The keys are the complaint types and the values are the wording shown for them. ComplaintType is
 * derived from the keys, so a new entry here widens the type as well.
 */
export const COMPLAINT_TEXTS = {
  'Partial order delivered': 'Item(s) are missing from my order',
  'Ring not followed': 'Delivery executive did not follow doorbell instructions',
  'Bag not followed': 'Order(s) were not placed in the bag ',
  'DE misbehaviour': 'Delivery executive was impolite',
  'Order not delivered': 'No item(s) received yet',
  'Quality - not good': 'Quality - Not good',
  'Delivered late': 'Order(s) delivered too late',
  'Wrong order delivered': 'Different from what I ordered',
  'Unhygienic delivery': 'Unhygienic delivery',
} as const;
export type ComplaintType = keyof typeof COMPLAINT_TEXTS;

export const STATUS_STYLES = {
  [SupportTicketStatus.PROGRESS]: { colour: '#F28D18', bgColour: '#fef3e7', icon: 'clock' },
  [SupportTicketStatus.RESOLVED]: { colour: '#559B47', bgColour: '#EEF8EC', icon: 'approve' },
} as const;

const SUPPORT_TITLES = {
  [SupportTicketStatus.PROGRESS]: 'Need more help?',
  [SupportTicketStatus.RESOLVED]: 'Still not resolved?',
} as const;

/**
 * A prefix, completed by a time; the trailing space is part of it. The three texts below are whole
 * tags.
 */
export const EXPECTED = 'In Progress. Expected Resolution - ';
export const REOPENED = 'Issue is Reopened, we are working it on priority';
export const AWAITING = 'Closed - Awaiting your response';
export const DUPLICATE = 'Closed - duplicate complaint';

const inAnHour = (created: Date) => hoursAfter(created, 1);
const byClock = (created: Date) =>
  `${EXPECTED}${clockText(inAnHour(created))} ${longDateText(inAnHour(created))}`;
const bySecond = (created: Date) => `${EXPECTED}${resolutionText(inAnHour(created))}`;
/**
 * The hour is fixed, and just the day depends on the complaint, unlike the two tags above, which
 * name the moment one hour after creation.
 */
const byEvening = (created: Date) => `${EXPECTED}10:00 PM| ${dayText(created)}`;
const callBack =
  'We tried reaching out to you again. Request you to call us back as soon as possible';

interface Kind {
  count: number;
  type: ComplaintType;
  /**
   * A function when the text depends on the creation time, and a plain string when it is the same
   * for all complaints of the kind.
   */
  tag: string | ((created: Date) => string);
  isResolved?: boolean;
  lacksSupport?: boolean;
  asksFeedback?: boolean;
}

/** What the customer of the sample complained about, and how often. */
const KINDS: Kind[] = [
  { count: 81, type: 'Partial order delivered', tag: byClock },
  { count: 14, type: 'Partial order delivered', tag: bySecond },
  { count: 1, type: 'Partial order delivered', tag: byEvening },
  { count: 1, type: 'Partial order delivered', tag: REOPENED },
  { count: 1, type: 'Order not delivered', tag: bySecond },
  { count: 2, type: 'DE misbehaviour', tag: callBack, lacksSupport: true },
  {
    count: 9,
    type: 'Partial order delivered',
    tag: AWAITING,
    isResolved: true,
    asksFeedback: true,
  },
  {
    count: 1,
    type: 'Partial order delivered',
    tag: AWAITING,
    isResolved: true,
    lacksSupport: true,
  },
  { count: 1, type: 'Quality - not good', tag: AWAITING, isResolved: true, asksFeedback: true },
  { count: 3, type: 'Ring not followed', tag: DUPLICATE, isResolved: true, lacksSupport: true },
  { count: 1, type: 'Bag not followed', tag: DUPLICATE, isResolved: true, lacksSupport: true },
  { count: 1, type: 'Bag not followed', tag: 'Issue Resolved', isResolved: true },
];

/**
 * Repeats each kind as often as its count says, which gives 100 open and then 16 resolved places.
 * The copies are references to one object, so nothing may be written to them.
 */
const COMPLAINTS = KINDS.flatMap((kind) => Array.from({ length: kind.count }, () => kind));
const NEWEST = new Date('2026-03-24T21:41:07Z');
/** Shares no factor with the length of the list, so that every complaint gets a place of its own. */
const STRIDE = 37;

/**
 * These concern the delivery itself, so complaint leaves out their time slot and product names.
 */
const SERVICE_TYPES: ComplaintType[] = ['Ring not followed', 'Bag not followed', 'DE misbehaviour'];

const RATING_REASONS = [
  'It took too long',
  'Nobody answered',
  'The answer did not help',
  'The refund was too small',
  'Something else',
];

/**
 * The request id keeps the last three digits of the complaint id. Complaint ids fall by 7 over 116
 * entries, a span of 805, so these digits do not repeat. Ratings of 3 and below ask for a reason,
 * while 4 and 5 carry just their value. Their order, 3, 2, 1, 4, 5, is not sorted.
 */
const feedbackInfo = (complaintId: number, updated: Date) => ({
  feedback_request_id: 700_000_000 + (complaintId % 1000),
  customer_id: 2904113,
  feedback_entity_id: String(complaintId),
  feedback_type: 'Rating',
  params: {
    heading: 'How was our help?',
    feedback_params: [3, 2, 1, 4, 5].map((value) =>
      value > 3
        ? { value }
        : {
            value,
            heading: 'Thank you. What went wrong?',
            statements: RATING_REASONS,
            sub_heading: 'Choose what fits best.',
          },
    ),
  },
  status: 'Initiated',
  feedback_date: dateText(updated),
});

const chat = { type: 'chat', text: 'Chat with us' };

/**
 * Works as a map callback but ignores the element it is given, and uses the index to pick a place
 * by stride. Index 1 takes place 37, a partial order; index 3 takes 111, a doorbell complaint
 * closed as a duplicate.
 */
function complaint(_: Kind, index: number) {
  const place = (index * STRIDE) % COMPLAINTS.length;
  const { type, tag, isResolved, lacksSupport, asksFeedback } = COMPLAINTS[place]!;
  const status = isResolved ? SupportTicketStatus.RESOLVED : SupportTicketStatus.PROGRESS;
  const { colour, bgColour, icon } = STATUS_STYLES[status];
  const id = 4_190_000 - index * 7;
  // Each complaint is 36 minutes older than the one before, so the list runs from newest to
  // oldest. Index 5, for example, lies three hours before NEWEST.
  const created = hoursAfter(NEWEST, -index * 0.6);
  // A resolved complaint counts as updated 20 hours after its creation, which for the first ones
  // in the list is later than NEWEST.
  const updated = isResolved ? hoursAfter(created, 20) : created;
  const isService = SERVICE_TYPES.includes(type);
  const isMissingItem = type === 'Partial order delivered';
  // Dates of other orders vary over three days by place: 111 % 3 is 0 and gives day 18, while 98 %
  // 3 is 2 and gives day 20. Place 0, reached by index 0 alone, is the one complaint with two
  // product names.
  return {
    complaint_id: id,
    complaint_creation_time: creationText(created),
    order_date: isMissingItem ? '2026-03-21' : `2026-03-${18 + (place % 3)}`,
    time_slot: isService ? null : '03:00-07:00',
    complaint_type: type,
    complaint_type_text: COMPLAINT_TEXTS[type],
    sku_names: isService
      ? null
      : ['Green Heron - Curd 400 gm', ...(place === 0 ? ['Green Heron - Banana 6 pc'] : [])],
    complaint_status_timeline: {
      complaint_status_tag: typeof tag === 'string' ? tag : tag(created),
      complaint_status: status,
      colour,
      updated_at: updateText(updated),
      bg_colour: bgColour,
      icon_image_type: icon,
    },
    complaint_timeline: null,
    channel: 'inhouse self serve',
    feedback_info: asksFeedback ? feedbackInfo(id, updated) : null,
    cc_support_details: lacksSupport
      ? null
      : { title: SUPPORT_TITLES[status], customer_action: [chat] },
  };
}

/**
 * Has to stay below the constants that complaint reads, as the whole list is built at this point.
 */
export const COMPLAINT_LIST_V2 = { complaint_list: COMPLAINTS.map(complaint) };

const REFUND = '₹40.50';

/**
 * The one refunded order makes up the whole total, so the same amount stands in the title, the
 * heading and the order. The refunded complaint id lies below the range generated above, so it
 * cannot be looked up in COMPLAINT_LIST_V2.
 */
export const SELF_SERVE_COMPLAINT_REFUND_DETAILS = {
  title: `${REFUND} is back in your wallet`,
  sub_title: 'We are sorry for the trouble.',
  icon_image_type: 'approve_filled',
  cc_support_details: {
    title: SUPPORT_TITLES[SupportTicketStatus.RESOLVED],
    customer_action: [chat],
  },
  refund_details: {
    wallet_refunds: {
      heading_section: { title: 'Wallet refund', colour: '#559B47', total_amount: REFUND },
      order_details: [
        {
          order_id: 310390101,
          sku_id: 7102,
          refund_amount: REFUND,
          complaint_quantity: 1,
          days_extended: null,
          sku_name: 'Green Heron - Curd 400 gm',
        },
      ],
      redirection_cta: {
        title: 'CHECK YOUR WALLET',
        colour: '#559B47',
        url: '/transactions',
      },
    },
  },
  feedback_info: null,
  delivery_date: '2026-03-11',
  non_refunded_complaint_details: null,
  complaint_type_text: [COMPLAINT_TEXTS['Order not delivered']],
  refunded_complaint_ids: [4180233],
};
