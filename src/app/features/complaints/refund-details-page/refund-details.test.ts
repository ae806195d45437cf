/*
 * Renders the refund layout with a fake router and a fake chat, and checks its rows, its buttons
 * and the agent's message. open() combines a refund record with a delivery of orders 1 and 2, and
 * returns the element, a way to press a button by its text, and the texts of the rows. The last
 * test calls refundAgentMessage directly and needs no rendering.
 */
import { TestBed } from '@angular/core/testing';
import { beforeEach, expect, test, vi } from 'vitest';
import { RouterService } from '../../../core/navigation/router.service';
import type { OrderDeliveryInfo, OrderItem } from '../../orders/orders.records';
import { FreshChatService } from '../../support/fresh-chat.service';
import type { ComplaintRefundDetails } from '../complaints.records';
import { refundAgentMessage } from './refund-agent-message';
import { VexaComplaintRefundDetailsLayout } from './vexa-complaint-refund-details-layout';

/**
 * Shared by all tests, so the counts they expect hold only because the calls are cleared before
 * each one.
 */
const routerService = { goToUrl: vi.fn(), goToWalletPage: vi.fn() };
const chat = { initiateChat: vi.fn(), sendFreshchatMessage: vi.fn(), callAction: vi.fn() };

const item = (orderId: number, fields: Partial<OrderItem> = {}): OrderItem => ({
  orderId,
  entityId: orderId,
  entityType: 'sku',
  status: 'DELIVERED',
  deliveredQuantity: '1 kg',
  scheduledQuantity: '2 kg',
  ...fields,
});
/**
 * The name holds `&` and `<b>` so that the last test can see them escaped. The order number is
 * part of it, which tells the items apart in the message.
 */
const refund = (order_id: number, refund_amount: string | null, days_extended?: string) => ({
  order_id,
  sku_id: order_id,
  sku_name: `Milk & <b>${order_id}</b>`,
  refund_amount,
  complaint_quantity: 2,
  days_extended,
});
/**
 * The wallet refunds cover three cases: 1 has an amount and days, 2 has neither, and 9 belongs to
 * no order of the delivery that open() sets up.
 */
const details: ComplaintRefundDetails = {
  title: '₹49 refunded',
  cc_support_details: {
    title: 'More help?',
    customer_action: [
      { type: 'chat', text: 'Chat' },
      { type: 'call', text: 'Call' },
    ],
  },
  refund_details: {
    wallet_refunds: {
      heading_section: { title: 'To your wallet', total_amount: '₹49.00' },
      order_details: [refund(1, '₹49.00', '2 days'), refund(2, null), refund(9, '₹5')],
      redirection_cta: { title: 'See wallet', url: 'elsewhere' },
    },
    subscription_refunds: { order_details: [refund(3, null, '1 day')] },
  },
  non_refunded_complaint_details: {
    title: '1 item <img src="x" onerror="alert(1)"> was not',
    cta: { title: 'Why?', url: 'support/faq?x=1' },
  },
  delivery_date: '2024-03-21',
  complaint_type_text: ['Missing', 'Spoilt'],
  refunded_complaint_ids: [7, 8],
};

async function open(record?: ComplaintRefundDetails) {
  const fixture = TestBed.createComponent(VexaComplaintRefundDetailsLayout);
  fixture.componentRef.setInput('complaintRefundDetails', record);
  fixture.componentRef.setInput('orderDate', '2024-03-21');
  fixture.componentRef.setInput('interactionId', 'abc');
  // Only the orders are filled in; the cast stands for the rest of the delivery.
  fixture.componentRef.setInput('orderHistory', {
    orders: [item(1), item(2)],
  } as Partial<OrderDeliveryInfo>);
  await fixture.whenStable();
  const element: HTMLElement = fixture.nativeElement;
  return {
    element,
    // The trimmed text must match in full. A button that isn't found is passed over silently, so
    // it's the expectation after the press that fails.
    press: (text: string) =>
      [...element.querySelectorAll('button')]
        .find((button) => button.textContent.trim() === text)
        ?.click(),
    rows: [...element.querySelectorAll('vexa-order-history-product-tile')].map((row) =>
      row.textContent.replace(/\s+/g, ' ').trim(),
    ),
  };
}

beforeEach(() => {
  vi.clearAllMocks();
  // Has to come before the component is created, as providers can't be overridden afterwards.
  TestBed.overrideProvider(RouterService, { useValue: routerService });
  TestBed.overrideProvider(FreshChatService, { useValue: chat });
});

test('lists the refunds of the delivery: the amount, or else what was delivered', async () => {
  const { rows, element } = await open(details);
  // Refund 1 shows its amount and not its 2 days. Refund 2 has neither and falls back to the
  // delivered and scheduled quantities, '1 kg' and '2 kg', whose texts run together. Refund 9 has
  // no order and drops out.
  expect(rows).toEqual(['x2 ₹49.00', 'x2 1 kg2 kg']);
  // The image itself must still be there: without it the result would be undefined, not false.
  expect(element.querySelector('vexa-non-refunded-details img')?.hasAttribute('onerror')).toBe(
    false,
  );
});

test('leads on to the reason, the wallet, an agent and back to help', async () => {
  const { press } = await open(details);
  // Both redirects below have to carry the day and the interaction along.
  const extras = { state: { orderDate: '2024-03-21' }, queryParams: { interactionId: 'abc' } };
  press('Why?');
  expect(routerService.goToUrl).toHaveBeenLastCalledWith('support/faq?x=1', {
    ...extras,
    replaceUrl: false,
  });
  // The url of this button, 'elsewhere', isn't followed; the press opens the wallet page.
  press('See wallet');
  expect(routerService.goToWalletPage).toHaveBeenCalledOnce();
  press('Call');
  expect(chat.callAction).toHaveBeenCalledOnce();
  press('Chat');
  // The first of the ids 7 and 8 starts the chat, while both types go into its title text.
  expect(chat.initiateChat).toHaveBeenCalledExactlyOnceWith(7, 'Missing, Spoilt');
  // A chat also takes the customer to support, replacing this page in the history.
  expect(routerService.goToUrl).toHaveBeenLastCalledWith('/support', {
    ...extras,
    replaceUrl: true,
  });
});

test('without a record nothing is said to be refunded, and the way back works', async () => {
  const { rows, press } = await open();
  expect(rows).toEqual([]);
  press('Back to home');
  expect(routerService.goToUrl).toHaveBeenCalledOnce();
});

test('names in the agent’s message cannot become markup', () => {
  // The type joins with a bare comma here, unlike the ', ' used to start the chat.
  expect(refundAgentMessage(details)).toContain(
    '<br>Complaint type: Missing,Spoilt<br>Item Details: Milk &amp; &lt;b&gt;1&lt;/b&gt;,',
  );
  // Refund 3 is from the subscription section, so it comes after all wallet items and right before
  // the ids.
  expect(refundAgentMessage(details)).toMatch(/3&lt;\/b&gt;,<br>Complaint ID: 7,8<\/p><\/body>$/);
});
