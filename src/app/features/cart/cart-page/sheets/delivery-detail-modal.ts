/*
 * Explains how a delivery goes, with a title, a picture, optional notes and a button to close. The
 * content comes from textConfig, and each part has its own fallback, so the modal can be drawn
 * before or without a config. The button reports its click through its sa inputs and emits the
 * close event; hiding the modal is up to the parent.
 */
import { Component, computed, inject, input, output } from '@angular/core';
import { IMAGE_CDN_BASE_URL } from '../../../../core/constants/images';
import { VexaButton } from '../../../../shared/button/vexa-button';
import { VexaText } from '../../../../shared/text/vexa-text';
import type { DeliveryInfoSheet } from '../../cart-meta.records';
import { CartEvents } from '../cart-events';
import { isSafeAddress } from './web-address';

/**
 * No slash is added after the base address, so the constant has to end in one.
 */
const DEFAULT_IMAGE = `${IMAGE_CDN_BASE_URL}prod/media/assets/images/delivery-time-modal.avif`;

/** How the delivery of the chosen slot goes. */
@Component({
  selector: 'delivery-detail-modal',
  imports: [VexaButton, VexaText],
  template: `
    <vexa-text type="h4Black" role="heading" aria-level="2">
      {{ textConfig()?.title || 'Know more about our delivery' }}
    </vexa-text>
    <div class="frame"><img [src]="imgUrl()" alt="" /></div>
    @if (textConfig()?.notes?.length) {
      <ul>
        @for (note of textConfig()?.notes; track $index) {
          <li class="b2Regular">{{ note }}</li>
        }
      </ul>
    }
    <vexa-button
      class="mainButton"
      text="Got it!"
      textType="bt2"
      saEventName="button_click"
      saObjectName="delivery_timeline_component_confirm"
      saObjectValue="Got it!"
      [saAttributeList]="getDeliveryTimelineImpressionAttributes()"
      (handleClick)="handleDeliveryDetailModalClose.emit()"
    />
  `,
  styles: `
    :host {
      display: grid;
      gap: var(--vexa-space-medium);
      padding: 0 var(--vexa-space-medium) var(--vexa-space-medium);
    }
    .frame {
      display: grid;
      height: 200px;
      overflow: hidden;
      border: 1px solid var(--vexa-color-border);
      border-radius: var(--vexa-border-radius-medium);
    }
    img {
      width: 100%;
      height: 100%;
      object-fit: contain;
    }
    ul {
      display: grid;
      gap: var(--vexa-space-small);
      margin: 0;
      padding-left: var(--vexa-space-medium);
    }
  `,
})
export class DeliveryDetailModal {
  private readonly cartEvents = inject(CartEvents);

  /**
   * Null and undefined are both fine: the title falls back to a fixed text, the picture to the
   * default, and the list is left out. An empty title or an empty notes array has the same effect.
   */
  readonly textConfig = input<DeliveryInfoSheet | null>();
  readonly handleDeliveryDetailModalClose = output<void>();

  /**
   * The configured picture is used only if it is present and isSafeAddress accepts it. The result
   * is bound straight to the image's src, so a refused address never gets there and the default
   * stands in.
   */
  protected readonly imgUrl = computed(() => {
    const url = this.textConfig()?.imgUrl;
    return url && isSafeAddress(url) ? url : DEFAULT_IMAGE;
  });

  /**
   * The button takes a list, so the one attribute string is wrapped in an array.
   */
  protected getDeliveryTimelineImpressionAttributes(): string[] {
    return [this.cartEvents.attributes({ referal_object: 'delivery_timeline_component' })];
  }
}
