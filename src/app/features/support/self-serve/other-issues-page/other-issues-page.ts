/*
 * Shows the first level of help topics under the node that the page was opened for. The node is
 * read once, while the page is built, and fetched anew on each entry, with the result reaching the
 * list through the shared FaqL1Nodes instance.
 */
import { Component, inject } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import type { ViewWillEnter } from '@ionic/angular';
import { SUPPORT_TEXTS } from '../../constants/support';
import { FaqL1Nodes } from '../../faq/faq-l1-nodes';
import { FaqListLayout } from '../../faq/faq-list-layout';
import { SupportPageAdapter } from '../../support-page.adapter';
import { openingTopic } from '../opening-topic';

/** Help with an order beyond what a complaint can say. */
@Component({
  selector: 'other-issues-page',
  imports: [FaqListLayout],
  providers: [FaqL1Nodes],
  template: `
    <faq-list-layout
      level="L1"
      [title]="title() || texts.FAQ_TITLE"
      [nodes]="l1.nodes()"
      [isLoading]="l1.isLoading()"
      [interactionId]="l1.interactionId()"
    />
  `,
})
export class OtherIssuesPage implements ViewWillEnter {
  protected readonly l1 = inject(FaqL1Nodes);
  protected readonly texts = SUPPORT_TEXTS;
  private readonly adapter = inject(SupportPageAdapter);
  private readonly id = openingTopic();
  /**
   * Uses `id`, so it must stay below that field. Without a topic, node 0 is asked for, and an
   * empty title falls back to the general one.
   */
  protected readonly title = toSignal(this.adapter.getRootNodeTitle(this.id ?? 0));

  ionViewWillEnter(): void {
    this.adapter.setParentNodeId(this.id);
    this.l1.fetch(this.id);
  }
}
