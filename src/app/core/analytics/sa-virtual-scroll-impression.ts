import { Directive, effect, input, untracked } from '@angular/core';
import { SaImpression } from './sa-impression';

/** For a tile that is given other products while it stands there: reports each of them once. */
@Directive({ selector: '[saVirtualScrollImpression]' })
export class SaVirtualScrollImpression extends SaImpression {
  override readonly saObjectName = input<string | null>();
  override readonly saObjectValue = input<string | null>();
  readonly key = input<number | string | null>();

  private readonly trackedImpressionKeys = new Set<unknown>();

  constructor() {
    super();
    effect(() => {
      const isTracked = this.trackedImpressionKeys.has(this.key());
      if (!isTracked) untracked(() => this.wait());
    });
  }

  protected override report(): void {
    const key = this.key();
    if (this.trackedImpressionKeys.has(key)) return;
    this.trackedImpressionKeys.add(key);
    super.report();
  }
}
