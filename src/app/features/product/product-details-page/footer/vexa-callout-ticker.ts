import { Component, computed, input, signal } from '@angular/core';
import { whileInFront } from '../../../../core/ui/while-in-front';
import { VexaIcon } from '../../../../shared/icon/vexa-icon';
import type { TextType } from '../../../../shared/text/text-type';
import { VexaText } from '../../../../shared/text/vexa-text';

/** One line at a time out of several. */
@Component({
  selector: 'vexa-callout-ticker',
  imports: [VexaIcon, VexaText],
  template: `
    <span class="bubble"><vexa-icon [name]="iconName()" /></span>
    <vexa-text truncate [type]="textType()">{{ label() }}</vexa-text>
  `,
  styles: `
    :host {
      display: flex;
      gap: var(--vexa-space-small);
      align-items: center;
      height: 48px;
      padding: 0 var(--vexa-space-regular);
      border-radius: var(--vexa-border-radius-medium);
      background: rgb(255 255 255 / 80%);
      backdrop-filter: blur(8px);
    }
    .bubble {
      --vexa-icon-font-size: 16px;

      display: grid;
      flex: none;
      width: 28px;
      height: 28px;
      border-radius: var(--vexa-border-radius-round);
      background: var(--vexa-color-positive);
      color: var(--vexa-color-on-dark);
      place-items: center;
    }
  `,
})
export class VexaCalloutTicker {
  readonly texts = input<readonly string[]>();
  readonly iconName = input<string>();
  readonly textType = input<TextType>('b2Bold');
  /** Milliseconds that a line stands. */
  readonly duration = input.required<number>();

  private readonly index = signal(0);
  protected readonly label = computed(() => {
    const texts = this.texts() ?? [];
    return texts[this.index() % texts.length];
  });

  constructor() {
    whileInFront(() => {
      const ticking = setInterval(() => this.index.update((index) => index + 1), this.duration());
      return () => clearInterval(ticking);
    });
  }
}
