/*
 * Lays out the about page as one scrolling area with the banner header on top and a renderer for
 * each widget below. Scroll events feed a signal that tells the header when to show its plain
 * form. Placeholders appear only while loading with no widgets to show, so a repeated fetch leaves
 * existing content in place.
 */
import { Component, booleanAttribute, input, signal } from '@angular/core';
import { Shimmer } from '../../../shared/shimmer/shimmer';
import type { AboutWidget } from '../about.records';
import { AboutWidgetRenderer } from '../widgets/about-widget-renderer';
import { SCROLL_CONTENT_ID } from '../widgets/scroll-to-question';
import { AboutPageHeader } from './about-page-header';

/**
 * Scrolled distance in pixels from which the plain header shows: 176 is too little, 177 is enough.
 */
const HEADER_AFTER = 177;

@Component({
  selector: 'about-layout',
  imports: [AboutPageHeader, AboutWidgetRenderer, Shimmer],
  template: `
    <main class="screen" [id]="scrollContentId" (scroll)="followScroll($event)">
      <about-page-header
        [bannerImage]="bannerImage()"
        [showHeaderAfterScroll]="showHeaderAfterScroll()"
      />
      @for (widget of widgets(); track widget) {
        <about-widget-renderer [widgetItem]="widget" />
      } @empty {
        @if (showLoader()) {
          <section class="screenSection">
            <shimmer [height]="180" />
            <shimmer [height]="140" />
          </section>
        }
      }
    </main>
  `,
  styles: `
    .screen {
      background: var(--vexa-color-surface);
    }
    shimmer {
      --shimmer-width: 100%;
    }
  `,
})
export class AboutLayout {
  readonly showLoader = input(false, { transform: booleanAttribute });
  readonly bannerImage = input('');
  readonly widgets = input<AboutWidget[]>([]);

  /**
   * The id goes on the element that scrolls, under the constant that the widgets' folder exports.
   */
  protected readonly scrollContentId = SCROLL_CONTENT_ID;
  protected readonly showHeaderAfterScroll = signal(false);

  protected followScroll({ target }: Event): void {
    // Runs on every scroll event, but a signal set to the value it already has notifies nobody.
    this.showHeaderAfterScroll.set((target as Element).scrollTop >= HEADER_AFTER);
  }
}
