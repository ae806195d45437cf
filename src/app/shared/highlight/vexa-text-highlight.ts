/*
 * Turns a text and the terms to look for into marked markup: the template runs the text through
 * the `highlightText` pipe and puts the result into one span by `innerHTML`. Elements made that
 * way carry no scope attribute of this component, which is why the styles reach `.searchHighlight`
 * through `::ng-deep`. The class name in the pipe call and the one in the styles must stay the
 * same, or the marks lose their look.
 */
import { Component, booleanAttribute, input } from '@angular/core';
import type { TextType } from '../text/text-type';
import { HighlightTextPipe } from './highlight-text.pipe';
import type { HighlightMatch, HighlightedTextItem } from './mark-text';

/**
 * A text of the type scale with marked terms. `text` is markup, as the server sends it: a plain
 * text that a customer typed goes through `escapeMarkup` first.
 */
@Component({
  selector: 'vexa-text-highlight',
  imports: [HighlightTextPipe],
  host: { '[attr.data-inline]': 'inline() || null' },
  styleUrl: '../text/vexa-text.css',
  styles: `
    :host ::ng-deep .searchHighlight {
      font-weight: var(--vexa-highlighted-text-font-weight, var(--vexa-font-weight-bold));
      text-decoration: var(--vexa-highlighted-text-decoration, inherit);
      text-decoration-style: var(--vexa-highlighted-text-decoration-style, inherit);
    }
    :host ::ng-deep span.searchHighlight {
      color: var(--vexa-text-highlight-color, inherit);
    }
  `,
  template: `
    <span
      class="default"
      [class]="type()"
      [class.inline]="inline()"
      [class.truncate]="truncate()"
      [style.color]="textColor()"
      [innerHTML]="
        text()
          | highlightText
            : highlightedText()
            : match()
            : caseSensitive()
            : 'searchHighlight'
            : highLightedTextColor()
            : highlightedTexts()
      "
    ></span>
  `,
})
export class VexaTextHighlight {
  readonly type = input<TextType | null>();
  /**
   * Off becomes null in the host binding, so that the attribute is removed: `data-inline="false"`
   * would still match a `[data-inline]` selector.
   */
  readonly inline = input(false, { transform: booleanAttribute });
  readonly truncate = input(false, { transform: booleanAttribute });
  readonly text = input<string | null>();
  readonly highlightedText = input<string | null>();
  readonly match = input<HighlightMatch | '' | null>('MULTI_MATCH');
  readonly caseSensitive = input(true, { transform: booleanAttribute });
  readonly textColor = input<string | null>();
  /**
   * The highlight colour in the styles is bound to `span`, so a mark drawn as `<font>` keeps its
   * own colour.
   */
  readonly highLightedTextColor = input<string | null>();
  readonly highlightedTexts = input<readonly HighlightedTextItem[] | null>();
}
