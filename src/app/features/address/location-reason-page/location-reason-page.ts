/*
 * Shows a title, a subtitle and a picture that come from the settings, over one button that leads
 * on to the address map. The fields are filled once, when the page is made, and the template reads
 * them from there. Making the page also reports the end of the launch time measure, and pressing
 * the button swaps this page for the map.
 */
import { Component, inject } from '@angular/core';
import { PERF_EVENT_NAMES } from '../../../core/analytics/perf-event-names';
import { SaClick } from '../../../core/analytics/sa-click';
import { StrellService } from '../../../core/analytics/strell.service';
import { SETTINGS_KEYS } from '../../../core/config/settings-keys';
import { SettingsService } from '../../../core/config/settings.service';
import { RouterService } from '../../../core/navigation/router.service';
import { Column } from '../../../core/ui/column';
import { VexaButton } from '../../../shared/button/vexa-button';
import { VexaImage } from '../../../shared/image/vexa-image';
import { VexaPageFooter } from '../../../shared/page-footer/vexa-page-footer';
import { VexaText } from '../../../shared/text/vexa-text';
import { ADDRESS_ANALYTICS } from '../constants/address-analytics';
import { AddressOrigin } from '../constants/address';

/** Says to a newcomer why the app wants to know where to deliver. */
@Component({
  selector: 'location-reason-page',
  imports: [SaClick, VexaButton, VexaImage, VexaPageFooter, VexaText],
  template: `
    <main class="screen">
      <header>
        <vexa-text type="h2" role="heading" aria-level="1">{{ reason.title }}</vexa-text>
        <vexa-text type="s1Regular">{{ reason.subtitle }}</vexa-text>
      </header>
      <vexa-image [src]="reason.imgPath" [imgWidth]="width()" [imgHeight]="height" />
      <vexa-page-footer saClick [saObjectName]="names.OBJECT_NAME" [saEventName]="names.EVENT_NAME">
        <vexa-button class="mainButton" text="Proceed" textType="bt2" (handleClick)="proceed()" />
      </vexa-page-footer>
    </main>
  `,
  styles: `
    .screen {
      bottom: 0;
      background: var(--vexa-color-surface);
    }
    header {
      display: grid;
      gap: var(--vexa-space-regular);
      padding: var(--vexa-space-extra-large) var(--vexa-space-medium);
    }
    vexa-image {
      flex: 1;
      min-height: 0;
      overflow: hidden;
    }
  `,
})
export class LocationReasonPage {
  private readonly routerService = inject(RouterService);

  /**
   * Must stay above `height`, as fields are filled in the order they are written and that one
   * reads from this. The setting has to be there when the page is made: there is no fallback.
   */
  protected readonly reason = inject(SettingsService).getSettingsValue(
    SETTINGS_KEYS.REASON_TO_COLLECT_LATLONG,
  );
  /**
   * The image gets a number even if the setting holds text: "240" becomes 240, and a text that is
   * no number becomes NaN.
   */
  protected readonly height = Number(this.reason.imgHeight);
  protected readonly width = inject(Column).width;
  protected readonly names = ADDRESS_ANALYTICS.CLICK.PROCEED_TO_COLLECT_USER_LATLONG;

  /**
   * Runs once for each page made, before its template is first drawn, and sends along the address
   * the customer came from.
   */
  constructor() {
    inject(StrellService).recordEnd(PERF_EVENT_NAMES.APP_LAUNCH_TIME, {
      referrerUrl: this.routerService.getPreviousUrl(),
    });
  }

  /**
   * With `replaceUrl` the map takes this page's place in the history, so going back from there
   * doesn't show the reason again. `from` tells the map page who sent the customer.
   */
  protected proceed(): void {
    void this.routerService.goToAddressMapCollectLatLngPage({
      queryParams: { from: AddressOrigin.GET_USER_LATLONG },
      replaceUrl: true,
    });
  }
}
