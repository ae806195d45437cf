import { Component, booleanAttribute, computed, inject, input, signal } from '@angular/core';
import { AnalyticsService } from '../../../../core/analytics/analytics.service';
import { SaClick } from '../../../../core/analytics/sa-click';
import { SaImpression } from '../../../../core/analytics/sa-impression';
import { ToolTipHelperService } from '../../../../core/analytics/tool-tip-helper.service';
import { SETTINGS_KEYS } from '../../../../core/config/settings-keys';
import { SettingsService } from '../../../../core/config/settings.service';
import { SocialShareService } from '../../../../core/native/social-share.service';
import { RouterService } from '../../../../core/navigation/router.service';
import { whileInFront } from '../../../../core/ui/while-in-front';
import { VexaIcon } from '../../../../shared/icon/vexa-icon';
import { NAVIGATION_LOADER_CONFIG } from '../../../../shared/navigation-loader/navigation-loader-config';
import { SocialShare } from '../../../../shared/social-share/social-share';
import { VexaStickyWrapper } from '../../../../shared/sticky-wrapper/vexa-sticky-wrapper';
import { VexaText } from '../../../../shared/text/vexa-text';
import { AppTooltipDirective } from '../../../../shared/tooltip/app-tooltip.directive';
import { PRODUCTS_DETAILS_ANALYTICS_CONSTANTS } from '../product-details-analytics';

const TOOLTIP_TYPE = 'pdp';
const { CLICK, IMPRESSION, EVENT_NAME } = PRODUCTS_DETAILS_ANALYTICS_CONSTANTS;

/** Back and share over the product's pictures; a bar with its name once the page has moved. */
@Component({
  selector: 'product-details-header',
  imports: [
    AppTooltipDirective,
    SaClick,
    SaImpression,
    SocialShare,
    VexaIcon,
    VexaStickyWrapper,
    VexaText,
  ],
  templateUrl: './product-details-header.html',
  styleUrl: './product-details-header.css',
})
export class ProductDetailsHeader {
  private readonly routerService = inject(RouterService);
  private readonly settingsService = inject(SettingsService);
  private readonly socialShareService = inject(SocialShareService);
  private readonly analyticsService = inject(AnalyticsService);
  private readonly toolTipHelperService = inject(ToolTipHelperService);

  readonly isTransparent = input(false, { transform: booleanAttribute });
  readonly skuId = input(0);
  readonly skuName = input<string | null>();
  readonly skuImageURL = input('');

  protected readonly back = CLICK.BACK;
  protected readonly shareImpression = CLICK.SHARE;
  protected readonly tooltipType = TOOLTIP_TYPE;
  protected readonly tooltipTitle = this.settingsService.getSettingsValue(
    SETTINGS_KEYS.SHARE_ONBOARDING_TOOLTIP_CONFIG,
  )?.pdp?.title;
  protected readonly shouldShowToolTip = signal(false);
  protected readonly attributeList = computed(() => [JSON.stringify({ sku_id: this.skuId() })]);
  /** Settings may come after the page; so does the picture. */
  protected readonly shouldShowShareFeature = computed(() => {
    this.skuImageURL();
    return this.settingsService.getSettingsValue(SETTINGS_KEYS.SHOULD_ENABLE_SHARE_FEATURE);
  });

  constructor() {
    whileInFront(() => {
      const wait = setTimeout(
        () => void this.introduceShare(),
        NAVIGATION_LOADER_CONFIG.FALLBACK_DELAY,
      );
      return () => clearTimeout(wait);
    });
  }

  protected goBack(): void {
    this.routerService.handleBackButtonClick();
  }

  protected async share(): Promise<void> {
    this.analyticsService.trackClick({
      event_name: IMPRESSION.SHARE.EVENT_NAME,
      object_name: IMPRESSION.SHARE.OBJECT_NAME,
      ...this.analyticsService.getAttributeMap(this.attributeList()),
    });
    const copy = this.settingsService.getSettingsValue(SETTINGS_KEYS.SHARE_FUNCTIONALITY_COPY);
    const options = {
      ...copy?.pdp,
      url: this.routerService.getCurrentUrl(),
      files: [this.skuImageURL()],
    };
    try {
      const result = await this.socialShareService.share(options, this.skuName() ?? '');
      this.analyticsService.trackCustom(
        result.shareStatus ? EVENT_NAME.SHARE_SUCCESSFUL : EVENT_NAME.SHARE_FAILED,
        { ...result },
      );
    } catch {
      // Without a share sheet the customer was offered the link.
    }
  }

  private async introduceShare(): Promise<void> {
    // Nothing to share yet, or a failure over the page.
    if (!this.shouldShowShareFeature() || !this.skuName()) return;
    this.shouldShowToolTip.set(await this.toolTipHelperService.shouldShowTooltip(TOOLTIP_TYPE));
  }
}
