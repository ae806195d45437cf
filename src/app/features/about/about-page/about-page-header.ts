/*
 * Draws the banner as a CSS background with buttons over it, beside a page header whose visibility
 * the parent decides. An effect turns the banner input into a URL, shows it at once and loads the
 * same picture separately to learn of a failure. If that load fails, a fallback picture takes the
 * background's place.
 */
import { Component, booleanAttribute, effect, inject, input, signal } from '@angular/core';
import { SaClick } from '../../../core/analytics/sa-click';
import { CATEGORY_BANNER_FALLBACK_IMAGE } from '../../../core/constants/media-assets';
import { bannerUrl } from '../../../core/media/banner-url';
import { CdnMediaType, ImageService } from '../../../core/media/image.service';
import { RouterService } from '../../../core/navigation/router.service';
import { Column } from '../../../core/ui/column';
import { VexaIcon } from '../../../shared/icon/vexa-icon';
import { loadPicture } from '../../../shared/image/load-picture';
import { PageHeader } from '../../../shared/page-header/page-header';
import { VexaText } from '../../../shared/text/vexa-text';

const FALLBACK_HEIGHT = 280;

/** The banner, with the way back and to the stories; a plain header once it has scrolled away. */
@Component({
  selector: 'about-page-header',
  imports: [PageHeader, SaClick, VexaIcon, VexaText],
  template: `
    <page-header title="See What's New" [showHeader]="showHeaderAfterScroll()" />
    <header [style.background-image]="background()">
      <button
        type="button"
        class="round"
        aria-label="Back"
        saClick
        saObjectName="back_button"
        saEventName="button_click"
        (click)="routerService.goBack()"
      >
        <vexa-icon name="ARROW_LEFT" />
      </button>
      <button
        type="button"
        class="play"
        saClick
        saObjectName="play_video"
        saEventName="button_click"
        (click)="routerService.goToOnboardingPage()"
      >
        <span class="round"><vexa-icon name="play" /></span>
        <vexa-text type="b2Bold">Play</vexa-text>
      </button>
    </header>
  `,
  styleUrl: './about-page-header.css',
})
export class AboutPageHeader {
  protected readonly routerService = inject(RouterService);
  private readonly imageService = inject(ImageService);
  /**
   * Read once at creation and not in the effect, so a later change of the column's width requests
   * no new picture.
   */
  private readonly width = inject(Column).width();

  readonly bannerImage = input('');
  readonly showHeaderAfterScroll = input(false, { transform: booleanAttribute });

  protected readonly background = signal('');

  constructor() {
    // Runs again whenever the banner input changes, as that is the one signal read directly here.
    effect((onCleanup) => {
      const url = bannerUrl(this.bannerImage(), this.width, 5);
      this.background.set(`url("${url}")`);
      // A CSS background reports no failed download, so this load is what brings the error to
      // light.
      const load = loadPicture(url, true).subscribe({ error: () => this.showFallback() });
      // Ends the load of the previous banner. Otherwise its late error could put the fallback over
      // a newer banner.
      onCleanup(() => load.unsubscribe());
    });
  }

  /**
   * The fallback is set without a load of its own, so a failure there triggers nothing further and
   * cannot loop.
   */
  private showFallback(): void {
    const url = this.imageService.getCloudinaryOptimizedUrl(
      CdnMediaType.IMAGE,
      CATEGORY_BANNER_FALLBACK_IMAGE,
      { width: this.width, height: FALLBACK_HEIGHT },
    );
    this.background.set(`url("${url}")`);
  }
}
