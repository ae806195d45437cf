/*
 * Checks which slot the sheet starts with, and which of its outputs fire when slots or the payment
 * button are clicked. A helper opens the sheet, listens to its four outputs and finds buttons by
 * their text, so the tests work on what the customer sees.
 */
import { TestBed } from '@angular/core/testing';
import { provideStore } from '@ngrx/store';
import { beforeEach, expect, test, vi } from 'vitest';
import { DeliverySlotSelectionModal } from './delivery-slot-selection-modal';

/**
 * One plain slot, one that the server proposes and one that can't be chosen. The ids are numbers,
 * while a test below passes '1' as text to cover the mixed comparison.
 */
const slotSelectionOptions = [
  { slotId: 1, title: 'early' },
  { slotId: 2, title: 'late', defaultSelected: true },
  { slotId: 3, title: 'full', isDisabled: true },
];

beforeEach(() => TestBed.configureTestingModule({ providers: [provideStore()] }));

const open = async (inputs: Record<string, unknown>) => {
  const fixture = TestBed.createComponent(DeliverySlotSelectionModal);
  const told = { change: vi.fn(), pay: vi.fn(), topUp: vi.fn(), close: vi.fn() };
  const sheet = fixture.componentInstance;
  // Subscribed before the first inputs are set, because the sheet announces a proposed slot as
  // soon as its effect runs. A later subscription would miss that call.
  sheet.handleDeliverySlotChange.subscribe(told.change);
  sheet.handlePayFromWallet.subscribe(told.pay);
  sheet.handlePaymentRoute.subscribe(told.topUp);
  sheet.handleDeliverySlotSelectionModalClose.subscribe(told.close);
  const set = async (values: Record<string, unknown>) => {
    for (const [name, value] of Object.entries(values)) fixture.componentRef.setInput(name, value);
    await fixture.whenStable();
  };
  // The test's own inputs come last, so they can replace the default slotConfig.
  await set({ slotConfig: { slotSelectionOptions }, ...inputs });
  const element = fixture.nativeElement as HTMLElement;
  const click = async (text: string) => {
    const buttons = [...element.querySelectorAll('button')];
    buttons.find((button) => button.textContent?.includes(text))?.click();
    await fixture.whenStable();
  };
  const chosen = () => element.querySelector('[aria-checked=true]')?.textContent?.trim();
  return { told, set, click, chosen };
};

// The last column lists the expected change calls: [[2]] is one call with slot 2, and [] is none,
// since the parent already knows a choice that it passed in.
test.each([
  ['the proposal of the server', {}, 'late', [[2]]],
  ['an earlier choice', { selectedDeliverySlotId: '1' }, 'early', []],
])('it opens with %s', async (_, inputs, slot, changes) => {
  const { told, chosen, click, set } = await open(inputs);
  expect(chosen()).toBe(slot);
  expect(told.change.mock.calls).toEqual(changes);

  // Three things that must change nothing: a disabled slot, the slot already chosen, and the same
  // options in a new array, which reruns the effect.
  await click('full');
  await click(slot);
  await set({ slotConfig: { slotSelectionOptions: [...slotSelectionOptions] } });
  expect(chosen()).toBe(slot);
  expect(told.change.mock.calls).toEqual(changes);
});

test('it pays from a sufficient wallet, else it tops up, and only with a slot', async () => {
  const { told, click, set } = await open({
    slotConfig: {},
    cartWalletInfo: { extra_required: 5 },
  });
  // The empty config proposes no slot, so this click must neither pay nor close.
  await click('Proceed To Pay ₹5');
  expect(told.close).not.toHaveBeenCalled();
  await set({ selectedDeliverySlotId: 1 });
  await click('Proceed To Pay ₹5');
  // The wallet is 5 short, so that amount goes to the top-up. The coupon code is undefined because
  // no discount was set.
  expect(told.topUp).toHaveBeenCalledWith({ amountToAdd: 5, couponCode: undefined });
  await set({ cartWalletInfo: { is_sufficient: true } });
  await click('Pay from Wallet');
  expect(told.pay).toHaveBeenCalledTimes(1);
  // One close for the top-up and one for the wallet payment. The first click, without a slot,
  // added none.
  expect(told.close).toHaveBeenCalledTimes(2);
});
