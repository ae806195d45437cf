/*
 * Draws a centred picture, title and subtitle for when there are no orders, with a button below if
 * there is somewhere to go. All content comes in through inputs, and a click hands the target to
 * the router service. The button's impression and click events share one object name.
 */
import { Component, inject, input } from '@angular/core';
import { SaImpression } from '../../../core/analytics/sa-impression';
import type { NavigationTarget } from '../../../core/navigation/navigation-target';
import { RouterService } from '../../../core/navigation/router.service';
import { VexaButton } from '../../../shared/button/vexa-button';
import { VexaImage } from '../../../shared/image/vexa-image';
import { VexaText } from '../../../shared/text/vexa-text';
import { NO_ORDERS_IMAGE_SIZE } from '../constants/orders';

@Component({
  selector: 'orders-null-state',
  imports: [SaImpression, VexaButton, VexaImage, VexaText],
  template: `
    <vexa-image [src]="imageSrc()" [imgWidth]="size.width" [imgHeight]="size.height" />
    <vexa-text type="h4Black" role="heading" aria-level="2">{{ title() }}</vexa-text>
    <vexa-text class="subtitle" type="b2Regular">{{ subtitle() }}</vexa-text>
    @if (ctaInfo()?.target; as target) {
      <div
        saImpression
        saObjectName="orders_explore_button"
        saEventName="orders_explore_button_impression"
      >
        <vexa-button
          textType="bt2"
          icon="VEXA_ICON_FORWARD_ARROW_IN_CIRCLE"
          iconPosition="right"
          [text]="target.label"
          saObjectName="orders_explore_button"
          saEventName="orders_explore_button_click"
          (handleClick)="routerService.navigateToTarget(target)"
        />
      </div>
    }
  `,
  styles: `
    :host {
      display: grid;
      gap: var(--vexa-space-small);
      justify-items: center;
      padding: var(--vexa-space-extra-large) var(--vexa-space-large);
      text-align: center;
    }
    .subtitle {
      --vexa-text-color: var(--vexa-color-text-muted);
    }
    div {
      --vexa-button-height: 48px;

      margin-top: var(--vexa-space-medium);
    }
  `,
})
export class OrdersNullState {
  protected readonly routerService = inject(RouterService);

  /**
   * This and the two texts accept undefined, so the optional fields of a `NoOrdersTemplate` can be
   * bound as they are.
   */
  readonly imageSrc = input<string | null>();
  readonly title = input<string | null>();
  readonly subtitle = input<string | null>();
  /**
   * Without a `target` the whole `div` is left out, and with it the impression directive, so no
   * button impression can be reported for a button that isn't there.
   */
  readonly ctaInfo = input<{ target?: NavigationTarget } | null>();

  /**
   * One fixed size for whatever picture comes in.
   */
  protected readonly size = NO_ORDERS_IMAGE_SIZE;
}
