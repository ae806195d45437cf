/*
 * Walks an order's closing through fake cart and router providers that only write down their
 * names, so one list shows which page was opened and in what order. It runs once with the door
 * photo asked for and once without, then checks that the news of the order can be taken a single
 * time.
 */
import { TestBed } from '@angular/core/testing';
import { of } from 'rxjs';
import { expect, test } from 'vitest';
import { SettingsService } from '../../core/config/settings.service';
import { RouterService } from '../../core/navigation/router.service';
import { CartAdapter } from '../cart/cart.adapter';
import { OrderClosingService } from './order-closing.service';

test.each([true, false])(
  'an order that asks for a door photo (%s) leads on, once',
  async (asks) => {
    const steps: string[] = [];
    const step = (name: string) => async () => void steps.push(name);
    TestBed.configureTestingModule({
      providers: [
        {
          provide: CartAdapter,
          useValue: { shouldRedirectToOrderPage$: of(asks), clearCheckoutStatus: step('clear') },
        },
        {
          provide: RouterService,
          useValue: {
            finishFrom: step('finish'),
            gotoCreateDeliveryInstructionV2: step('photo'),
            goToOrdersPageRoot: step('orders'),
          },
        },
      ],
    });
    // Set the same way in both cases, so only `asks` differs between them.
    TestBed.inject(SettingsService).setExperiments({
      door_image_nudge: { variant: { type: 'variant_a' } },
    });
    const closing = TestBed.inject(OrderClosingService);
    expect(closing.takeNewOrder()).toBe(false);
    await closing.leadOn();
    expect(steps).toEqual(['finish', asks ? 'photo' : 'orders', 'clear']);
    // The first call takes the flag and resets it, so the second finds false.
    expect([closing.takeNewOrder(), closing.takeNewOrder()]).toEqual([true, false]);
  },
);
