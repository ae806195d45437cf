import { MockPlatformLocation } from '@angular/common/testing';

/** The browser's history of one tab: it outlives a reload, and steps are heard of a moment later. */
export class TabHistory extends MockPlatformLocation {
  constructor(path: string) {
    super({ startUrl: location.origin + path });
  }

  override back(): void {
    this.historyGo(-1);
  }

  override forward(): void {
    this.historyGo(1);
  }

  override historyGo(steps = 0): void {
    const isThere = this['urlChangeIndex'] + steps in this['urlChanges'];
    if (isThere) setTimeout(() => super.historyGo(steps));
  }
}
