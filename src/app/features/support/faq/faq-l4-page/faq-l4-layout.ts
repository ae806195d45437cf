/*
 * Lays out one answer with its heading, its loading state and a thumbs rating. The data comes in
 * through inputs from the page around it, and this class holds no more than the chosen thumb. A
 * tap marks the thumb, logs the rating with the ids from the inputs, and shows a toast.
 */
import { Component, booleanAttribute, inject, input, signal } from '@angular/core';
import { take } from 'rxjs';
import { TOAST_TEXTS } from '../../../../core/constants/toast-texts';
import { ToastService } from '../../../../core/ui/toast.service';
import { VexaIcon } from '../../../../shared/icon/vexa-icon';
import { VexaLoader } from '../../../../shared/loader/vexa-loader';
import { PageHeader } from '../../../../shared/page-header/page-header';
import { VexaText } from '../../../../shared/text/vexa-text';
import { SUPPORT_TEXTS } from '../../constants/support';
import { SupportPageService } from '../../support-page.service';
import type { SupportNode } from '../../support.records';
import { VexaSupportFaqTemplate } from './vexa-support-faq-template';

type Direction = 'up' | 'down';

@Component({
  selector: 'faq-l4-layout',
  imports: [PageHeader, VexaIcon, VexaLoader, VexaSupportFaqTemplate, VexaText],
  templateUrl: './faq-l4-layout.html',
  styleUrl: './faq-l4-layout.css',
})
export class FaqL4Layout {
  private readonly supportPageService = inject(SupportPageService);
  private readonly toastService = inject(ToastService);

  readonly faqId = input(0);
  readonly isFaqLoading = input(false, { transform: booleanAttribute });
  readonly pageTitle = input<string>();
  readonly faqData = input<SupportNode>();
  readonly interactionId = input<string>();
  readonly interactionSource = input<string>();

  /**
   * Undefined until the first tap; a later tap replaces the earlier choice.
   */
  protected readonly selectedThumb = signal<Direction | undefined>(undefined);

  protected toggleThumbs(direction: Direction): void {
    // The mark and the toast don't wait for the log request, so the customer sees both at once
    // however slow the server is.
    this.selectedThumb.set(direction);
    this.captureSelfServeLogInfo(direction);
    const { L4_THUMBS_DOWN, L4_THUMBS_UP } = TOAST_TEXTS.SUPPORT;
    void this.toastService.present(direction === 'up' ? L4_THUMBS_UP : L4_THUMBS_DOWN);
  }

  private captureSelfServeLogInfo(direction: Direction): void {
    // The log is written on subscribing, with ids that aren't set sent as empty strings.
    this.supportPageService
      .captureSelfServeLogInfo(
        this.interactionId() ?? '',
        this.interactionSource() ?? '',
        this.faqId(),
        SUPPORT_TEXTS.FAQ_RATING,
        direction,
        true,
      )
      .pipe(take(1))
      .subscribe();
  }
}
