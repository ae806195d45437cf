/*
 * Connects the route, the adapter and the layout. The date in the query string starts the fetch,
 * the store's values come back as signals for the layout, and an answer from the layout goes to
 * the adapter as feedback.
 */
import { Component, computed, effect, inject, untracked } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { ActivatedRoute } from '@angular/router';
import { DeliveryProofLayout } from './delivery-proof-layout';
import { DeliveryProofAdapter } from './delivery-proof.adapter';
import type { DeliveryProofAnswer } from './delivery-proof.records';

@Component({
  selector: 'delivery-proof-container',
  imports: [DeliveryProofLayout],
  template: `
    <delivery-proof-layout
      [loading]="loading()"
      [deliveryProof]="deliveryProof()"
      [answers]="answers()"
      (handleAnswerChange)="sendFeedback($event)"
    />
  `,
})
export class DeliveryProofContainer {
  private readonly adapter = inject(DeliveryProofAdapter);
  private readonly query = toSignal(inject(ActivatedRoute).queryParamMap);
  /**
   * A missing parameter becomes an empty string, for which nothing is fetched.
   */
  private readonly deliveryDate = computed(() => this.query()?.get('deliveryDate') ?? '');

  protected readonly loading = toSignal(this.adapter.loading$);
  protected readonly deliveryProof = toSignal(this.adapter.deliveryProof$);
  /**
   * The store emits on subscription, so requireSync holds and the layout gets a record, not
   * undefined.
   */
  protected readonly answers = toSignal(this.adapter.answers$, { requireSync: true });

  constructor() {
    effect(() => {
      const delivery_date = this.deliveryDate();
      // Without untracked, signals read during the dispatch could become dependencies and fetch
      // again; the date alone should do that.
      if (delivery_date) untracked(() => this.adapter.fetchDeliveryProof({ delivery_date }));
    });
  }

  /**
   * The image url travels beside the body, not in it: it identifies the photo on this side.
   */
  protected sendFeedback({ key, imageType, imageUrl }: DeliveryProofAnswer): void {
    this.adapter.sendDeliveryProofFeedback(
      { answer: { key }, image_type: imageType, delivery_date: this.deliveryDate() },
      imageUrl,
    );
  }
}
