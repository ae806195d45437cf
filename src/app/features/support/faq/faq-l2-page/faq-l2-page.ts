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
export class FaqL2Page implements ViewWillEnter {
  private readonly adapter = inject(SupportPageAdapter);
  protected readonly nodeFetch = inject(FaqNodeFetch);
  protected readonly place = openingState<FaqNavigationState>();
  private readonly id = Number(inject(ActivatedRoute).snapshot.paramMap.get('id'));

  protected readonly title = toSignal(this.adapter.faqL1HeaderText$);
  protected readonly nodes = toSignal(this.adapter.selectFaqL2SelfServe$);
  protected readonly interactionId = toSignal(this.adapter.selectInteractionId$);

  ionViewWillEnter(): void {
    const { id, place } = this;
    this.nodeFetch.fetch({
      id,
      place,
      exitState: { searchQuery: place.searchQuery },
      store: (node) => this.store(node),
    });
  }

  private store({ name, templates = [] }: SupportNode): void {
    if (this.place.isNavigatedFromFAQSearch) this.adapter.setFaqSearchPageTitleText(name);
    this.adapter.setFaqListL2(templates);
    // Opened from the support home, it has no row's name to show.
    this.adapter.setFaqPageL1HeaderText(name);
  }
}
