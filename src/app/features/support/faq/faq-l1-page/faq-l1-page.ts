/*
 * Shows the nodes below the one whose id is in the route, fetching them again on each entry and
 * handing the resulting signals to the shared list layout.
 */
import { Component, inject } from '@angular/core';
import { ActivatedRoute } from '@angular/router';
import type { ViewWillEnter } from '@ionic/angular';
import { SUPPORT_TEXTS } from '../../constants/support';
import { FaqL1Nodes } from '../faq-l1-nodes';
import { FaqListLayout } from '../faq-list-layout';

@Component({
  selector: 'faq-l1-page',
  imports: [FaqListLayout],
  providers: [FaqL1Nodes],
  template: `
    <faq-list-layout
      level="L1"
      [title]="title"
      [nodes]="l1.nodes()"
      [isLoading]="l1.isLoading()"
      [interactionId]="l1.interactionId()"
    />
  `,
})
export class FaqL1Page implements ViewWillEnter {
  protected readonly l1 = inject(FaqL1Nodes);
  protected readonly title = SUPPORT_TEXTS.FAQ_TITLE;
  /**
   * Read once from the snapshot; a route without an id gives Number(null), which is 0.
   */
  private readonly id = Number(inject(ActivatedRoute).snapshot.paramMap.get('id'));

  ionViewWillEnter(): void {
    this.l1.fetch(this.id);
  }
}
