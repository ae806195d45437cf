import { DOCUMENT, Injectable, inject } from '@angular/core';
import { Subject } from 'rxjs';
import { ROUTES } from '../navigation/routes';

export const BOTTOM_NAV_PATHS: readonly string[] = [
  '',
  ROUTES.CATEGORY_LIST.PATH,
  ROUTES.ORDERS.PATH,
  ROUTES.ACCOUNT.PATH,
  ROUTES.HOME.PATH,
];

const LAYER = '--vexa-bottom-nav-z-index';

@Injectable({ providedIn: 'root' })
export class BottomNavService {
  private readonly rootStyle = inject(DOCUMENT).documentElement.style;
  private forceHide = false;

  /** Names the tooltip that the bar is asked to show. */
  readonly tooltipToggle$ = new Subject<string>();

  constructor() {
    this.showBottomNav();
  }

  /** A forced hide lasts for one question: the page it was meant for. */
  isBottomNavVisible(url: string): boolean {
    const path = url.slice(1).split('?')[0] ?? '';
    if (!this.forceHide && BOTTOM_NAV_PATHS.includes(path)) return true;
    this.forceHide = false;
    return false;
  }

  setForceHide(forceHide: boolean): void {
    this.forceHide = forceHide;
  }

  getForceHide(): boolean {
    return this.forceHide;
  }

  hideBottomNav(): void {
    this.rootStyle.setProperty(LAYER, '1');
  }

  showBottomNav(): void {
    this.rootStyle.setProperty(LAYER, '3');
  }
}
