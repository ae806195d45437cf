/*
 * Shows the children of one node: the inherited page fetches it, store() hands its parts to the
 * adapter, and the two signals read them back for the list layout.
 */
import { Component } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import type { SupportNode } from '../../support.records';
import { FaqListLayout } from '../faq-list-layout';
import { FaqNodeFetch } from '../faq-node-fetch';
import { FaqNodePage } from '../faq-node-page';

@Component({
  selector: 'faq-l2-page',
  imports: [FaqListLayout],
  providers: [FaqNodeFetch],
  template: `
    <faq-list-layout
      level="L2"
      [title]="title()"
      [nodes]="nodeFetch.hasCome() ? nodes() : []"
      [isLoading]="nodeFetch.isLoading()"
      [isNavigatedFromFAQSearch]="place.isNavigatedFromFAQSearch"
      [interactionId]="interactionId()"
    />
  `,
})
export class FaqL2Page extends FaqNodePage {
  protected readonly title = toSignal(this.adapter.faqL1HeaderText$);
  protected readonly nodes = toSignal(this.adapter.selectFaqL2SelfServe$);

  /**
   * The default covers a node without templates: the adapter is then given an empty list, not
   * undefined.
   */
  protected store({ name, templates = [] }: SupportNode): void {
    if (this.place.isNavigatedFromFAQSearch) this.adapter.setFaqSearchPageTitleText(name);
    this.adapter.setFaqListL2(templates);
    // Opened from the support home, it has no row's name to show.
    this.adapter.setFaqPageL1HeaderText(name);
  }
}
