/*
 * Shows the picture at the given URL and reports an impression that carries the same URL as its
 * value, with the attributes of the results attached as one JSON string.
 */
import { Component, computed, inject, input } from '@angular/core';
import { SaImpression } from '../../../../core/analytics/sa-impression';
import { Column } from '../../../../core/ui/column';
import { VexaImage } from '../../../../shared/image/vexa-image';

/** Says in a picture that the results are another term's. */
@Component({
  selector: 'search-banner-no-result',
  imports: [SaImpression, VexaImage],
  template: `
    <vexa-image
      saImpression
      saEventName="search_error_widget_impression"
      saObjectName="search_error_widget"
      [saObjectValue]="imageURL()"
      [saAttributeList]="saAttributeList()"
      [src]="imageURL()"
      [imgWidth]="width"
      [aspectRatio]="1.94"
    />
  `,
  styles: `
    :host {
      display: block;
    }
    vexa-image {
      --vexa-image-wrapper-height: 200px;
    }
  `,
})
export class SearchBannerNoResult {
  readonly imageURL = input<string | null>();
  readonly resultsAttributes = input<Record<string, unknown> | null>();

  /**
   * Read once, when the banner is created, so a column that changes its width later does not
   * resize the picture.
   */
  protected readonly width = inject(Column).width();
  /**
   * Recomputed whenever the attributes change.
   */
  protected readonly saAttributeList = computed(() => [JSON.stringify(this.resultsAttributes())]);
}
