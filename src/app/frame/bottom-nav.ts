/*
 * Shows the tab bar and sends the customer to the target of the tapped tab. The tabs start as the
 * built-in TABS and give way to the list from the settings, which is read at construction and
 * again with each settings update. The page in front decides which tab is active. Tooltip requests
 * come in through BottomNavService, and so does the hidden state that switches the tooltip off.
 */
import { Component, computed, effect, inject, signal } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { NudgeManagerService } from './nudge-manager.service';
import { SaClick } from '../core/analytics/sa-click';
import { ToolTipHelperService } from '../core/analytics/tool-tip-helper.service';
import type { BottomNavItem } from '../core/config/config.records';
import { SETTINGS_KEYS } from '../core/config/settings-keys';
import { SettingsService } from '../core/config/settings.service';
import type { NavigationTarget } from '../core/navigation/navigation-target';
import { PageInFront, pathOf } from '../core/navigation/page-in-front';
import { RouterService } from '../core/navigation/router.service';
import { TABS } from '../core/navigation/tabs';
import { BottomNavService } from '../core/ui/bottom-nav.service';
import { VexaIcon } from '../shared/icon/vexa-icon';
import { VexaText } from '../shared/text/vexa-text';
import { AppTooltipDirective } from '../shared/tooltip/app-tooltip.directive';

const TOOLTIP = 'profile';
const TOOLTIP_TITLE = 'You can refer your friends from the Profile section anytime!';

@Component({
  selector: 'bottom-nav',
  imports: [AppTooltipDirective, SaClick, VexaIcon, VexaText],
  templateUrl: './bottom-nav.html',
  styleUrl: './bottom-nav.css',
})
export class BottomNav {
  private readonly routerService = inject(RouterService);
  private readonly pageInFront = inject(PageInFront);
  private readonly settingsService = inject(SettingsService);
  private readonly bottomNavService = inject(BottomNavService);
  private readonly nudgeManagerService = inject(NudgeManagerService);
  private readonly toolTipHelperService = inject(ToolTipHelperService);

  protected readonly bottomNavItems = signal<readonly BottomNavItem[]>(TABS);
  /**
   * Works in two steps, since the shown items may be ordered differently from TABS: the path picks
   * a built-in tab, then that tab's target type is looked up in the shown items. A path that is no
   * tab's gives 0; a tab that the shown items lack gives -1.
   */
  protected readonly activeIndex = computed(() => {
    const path = pathOf(this.pageInFront.openedUrl());
    const type = TABS.find((tab) => `/${tab.path}` === path)?.target.type;
    return type ? this.bottomNavItems().findIndex(({ target }) => target.type === type) : 0;
  });
  protected readonly isHidden = this.bottomNavService.isHidden;
  protected readonly shouldShowToolTip = signal(false);
  protected readonly toolTipType = TOOLTIP;
  /**
   * Read once while the bar is built, so a later settings update changes the tabs but not this
   * title.
   */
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

  /**
   * The nudge goes with a tap on any tab, not just the one it points to.
   */
  navClick(target: NavigationTarget): void {
    this.routerService.navigateToTarget(target);
    this.nudgeManagerService.destroyActiveNudge();
  }

  /** Nudges find a tab by this id. */
  protected itemId(title: string): string {
    // 'My Orders' becomes bottomNavItemMyOrders.
    return `bottomNavItem${title.replace(' ', '')}`;
  }

  private readItems(): void {
    const items = this.settingsService.getAppSetupComponentConfig('navigationBar');
    // A missing or empty list keeps the tabs shown so far, so the bar never loses its items to a
    // settings update.
    if (items?.length) this.bottomNavItems.set(items);
  }

  private async showTooltip(context: string): Promise<void> {
    // The context is compared first, so the helper is not asked about tooltips meant for other
    // places.
    if (context !== TOOLTIP || !(await this.toolTipHelperService.shouldShowTooltip(TOOLTIP)))
      return;
    // Set on the root element, where the whole document inherits it, and before the signal lets
    // the tooltip draw.
    document.documentElement.style.setProperty('--vexa-tool-tip-width', '263px');
    this.shouldShowToolTip.set(true);
  }
}
