import { Component, booleanAttribute, input } from '@angular/core';
import type { TextType } from './text-type';

/** A text in a class of the type scale. */
@Component({
  selector: 'vexa-text',
  host: { '[attr.data-inline]': 'inline() || null' },
  styleUrl: './vexa-text.css',
  template: `
    <span class="default" [class]="type()" [class.inline]="inline()" [class.truncate]="truncate()">
      @if (innerHtmlString(); as markup) {
        <span [innerHTML]="markup"></span>
      } @else {
        <ng-content />
      }
    </span>
  `,
})
export class VexaText {
  readonly type = input<TextType | null>();
  readonly inline = input(false, { transform: booleanAttribute });
  readonly truncate = input(false, { transform: booleanAttribute });
  /** Markup to show in place of the content; what could run is taken out. */
  readonly innerHtmlString = input<string | null>();
}
