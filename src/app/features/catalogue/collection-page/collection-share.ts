/*
 * Renders a share button with an optional bubble, provided that the settings turn sharing on. A
 * timer leads to a question to the tooltip helper, whose answer opens the bubble through the
 * shouldShowToolTip signal. A tap is tracked first, then handed to the share service with options
 * built from settings, route and image, and the outcome goes out as a second event. The settings
 * behind the button and the bubble's title are read once, while the component is created.
 */
import { Component, inject, input, signal } from '@angular/core';
import { AnalyticsService } from '../../../core/analytics/analytics.service';
import { SaImpression } from '../../../core/analytics/sa-impression';
import { ToolTipHelperService } from '../../../core/analytics/tool-tip-helper.service';
import { SETTINGS_KEYS } from '../../../core/config/settings-keys';
import { SettingsService } from '../../../core/config/settings.service';
import type { ShareOptions } from '../../../core/native/one-link';
import { type ShareResult, SocialShareService } from '../../../core/native/social-share.service';
import { RouterService } from '../../../core/navigation/router.service';
import { whileInFront } from '../../../core/ui/while-in-front';
import { SocialShare } from '../../../shared/social-share/social-share';
import { AppTooltipDirective } from '../../../shared/tooltip/app-tooltip.directive';
import { COLLECTION_ANALYTICS } from './collection-analytics';

const { EVENT_NAME, IMPRESSION } = COLLECTION_ANALYTICS;
const CONTEXT = 'collection';
const TOOLTIP_DELAY_MS = 2000;

/** Sends the collection to a friend; a bubble introduces it a few times. */
@Component({
  selector: 'collection-share',
  imports: [AppTooltipDirective, SaImpression, SocialShare],
  template: `
    @if (shouldShowShareFeature) {
      <social-share
        tooltipPosition="top"
        [appTooltip]="tooltipTitle"
        [shouldShowToolTip]="shouldShowToolTip()"
        [toolTipType]="context"
        saImpression
        [saEventName]="names.event"
        [saObjectName]="names.object"
        [saObjectValue]="collectionTitle()"
        [saAttributeList]="attributeList()"
        (handleShareClick)="handleShareClick()"
      />
    }
  `,
})
export class CollectionShare {
  private readonly settingsService = inject(SettingsService);
  private readonly toolTipHelperService = inject(ToolTipHelperService);
  private readonly socialShareService = inject(SocialShareService);
  private readonly routerService = inject(RouterService);
  private readonly analyticsService = inject(AnalyticsService);

  readonly collectionTitle = input<string>();
  readonly attributeList = input<string[]>([]);
  /** For the preview of the link. */
  readonly imageUrl = input<string>();

  protected readonly context = CONTEXT;
  protected readonly names = { event: EVENT_NAME.SHARE_BUTTON, object: IMPRESSION.SHARE_BUTTON };
  /**
   * Read once during construction, so a setting that changes later neither shows nor hides the
   * button. It has to stand below settingsService, as field initialisers run in order, and the
   * constructor body relies on it.
   */
  protected readonly shouldShowShareFeature = this.settingsService.getSettingsValue(
    SETTINGS_KEYS.SHOULD_ENABLE_SHARE_FEATURE,
  );
  protected readonly tooltipTitle = this.settingsService.getSettingsValue(
    SETTINGS_KEYS.SHARE_ONBOARDING_TOOLTIP_CONFIG,
  )?.[CONTEXT]?.title;
  protected readonly shouldShowToolTip = signal(false);

  constructor() {
    if (this.shouldShowShareFeature) whileInFront(() => this.introduce());
  }

  private introduce(): () => void {
    let isInFront = true;
    const timer = setTimeout(() => {
      // Nothing to share yet, or a failure over the page.
      if (!this.collectionTitle()) return;
      // The answer may arrive after the cleanup below has run, when clearing the timer no longer
      // helps. isInFront is false by then, so even a bubble that is due stays closed.
      void this.toolTipHelperService
        .shouldShowTooltip(CONTEXT)
        .then((isDue) => this.shouldShowToolTip.set(isDue && isInFront));
    }, TOOLTIP_DELAY_MS);
    return () => {
      isInFront = false;
      clearTimeout(timer);
      this.shouldShowToolTip.set(false);
    };
  }

  protected async handleShareClick(): Promise<void> {
    this.analyticsService.trackClick({
      event_name: 'button_click',
      object_name: IMPRESSION.SHARE_BUTTON,
      ...this.analyticsService.getAttributeMap(this.attributeList()),
    });
    let result: ShareResult;
    try {
      result = await this.socialShareService.share(this.shareOptions(), this.collectionTitle());
    } catch {
      // Without a share sheet the customer was offered the link instead.
      return;
    }
    const { SHARE_FAILED, SHARE_SUCCESSFUL } = EVENT_NAME;
    // A share that resolves can still have failed: a falsy shareStatus is reported as
    // SHARE_FAILED. One that rejects has left through the catch, with only its click tracked.
    const name = result.shareStatus ? SHARE_SUCCESSFUL : SHARE_FAILED;
    this.analyticsService.trackCustom(name, { ...result });
  }

  private shareOptions(): ShareOptions {
    const copies = this.settingsService.getSettingsValue(SETTINGS_KEYS.SHARE_FUNCTIONALITY_COPY);
    const imageUrl = this.imageUrl();
    // The copies come first, so url and files win over fields of the same names in the settings.
    // Missing copies spread to nothing, and without an image the list of files is empty.
    return {
      ...copies?.[CONTEXT],
      url: this.routerService.getCurrentUrl(),
      files: imageUrl ? [imageUrl] : [],
    };
  }
}
