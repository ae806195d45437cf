/*
 * Checks some time after each navigation whether a nudge belongs to the page in front, and draws
 * it in the place that the frame has handed over. The checks begin once initialize has been called
 * and the place is known, in either order. For a matching nudge the component is loaded first,
 * then the nudge service is asked, then the old nudge makes way for the new one.
 */
import {
  DestroyRef,
  Injectable,
  type Type,
  inject,
  inputBinding,
  outputBinding,
} from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { ReplaySubject, debounceTime, startWith, switchMap, take } from 'rxjs';
import type { Nudge } from '../core/analytics/nudge.records';
import { NudgeService } from '../core/analytics/nudge.service';
import { NudgeType } from '../core/analytics/nudge-type';
import { PageInFront } from '../core/navigation/page-in-front';
import { GlobalEventsService } from '../core/navigation/global-events.service';
import type { SaAddComponent } from '../shared/dynamic-component/sa-add-component';

/**
 * Each navigation starts the wait anew: with URLs at 0 and 1500 ms there is one check, at 3500 ms,
 * and a page left sooner is not checked.
 */
const CHECK_DELAY_MS = 2000;

/**
 * Imported on demand, so the component's code is not fetched before a nudge needs it.
 */
const loadHighlighter = async () =>
  (await import('./bottom-nav-item-highlighter-nudge')).BottomNavItemHighlighterNudge;

/** Where a nudge of the server shows, and as what. Checked in this order. */
const NUDGE_TYPE_ROUTES: readonly {
  type: string;
  urls: readonly string[];
  load: () => Promise<Type<unknown>>;
}[] = [
  { type: NudgeType.REORDER_ON_ORDERS_NAV_ITEM, urls: ['/home'], load: loadHighlighter },
  { type: NudgeType.REORDER_ON_REORDER_NAV_ITEM, urls: ['/home'], load: loadHighlighter },
];

/** Shows the nudges configured for the current page. */
@Injectable({ providedIn: 'root' })
export class NudgeManagerService {
  private readonly destroyRef = inject(DestroyRef);
  private readonly globalEventsService = inject(GlobalEventsService);
  private readonly pageInFront = inject(PageInFront);
  private readonly nudgeService = inject(NudgeService);

  private host?: SaAddComponent;
  /**
   * Replays the signal, so a place handed over before initialize is not missed.
   */
  private readonly isPlaced$ = new ReplaySubject<void>(1);
  private isStarted = false;

  /** Asked for with every configuration; a second round of checks would count each visit twice. */
  initialize(): void {
    if (this.isStarted) return;
    this.isStarted = true;
    // A nudge counts as seen once it is asked for: not before its place stands.
    this.isPlaced$
      .pipe(
        take(1),
        switchMap(() => this.globalEventsService.routeUrl$.pipe(startWith(''))),
        debounceTime(CHECK_DELAY_MS),
        takeUntilDestroyed(this.destroyRef),
      )
      .subscribe(() => void this.triggerNudgeIfApplicable(this.pageInFront.openedUrl()));
  }

  setNudgeComponent(host: SaAddComponent): void {
    this.host = host;
    this.isPlaced$.next();
  }

  async triggerNudgeIfApplicable(url: string): Promise<void> {
    for (const { type, urls, load } of NUDGE_TYPE_ROUTES) {
      const nudge = this.nudgeService.getNudgeData<Record<string, unknown>>(type);
      // The URL must equal an entry exactly; '/home?from=cart' would not match '/home'.
      if (!nudge || !urls.includes(url)) continue;
      // Loaded before shouldShowNudge is asked, since asking counts as a view. If loading fails,
      // the nudge is passed over uncounted.
      const component = await load().catch(() => null);
      if (component && (await this.nudgeService.shouldShowNudge(type))) {
        this.render(nudge, component);
      }
    }
  }

  destroyActiveNudge(): void {
    this.host?.viewContainerRef.clear();
  }

  private render(nudge: Nudge, component: Type<unknown>): void {
    // Loading and asking take time, in which the injector may have been destroyed.
    if (!this.host || this.destroyRef.destroyed) return;
    // One nudge at a time: if both entries pass, the later one replaces the earlier.
    this.destroyActiveNudge();
    this.host.viewContainerRef.createComponent(component, {
      bindings: [
        inputBinding('nudge', () => nudge),
        outputBinding('handleNudgeClose', () => this.destroyActiveNudge()),
      ],
    });
    // Draws the nudge at once instead of with the next round of change detection.
    this.host.cdr.detectChanges();
  }
}
