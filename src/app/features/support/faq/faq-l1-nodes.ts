import { DestroyRef, Injectable, computed, inject, signal } from '@angular/core';
import { takeUntilDestroyed, toSignal } from '@angular/core/rxjs-interop';
import { type Subscription, take } from 'rxjs';
import { SupportPageAdapter } from '../support-page.adapter';
import { SupportPageService } from '../support-page.service';

/** The topics of a first level, for the two pages that show one. Each provides its own. */
@Injectable()
export class FaqL1Nodes {
  private readonly adapter = inject(SupportPageAdapter);
  private readonly destroyRef = inject(DestroyRef);
  private readonly supportPageService = inject(SupportPageService);
  private running?: Subscription;

  private readonly faqSelfServe = toSignal(this.adapter.selectFaqSelfServe$);
  private readonly hasCome = signal(false);
  readonly nodes = computed(() => (this.hasCome() ? (this.faqSelfServe()?.templates ?? []) : []));
  readonly interactionId = toSignal(this.adapter.selectInteractionId$);
  /** Until the first answer: a page that is returned to shows what it had. */
  readonly isLoading = signal(true);

  fetch(nodeId?: number): void {
    this.running?.unsubscribe();
    this.running = this.supportPageService
      .getFaqNode(this.interactionId() ?? '', nodeId)
      // A failure would be shown over the page that the customer has gone on to.
      .pipe(take(1), takeUntilDestroyed(this.destroyRef))
      .subscribe({
        next: (node) => {
          this.adapter.setFaqL1Nodes(node);
          this.hasCome.set(true);
          this.isLoading.set(false);
        },
        error: (error: unknown) => {
          this.isLoading.set(false);
          this.supportPageService.tellMissingNode(error, this.hasCome());
        },
      });
  }
}
