/*
 * Draws the header's search button and, while `showGiftIcon` is true, a gift button before it.
 * Both only report a click to the parent, which decides what happens next; the analytics
 * directives on the same buttons take their event names from the template or from
 * `WIDGET_ANALYTICS`.
 */
import { Component, input, output } from '@angular/core';
import { SaClick } from '../../../core/analytics/sa-click';
import { SaImpression } from '../../../core/analytics/sa-impression';
import { GIFT_PICTURE } from '../../../core/constants/media-assets';
import { VexaIcon } from '../../../shared/icon/vexa-icon';
import { VexaImage } from '../../../shared/image/vexa-image';
import { WIDGET_ANALYTICS } from '../../widgets/widget-analytics';

/**
 * The buttons hold nothing but a picture or an icon, so `aria-label` is their only name for a
 * screen reader. The gift button also carries an impression event, the search button a click event
 * alone.
 */
@Component({
  selector: 'home-header-search-and-gift',
  imports: [SaClick, SaImpression, VexaIcon, VexaImage],
  template: `
    @if (showGiftIcon()) {
      <button
        type="button"
        aria-label="Claim your gift"
        saClick
        saImpression
        saObjectName="home_gift_icon"
        saEventName="home_gift_icon_view"
        saClickEventName="home_gift_icon_click"
        (click)="giftIconClicked.emit()"
      >
        <vexa-image [src]="giftIcon" [imgWidth]="32" [imgHeight]="32" />
      </button>
    }
    <button
      type="button"
      class="search"
      aria-label="Search"
      saClick
      [saObjectName]="searchClick.OBJECT_NAME"
      [saEventName]="searchClick.EVENT_NAME"
      (click)="searchClicked.emit()"
    >
      <vexa-icon name="SEARCH" />
    </button>
  `,
  styles: `
    :host {
      display: flex;
      gap: var(--vexa-space-small);
    }

    button {
      display: grid;
      place-items: center;
      width: var(--vexa-touch-target);
      height: var(--vexa-touch-target);
      padding: 0;
      border: 0;
      border-radius: var(--vexa-border-radius-medium);
      background: none;
      color: inherit;
    }

    .search {
      background: var(--vexa-color-sunken);
    }

    vexa-icon {
      --vexa-icon-font-size: 20px;
    }
  `,
})
export class HomeHeaderSearchAndGift {
  /**
   * Undefined is accepted and hides the gift, as a signal made from an observable holds undefined
   * until its first value.
   */
  readonly showGiftIcon = input<boolean | undefined>(false);
  readonly searchClicked = output<void>();
  readonly giftIconClicked = output<void>();

  protected readonly giftIcon = GIFT_PICTURE;
  protected readonly searchClick = WIDGET_ANALYTICS.CLICK.HEADER_SEARCH_BUTTON;
}
