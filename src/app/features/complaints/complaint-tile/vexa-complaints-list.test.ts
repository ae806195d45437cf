/*
 * Renders the complaints list with a fake chat and fake analytics, then checks what a customer
 * reads and what an agent receives. Each test passes its complaints to show(), which sets the
 * input and waits for the rendering. The two chat mocks are shared by the tests and reset before
 * each one.
 */
import { TestBed } from '@angular/core/testing';
import { beforeEach, expect, test, vi } from 'vitest';
import { RudderService } from '../../../core/analytics/rudder.service';
import { FreshChatService } from '../../support/fresh-chat.service';
import type { Complaint } from '../complaints.records';
import { VexaComplaintsList } from './vexa-complaints-list';

/**
 * The `<b>` and the `&` are there to tell escaped text from plain text. The creation time has no
 * zone, so it reads 9:05 AM wherever the tests run.
 */
const complaint: Complaint = {
  complaint_id: 42,
  complaint_creation_time: '2024-03-21T09:05:00',
  order_date: '2024-03-22',
  complaint_type_text: 'Damaged <b>',
  sku_names: ['Milk', 'Bread & butter'],
  channel: 'self serve order',
  complaint_status_timeline: { complaint_status: 'Resolved', complaint_status_tag: 'Solved' },
  cc_support_details: { title: 'More?', customer_action: [{ type: 'chat', text: 'Chat' }] },
};
const initiateChat = vi.fn();
const sendFreshchatMessage = vi.fn();

beforeEach(() => {
  // Without this, lastCall could still hold a message from an earlier test.
  vi.resetAllMocks();
  TestBed.configureTestingModule({
    providers: [
      { provide: FreshChatService, useValue: { initiateChat, sendFreshchatMessage } },
      { provide: RudderService, useValue: { trackClick: vi.fn() } },
    ],
  });
});

async function show(...list: Complaint[]): Promise<HTMLElement> {
  const fixture = TestBed.createComponent(VexaComplaintsList);
  fixture.componentRef.setInput('ComplaintsListV2', list);
  // Setting an input doesn't render at once; the elements can be queried only after this.
  await fixture.whenStable();
  return fixture.nativeElement as HTMLElement;
}

test('a complaint tells what, when and how it stands, and hands all that to an agent', async () => {
  const element = await show(complaint);
  const texts = [...element.querySelectorAll('.texts vexa-text')].map((one) => one.textContent);
  // Each whitespace character becomes one plain space, which evens out the narrow space some
  // runtimes put before AM. The two spaces after the comma are kept, so the expected text has them
  // too.
  expect(texts.map((text) => text?.replace(/\s/g, ' ').trim())).toEqual([
    'Damaged <b>',
    'Raised on March 21,  9:05 AM',
    'Ordered on 22nd March',
    'Milk, Bread & butter',
  ]);
  element.querySelector<HTMLElement>('.action')?.click();
  expect(initiateChat).toHaveBeenCalledWith(42, 'Damaged <b>');
  // The message needs escaped names, as it is markup; the tile above shows the same names as plain
  // text.
  expect(sendFreshchatMessage.mock.lastCall?.[0]).toContain(
    'Complaint type: Damaged &lt;b&gt;<br>Complaint ID: 42<br>Item Details: Milk,Bread &amp; butter</p>',
  );
});

test('one from the questions has no order; one without a status is not shown', async () => {
  const element = await show(
    { ...complaint, channel: 'self serve faq', complaint_creation_time: '' },
    { ...complaint, complaint_id: 43, complaint_status_timeline: null },
  );
  // Two complaints go in and one tile comes out, since number 43 has a null status.
  expect(element.querySelectorAll('vexa-complaint-view')).toHaveLength(1);
  expect(element.textContent?.match(/Damaged/g)).toHaveLength(1);
  // Both "Raised on" and "Ordered on" contain ' on ', so one check covers both lines. The empty
  // creation time removes the first; the channel removes the second.
  expect(element.textContent).not.toContain(' on ');
});
