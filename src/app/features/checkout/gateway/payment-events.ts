/*
 * Turns a named payment step into an analytics impression, with the transaction id as the tag that
 * ties the steps of one payment together.
 */
import { Injectable, inject } from '@angular/core';
import { AnalyticsService } from '../../../core/analytics/analytics.service';
import { WALLET_ANALYTICS } from '../../wallet/wallet-analytics';

type PaymentEvent = keyof typeof WALLET_ANALYTICS.IMPRESSION;

interface EventTexts {
  value?: string;
  /** Sent as JSON. Never an instrument's details. */
  attributes?: unknown[];
  isNamed?: boolean;
}

/** How a payment goes on, step by step, under its transaction id. */
@Injectable({ providedIn: 'root' })
export class PaymentEvents {
  private readonly analyticsService = inject(AnalyticsService);

  report(
    name: PaymentEvent,
    transactionId: string,
    { value, attributes = [], isNamed }: EventTexts = {},
  ): void {
    const { OBJECT_NAME, EVENT_NAME } = WALLET_ANALYTICS.IMPRESSION[name];
    // Value and event name are left out altogether when not given, though an empty value is still
    // sent. Each attribute becomes its own JSON text, so `[{ a: 1 }, null]` goes on as '{"a":1}'
    // and 'null'.
    this.analyticsService.trackExplicitImpression({
      object_name: OBJECT_NAME,
      object_tag: transactionId,
      ...(value !== undefined && { object_value: value }),
      ...(isNamed && { event_name: EVENT_NAME }),
      ...this.analyticsService.getAttributeMap(attributes.map((one) => JSON.stringify(one))),
    });
  }
}
