import { DOCUMENT, Injectable, inject, signal } from '@angular/core';
import { Subject } from 'rxjs';
import { TABS } from '../navigation/tabs';
import { textScale } from './text-scale';

export const BOTTOM_NAV_PATHS: readonly string[] = ['', ...TABS.map(({ path }) => path)];

/** An icon over a line. */
const TAB_PX = 46;
const LAYER = '--vexa-bottom-nav-z-index';

@Injectable({ providedIn: 'root' })
export class BottomNavService {
  private readonly document = inject(DOCUMENT);
  private readonly rootStyle = this.document.documentElement.style;
  private readonly height = Math.max(70, TAB_PX * textScale(this.document));
  private forceHide = false;

  readonly isHidden = signal(true);

  /** Names the tooltip that the bar is asked to show. */
  readonly tooltipToggle$ = new Subject<string>();

  constructor() {
    this.showBottomNav();
  }

  /** Makes room for the bar, or takes it back, before the page is drawn. */
  openPage(url: string): void {
    const isHidden = !this.isBottomNavVisible(url);
    this.isHidden.set(isHidden);
    this.rootStyle.setProperty('--vexa-bottom-nav-height', isHidden ? '0px' : `${this.height}px`);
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
