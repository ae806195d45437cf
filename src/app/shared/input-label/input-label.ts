/*
 * Holds the state of a labelled field: whether the label stands on the border, which placeholder
 * is left to show and what the field is called. All of it is computed from the inputs and two
 * signals, which the focus and blur handlers set before they pass the event on. The typing itself
 * is left to the inner field, which is reachable only while it is rendered.
 */
import {
  Component,
  ElementRef,
  booleanAttribute,
  computed,
  inject,
  input,
  output,
  signal,
  viewChild,
} from '@angular/core';
import { outputFromObservable } from '@angular/core/rxjs-interop';
import { fromEvent } from 'rxjs';
import { SaClick } from '../../core/analytics/sa-click';
import { SaImpression } from '../../core/analytics/sa-impression';
import { ANALYTICS_OBJECT_NAMES } from '../../core/analytics/object-names';
import { INPUT_CONSTANTS, MAX_TEXT_INPUT_LIMIT } from '../../core/constants/inputs';
import { VexaIcon } from '../icon/vexa-icon';
import type { TextType } from '../text/text-type';
import { VexaText } from '../text/vexa-text';
import { VexaInput } from '../input/vexa-input';

const TEXTAREA_LIMIT = 150;
const { EVENT_NAME, OBJECT_NAME } = ANALYTICS_OBJECT_NAMES.IMPRESSION.INPUT_LABEL_ERROR;

/**
 * A form field with a label that rises onto its border, a help text and an error.
 */
@Component({
  selector: 'input-label',
  imports: [SaClick, SaImpression, VexaIcon, VexaInput, VexaText],
  templateUrl: './input-label.html',
  styleUrl: './input-label.css',
})
export class InputLabel {
  /**
   * Has to stay above the key output, whose initializer already reads it.
   */
  private readonly element = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
  /**
   * Not required, because reading a required query without a match would throw.
   */
  private readonly field = viewChild(VexaInput);

  readonly type = input<string>(INPUT_CONSTANTS.TYPES.TEXT);
  readonly textType = input<TextType>('b2Regular');
  readonly placeholder = input<string | null>();
  /**
   * With this transform a bare attribute counts as true and the string "false" as false.
   */
  readonly disabled = input(false, { transform: booleanAttribute });
  readonly value = input<string | null>();
  readonly debounceTime = input<number>(INPUT_CONSTANTS.DEBOUNCE_TIME);
  readonly label = input<string | null>();
  readonly maxLength = input<number>(MAX_TEXT_INPUT_LIMIT);
  readonly isRequired = input(false, { transform: booleanAttribute });
  readonly autocomplete = input<string>('off');

  readonly error = input<string | null>();
  readonly errorType = input<string | null>();
  readonly errorTextType = input<TextType>('b3Medium');
  readonly helpText = input<string | null>();

  /** A row to tap, for which the parent opens its own picker. */
  readonly isLabelIcon = input(false, { transform: booleanAttribute });
  readonly showTextarea = input(false, { transform: booleanAttribute });

  readonly saObjectName = input<string | null>();
  readonly saObjectValue = input<string | null>();
  readonly saAttributeList = input<readonly string[] | null>();
  readonly saClickEventName = input<string | null>();
  readonly saImpressionEventName = input<string | null>();
  /**
   * Errors have analytics names of their own, with defaults, so a parent needs to set them only to
   * differ.
   */
  readonly saObjectNameError = input<string | null>(OBJECT_NAME);
  readonly saObjectValueError = input<string | null>();
  readonly saAttributeListError = input<readonly string[] | null>();
  readonly saEventNameError = input<string | null>(EVENT_NAME);

  readonly handleInputChange = output<string>();
  readonly handleInputFocus = output<FocusEvent>();
  readonly handleInputBlur = output<FocusEvent>();
  /** Nothing listens to the keys unless the parent does. */
  readonly handleKeyDown = outputFromObservable(
    fromEvent<KeyboardEvent>(this.element, 'keydown', { capture: true }),
  );

  protected readonly textareaLimit = TEXTAREA_LIMIT;
  protected readonly focused = signal(false);
  /** For a parent that gives no value, because someone else writes into the field. */
  private readonly holdsText = signal(false);
  /**
   * An empty string is a value too: it lowers the label without a look at holdsText, which counts
   * only for null or undefined. Focus and error lift the label of an enabled field only. So an
   * error on an empty field gives true, the same error with disabled gives false, and disabled
   * with "4B" gives true again.
   */
  protected readonly isLabelUp = computed(
    () =>
      !!(this.value() ?? this.holdsText()) ||
      (!this.disabled() && (this.focused() || !!this.error())),
  );
  /**
   * Label and placeholder take turns: with the label up this is empty, otherwise the placeholder,
   * or an empty string for null.
   */
  protected readonly hint = computed(() => (this.isLabelUp() ? '' : (this.placeholder() ?? '')));
  /**
   * An empty label falls back to the placeholder as well, hence || and not ??.
   */
  protected readonly fieldName = computed(() => this.label() || this.placeholder());

  /** Nothing while a text area or a row is shown. */
  getVexaInputElement(): ElementRef<HTMLInputElement> | undefined {
    return this.field()?.getInputElement();
  }

  protected focus(event: FocusEvent): void {
    // Set before the parent hears of it, so its handler already finds the label up.
    this.focused.set(true);
    this.handleInputFocus.emit(event);
  }

  protected blur(event: FocusEvent): void {
    this.focused.set(false);
    // The text is looked at only on leaving, so what others write shows in this signal from the
    // next blur on. Without it the label would drop onto text that the parent never passed as
    // value.
    this.holdsText.set(!!(event.target as HTMLInputElement | null)?.value);
    this.handleInputBlur.emit(event);
  }
}
