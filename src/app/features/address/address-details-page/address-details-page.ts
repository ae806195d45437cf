/*
 * Runs the page on which the details of an address are typed, checked and saved. The form data
 * lives in AddressService under a key for the address type; the page reads it through computed
 * signals and writes each change back there. Priming comes first and holds the form back until the
 * saved address is in, after which the towers of its society are fetched. Typing checks the
 * touched fields only, while saving checks all mandatory ones and then either opens the delivery
 * instructions page or hands over to AddressSaving. The invalidFields signal is what the layout
 * shows as wrong.
 */
import { Component, computed, effect, inject, signal, untracked } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import type { ViewWillEnter } from '@ionic/angular';
import { queryParam } from '../../../core/navigation/route-params';
import { AnalyticsService } from '../../../core/analytics/analytics.service';
import { SETTINGS_KEYS } from '../../../core/config/settings-keys';
import { SettingsService } from '../../../core/config/settings.service';
import { RouterService } from '../../../core/navigation/router.service';
import { AddressFlowParams } from '../address-flow-params';
import { AddressFormService, type InvalidFields } from '../address-form.service';
import { EMPTY_INSTRUCTION, instructionOf } from '../address-instruction';
import { AddressPageAdapter } from '../address-page.adapter';
import type { AddressFormData } from '../address.records';
import { AddressService } from '../address.service';
import { AddressOrigin, AddressType } from '../constants/address';
import type { FormChange } from '../form/address-form-inputs';
import { instructionsConfigOf } from '../instructions-config';
import { AddressSaving } from '../saving/address-saving';
import { AddressFormLayout } from './address-form-layout';
import { AddressPriming } from './address-priming';
import { ExtraFields } from './extra-fields';
import { saveClickAttributes } from './save-click';

const MODAL_ID = 'delivery-instructions-confirmation-modal-2';

/** Society, tower and flat, or house and street: the form that fits the kind of address. */
@Component({
  selector: 'address-details-page',
  imports: [AddressFormLayout],
  providers: [AddressPriming, AddressSaving, ExtraFields],
  template: `
    <address-form-layout
      [isFirstStep]="isFirstStep"
      [isReady]="priming.isDone()"
      [addressType]="type()"
      [formData]="formData()"
      [invalidFields]="invalidFields()"
      [showExtraFields]="extraFields.isShown()"
      [instructionsTextFieldMandatory]="directionsMandatory()"
      [shouldTakeAddressTypeAsSeparatePage]="choosesTypeFirst"
      [isSaving]="saving.isSaving()"
      [isSaved]="saving.isSaved()"
      [modalId]="modalId"
      [flow]="flow()"
      (handleInputChange)="change($event)"
      (handleInputFieldClick)="openList($event)"
      (save)="save()"
    />
  `,
})
export class AddressDetailsPage implements ViewWillEnter {
  private readonly adapter = inject(AddressPageAdapter);
  private readonly addressService = inject(AddressService);
  private readonly formService = inject(AddressFormService);
  private readonly settingsService = inject(SettingsService);
  private readonly routerService = inject(RouterService);
  private readonly analyticsService = inject(AnalyticsService);
  /**
   * Has to stay above isFromCart: its constructor puts the 'from' parameter into the redirect
   * flag, which isFromCart reads once while the fields are set up.
   */
  protected readonly priming = inject(AddressPriming);
  protected readonly saving = inject(AddressSaving);
  protected readonly extraFields = inject(ExtraFields);

  private readonly hasAddress = toSignal(this.adapter.hasAddress$);
  /**
   * Until hasAddress$ has given a value the signal is undefined, which counts as having no
   * address.
   */
  protected readonly flow = computed(() => new AddressFlowParams(!!this.hasAddress()));
  protected readonly isFromCart = this.addressService.getRedirectFlag() === AddressOrigin.CART;
  /**
   * Looks at this page's own URL, whereas isFromCart looks at the kept flag, which holds even when
   * the URL no longer has the parameter.
   */
  protected readonly isFirstStep = queryParam('from') === AddressOrigin.CART;
  protected readonly modalId = this.isFromCart ? undefined : MODAL_ID;
  protected readonly choosesTypeFirst = this.settingsService.getSettingsValue(
    SETTINGS_KEYS.CHOOSE_ADDRESS_TYPE_AS_SEPARATE_PAGE,
  );

