import { Component, booleanAttribute, input } from '@angular/core';
import { SaClick } from '../../core/analytics/sa-click';
import { SaImpression } from '../../core/analytics/sa-impression';
import { VexaIcon } from '../icon/vexa-icon';
import { VexaText } from '../text/vexa-text';
import { BackAction } from './back-action';

/** Back arrow, one-line title and a slot on the right; it keeps its place while it is hidden. */
@Component({
  selector: 'page-header',
  imports: [SaClick, SaImpression, VexaIcon, VexaText],
  template: `
    <div
      class="row"
      saImpression
      saObjectName="page_header"
      saEventName="page_header"
      [saObjectValue]="title()"
      [class.hidden]="!showHeader()"
    >
      <button
        type="button"
        class="iconButton"
        aria-label="Back"
        saClick
        saObjectName="back_button"
        saEventName="button_click"
        (click)="goBack()"
      >
        <vexa-icon name="ARROW_LEFT" />
      </button>
      @if (title()) {
        <vexa-text type="b1Bold" role="heading" aria-level="1" truncate>{{ title() }}</vexa-text>
      }
      <ng-content select="div.rightHeader" />
    </div>
  `,
  styleUrl: './page-header.css',
})
export class PageHeader extends BackAction {
  readonly showHeader = input(false, { transform: booleanAttribute });
  readonly title = input<string | null>();
}
