/*
 * Keeps an open state that both the parent and the user can change. The `expand` input sets it,
 * taps on the header flip it and emit the result, and the next change of `expand` overrides the
 * taps.
 */
import { Component, booleanAttribute, input, linkedSignal, output, untracked } from '@angular/core';
import { SaClick } from '../../core/analytics/sa-click';
import { VexaIcon } from '../icon/vexa-icon';
import type { TextType } from '../text/text-type';
import { VexaText } from '../text/vexa-text';

/** A panel that opens and closes under its header. */
@Component({
  selector: 'accordion',
  imports: [SaClick, VexaIcon, VexaText],
  templateUrl: './accordion.html',
  styleUrl: './accordion.css',
})
export class Accordion {
  readonly title = input<string | null>();
  readonly subTitle = input<string | null>();
  readonly titleType = input<TextType>('b1Bold');
  readonly subTitleType = input<TextType>('b3Regular');
  readonly icon = input<string | null>();
  readonly iconPosition = input<'top' | 'center'>('top');
  readonly accordionToggle = input(true, { transform: booleanAttribute });
  readonly disabled = input(false, { transform: booleanAttribute });
  /**
   * Null or no value counts as open.
   */
  readonly expand = input<boolean | null>();

  readonly saObjectName = input<string | null>();
  readonly saEventName = input<string | null>();
  readonly saAttributeList = input<readonly string[] | null>();

  readonly handleClick = output<boolean>();

  protected readonly expanded = linkedSignal<boolean | null | undefined, boolean>({
    source: this.expand,
    // `previous` is missing only on the first run, when a panel that can't be toggled starts open
    // even if `expand` is false. `untracked` keeps later changes of `disabled` or
    // `accordionToggle` from recomputing the state and losing the user's tap.
    computation: (expand, previous) =>
      (!previous && untracked(() => this.isFixedOpen())) || (expand ?? true),
  });

  protected toggle(): void {
    if (this.disabled() || !this.accordionToggle()) return;
    this.expanded.update((isExpanded) => !isExpanded);
    // Emitted after the update, so listeners get the new state.
    this.handleClick.emit(this.expanded());
  }

  private isFixedOpen(): boolean {
    return !this.disabled() && !this.accordionToggle();
  }
}
