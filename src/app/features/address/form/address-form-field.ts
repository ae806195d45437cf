/*
 * Shows one field of an address form in either of two shapes. The field receives the form object
 * itself and uses its own name to look up its texts and its fault there. Typed text goes straight
 * to the form's `change`, while taps leave through this component's output. It stores no text, so
 * what it shows is whatever `value` the form passes in.
 */
import { Component, booleanAttribute, computed, input, output } from '@angular/core';
import { SaClick } from '../../../core/analytics/sa-click';
import { SaImpression } from '../../../core/analytics/sa-impression';
import { InputLabel } from '../../../shared/input-label/input-label';
import type { AddressFormInputs, FieldName } from './address-form-inputs';

const IMPRESSION = 'address_form_text_impression';
const CLICK = 'address_form_text_click';

/** A field of the address form: typed into, or a row that leads to a list to choose from. */
@Component({
  selector: 'address-form-field',
  imports: [InputLabel, SaClick, SaImpression],
  template: `
    @if (isRow()) {
      <div
        saClick
        saImpression
        [saObjectName]="saObjectName()"
        [saEventName]="impression"
        [saClickEventName]="click"
        [saAttributeList]="form().attributes()"
      >
        <input-label
          isLabelIcon
          textType="b1Regular"
          [label]="config()?.name"
          [placeholder]="config()?.placeholder"
          [value]="value()"
          [disabled]="disabled()"
          [error]="fault()?.error"
          [errorType]="fault()?.errorType"
          (click)="open()"
        />
      </div>
    } @else {
      <input-label
        textType="b1Regular"
        [label]="config()?.name"
        [placeholder]="config()?.placeholder"
        [value]="value()"
        [disabled]="disabled()"
        [error]="fault()?.error"
        [errorType]="fault()?.errorType"
        [helpText]="config()?.helpText"
        [showTextarea]="isArea()"
        [isRequired]="isRequired()"
        [saObjectName]="saObjectName()"
        [saImpressionEventName]="impression"
        [saClickEventName]="isArea() ? impression : click"
        [saAttributeList]="form().attributes()"
        (handleInputChange)="form().change(name(), $event)"
        (click)="handleInputFieldClick.emit()"
      />
    }
  `,
  styles: `
    :host {
      display: block;
      min-width: 0;
    }
  `,
})
export class AddressFormField {
  readonly form = input.required<AddressFormInputs>();
  /**
   * One key for three things: the texts, the fault and the change that is reported.
   */
  readonly name = input.required<FieldName>();
  readonly value = input<string | null>();
  /**
   * `booleanAttribute` lets the bare attribute in a template count as true.
   */
  readonly disabled = input(false, { transform: booleanAttribute });
  /**
   * Takes precedence: a row ignores `isArea`, `isRequired` and the help text, which only the typed
   * shape passes on.
   */
  readonly isRow = input(false, { transform: booleanAttribute });
  readonly isArea = input(false, { transform: booleanAttribute });
  readonly isRequired = input(false, { transform: booleanAttribute });
  readonly saObjectName = input<string>();

  readonly handleInputFieldClick = output<void>();

  /**
   * Undefined when the form has no such field, hence the optional reads in the template.
   */
  protected readonly config = computed(() => this.form().fields[this.name()]);
  /**
   * Follows the form's `invalidFields`, so the error goes away as soon as the form is given a set
   * without this name.
   */
  protected readonly fault = computed(() => this.form().invalidFields()[this.name()]);
  protected readonly impression = IMPRESSION;
  protected readonly click = CLICK;

  /**
   * The click is bound to the element and not to a native control, so a disabled row has to be
   * stopped here.
   */
  protected open(): void {
    if (!this.disabled()) this.handleInputFieldClick.emit();
  }
}
