/*
 * Checks that a card which has been filled is not emptied when it is later told to wait.
 */
import { TestBed } from '@angular/core/testing';
import { provideRouter } from '@angular/router';
import { expect, test } from 'vitest';
import type { OrderItem } from '../orders.records';
import { OrderItemsSection } from './order-items-section';

test('a card that was drawn stays drawn when it moves down the list', async () => {
  TestBed.configureTestingModule({ providers: [provideRouter([])] });
  const fixture = TestBed.createComponent(OrderItemsSection);
  // The cast allows an item with just the fields this test needs.
  const orders = [{ entityId: 1, status: 'DELIVERED' } as OrderItem];
  fixture.componentRef.setInput('deliveryInfo', { deliveryDate: '2026-01-02', orders });
  // The first pass fills the card at once; the second turns waiting on, and the tile must survive
  // it.
  for (const lazyload of [false, true]) {
    fixture.componentRef.setInput('lazyload', lazyload);
    await fixture.whenStable();
    const element = fixture.nativeElement as HTMLElement;
    expect(element.querySelectorAll('order-product-tile')).toHaveLength(1);
  }
});