  /**
   * Without a chosen type the form opens as that of a known society.
   */
  protected readonly type = computed(
    () => this.addressService.getAddressData('formAddressType') || AddressType.KNOWN_SOCIETY,
  );
  protected readonly formData = computed(() => this.addressService.getFormData(this.type()));
  protected readonly invalidFields = signal<InvalidFields>({});
  protected readonly directionsMandatory = computed(
    () => this.instructionsConfig()?.instructionsToIdentify.mandatory ?? false,
  );

  constructor() {
    // Only isDone may start this again. Tracked, the type and form data that fetchTowers reads
    // would repeat the premise search as the customer types.
    effect(() => {
      if (this.priming.isDone()) untracked(() => this.fetchTowers());
    });
    // The form data changes with each keystroke. These two narrow it down, so a new door number
    // doesn't set off the extra fields' check again; places is compared by reference.
    const society = computed(() => this.formData()?.societyName);
    const place = computed(() => this.formData()?.places);
    effect(() => {
      const [type, name, places] = [this.type(), society(), place()];
      untracked(() => this.extraFields.refresh(type, name, places));
    });
  }

  /** Back from a list: what was chosen there is no longer missing. */
  ionViewWillEnter(): void {
    // Faults can only go here, not come: with societyName and doorNumber marked and a society just
    // chosen, doorNumber alone stays marked. On the first visit nothing is marked, so nothing
    // appears.
    const invalid = this.validate();
    this.invalidFields.update((shown) =>
      Object.fromEntries(Object.entries(invalid).filter(([field]) => field in shown)),
    );
  }

  protected change(change: FormChange): void {
    const key = this.addressService.getFormDataTypeKey(this.type());
    // The whole form is written back with the change on top, because setAddressData gets the full
    // data for the key and not just the touched field.
    const data = { ...this.formData(), ...this.toFormData(change) };
    this.addressService.setAddressData(data, key);
    // Only what was touched: the rest is looked at when the customer saves.
    const invalid = this.formService.validateForm(Object.keys(change), change, this.type());
    this.invalidFields.set(invalid);
    this.reportInvalid(invalid);
  }

  protected openList(field: string): void {
    const queryParams = { ...this.flow(), type: field };
    // The entries are functions, so building the table navigates nowhere and only the tapped
    // field's page is opened.
    const lists: Partial<Record<string, () => Promise<boolean>>> = {
      societyName: () =>
        this.routerService.goToSocietySearchPage({ queryParams: { ...this.flow() } }),
      buildingName: () => this.routerService.goToTowerDetailSearchPage({ queryParams }),
      doorNumber: () => this.routerService.goToFlatDetailSearchPage({ queryParams }),
      floorNumber: () => this.routerService.goToFloorDetailSearchPage({ queryParams }),
      landmark: () => this.routerService.goToLandmarkSearchPage({ queryParams }),
    };
    // A field without a list of its own does nothing.
    void lists[field]?.();
  }

  protected save(): void {
    // A second tap while the first save is running is dropped.
    if (this.saving.isSaving()) return;
    // Comes before both ways out, so that the save and the instructions page alike find the
    // instruction in the form data.
    this.keepInstruction();
    this.invalidFields.set(this.validate());
    // Sent before the check below, so that taps stopped by a fault are counted too, along with the
    // faults.
    this.analyticsService.trackClick({
      object_name: 'save_address',
      event_name: 'save_address_button_click',
      attribute1: JSON.stringify({
        ...this.flow(),
        location_data: this.addressService.getAddressData('location'),
        ...saveClickAttributes(this.type(), this.invalidFields()),
      }),
    });
    if (Object.keys(this.invalidFields()).length) return;
    if (this.asksForInstructions()) {
      void this.routerService.goToDeliveryInstructionsPage({ queryParams: this.flow() });
    } else this.saving.save(this.modalId);
  }

