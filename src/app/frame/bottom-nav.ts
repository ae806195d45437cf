import { Component, computed, effect, inject, signal } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { NudgeManagerService } from './nudge-manager.service';
import { SaClick } from '../core/analytics/sa-click';
import { ToolTipHelperService } from '../core/analytics/tool-tip-helper.service';
import type { BottomNavItem } from '../core/config/config.records';
import { SETTINGS_KEYS } from '../core/config/settings-keys';
import { SettingsService } from '../core/config/settings.service';
import type { NavigationTarget } from '../core/navigation/navigation-target';
import { RouterService } from '../core/navigation/router.service';
import { BottomNavService } from '../core/ui/bottom-nav.service';
import { VexaIcon } from '../shared/icon/vexa-icon';
import { VexaText } from '../shared/text/vexa-text';
import { AppTooltipDirective } from '../shared/tooltip/app-tooltip.directive';

const TOOLTIP = 'profile';
const TOOLTIP_TITLE = 'You can refer your friends from the Profile section anytime!';

/** What a URL has to hold for a tab to be the current one, first match first. */
const TAB_OF_URL = [
  ['category-list', 'category-list'],
  ['orders', 'orders'],
  ['account', 'profile'],
  ['home', 'home'],
] as const;

const DEFAULT_ITEMS: BottomNavItem[] = [
  {
    title: 'Home',
    icon: 'BOTTOM_NAV_HOME',
    filledIcon: 'BOTTOM_NAV_HOME_FILLED',
    target: { type: 'home' },
  },
  {
    title: 'Categories',
    icon: 'BOTTOM_NAV_CATEGORY',
    filledIcon: 'BOTTOM_NAV_CATEGORY_FILLED',
    target: { type: 'category-list' },
  },
  {
    title: 'Orders',
    icon: 'BOTTOM_NAV_ORDER',
    filledIcon: 'BOTTOM_NAV_ORDER_FILLED',
    target: { type: 'orders' },
  },
  { title: 'Profile', icon: 'PROFILE', filledIcon: 'PROFILE_FILLED', target: { type: 'profile' } },
];

@Component({
  selector: 'bottom-nav',
  imports: [AppTooltipDirective, SaClick, VexaIcon, VexaText],
  templateUrl: './bottom-nav.html',
  styleUrl: './bottom-nav.css',
})
export class BottomNav {
  private readonly routerService = inject(RouterService);
  private readonly settingsService = inject(SettingsService);
  private readonly bottomNavService = inject(BottomNavService);
  private readonly nudgeManagerService = inject(NudgeManagerService);
  private readonly toolTipHelperService = inject(ToolTipHelperService);

  protected readonly bottomNavItems = signal(DEFAULT_ITEMS);
  protected readonly activeIndex = computed(() => {
    const url = this.bottomNavService.openedUrl();
    const type = TAB_OF_URL.find(([part]) => url.includes(part))?.[1];
    return type ? this.bottomNavItems().findIndex(({ target }) => target.type === type) : 0;
  });
  protected readonly isHidden = this.bottomNavService.isHidden;
  protected readonly shouldShowToolTip = signal(false);
  protected readonly toolTipType = TOOLTIP;
  protected readonly tooltipTitle =
    this.settingsService.getSettingsValue(SETTINGS_KEYS.SHARE_ONBOARDING_TOOLTIP_CONFIG)?.[TOOLTIP]
      ?.title ?? TOOLTIP_TITLE;

  constructor() {
    // The settings of the start have come before the bar.
    this.readItems();
    this.settingsService.settingsUpdated$
      .pipe(takeUntilDestroyed())
      .subscribe(() => this.readItems());
    this.bottomNavService.tooltipToggle$
      .pipe(takeUntilDestroyed())
      .subscribe((context) => void this.showTooltip(context));
    // With the bar goes its tooltip, which doesn't come back with it.
    effect(() => {
      if (this.isHidden()) this.shouldShowToolTip.set(false);
    });
  }

  navClick(target: NavigationTarget): void {
    this.routerService.navigateToTarget(target);
    this.nudgeManagerService.destroyActiveNudge();
  }

  /** Nudges find a tab by this id. */
  protected itemId(title: string): string {
    return `bottomNavItem${title.replace(' ', '')}`;
  }

  private readItems(): void {
    const items = this.settingsService.getAppSetupComponentConfig('navigationBar');
    if (items?.length) this.bottomNavItems.set(items);
  }

  private async showTooltip(context: string): Promise<void> {
    if (context !== TOOLTIP || !(await this.toolTipHelperService.shouldShowTooltip(TOOLTIP)))
      return;
    document.documentElement.style.setProperty('--vexa-tool-tip-width', '263px');
    this.shouldShowToolTip.set(true);
  }
}
