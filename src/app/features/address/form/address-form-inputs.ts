/*
 * Shared base of the address forms, which collects their inputs and derives what the fields and
 * the analytics need. A form hands itself to its fields; they read `fields`, `invalidFields` and
 * `attributes` from it and call `change`. The form keeps no edits: it emits them, and new text
 * shows only once the parent passes it back in `formData`.
 */
import { Directive, booleanAttribute, computed, inject, input, output } from '@angular/core';
import type { AddressFieldDefault } from '../../../core/config/defaults/address-field-default';
import { SETTINGS_DEFAULTS } from '../../../core/config/settings-defaults';
import type { AddressFlowParams } from '../address-flow-params';
import { AddressFormService, type InvalidFields } from '../address-form.service';
import { instructionOf } from '../address-instruction';
import type { AddressFormData } from '../address.records';

/** A change of the form; a text for each field. */
export type FormChange = Partial<Record<string, string>>;

/**
 * Taken from the built-in settings, so a field added there becomes a valid name here without
 * further change.
 */
type Forms = Pick<
  typeof SETTINGS_DEFAULTS,
  'apartmentAddressFormInputV2' | 'individualAddressFormInputV2'
>;
type Form = keyof Forms;
/**
 * The union of the field names of both forms, so a name may belong to only one of them.
 */
export type FieldName = { [Name in Form]: keyof Forms[Name] }[Form];

/** What the forms of all types have in common; their fields read it. */
@Directive()
export abstract class AddressFormInputs {
  protected readonly formService = inject(AddressFormService);

  readonly formData = input<AddressFormData | null>();
  readonly invalidFields = input<InvalidFields>({});
  readonly flow = input.required<AddressFlowParams>();
  readonly showLandmark = input(false, { transform: booleanAttribute });
  readonly showInstructionsTextField = input(false, { transform: booleanAttribute });
  readonly instructionsTextFieldMandatory = input(false, { transform: booleanAttribute });

  readonly handleInputChange = output<FormChange>();
  readonly handleInputFieldClick = output<string>();

  /**
   * Partial, because a form supplies texts only for its own fields.
   */
  abstract readonly fields: Partial<Record<FieldName, AddressFieldDefault>>;
  protected abstract readonly residencyType: string;
  /**
   * Missing form data becomes an empty object, so the readers below need no null check.
   */
  protected readonly data = computed<AddressFormData>(() => this.formData() ?? {});
  /**
   * An empty or null landmark also becomes undefined.
   */
  protected readonly landmark = computed(() => this.data().landmark || undefined);
  protected readonly directions = computed(() => instructionOf(this.data())?.textInstruction);
  /**
   * `residencyType` is set by the subclass, after this class's fields; that works because a
   * computed value is first worked out when read. The flow is spread last, so its keys would win
   * over the two above.
   */
  readonly attributes = computed(() => [
    JSON.stringify({
      reference_modal: 'residency_type',
      residency_type: this.residencyType,
      ...this.flow(),
    }),
  ]);

  /**
   * Emits just the changed field, so the receiver must merge it into the rest.
   */
  change(field: FieldName, text: string): void {
    this.handleInputChange.emit({ [field]: text });
  }
}

/** The texts of a form's fields; one that the settings leave out keeps its built-in texts. */
export function fieldTexts<Name extends Form>(
  name: Name,
  config: Partial<Record<string, AddressFieldDefault>>,
): Record<keyof Forms[Name], AddressFieldDefault> {
  // The merge is per field, not per text: a field found in the settings replaces the built-in one
  // whole, so a placeholder it lacks isn't filled in.
  return { ...SETTINGS_DEFAULTS[name], ...config } as Record<
    keyof Forms[Name],
    AddressFieldDefault
  >;
}
