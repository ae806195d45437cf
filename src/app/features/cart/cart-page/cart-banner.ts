/*
 * Shows a title and lines of text in a box that reports its own impression. One flag, oosError,
 * switches the look, the text styles and the reported object together, so the two kinds of banner
 * can't be mixed up. The parent supplies the texts; the cart service adds the SKUs to the report.
 */
import { Component, booleanAttribute, computed, inject, input } from '@angular/core';
import { SaImpression } from '../../../core/analytics/sa-impression';
import { VexaText } from '../../../shared/text/vexa-text';
import { CART_ANALYTICS_EVENTS, CART_ANALYTICS_OBJECTS } from '../cart-analytics';
import { CartService } from '../cart.service';
import { CartEvents } from './cart-events';

const { CART_DATE_CHANGE, CART_OOS_BANNER } = CART_ANALYTICS_OBJECTS.IMPRESSION;

/** What happened to the cart since the customer filled it. */
@Component({
  selector: 'cart-banner',
  imports: [SaImpression, VexaText],
  template: `
    <div
      class="box"
      role="status"
      [class.error]="oosError()"
      saImpression
      [saEventName]="eventName"
      [saObjectName]="saObjectName()"
      [saObjectValue]="title()"
      [saAttributeList]="getBannerImpressionAttributes()"
    >
      @if (title()) {
        <vexa-text [type]="oosError() ? 'b3Medium' : 'b1Bold'">{{ title() }}</vexa-text>
      }
      @for (line of subTitle(); track line) {
        <vexa-text [type]="oosError() ? 'b3Medium' : 'b2Regular'">{{ line }}</vexa-text>
      }
    </div>
  `,
  styles: `
    .box {
      display: grid;
      gap: var(--vexa-space-tiny);
      padding: var(--vexa-space-regular) var(--vexa-space-medium);
      border-radius: var(--vexa-border-radius-medium);
      background: var(--vexa-color-surface);
    }
    .error {
      --vexa-text-color: var(--vexa-color-negative);

      border: 1px solid var(--vexa-color-negative);
      background: var(--vexa-color-warning-tint);
    }
  `,
})
export class CartBanner {
  private readonly cartService = inject(CartService);
  private readonly cartEvents = inject(CartEvents);

  readonly oosError = input(false, { transform: booleanAttribute });
  /**
   * Without a title its element is left out, while the lines below it still show.
   */
  readonly title = input<string | null>();
  readonly subTitle = input<readonly string[] | null>();

  /**
   * Shared by both kinds of banner; the object name is what tells them apart in the reports.
   */
  protected readonly eventName = CART_ANALYTICS_EVENTS.IMPRESSION.BANNER;
  protected readonly saObjectName = computed(() =>
    this.oosError() ? CART_OOS_BANNER : CART_DATE_CHANGE,
  );

  /**
   * The template calls this whenever it is checked, so it must stay free of side effects. The list
   * holds a single text, with the banner's words and the cart's SKUs together.
   */
  protected getBannerImpressionAttributes(): string[] {
    return [
      this.cartEvents.attributes({
        title_text: this.title(),
        body_text: this.subTitle(),
        ...this.cartService.getSkuInstrumentation(),
      }),
    ];
  }
}
