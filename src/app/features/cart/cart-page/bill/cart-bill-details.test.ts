/*
 * Renders the bill with a made-up meta and checks its text, its analytics report and the sheet it
 * asks for, then takes the meta away.
 */
import { TestBed } from '@angular/core/testing';
import { provideStore } from '@ngrx/store';
import { expect, test, vi } from 'vitest';
import { RudderService } from '../../../../core/analytics/rudder.service';
import { CartBillDetails } from './cart-bill-details';

const line = (title: string, value: string, info_meta_key?: string) => ({
  title: { text: title },
  value: { text: value },
  info_meta_key,
});
const fees = { heading: { text: 'Fees' } };

test('the bill stands in the order of the server, explains its lines and outlives the cart', async () => {
  TestBed.configureTestingModule({ providers: [provideStore()] });
  // Spied on before the component exists, because its effect reports as soon as the first meta is
  // rendered.
  const reported = vi.spyOn(TestBed.inject(RudderService), 'trackImpression');
  const fixture = TestBed.createComponent(CartBillDetails);
  const asked = vi.fn();
  fixture.componentInstance.showFeeInfoModal.subscribe(asked);
  const element = fixture.nativeElement as HTMLElement;
  const show = async (cartMeta: object | null) => {
    fixture.componentRef.setInput('cartMeta', cartMeta);
    await fixture.whenStable();
    return element.textContent?.replace(/\s+/g, ' ').trim();
  };
  // The total stands before the break-up to prove that the order is kept, and the array between
  // them must add no text. Of the two tax records the later one, 2, is expected.
  const meta = {
    notes: { fees },
    payment_summary: {
      total: { details: [line('To pay', '₹30')] },
      instrumentation: [{ tax: 1 }, { tax: 2 }],
      cost_break_up: { details: [line('Service fee', '₹5', 'notes.fees'), line('Tax', '₹2')] },
    },
  };
  expect(await show(meta)).toBe('To pay₹30Service fee₹5Tax₹2');
  expect(JSON.parse(String(reported.mock.calls[0]?.[0]['attribute1']))).toMatchObject({
    tax: 2,
    service_fee: 'Service fee',
  });
  // Only the service fee has an info key, so clicking whatever buttons there are must give exactly
  // one request.
  element.querySelectorAll('button').forEach((button) => button.click());
  expect(asked.mock.calls).toEqual([
    [{ status: true, modalData: fees, activeModalName: 'notes.fees' }],
  ]);
  expect(await show(null)).toContain('To pay₹30');
});