  /** Of the saved society; one that is chosen anew has brought its own. */
  private fetchTowers(): void {
    // With premise 12 saved and 15 in the form nothing is searched, and neither is it without a
    // saved premise.
    const premiseId = this.addressService.getAddressData('savedAddress')?.premiseId;
    const isShown = premiseId === this.formData()?.premiseId;
    if (premiseId && isShown && this.type() === AddressType.KNOWN_SOCIETY) {
      this.adapter.searchPremiseAddress(premiseId);
    }
  }

  private validate(): InvalidFields {
    // A skipped type has to meet the demands of a known society.
    const type = this.type() === AddressType.SKIP ? AddressType.KNOWN_SOCIETY : this.type();
    const fields = Object.keys(this.formService.mandatoryFormFields[type] ?? {});
    // The landmark is mandatory exactly when its field can be seen.
    if (this.extraFields.isShown()) fields.push('landmark');
    const data = this.formData();
    // Photos and the place of delivery have their own page, which asks for them.
    const { instructionsToIdentify } = this.instructionsConfig() ?? {};
    // An address without an instruction is checked against the empty one, so mandatory directions
    // are found missing instead of being passed over.
    return {
      ...this.formService.validateForm(fields, data, type),
      ...this.formService.getInvalidFieldsInDeliveryInstructionsForm(
        { instructionsToIdentify },
        instructionOf(data) ?? EMPTY_INSTRUCTION,
      ),
    };
  }

  private asksForInstructions(): boolean {
    const { enabled = false } = this.settingsService.getSettingsValue(
      SETTINGS_KEYS.DELIVERY_INSTRUCTIONS_CONFIG,
    );
    // The short way needs both the cart and the experiment; a customer from elsewhere still gets
    // the instructions page if it is enabled and the type's configuration shows it.
    const isShortWay =
      this.isFromCart && this.addressService.getAddressRevampM1ExperimentIsEnabled();
    return enabled && !isShortWay && !!this.instructionsConfig()?.showInstructionsPage;
  }

  private instructionsConfig() {
    return instructionsConfigOf(this.type(), this.formService, this.addressService);
  }

  /** What the saved address holds of photos and directions goes along when it is saved again. */
  private keepInstruction(): void {
    const data = this.formData();
    const instruction = instructionOf(data);
    if (!data || !instruction) return;
    const key = this.addressService.getFormDataTypeKey(this.type());
    this.addressService.setAddressData({ ...data, instruction }, key);
  }

  /**
   * Turns the inputs' flat texts into the shape of the form data. Undefined means that a field was
   * not part of the change, so its key is left out and the stored value survives. New directions
   * are laid over the present instruction, which keeps its photos. A landmark 'Temple' becomes an
   * object with that name, while an emptied one stays empty text instead of becoming an object
   * without a name.
   */
  private toFormData({ textInstruction, landmark, ...texts }: FormChange): AddressFormData {
    return {
      ...texts,
      ...(textInstruction !== undefined && {
        instruction: {
          ...(instructionOf(this.formData()) ?? EMPTY_INSTRUCTION),
          textInstruction,
        },
      }),
      ...(landmark !== undefined && {
        landmark: landmark && ({ name: landmark, placeId: '' } as const),
      }),
    };
  }

  /**
   * One event for each change at most: of several faults only the first is reported.
   */
  private reportInvalid(invalid: InvalidFields): void {
    const [first] = Object.entries(invalid);
    if (!first) return;
    const [field, fault] = first;
    this.analyticsService.trackImpression({
      object_name: 'form-validation',
      attribute1: JSON.stringify({
        field,
        error_text: fault?.error,
        validation_type: fault?.errorType,
        address_type: this.type(),
        ...this.flow(),
      }),
    });
  }
}
