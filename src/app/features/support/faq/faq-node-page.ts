/*
 * Base for the pages that show one node: it reads the id from the route, has the page's own
 * fetcher load the node on each entry, and leaves it to the subclass to store the answer.
 * Subclasses may use the adapter in their field initializers, since the fields here are set first.
 */
import { Directive, inject } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { ActivatedRoute } from '@angular/router';
import type { ViewWillEnter } from '@ionic/angular';
import { openingState } from '../opening-state';
import { SupportPageAdapter } from '../support-page.adapter';
import type { SupportNode } from '../support.records';
import type { FaqNavigationState } from './faq-navigation-state';
import { FaqNodeFetch } from './faq-node-fetch';

/** The page of the node in its address, whatever it shows of it. Each provides its `FaqNodeFetch`. */
@Directive()
export abstract class FaqNodePage implements ViewWillEnter {
  protected readonly adapter = inject(SupportPageAdapter);
  protected readonly nodeFetch = inject(FaqNodeFetch);
  protected readonly place = openingState<FaqNavigationState>();
  private readonly params = inject(ActivatedRoute).snapshot.paramMap;
  /**
   * A route without an id gives 0.
   */
  protected readonly id = Number(this.params.get('id'));
  protected readonly interactionId = toSignal(this.adapter.selectInteractionId$);

  ionViewWillEnter(): void {
    // Ionic keeps pages alive in its stack, so this also runs on coming back and refreshes the
    // node.
    this.nodeFetch.fetch({
      id: this.id,
      couponCode: this.params.get('couponCode') ?? '',
      place: this.place,
      exitState: this.exitState(),
      store: (node) => this.store(node),
    });
  }

  protected exitState(): Partial<FaqNavigationState> {
    return { searchQuery: this.place.searchQuery };
  }

  /**
   * Called only for nodes that stay on this page, not for those that lead to a form, and before
   * hasCome turns true.
   */
  protected abstract store(node: SupportNode): void;
}
