import { Injectable, computed, inject, signal } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { firstValueFrom } from 'rxjs';
import { SupportPageAdapter } from '../support-page.adapter';
import { SupportPageService } from '../support-page.service';

/** The topics of a first level, for the two pages that show one. Each provides its own. */
@Injectable()
export class FaqL1Nodes {
  private readonly adapter = inject(SupportPageAdapter);
  private readonly supportPageService = inject(SupportPageService);

  private readonly faqSelfServe = toSignal(this.adapter.selectFaqSelfServe$);
  private readonly hasCome = signal(false);
  readonly nodes = computed(() => (this.hasCome() ? (this.faqSelfServe()?.templates ?? []) : []));
  readonly interactionId = toSignal(this.adapter.selectInteractionId$);
  /** Until the first answer: a page that is returned to shows what it had. */
  readonly isLoading = signal(true);

  async fetch(nodeId?: number): Promise<void> {
    try {
      const node$ = this.supportPageService.getFaqNode(this.interactionId() ?? '', nodeId);
      this.adapter.setFaqL1Nodes(await firstValueFrom(node$));
      this.hasCome.set(true);
    } catch (error) {
      this.supportPageService.tellMissingNode(error, this.hasCome());
    }
    this.isLoading.set(false);
  }
}
