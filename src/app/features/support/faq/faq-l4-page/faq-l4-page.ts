import { Component, inject } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { ActivatedRoute } from '@angular/router';
import type { ViewWillEnter } from '@ionic/angular';
import { openingState } from '../../opening-state';
import { SupportPageAdapter } from '../../support-page.adapter';
import type { SupportNode } from '../../support.records';
import type { FaqNavigationState } from '../faq-navigation-state';
import { FaqNodeFetch } from '../faq-node-fetch';
import { FaqL4Layout } from './faq-l4-layout';

/** One answer. */
@Component({
  selector: 'faq-l4-page',
  imports: [FaqL4Layout],
  providers: [FaqNodeFetch],
  template: `
    <faq-l4-layout
      [faqId]="id"
      [isFaqLoading]="nodeFetch.isLoading()"
      [pageTitle]="pageTitle()"
      [faqData]="nodeFetch.hasCome() ? faqData() : undefined"
      [interactionId]="interactionId()"
      [interactionSource]="interactionSource()"
    />
  `,
})
export class FaqL4Page implements ViewWillEnter {
  private readonly adapter = inject(SupportPageAdapter);
  private readonly params = inject(ActivatedRoute).snapshot.paramMap;
  protected readonly nodeFetch = inject(FaqNodeFetch);
  private readonly place = openingState<FaqNavigationState>();
  protected readonly id = Number(this.params.get('id'));

  protected readonly pageTitle = toSignal(this.adapter.selectFaqL2HeaderText$);
  protected readonly faqData = toSignal(this.adapter.selectFaqL4SelfServe$);
  protected readonly interactionId = toSignal(this.adapter.selectInteractionId$);
  protected readonly interactionSource = toSignal(this.adapter.selectInteractionSource$);

  ionViewWillEnter(): void {
    const { id, place } = this;
    this.nodeFetch.fetch({
      id,
      couponCode: this.params.get('couponCode') ?? '',
      place,
      exitState: { searchQuery: place.searchQuery },
      store: (node) => this.store(node),
    });
  }

  private store(node: SupportNode): void {
    this.adapter.setFaqListL4(node);
    if (node.parent_node_name) this.adapter.setFaqPageL2HeaderText(node.parent_node_name);
  }
}
