import { Injectable, computed, inject, signal } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { TOAST_TEXTS } from '../../../core/constants/toast-texts';
import { ToastService } from '../../../core/ui/toast.service';
import { SupportPageAdapter } from '../support-page.adapter';
import { SupportPageService } from '../support-page.service';

/** The topics of a first level, for the two pages that show one. Each provides its own. */
@Injectable()
export class FaqL1Nodes {
  private readonly adapter = inject(SupportPageAdapter);
  private readonly supportPageService = inject(SupportPageService);
  private readonly toastService = inject(ToastService);

  private readonly faqSelfServe = toSignal(this.adapter.selectFaqSelfServe$);
  private readonly hasCome = signal(false);
  readonly nodes = computed(() => (this.hasCome() ? (this.faqSelfServe()?.templates ?? []) : []));
  readonly interactionId = toSignal(this.adapter.selectInteractionId$);
  /** Until the first answer: a page that is returned to shows what it had. */
  readonly isLoading = signal(true);

  async fetch(nodeId?: number): Promise<void> {
    const hasCome = await this.supportPageService.getFaqNodesById(
      this.interactionId() ?? '',
      nodeId ?? 0,
    );
    if (hasCome) this.hasCome.set(true);
    else void this.toastService.present(TOAST_TEXTS.SOME_THING_WENT_WRONG);
    this.isLoading.set(false);
  }
}
