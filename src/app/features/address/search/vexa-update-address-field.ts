/*
 * Lets the customer type a value of their own and emits it when the button is tapped. `ngOnInit`
 * fills `value` from the initial text; from then on `change` either stores the typed text or sets
 * an error. The button needs a value and no error, so rejected text can't be sent. Wording, input
 * type and length limit come from the parent, apart from the digits error, which comes from
 * settings.
 */
import { Component, type OnInit, inject, input, output, signal } from '@angular/core';
import { SETTINGS_KEYS } from '../../../core/config/settings-keys';
import { SettingsService } from '../../../core/config/settings.service';
import { INPUT_CONSTANTS, MAX_TEXT_INPUT_LIMIT } from '../../../core/constants/inputs';
import { UtilService } from '../../../core/text/util.service';
import { VexaButton } from '../../../shared/button/vexa-button';
import { InputLabel } from '../../../shared/input-label/input-label';
import { VexaText } from '../../../shared/text/vexa-text';

export interface OwnEntryTexts {
  modalTitle: string;
  modalInputLabel: string;
  modalInputPlaceholder: string;
  ctaText: string;
}

/**
 * Used when the settings hold no text for the floor field.
 */
const DIGITS_ERROR = 'Floor number';

/** In a sheet: the customer names what no list holds. */
@Component({
  selector: 'vexa-update-address-field',
  imports: [InputLabel, VexaButton, VexaText],
  template: `
    <vexa-text type="h5Bold" role="heading" aria-level="2">{{ texts().modalTitle }}</vexa-text>
    <input-label
      textType="b1Regular"
      [label]="texts().modalInputLabel"
      [placeholder]="texts().modalInputPlaceholder"
      [type]="customInputType()"
      [maxLength]="maxLength()"
      [value]="value()"
      [error]="error()"
      (handleInputChange)="change($event)"
    />
    <vexa-button
      class="mainButton"
      textType="bt2"
      [text]="texts().ctaText"
      [disabled]="!value() || !!error()"
      (handleClick)="handleUpdateClick.emit(value())"
    />
  `,
  styles: `
    :host {
      display: grid;
      gap: var(--vexa-space-medium);
      padding: var(--vexa-space-small) var(--vexa-space-medium) var(--vexa-space-medium);
    }
  `,
})
export class VexaUpdateAddressField implements OnInit {
  private readonly utilService = inject(UtilService);
  private readonly settingsService = inject(SettingsService);

  readonly texts = input.required<OwnEntryTexts>();
  /** "tel" takes digits alone. */
  readonly customInputType = input<string>(INPUT_CONSTANTS.TYPES.TEXT);
  readonly maxLength = input<number>(MAX_TEXT_INPUT_LIMIT);
  readonly initialValue = input('');
  /**
   * Typed text arrives without leading spaces; trailing ones are kept.
   */
  readonly handleUpdateClick = output<string>();

  protected readonly value = signal('');
  protected readonly error = signal('');

  /**
   * Inputs have no bound values yet in the constructor, hence this hook. It runs once, so a later
   * change of `initialValue` doesn't overwrite what was typed.
   */
  ngOnInit(): void {
    this.value.set(this.utilService.toTitleCase(this.initialValue()));
  }

  /**
   * Rejected text leaves the last good value in place. With digits required, "12" is stored, "12a"
   * sets the error and keeps "12", and "123" clears the error and is stored. Spaces alone are
   * trimmed to nothing, which keeps the button disabled.
   */
  protected change(text: string): void {
    const isWrong = this.customInputType() === INPUT_CONSTANTS.TYPES.NUMBER && /\D/.test(text);
    this.error.set(isWrong ? this.digitsError() : '');
    if (!isWrong) this.value.set(text.trimStart());
  }

  /**
   * Looked up at the moment of the error; `||` makes an empty placeholder fall back as well as a
   * missing one.
   */
  private digitsError(): string {
    const texts = this.settingsService.getSettingsValue(SETTINGS_KEYS.CANT_FIND_MODAL_TEXTS);
    return texts.floor?.modalInputPlaceholder || DIGITS_ERROR;
  }
}
