import { Component } from '@angular/core';

/** Holds a page's buttons at the bottom of the screen. */
@Component({
  selector: 'vexa-page-footer',
  template: '<ng-content />',
  host: { class: 'bottomBar' },
  styles: `
    :host {
      /* What a page's buttons look like, unless they say otherwise. */
      --vexa-button-width: 100%;
      --vexa-button-height: 52px;

      position: sticky;
      bottom: 0;
      z-index: var(--vexa-sticky-wrapper-z-index, 500);
      display: block;
      flex: none;
      width: var(--vexa-page-footer-width, 100%);
      margin-top: auto;
      padding: var(
        --vexa-page-footer-padding,
        var(--vexa-space-regular) var(--vexa-space-medium)
          calc(var(--vexa-space-regular) + var(--ion-safe-area-bottom, 0px))
      );
      background: var(--vexa-page-footer-bg-color, var(--vexa-color-surface));
      box-shadow: var(--vexa-page-footer-box-shadow, var(--vexa-shadow-up));
      filter: var(--vexa-page-footer-filter, none);
    }
  `,
})
export class VexaPageFooter {}
