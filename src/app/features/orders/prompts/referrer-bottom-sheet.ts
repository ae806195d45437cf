/*
 * Renders the invitation to refer friends from content that the parent passes in. It holds no
 * state and neither closes nor navigates itself: the cross and the main button are reported
 * through outputs, and the parent acts on them. Impression and clicks carry the same object name
 * for analytics and differ in object value or event name.
 */
import { Component, input, output } from '@angular/core';
import { SaClick } from '../../../core/analytics/sa-click';
import { SaImpression } from '../../../core/analytics/sa-impression';
import type { NavigationTarget } from '../../../core/navigation/navigation-target';
import { VexaButton } from '../../../shared/button/vexa-button';
import { VexaTextHighlight } from '../../../shared/highlight/vexa-text-highlight';
import { VexaIcon } from '../../../shared/icon/vexa-icon';
import { VexaImage } from '../../../shared/image/vexa-image';
import { VexaText } from '../../../shared/text/vexa-text';

/** What the server wants to say to who may invite friends. */
export interface ReferralNudge {
  /**
   * Each part is optional, so the template has to cope with any of them missing.
   */
  imageUrl?: string;
  heading?: string;
  /**
   * Without it the whole highlighted line is left out; without textType alone the line falls back
   * to 'b2Regular'.
   */
  subHeading?: {
    text?: string;
    textType?: string;
    textColor?: string;
    highlightedText?: string;
    /**
     * The template hands this to an input spelled highLightedTextColor, with a capital L; the two
     * names have to be kept apart.
     */
    highlightedTextColor?: string;
  };
  /**
   * One target serves twice: its label is the text of the main button, and the target itself is
   * what a click on that button emits.
   */
  ctaInfo?: { target?: NavigationTarget };
}

@Component({
  selector: 'referrer-bottom-sheet',
  imports: [SaClick, SaImpression, VexaButton, VexaIcon, VexaImage, VexaText, VexaTextHighlight],
  template: `
    @if (referrerModalContent(); as content) {
      <div
        saImpression
        saObjectName="active_orders"
        saObjectValue="start_inviting"
        saEventName="modal_view"
      >
        <vexa-image [src]="content.imageUrl" aspectRatio="16:9" />
      </div>
      <button
        type="button"
        class="iconButton"
        aria-label="Close"
        saClick
        saObjectName="active_orders"
        saObjectValue="close_invite_popup"
        saEventName="button_click"
        (click)="handleCloseClick.emit()"
      >
        <vexa-icon name="cross" />
      </button>
      <vexa-text type="h3Black" role="heading" aria-level="2">{{ content.heading }}</vexa-text>
      @if (content.subHeading; as line) {
        <vexa-text-highlight
          [type]="line.textType ?? 'b2Regular'"
          [text]="line.text"
          [textColor]="line.textColor"
          [highlightedText]="line.highlightedText"
          [highLightedTextColor]="line.highlightedTextColor"
        />
      }
      <vexa-button
        class="mainButton"
        textType="bt2"
        icon="VEXA_ICON_FORWARD_ARROW_IN_CIRCLE"
        iconPosition="right"
        [text]="content.ctaInfo?.target?.label"
        saObjectName="active_orders"
        saObjectValue="start_inviting"
        saEventName="button_click"
        (handleClick)="handlePrimaryCTAClick.emit(content.ctaInfo?.target)"
      />
    }
  `,
  styles: `
    :host {
      --vexa-image-border-radius: var(--vexa-border-radius-medium);

      position: relative;
      display: grid;
      gap: var(--vexa-space-small);
      padding: 0 var(--vexa-space-medium) var(--vexa-space-medium);
      text-align: center;
    }
    .iconButton {
      position: absolute;
      top: 0;
      right: var(--vexa-space-medium);
    }
    .iconButton vexa-icon {
      padding: 8px;
      border-radius: 50%;
      background: var(--vexa-color-surface);
    }
    .mainButton {
      margin-top: var(--vexa-space-small);
    }
  `,
})
export class ReferrerBottomSheet {
  /**
   * Null or undefined renders nothing at all, not even the close button.
   */
  readonly referrerModalContent = input<ReferralNudge | null>();
  readonly handleCloseClick = output<void>();
  /**
   * Emits undefined when the content names no target, so a listener must accept that.
   */
  readonly handlePrimaryCTAClick = output<NavigationTarget | undefined>();
}
