/*
 * Builds the animation Ionic plays between two pages: both slide the same way while one fades in
 * and the other out. The side comes from the order of the tabs if both pages are tabs, otherwise
 * from the direction of the navigation. With no leaving page, from search to its results, or when
 * less motion is wanted, the transition stays empty and the change is instant.
 */
import { createAnimation } from '@ionic/angular';
import type { Animation } from '@ionic/angular';
import { TABS } from '../navigation/tabs';

interface PageTransition {
  enteringEl: HTMLElement;
  leavingEl?: HTMLElement;
  direction?: string;
  duration?: number;
}

const DURATION_MS = 400;
const EASING = 'cubic-bezier(0.7,0,0.3,1)';

export function pageTransitionAnimation(
  _outlet: HTMLElement,
  { enteringEl, leavingEl, direction, duration }: PageTransition,
): Animation {
  // The two page animations set no duration or easing of their own and take them from this parent.
  const transition = createAnimation()
    .duration(duration ?? DURATION_MS)
    .easing(EASING);
  if (!leavingEl || isInstant(enteringEl, leavingEl)) return transition;

  // Forward gives 1: the new page starts at 100% and the old one ends at -100%. Everything else, a
  // missing direction included, gives -1 and mirrors both.
  const side = (tabDirection(enteringEl, leavingEl) ?? direction) === 'forward' ? 1 : -1;
  const entering = createAnimation()
    .addElement(enteringEl)
    .beforeRemoveClass('ion-page-invisible')
    .fromTo('opacity', '0', '1')
    .fromTo('transform', `translateX(${side * 100}%)`, 'translateX(0)');
  const leaving = createAnimation()
    .addElement(leavingEl)
    .fromTo('opacity', '1', '0')
    .fromTo('transform', 'translateX(0)', `translateX(${side * -100}%)`);
  return transition.addAnimation([entering, leaving]);
}

function isInstant(enteringEl: HTMLElement, leavingEl: HTMLElement): boolean {
  // Only this way round is instant; going back from the results slides.
  const isSearch =
    leavingEl.querySelector('search-explore') && enteringEl.querySelector('search-results');
  return !!isSearch || matchMedia('(prefers-reduced-motion: reduce)').matches;
}

/** Tabs slide the way they lie in the tab bar, whatever the page stack thinks. */
function tabDirection(enteringEl: HTMLElement, leavingEl: HTMLElement): string | undefined {
  const [entering, leaving] = [enteringEl, leavingEl].map((page) =>
    TABS.findLastIndex((tab) => page.querySelector(tab.page)),
  ) as [number, number];
  // An index of -1 means the page contains no tab, so the caller falls back to the navigation's
  // direction.
  if (entering < 0 || leaving < 0) return undefined;
  return entering > leaving ? 'forward' : 'back';
}
