import { Component, booleanAttribute, computed, input, output } from '@angular/core';
import { SaClick } from '../../core/analytics/sa-click';
import { VexaIcon } from '../icon/vexa-icon';
import { VexaLoader } from '../loader/vexa-loader';
import type { TextType } from '../text/text-type';
import { VexaText } from '../text/vexa-text';

/** The app's button: a text, an icon or what stands between its tags. */
@Component({
  selector: 'vexa-button',
  imports: [SaClick, VexaIcon, VexaLoader, VexaText],
  templateUrl: './vexa-button.html',
  styleUrl: './vexa-button.css',
})
export class VexaButton {
  readonly disabled = input(false, { transform: booleanAttribute });
  readonly loading = input(false, { transform: booleanAttribute });
  readonly text = input<string | null>();
  readonly icon = input<string | null>();
  readonly iconPosition = input<'left' | 'right'>('left');
  readonly textType = input<TextType | null>();
  /** For screen readers, when the text doesn't say what the button does. */
  readonly ariaLabel = input<string | null>();

  readonly saObjectName = input<string | null>();
  readonly saObjectValue = input<string | null>();
  readonly saEventName = input<string | null>();
  readonly saAttributeList = input<readonly string[] | null>();

  readonly handleClick = output<MouseEvent>();

  /** An icon alone is named after its glyph. */
  protected readonly label = computed(
    () =>
      this.ariaLabel() || (this.text() ? null : this.icon()?.toLowerCase().replaceAll('_', ' ')),
  );

  protected tap(event: MouseEvent): void {
    if (!this.loading() && !this.disabled()) this.handleClick.emit(event);
  }
}
