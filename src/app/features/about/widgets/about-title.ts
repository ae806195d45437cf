import { Component, input } from '@angular/core';
import { VexaText } from '../../../shared/text/vexa-text';

@Component({
  selector: 'about-title',
  imports: [VexaText],
  template: `
    @if (title()) {
      <img src="/assets/widget-title-black-icon-left.svg" alt="" />
      <vexa-text type="ac1" role="heading" aria-level="2">{{ title() }}</vexa-text>
      <img src="/assets/widget-title-black-icon-right.svg" alt="" />
    }
  `,
  styles: `
    :host {
      display: flex;
      gap: var(--vexa-space-small);
      align-items: center;
      justify-content: center;
      text-transform: uppercase;
    }
    :host:empty {
      display: none;
    }
  `,
})
export class AboutTitle {
  readonly title = input<string>();
}
