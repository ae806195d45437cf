/*
 * Draws the wallet's heading and, when a subtitle is given, a dashed-underlined button whose tap
 * is passed on to the parent. The title block reports an impression with the title as its value,
 * the button a click with the amount turned into text. Content marked with the class rightHeader
 * is projected after them. While showHeader is false the header is invisible but keeps its place
 * in the layout.
 */
import { Component, booleanAttribute, input, output } from '@angular/core';
import { SaClick } from '../../../core/analytics/sa-click';
import { SaImpression } from '../../../core/analytics/sa-impression';
import { VexaPageHeader } from '../../../shared/page-header/vexa-page-header';
import { VexaText } from '../../../shared/text/vexa-text';

/** The wallet's title, with the sum that the cart needs under it. */
@Component({
  selector: 'wallet-page-header',
  imports: [SaClick, SaImpression, VexaPageHeader, VexaText],
  template: `
    <vexa-page-header [class.hidden]="!showHeader()">
      <div
        class="titles"
        saImpression
        saObjectName="page_header"
        saEventName="page_header"
        [saObjectValue]="title()"
      >
        <vexa-text type="b1Bold" role="heading" aria-level="1" truncate>{{ title() }}</vexa-text>
        @if (subTitle()) {
          <button
            type="button"
            class="b3Regular"
            saClick
            saObjectName="cart_total"
            saEventName="cart_total_click"
            [saObjectValue]="cartAmountToAdd() + ''"
            (click)="handleSubtitleClick.emit()"
          >
            {{ subTitle() }}
          </button>
        }
      </div>
      <ng-content select=".rightHeader" />
    </vexa-page-header>
  `,
  styles: `
    :host {
      display: contents;
    }
    .hidden {
      visibility: hidden;
    }
    .titles {
      min-width: 0;
    }
    button {
      position: relative;
      border-bottom: 1px dashed currentcolor;
      color: var(--vexa-color-text-secondary);
    }
    button::after {
      position: absolute;
      inset: -14px -8px -10px;
      content: '';
    }
  `,
})
export class WalletPageHeader {
  /**
   * Hidden until the parent says otherwise; the transform lets a bare showHeader attribute count
   * as true.
   */
  readonly showHeader = input(false, { transform: booleanAttribute });
  readonly title = input<string>();
  readonly subTitle = input<string>();
  readonly cartAmountToAdd = input<number>();
  /**
   * Fires from the subtitle button alone, so without a subtitle it cannot fire.
   */
  readonly handleSubtitleClick = output<void>();
}
