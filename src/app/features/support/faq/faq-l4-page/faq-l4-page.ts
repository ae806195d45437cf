/*
 * Shows a single answer: the inherited page fetches the node, store() keeps it whole in the
 * adapter, and the layout gets it back once this page's own fetch has come in.
 */
import { Component } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import type { SupportNode } from '../../support.records';
import { FaqNodeFetch } from '../faq-node-fetch';
import { FaqNodePage } from '../faq-node-page';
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
export class FaqL4Page extends FaqNodePage {
  protected readonly pageTitle = toSignal(this.adapter.selectFaqL2HeaderText$);
  protected readonly faqData = toSignal(this.adapter.selectFaqL4SelfServe$);
  protected readonly interactionSource = toSignal(this.adapter.selectInteractionSource$);

  protected store(node: SupportNode): void {
    this.adapter.setFaqListL4(node);
    // Without a parent name the heading stays as it was, usually the one set by the row tapped on
    // the page before.
    if (node.parent_node_name) this.adapter.setFaqPageL2HeaderText(node.parent_node_name);
  }
}
