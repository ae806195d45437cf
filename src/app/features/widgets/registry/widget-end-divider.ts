/*
 * Centres one fixed picture with space above and below; its empty `alt` marks it as decoration,
 * which screen readers pass over.
 */
import { Component } from '@angular/core';
import { environment } from '../../../../environments/environment';
import { VexaImage } from '../../../shared/image/vexa-image';

/**
 * `imageCdn` must end with a slash, as none is added before `prod`.
 */
const HOME_WIDGET_END_URL = `${environment.media.imageCdn}prod/media/assets/images/home_widget_end.png`;

@Component({
  selector: 'widget-end-divider',
  imports: [VexaImage],
  template: '<vexa-image [src]="url" [useDirectURL]="true" alt="" />',
  styles: `
    :host {
      display: flex;
      justify-content: center;
      padding: var(--vexa-space-extra-large) 0;
    }
  `,
})
export class WidgetEndDivider {
  protected readonly url = HOME_WIDGET_END_URL;
}
