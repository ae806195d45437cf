import {
  Component,
  ElementRef,
  type OnDestroy,
  type OnInit,
  booleanAttribute,
  inject,
  input,
} from '@angular/core';
import type { Subscription } from 'rxjs';
import { SaClick } from '../../core/analytics/sa-click';
import { BACK_BUTTON_KEYS, BACK_BUTTON_PRIORITY } from '../../core/constants/back-button';
import { GlobalEventsService } from '../../core/navigation/global-events.service';
import { VexaIcon } from '../icon/vexa-icon';
import { BackAction } from './back-action';

/** The bar at the top of a page. While the page is in front it also takes the phone's back button. */
@Component({
  selector: 'vexa-page-header',
  imports: [SaClick, VexaIcon],
  template: `
    @if (showBack()) {
      <button
        type="button"
        class="iconButton"
        aria-label="Back"
        saClick
        saObjectName="back_button"
        saEventName="button_click"
        [saObjectValue]="saObjectValueBack()"
        [saAttributeList]="saAttributeList()"
        (click)="goBack()"
      >
        <vexa-icon name="arrow_left" />
      </button>
    }
    <div class="content"><ng-content /></div>
  `,
  styleUrl: './vexa-page-header.css',
  host: { '[class.floating]': '!withBackground()', '[class.withBack]': 'showBack()' },
})
export class VexaPageHeader extends BackAction implements OnInit, OnDestroy {
  private readonly globalEventsService = inject(GlobalEventsService);
  private readonly element = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
  private backButton?: Subscription;

  /** Without it only the arrow floats over the page. */
  readonly withBackground = input(true, { transform: booleanAttribute });
  readonly showBack = input(true, { transform: booleanAttribute });
  readonly saObjectValueBack = input<string | null>();
  readonly saAttributeList = input<readonly string[] | null>();

  ngOnInit(): void {
    this.backButton = this.globalEventsService.addBackButtonEvent(
      BACK_BUTTON_KEYS.PAGE_HEADER,
      () => this.goBack(),
      BACK_BUTTON_PRIORITY.PRIORITY_2000,
      this.element,
    );
  }

  ngOnDestroy(): void {
    this.globalEventsService.removeBackButtonEvent(BACK_BUTTON_KEYS.PAGE_HEADER, this.backButton);
  }
}
