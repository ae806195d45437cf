import { Directive, input } from '@angular/core';
import { type SaPosition, SaTraits, positionText } from './sa-traits';

/** Reports each tap on its element; the element's own handlers get the tap as well. */
@Directive({ selector: '[saClick]', host: { '(click)': 'report()' } })
export class SaClick extends SaTraits {
  readonly saPosition = input<SaPosition>();
  readonly saClickEventName = input<string | null | undefined>('');

  protected report(): void {
    if (!this.isNamed()) return;
    this.analyticsService.trackClick(
      this.buildTraits(
        { position: positionText(this.saPosition()) },
        this.saClickEventName() || this.saEventName(),
      ),
    );
  }
}
