import {
  Component,
  DestroyRef,
  ElementRef,
  type OnInit,
  booleanAttribute,
  computed,
  effect,
  inject,
  input,
  output,
  viewChild,
} from '@angular/core';
import { outputFromObservable, takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { Subject, debounce, fromEvent, map, merge, timer } from 'rxjs';
import { SaClick } from '../../core/analytics/sa-click';
import { SaImpression } from '../../core/analytics/sa-impression';
import { INPUT_CONSTANTS_WITH_NUMBER, MAX_TEXT_INPUT_LIMIT } from '../../core/constants/inputs';
import type { TextType } from '../text/text-type';

/** The keyboard needs this long to come up. */
const SCROLL_DELAY_MS = 300;

/**
 * A single-line text field. It shows the `value` of its parent and tells it what is typed, once
 * the typing rests.
 */
@Component({
  selector: 'vexa-input',
  imports: [SaClick, SaImpression],
  templateUrl: './vexa-input.html',
  styleUrl: './vexa-input.css',
})
export class VexaInput implements OnInit {
  private readonly destroyRef = inject(DestroyRef);
  private readonly element = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
  private readonly field = viewChild.required<ElementRef<HTMLInputElement>>('field');

  readonly type = input<string>(INPUT_CONSTANTS_WITH_NUMBER.TYPES.TEXT);
  readonly textType = input<TextType | null>();
  readonly placeholder = input<string | null>();
  readonly disabled = input(false, { transform: booleanAttribute });
  readonly value = input<string | number | null>();
  readonly maxLength = input<number>(MAX_TEXT_INPUT_LIMIT);
  readonly debounceTime = input<number>(INPUT_CONSTANTS_WITH_NUMBER.DEBOUNCE_TIME);
  readonly isAutoFocus = input(false, { transform: booleanAttribute });
  readonly isFocussed = input(false, { transform: booleanAttribute });
  readonly index = input<number>();
  /** A tap puts the caret behind the value. */
  readonly tailEditMode = input(false, { transform: booleanAttribute });

  /** What the phone may fill in, such as "tel", "email" or "one-time-code". */
  readonly autocomplete = input<string>('off');
  readonly enterkeyhint = input<string>('done');
  /** For screen readers, when the placeholder doesn't say what belongs here. */
  readonly ariaLabel = input<string | null>();

  readonly saObjectName = input<string | null>();
  readonly saObjectValue = input<string | null>();
  readonly saAttributeList = input<readonly string[] | null>();
  readonly saClickEventName = input<string | null>();
  readonly saImpressionEventName = input<string | null>();

  readonly handleInputChange = output<string>();
  readonly handleSubmit = output<string>();
  readonly handleInputClick = output<MouseEvent>();
  readonly handleInputFocus = output<FocusEvent>();
  readonly handleInputBlur = output<FocusEvent>();
  /** Nothing listens to the keys unless the parent does. */
  readonly handleKeyDown = outputFromObservable(
    fromEvent<KeyboardEvent>(this.element, 'keydown', { capture: true }),
  );

  protected readonly inputMode = computed(() =>
    this.type() === 'number' || this.type() === 'tel' ? 'numeric' : null,
  );

  private readonly leaves = new Subject<void>();
  private acceptedText = '';
  private reportedText = '';
  private hasUnreported = false;

  constructor() {
    effect(() => this.show(String(this.value() || '')));
    effect(() => {
      if (this.isFocussed()) this.focusSoon();
    });
  }

  ngOnInit(): void {
    if (this.isAutoFocus()) this.focusSoon();
    const wait = this.debounceTime();
    // Not bound in the template: a key stroke then costs no redraw.
    fromEvent(this.element, 'input')
      .pipe(
        map(() => this.accept()),
        debounce(() => merge(timer(wait), this.leaves)),
        takeUntilDestroyed(this.destroyRef),
      )
      .subscribe((text) => this.report(text));
  }

  getInputElement(): ElementRef<HTMLInputElement> {
    return this.field();
  }

  protected submit(event: Event): void {
    event.preventDefault();
    event.stopPropagation();
    const field = this.field().nativeElement;
    this.handleSubmit.emit(field.value);
    field.blur();
  }

  protected tap(event: MouseEvent): void {
    const field = this.field().nativeElement;
    setTimeout(
      () => field.scrollIntoView({ behavior: 'smooth', block: 'center' }),
      SCROLL_DELAY_MS,
    );
    if (this.tailEditMode()) {
      const end = String(this.value() || '').length;
      field.setSelectionRange(end, end);
    }
    this.handleInputClick.emit(event);
  }

  /** Whoever taps a button right after the last key expects that key to count. */
  protected leave(event: FocusEvent): void {
    this.handleInputBlur.emit(event);
    this.leaves.next();
  }

  private accept(): string {
    const field = this.field().nativeElement;
    if (field.value.length <= this.maxLength()) this.acceptedText = field.value;
    else field.value = this.acceptedText;
    this.hasUnreported = true;
    return field.value;
  }

  private report(text: string): void {
    this.hasUnreported = false;
    // Meanwhile the parent may have put another text in its place.
    if (text.length > this.maxLength() || text !== this.field().nativeElement.value) return;
    this.reportedText = text;
    this.handleInputChange.emit(text);
  }

  private show(text: string): void {
    // The parent hands back what it was told, while the typing has gone on.
    if (this.hasUnreported && text === this.reportedText) return;
    const field = this.field().nativeElement;
    if (field.value !== text) field.value = text;
  }

  private focusSoon(): void {
    setTimeout(() => this.field().nativeElement.focus({ preventScroll: true }));
  }
}
