/*
 * Shows a referrer's progress as a row of vouchers on a partly filled line, with a sentence that
 * counts the claims. Line and sentence come from separate optional parts of the referrer info, so
 * either can appear without the other. The line starts empty and fills when the customer has had a
 * moment to look; the tooltip opens at the same time.
 */
import { Component, computed, inject, input, signal, viewChild } from '@angular/core';
import { SETTINGS_KEYS } from '../../../core/config/settings-keys';
import { SettingsService } from '../../../core/config/settings.service';
import { whileInFront } from '../../../core/ui/while-in-front';
import { VexaIcon } from '../../../shared/icon/vexa-icon';
import { VexaImage } from '../../../shared/image/vexa-image';
import { VexaText } from '../../../shared/text/vexa-text';
import { AppTooltipDirective } from '../../../shared/tooltip/app-tooltip.directive';
import type { ReferrerInfo } from '../refer.records';

const READING_TIME_MS = 1000;
/**
 * The share of the line's width between one claim and the next.
 */
const PERCENT_PER_CLAIM = 20;

/** How many of the customer's vouchers friends have taken: a line that fills, and the count. */
@Component({
  selector: 'claim-status',
  imports: [AppTooltipDirective, VexaIcon, VexaImage, VexaText],
  template: `
    @if (vouchers().length) {
      <div class="line">
        <span class="filled" [style.width]="filledWidth()"></span>
        @for (voucher of vouchers(); track $index) {
          <vexa-image [src]="voucher.imageUrl" [imgWidth]="52" [imgHeight]="52" />
        }
      </div>
    }
    @if (claimStatusTitle()) {
      <div class="title">
        <vexa-text type="b2Medium">{{ claimStatusTitle() }}</vexa-text>
        @if (hasInfo()) {
          <button
            type="button"
            class="iconButton"
            aria-label="When are the gifts unlocked?"
            tooltipPosition="bottom"
            toolTipType="referrer_landing"
            shouldHideIcon
            shouldHideClose
            [appTooltip]="tooltipTitle"
            [shouldShowToolTip]="false"
            (click)="tooltip()?.showTooltip()"
          >
            <vexa-icon name="INFO_FILLED" />
          </button>
        }
      </div>
    }
  `,
  styleUrl: './claim-status.css',
})
export class ClaimStatus {
  readonly referrerInfo = input.required<ReferrerInfo>();
  /** Pixels that the line is longer than the claims make it. */
  readonly lead = input(10);
  readonly hasInfo = input(true);

  /**
   * Undefined while the info button isn't rendered, that is without a title or with hasInfo off;
   * hence the optional calls.
   */
  protected readonly tooltip = viewChild(AppTooltipDirective);
  /**
   * Read once at creation, and undefined if the settings have no entry for this page.
   */
  protected readonly tooltipTitle = inject(SettingsService).getSettingsValue(
    SETTINGS_KEYS.SHARE_ONBOARDING_TOOLTIP_CONFIG,
  )?.['referrer_landing']?.title;

  protected readonly vouchers = computed(() => this.referrerInfo().claimStatus ?? []);
  /**
   * Never goes back to false, so the line stays filled when the customer returns to the page.
   */
  private readonly isRead = signal(false);
  protected readonly filledWidth = computed(() => {
    const claimed = this.isRead() ? this.vouchers().filter(({ isClaimed }) => isClaimed).length : 0;
    // The first claim adds only the lead: with a lead of 10, one claim gives 10px and three give
    // 10px + 40%. No claim gives 10px - 20%, which max() keeps from going below zero.
    return `max(0px, calc(${this.lead()}px + ${(claimed - 1) * PERCENT_PER_CLAIM}%))`;
  });
  protected readonly claimStatusTitle = computed(() => {
    const counts = this.referrerInfo().referralCountInfo;
    // The empty title also takes away the info button.
    if (!counts) return '';
    const { claimedReferrals: claimed, totalAllowedReferrals: total } = counts;
    // The number claimed decides the word, not the total: 1/5 voucher, 2/5 vouchers, and 0/5
    // voucher.
    const vouchers = claimed > 1 ? 'vouchers' : 'voucher';
    return `${claimed}/${total} ${vouchers} claimed by your friends!`;
  });

  constructor() {
    whileInFront(() => {
      const wait = setTimeout(() => {
        this.isRead.set(true);
        if (this.vouchers().length) this.tooltip()?.showTooltip();
      }, READING_TIME_MS);
      return () => {
        // The timer is cleared as well as the tooltip hidden, or it could still open on a page no
        // longer in front.
        clearTimeout(wait);
        this.tooltip()?.hideTooltip();
      };
    });
  }
}
