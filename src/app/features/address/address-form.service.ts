/*
 * Supplies the texts and rules of the address forms and checks input against them. Most getters go
 * through setting(), which asks the settings service on each access, so nothing read there is kept
 * here. validateForm sends each field through findFault: an empty one gets its missing-field text,
 * a filled one meets the length limit and then the shared field rules. Delivery instructions have
 * a check of their own, driven by which parts are shown and mandatory. Both checks return faults
 * keyed by field.
 */
import { Injectable, inject } from '@angular/core';
import type { AddressFieldDefault } from '../../core/config/defaults/address-field-default';
import type { ADDRESS_FORM_DEFAULTS } from '../../core/config/defaults/address-form.defaults';
import type { SettingValue } from '../../core/config/setting-value';
import { SETTINGS_DEFAULTS } from '../../core/config/settings-defaults';
import { SETTINGS_KEYS } from '../../core/config/settings-keys';
import { SettingsService } from '../../core/config/settings.service';
import type { AddressFormData, AddressInstruction } from './address.records';
import { AddressService } from './address.service';
import { type FieldFault, findDirectionsFault, findFieldFault } from './address-validation';
import { AddressType, SINGLE_HOUSE } from './constants/address';
import { CHAR_LIMITED_FIELDS, MAX_FORM_INPUT_LENGTH } from './constants/address-flow';

type Defaults = typeof ADDRESS_FORM_DEFAULTS;
type FormTexts = Defaults['addressFormTexts'];
/**
 * Error texts by address type, then by field. It is looser than the type of the defaults, so that
 * missing() can index it with plain strings.
 */
type FieldErrors = Partial<Record<string, Partial<Record<string, { error: string }>>>>;

/** `AddressFormFieldConfig` by field. */
export type AddressFormConfig = Partial<Record<string, AddressFieldDefault>>;

export interface InstructionPart {
  show: boolean;
  mandatory: boolean;
}

export interface InstructionsFormConfig {
  showInstructionsPage: boolean;
  instructionsToIdentify: InstructionPart;
  doorImage: InstructionPart;
  preferredDeliveryPlace: InstructionPart;
}

/** Field to what is wrong with it; empty when all is well. */
export type InvalidFields = Partial<Record<string, FieldFault>>;

/**
 * Texts and rules of the address forms, always as the remote settings have them now. Validation
 * changes nothing: it gives the faulty fields with the texts to show under them.
 */
@Injectable({ providedIn: 'root' })
export class AddressFormService {
  private readonly settingsService = inject(SettingsService);
  private readonly addressService = inject(AddressService);

  get apartmentFormConfig(): AddressFormConfig {
    return this.setting(SETTINGS_KEYS.APARTMENT_ADDRESS_FORM_INPUT);
  }

  get individualFormConfig(): AddressFormConfig {
    return this.setting(SETTINGS_KEYS.INDIVIDUAL_ADDRESS_FORM_INPUT);
  }

  get formErrors(): FormTexts['formErrors'] {
    return this.formTexts.formErrors;
  }

  get apartmentNameTexts(): FormTexts['apartmentNameTexts'] {
    return this.formTexts.apartmentNameTexts;
  }

  get buttonText(): FormTexts['buttonText'] {
    return this.formTexts.buttonText;
  }

  get addressDisplayText(): FormTexts['addressDisplayText'] {
    return this.formTexts.addressDisplayText;
  }

  get residenceTypeV2Options(): FormTexts['residenceTypeV2Options'] {
    return this.formTexts.residenceTypeV2Options;
  }

  /** By type, the fields that must be filled. */
  get mandatoryFormFields(): Partial<Record<string, Record<string, boolean>>> {
    return this.setting(SETTINGS_KEYS.MANDATORY_FORM_FIELDS);
  }

  get deliveryInstructionsFormConfig(): Partial<Record<string, InstructionsFormConfig>> {
    return this.setting(SETTINGS_KEYS.DELIVERY_INSTRUCTIONS_FORM_CONFIG);
  }

  /**
   * Taken once from the built-in defaults; unlike the getters, it does not follow the settings
   * service.
   */
  readonly deliveryInstructionsConfig: Defaults['deliveryInstructionsConfig'] =
    SETTINGS_DEFAULTS.deliveryInstructionsConfig;

  getFormConfig(type?: string | null): AddressFormConfig {
    // Any type other than the two society types, null and undefined included, gets the individual
    // form.
    return isSociety(type) ? this.apartmentFormConfig : this.individualFormConfig;
  }

  /** Of the given fields those that are empty or break a rule. */
  validateForm(
    fields: readonly string[],
    formData: Partial<AddressFormData> | null | undefined,
    type: string,
  ): InvalidFields {
    // Each given field yields a pair whose fault may be undefined, and the filter below drops
    // those pairs. Without form data every given field counts as empty and is reported.
    const faults = fields.map((field) => {
      const value = formData?.[field as keyof AddressFormData] as unknown;
      return [field, this.findFault(field, value, type)] as const;
    });
    return Object.fromEntries(faults.filter(([, fault]) => fault));
  }

