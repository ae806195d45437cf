/*
 * Places a card over the bottom navigation so that it points at the icon of one tab. The nudge's
 * type picks the icon, the navigation settings tell which tab has it, and the tab's element in the
 * document gives the position. This is worked out again after each route change, and the result
 * goes to the host element as CSS custom properties. A tap on the button closes the nudge and
 * follows its target.
 */
import {
  Component,
  DOCUMENT,
  ElementRef,
  Injector,
  afterNextRender,
  computed,
  inject,
  input,
  output,
  signal,
} from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { startWith } from 'rxjs';
import type { Nudge } from '../core/analytics/nudge.records';
import { NudgeType } from '../core/analytics/nudge-type';
import { SaClick } from '../core/analytics/sa-click';
import { SaImpression } from '../core/analytics/sa-impression';
import { SettingsService } from '../core/config/settings.service';
import { GlobalEventsService } from '../core/navigation/global-events.service';
import type { NavigationTarget } from '../core/navigation/navigation-target';
import { RouterService } from '../core/navigation/router.service';
import { VexaButton } from '../shared/button/vexa-button';
import { VexaIcon } from '../shared/icon/vexa-icon';
import { VexaText } from '../shared/text/vexa-text';

/**
 * The parts are optional because a nudge may come without them; the target is then undefined.
 */
interface HighlighterTexts {
  heading?: string;
  subHeading?: string;
  ctaInfo?: { target?: NavigationTarget & { label?: string } };
}

/** A card over the bottom navigation that points at one of its items. */
@Component({
  selector: 'bottom-nav-item-highlighter-nudge',
  imports: [SaClick, SaImpression, VexaButton, VexaIcon, VexaText],
  templateUrl: './bottom-nav-item-highlighter-nudge.html',
  styleUrl: './bottom-nav-item-highlighter-nudge.css',
  host: { '[class.hidden]': 'isHidden()', '[class.withButton]': 'isForOrders()' },
})
export class BottomNavItemHighlighterNudge {
  private readonly host = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
  private readonly document = inject(DOCUMENT);
  private readonly settingsService = inject(SettingsService);
  private readonly routerService = inject(RouterService);

  readonly nudge = input.required<Nudge<HighlighterTexts>>();
  readonly handleNudgeClose = output<void>();

  protected readonly isHidden = signal(false);
  protected readonly isForOrders = computed(
    () => this.nudge().nudgeType === NudgeType.REORDER_ON_ORDERS_NAV_ITEM,
  );
  /**
   * Has to equal an icon name in the navigationBar settings, since the tab is looked up by it.
   */
  protected readonly icon = computed(() => (this.isForOrders() ? 'BOTTOM_NAV_ORDER' : 'REORDER'));
  protected readonly target = computed(() => this.nudge().nudgeData?.ctaInfo?.target);

  constructor() {
    // Fetched here because afterNextRender is called later, from the subscription, where there is
    // no injection context. startWith makes the first placement happen without waiting for a
    // navigation.
    const injector = inject(Injector);
    // It stays while pages change, but out of sight where there is no tab to point at: there it
    // would lie over the page's own buttons.
    inject(GlobalEventsService)
      .routeUrlAfterRedirect$.pipe(startWith(''), takeUntilDestroyed())
      .subscribe(() =>
        afterNextRender(() => this.setLeftPositionOfNavItemHighlighter(), { injector }),
      );
  }

  handleNudgeCtaClick(): void {
    // The card is told to close before the page changes.
    this.handleNudgeClose.emit();
    this.routerService.navigateToTarget(this.target());
  }

  private setLeftPositionOfNavItemHighlighter(): void {
    // Decided afresh on each run, so a card hidden on a page without tabs comes back on one that
    // has them.
    this.isHidden.set(!this.document.querySelector('[id^=bottomNavItem]'));
    if (this.isHidden()) return;
    const items = this.settingsService.getAppSetupComponentConfig('navigationBar') ?? [];
    // If no tab has the icon, the index is -1, the item undefined, and the card stays as it is.
    const index = items.findIndex(({ icon }) => icon === this.icon());
    const item = items[index];
    if (!item) return;
    // Must match the ids the bar gives its buttons: 'Buy again' becomes bottomNavItemBuyagain.
    const tab = this.document.getElementById(`bottomNavItem${item.title.replace(' ', '')}`);
    if (!tab) return this.isHidden.set(true);
    const icon = tab.querySelector('vexa-icon');
    if (!icon) return;
    // Measured from the card: on a wide screen the app stands in the middle.
    const left = icon.getBoundingClientRect().left - this.host.getBoundingClientRect().left;
    // With the icon at 500 px and the card starting at 400 px, the offset is 100px.
    const { style } = this.host;
    style.setProperty('--nudge-highlighter-left', `${left}px`);
    // Over the last tab the right corner is squared, over the first the left one. The checks are
    // separate, so a single tab gets both.
    if (index === items.length - 1) {
      style.setProperty('--nudge-highlighter-bottom-right-radius', '0px');
    }
    if (index === 0) style.setProperty('--nudge-highlighter-bottom-left-radius', '0px');
  }
}
