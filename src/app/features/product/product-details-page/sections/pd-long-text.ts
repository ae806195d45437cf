import { Component, input } from '@angular/core';
import { VexaText } from '../../../../shared/text/vexa-text';

@Component({
  selector: 'pd-long-text',
  imports: [VexaText],
  template: `
    @for (sentence of data().sentences; track $index) {
      <vexa-text type="b2Regular">{{ sentence }}</vexa-text>
    }
  `,
  styles: `
    :host {
      display: grid;
      gap: var(--vexa-space-tiny);
    }
  `,
})
export class PdLongText {
  readonly data = input.required<{ sentences?: readonly string[] }>();
}
