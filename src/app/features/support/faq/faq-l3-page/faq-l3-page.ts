import { Component, inject } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { ActivatedRoute } from '@angular/router';
import type { ViewWillEnter } from '@ionic/angular';
import { openingState } from '../../opening-state';
import { SupportPageAdapter } from '../../support-page.adapter';
import type { SupportNode } from '../../support.records';
import { FaqListLayout } from '../faq-list-layout';
import type { FaqNavigationState } from '../faq-navigation-state';
import { FaqNodeFetch } from '../faq-node-fetch';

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
export class FaqL3Page implements ViewWillEnter {
  private readonly adapter = inject(SupportPageAdapter);
  protected readonly nodeFetch = inject(FaqNodeFetch);
  private readonly place = openingState<FaqNavigationState>();
  private readonly id = Number(inject(ActivatedRoute).snapshot.paramMap.get('id'));

  protected readonly title = toSignal(this.adapter.selectFaqL2HeaderText$);
  protected readonly nodes = toSignal(this.adapter.selectFaqList$);
  protected readonly interactionId = toSignal(this.adapter.selectInteractionId$);

  ionViewWillEnter(): void {
    const { id, place } = this;
    this.nodeFetch.fetch({
      id,
      place,
      exitState: { faqName: place.faqName },
      store: (node) => this.store(node),
    });
  }

  private store({ name, parent_node_name = '', templates = [] }: SupportNode): void {
    this.adapter.setFaqById(templates);
    this.adapter.setFaqPageL1HeaderText(parent_node_name);
    this.adapter.setFaqPageL2HeaderText(name);
  }
}
