/*
 * Flattens the given sentences into lines and draws each as a text of its own: a sentence with one
 * break gives two. Missing sentences draw nothing.
 */
import { Component, computed, input } from '@angular/core';
import { VexaText } from '../../../../shared/text/vexa-text';

@Component({
  selector: 'pd-long-text',
  imports: [VexaText],
  template: `
    @for (line of lines(); track $index) {
      <vexa-text type="b2Regular">{{ line }}</vexa-text>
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

  /** Some texts come with their line breaks spelt out. */
  protected readonly lines = computed(() =>
    this.data().sentences?.flatMap((sentence) => sentence.split(/\\r\\n|\r?\n/)),
  );
}
