/*
 * Shows the nodes below a group: the inherited page fetches it, store() hands its parts to the
 * adapter, and the signals read back the list and the group's own name as heading.
 */
import { Component } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import type { SupportNode } from '../../support.records';
import { FaqListLayout } from '../faq-list-layout';
import type { FaqNavigationState } from '../faq-navigation-state';
import { FaqNodeFetch } from '../faq-node-fetch';
import { FaqNodePage } from '../faq-node-page';

@Component({
  selector: 'faq-l3-page',
  imports: [FaqListLayout],
  providers: [FaqNodeFetch],
  template: `
    <faq-list-layout
      level="L3"
      [title]="title()"
      [nodes]="nodeFetch.hasCome() ? nodes() : []"
      [isLoading]="nodeFetch.isLoading()"
      [interactionId]="interactionId()"
    />
  `,
})
export class FaqL3Page extends FaqNodePage {
  protected readonly title = toSignal(this.adapter.selectFaqL2HeaderText$);
  protected readonly nodes = toSignal(this.adapter.selectFaqList$);

  protected override exitState(): Partial<FaqNavigationState> {
    // Replaces the base's searchQuery: the exit-state page gets the name this page was opened
    // with.
    return { faqName: this.place.faqName };
  }

  protected store({ name, parent_node_name = '', templates = [] }: SupportNode): void {
    this.adapter.setFaqById(templates);
    // Both headings are written on each answer; a missing parent name is passed on as an empty
    // string.
    this.adapter.setFaqPageL1HeaderText(parent_node_name);
    this.adapter.setFaqPageL2HeaderText(name);
  }
}