  /** Nothing without an instruction: there is nothing to check yet. */
  getInvalidFieldsInDeliveryInstructionsForm(
    config: Partial<InstructionsFormConfig> | undefined,
    instruction: AddressInstruction<unknown> | null | undefined,
  ): InvalidFields | undefined {
    // This undefined differs from the empty object further down, which means that the check ran
    // and found no fault.
    if (!instruction) return undefined;
    const { instructionsToIdentify, doorImageInput, preferredDeliveryPlace } =
      this.deliveryInstructionsConfig;
    // A part is required only when it is both shown and mandatory. A missing config or part
    // therefore asks for nothing.
    const isAsked = (part?: InstructionPart) => part?.show && part.mandatory;
    const faults: InvalidFields = {};
    // One photo of the two is enough, and the fault is filed under doorImage, not under either
    // photo's own field.
    if (isAsked(config?.doorImage) && !instruction.doorImage1 && !instruction.doorImage2) {
      faults['doorImage'] = { error: doorImageInput.error, errorType: 'hard' };
    }
    if (
      isAsked(config?.instructionsToIdentify) &&
      this.addressService.showInstructionsTextField()
    ) {
      // A recording alone satisfies this part, because findDirectionsFault passes an empty text.
      // Text given beside a recording is still checked, and only when both are missing does the
      // built-in error apply.
      const fault =
        instruction.voiceInstruction || instruction.textInstruction
          ? this.findDirectionsFault(instruction.textInstruction)
          : { error: instructionsToIdentify.error, errorType: 'hard' };
      if (fault) faults['textInstruction'] = fault;
    }
    if (isAsked(config?.preferredDeliveryPlace) && !instruction.preferredDeliveryPlace) {
      faults['preferredDeliveryPlace'] = { error: preferredDeliveryPlace.error, errorType: 'hard' };
    }
    return faults;
  }

  findDirectionsFault(text?: string | null): FieldFault | undefined {
    const rules = this.setting(SETTINGS_KEYS.DELIVERY_INSTRUCTIONS_PAGE_FORM_VALIDATION);
    // The bare name calls the imported function, not this method. Empty text has no fault here;
    // whether text is required is for the caller to decide.
    return text ? findDirectionsFault(text, rules) : undefined;
  }

  private findFault(field: string, value: unknown, type: string): FieldFault | undefined {
    // Empty strings, 0 and false count as missing too. A string of blanks does not, and goes on to
    // the rules below.
    if (!value) return this.missing(field, type);
    // Values that are not strings are checked for presence only, and the SINGLE_HOUSE mark skips
    // both the length limit and the rules.
    if (typeof value !== 'string' || value === SINGLE_HOUSE) return undefined;
    // The length is taken without outer blanks, and a text of exactly the maximum length passes.
    if (CHAR_LIMITED_FIELDS[field] && value.trim().length > MAX_FORM_INPUT_LENGTH) {
      return { error: this.formErrors.floorFlatTower20Char, errorType: 'hard' };
    }
    const rules = this.setting(SETTINGS_KEYS.ADDRESS_FORM_VALIDATION);
    // The society's status comes from the address service, not from the form data given to
    // validateForm. A missing form or premise id counts as 0, hence as not listed.
    return findFieldFault(field, value, rules, {
      type,
      isListedSociety: (this.addressService.getFormData(type)?.premiseId ?? 0) > 0,
      isNewSociety: this.addressService.isNewSociety(),
    });
  }

  private missing(field: string, type: string): FieldFault {
    const config = this.getFormConfig(type)[field];
    const errors = this.formErrors as unknown as FieldErrors;
    // The text for this type and field comes first, then the one in the field's config, then an
    // empty string. A fault is always returned, so a missing field never passes for want of a
    // text.
    return {
      error: errors[type]?.[field]?.error ?? config?.error ?? '',
      errorType: config?.errorType ?? 'hard',
    };
  }

  /** A member that the server leaves out keeps its built-in texts. */
  private get formTexts(): FormTexts {
    // The merge is one level deep: a formErrors from the server replaces the built-in formErrors
    // whole, and texts missing inside it are not filled in.
    return {
      ...SETTINGS_DEFAULTS.addressFormTexts,
      ...this.setting(SETTINGS_KEYS.ADDRESS_FORM_TEXTS),
    };
  }

  /**
   * Key is inferred as the literal key, which gives each getter the value type of its own setting.
   */
  private setting<Key extends string>(key: Key): SettingValue<Key> {
    return this.settingsService.getSettingsValue(key);
  }
}

function isSociety(type?: string | null): boolean {
  return type === AddressType.KNOWN_SOCIETY || type === AddressType.UNKNOWN_SOCIETY;
}
