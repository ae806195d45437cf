/*
 * Shows one video of a section, which plays when scrolled into view, and reports its impression.
 * The same attribute list goes to the impression directive and to the player, so both describe the
 * video alike.
 */
import { Component, computed, input } from '@angular/core';
import { SaImpression } from '../../../../core/analytics/sa-impression';
import { mediaName } from '../../../../core/media/media-name';
import { VexaVideo } from '../../../../shared/video/vexa-video';
import { PRODUCTS_DETAILS_ANALYTICS_CONSTANTS } from '../product-details-analytics';

@Component({
  selector: 'pd-videos',
  imports: [SaImpression, VexaVideo],
  template: `
    <vexa-video
      enableTapPlayPause
      showControls
      playWhenInView
      saImpression
      [saObjectName]="impression.OBJECT_NAME"
      [saEventName]="impression.EVENT_NAME"
      [saObjectValue]="mediaName(data().url)"
      [saAttributeList]="videoAttributeList()"
      [videoSrc]="data().url"
      [resize]="false"
      [analyticsAttributesList]="videoAttributeList()"
    />
  `,
  styles: `
    vexa-video {
      aspect-ratio: 16 / 9;
      height: auto;
      border-radius: var(--vexa-border-radius-small);
      background: var(--vexa-color-skeleton);
    }
  `,
})
export class PdVideos {
  readonly data = input.required<{ url?: string; skuId?: number }>();

  protected readonly impression = PRODUCTS_DETAILS_ANALYTICS_CONSTANTS.IMPRESSION.VIDEO;
  /**
   * Templates reach only members of the class, so the imported function is held here.
   */
  protected readonly mediaName = mediaName;
  /**
   * A list with one JSON string, such as {"sku_id":11,"autoplay":true}. Without a SKU id the
   * sku_id key is missing, as JSON.stringify drops undefined values.
   */
  protected readonly videoAttributeList = computed(() => [
    JSON.stringify({ sku_id: this.data().skuId, autoplay: true }),
  ]);
}
