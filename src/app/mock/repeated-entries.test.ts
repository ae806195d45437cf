/*
 * Checks that lists keep all their rows when entries have no id of their own or share one. Each
 * case renders a component with sample data, fills it a second time with equal copies, then counts
 * the rows and looks for console warnings. The expected counts are tied to the sample modules, so
 * shortening a sample list breaks its case here.
 */
import { type Type } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { provideRouter } from '@angular/router';
import { expect, it, vi } from 'vitest';
import { OrderItemsSection } from '../features/orders/delivery-section/order-items-section';
import { OrderSupportTicket } from '../features/orders/delivery-section/order-support-ticket';
import { RecentSearchesWidget } from '../features/widgets/recent-searches-widget/recent-searches-widget';
import { TrendingSearchesWidget } from '../features/widgets/trending-searches-widget/trending-searches-widget';
import { SEARCH_HOME } from './catalogue-samples';
import { ORDER_HISTORY } from './order-history-sample';
import { ORDERS } from './orders-samples';

/**
 * Taken by position: the sample must list recent searches first and trending ones second.
 */
const [recent, trending] = SEARCH_HOME.widgets;
const longest = ORDER_HISTORY.pastOrders.deliveryInfo[3];
const complaintList = ORDERS.pageData.pastOrders.deliveryInfo[0]?.complaintList;

/** Rows without ids, or with the same one, must not be taken for each other. */
it.each<[string, Type<unknown>, object, string, number]>([
  ['items', OrderItemsSection, { deliveryInfo: longest }, 'order-product-tile', 13],
  ['complaints', OrderSupportTicket, { complaintList }, 'li', 3],
  ['recent searches', RecentSearchesWidget, { widget: recent }, 'recent-search-chip', 8],
  ['trending searches', TrendingSearchesWidget, { widget: trending }, 'vexa-image', 8],
])(
  'shows %s that share an id, each once, also when they come again',
  async (_, component, inputs, row, count) => {
    const warn = vi.spyOn(console, 'warn');
    TestBed.configureTestingModule({ providers: [provideRouter([])] });
    const fixture = TestBed.createComponent(component);
    const fill = (values: object) => {
      for (const [name, value] of Object.entries(values))
        fixture.componentRef.setInput(name, value);
      return fixture.whenStable();
    };
    await fill(inputs);
    const element: HTMLElement = fixture.nativeElement;
    // Only some of the components may contain an accordion, hence the optional tap.
    element.querySelector<HTMLElement>('accordion button')?.click();
    await fixture.whenStable();
    // Copies have the same content but new identities. The same references would leave the signal
    // inputs unchanged, and nothing would be updated.
    await fill(structuredClone(inputs));
    expect(element.querySelectorAll(row)).toHaveLength(count);
    expect(warn).not.toHaveBeenCalled();
  },
);
