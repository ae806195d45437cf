import { Component, inject, signal } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { take } from 'rxjs';
import { NudgeManagerService } from './nudge-manager.service';
import { SaClick } from '../core/analytics/sa-click';
import { ToolTipHelperService } from '../core/analytics/tool-tip-helper.service';
import type { BottomNavItem } from '../core/config/config.records';
import { SETTINGS_KEYS } from '../core/config/settings-keys';
import { SettingsService } from '../core/config/settings.service';
import { GlobalEventsService } from '../core/navigation/global-events.service';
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
  protected readonly activeIndex = signal(0);
  protected readonly isHidden = signal(true);
  protected readonly shouldShowToolTip = signal(false);
  protected readonly toolTipType = TOOLTIP;
  protected readonly tooltipTitle =
    this.settingsService.getSettingsValue<Record<string, { title?: string } | undefined>>(
      SETTINGS_KEYS.SHARE_ONBOARDING_TOOLTIP_CONFIG,
    )?.[TOOLTIP]?.title ?? TOOLTIP_TITLE;

  constructor() {
    const url = this.routerService.getCurrentUrl();
    this.setActivePage(url);
    this.setNavbarVisibility(url);
    inject(GlobalEventsService)
      .routeUrlAfterRedirect$.pipe(takeUntilDestroyed())
      .subscribe((current) => {
        this.setNavbarVisibility(current);
        this.setActivePage(current);
      });
    this.settingsService.settingsUpdated$
      .pipe(takeUntilDestroyed())
      .subscribe(() => this.readItems());
    this.bottomNavService.tooltipToggle$
      .pipe(take(1), takeUntilDestroyed())
      .subscribe((context) => void this.showTooltip(context));
  }

  setNavbarVisibility(url: string): void {
    const hidden = !this.bottomNavService.isBottomNavVisible(url);
    this.isHidden.set(hidden);
    document.documentElement.style.setProperty('--vexa-bottom-nav-height', hidden ? '0px' : '70px');
  }

  setActivePage(url: string): void {
    const type = TAB_OF_URL.find(([part]) => url.includes(part))?.[1];
    this.activeIndex.set(
      type ? this.bottomNavItems().findIndex(({ target }) => target.type === type) : 0,
    );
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
