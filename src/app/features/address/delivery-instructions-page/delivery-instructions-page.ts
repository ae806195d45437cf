/*
 * Lets the customer complete the instructions of the address being entered and starts the save.
 * The instruction isn't held here: it is read from the form data in AddressService, and every
 * change, whether a chosen place or a new photo, is merged and written back there through
 * `change`. Saving checks the fields first and then leaves the work to AddressSaving, whose flags
 * flow back into the layout.
 */
import { Component, computed, effect, inject, signal, untracked } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { AnalyticsService } from '../../../core/analytics/analytics.service';
import { AddressFlowParams } from '../address-flow-params';
import { AddressFormService, type InvalidFields } from '../address-form.service';
import { EMPTY_INSTRUCTION, instructionOf } from '../address-instruction';
import { AddressPageAdapter } from '../address-page.adapter';
import type { AddressInstruction } from '../address.records';
import { AddressService } from '../address.service';
import { AddressType } from '../constants/address';
import { DoorPhotos } from '../instructions/door-photos';
import { instructionsConfigOf } from '../instructions-config';
import { AddressSaving } from '../saving/address-saving';
import { DeliveryInstructionsLayout } from './delivery-instructions-layout';

/**
 * Goes both to the layout's modal and to `saving.save`, which must name the same modal.
 */
const MODAL_ID = 'delivery-instructions-confirmation-modal';

/** The last step of an address: photos of the door, then the save. */
@Component({
  selector: 'delivery-instructions-page',
  imports: [DeliveryInstructionsLayout],
  providers: [AddressSaving, DoorPhotos],
  template: `
    <delivery-instructions-layout
      [addressType]="type"
      [addressId]="data()?.id"
      [preferredDeliveryPlace]="instruction().preferredDeliveryPlace"
      [config]="config"
      [invalidFields]="invalidFields()"
      [isUploading]="photos.isUploading()"
      [isSaving]="saving.isSaving()"
      [isSaved]="saving.isSaved()"
      [modalId]="modalId"
      [flow]="flow()"
      (handlePlaceChange)="change({ preferredDeliveryPlace: $event })"
      (save)="save()"
    />
  `,
})
export class DeliveryInstructionsPage {
  private readonly addressService = inject(AddressService);
  private readonly formService = inject(AddressFormService);
  private readonly analyticsService = inject(AnalyticsService);
  protected readonly photos = inject(DoorPhotos);
  protected readonly saving = inject(AddressSaving);

  private readonly hasAddress = toSignal(inject(AddressPageAdapter).hasAddress$);
  /**
   * Until `hasAddress$` has emitted, the signal is undefined and counts as false.
   */
  protected readonly flow = computed(() => new AddressFlowParams(!!this.hasAddress()));
  /**
   * Read once when the page is created, so a later change of the type isn't followed. An empty or
   * null type becomes a known society. `config` below needs this value, so the order of the fields
   * matters.
   */
  protected readonly type =
    this.addressService.getAddressData('formAddressType') || AddressType.KNOWN_SOCIETY;
  protected readonly config = instructionsConfigOf(
    this.type,
    this.formService,
    this.addressService,
  );
  /**
   * Being computed, it follows later writes only through signals that `getFormData` reads.
   */
  protected readonly data = computed(() => this.addressService.getFormData(this.type));
  protected readonly instruction = computed(() => instructionOf(this.data()) ?? EMPTY_INSTRUCTION);
  protected readonly invalidFields = signal<InvalidFields>({});
  protected readonly modalId = MODAL_ID;

  /**
   * The photos receive the stored instruction before the effect first copies their slots back into
   * it. `change` runs untracked because it reads the very data it writes; tracked, the effect
   * could set itself off again.
   */
  constructor() {
    this.photos.start(this.instruction());
    effect(() => {
      const slots = this.photos.slots();
      untracked(() => this.change(slots));
    });
  }

  /**
   * Merges into the current instruction, so a new place keeps the photos and the other way round.
   * The rest of the form data is kept as well. Any change clears the marks of all invalid fields,
   * not just those of the changed one.
   */
  protected change(change: Partial<AddressInstruction>): void {
    const key = this.addressService.getFormDataTypeKey(this.type);
    const instruction = { ...this.instruction(), ...change };
    this.addressService.setAddressData({ ...this.data(), instruction }, key);
    this.invalidFields.set({});
  }

  protected save(): void {
    const instruction = this.instruction();
    // No result from the check means no invalid fields, hence the empty object.
    const invalid =
      this.formService.getInvalidFieldsInDeliveryInstructionsForm(this.config, instruction) ?? {};
    this.invalidFields.set(invalid);
    // The marks are set before this return, so the customer sees them even while an upload is what
    // holds the save back. Nothing is saved or tracked past this point unless both conditions are
    // clear.
    if (Object.keys(invalid).length || this.photos.isUploading()) return;
    this.saving.save(MODAL_ID);
    const count = this.photos.photos().length;
    this.analyticsService.trackClick({
      object_name: 'save_instructions',
      event_name: 'button_click',
      attribute1: JSON.stringify({
        ...this.flow(),
        addressType: this.type,
        voice: !!instruction.voiceInstruction,
        door_image: count > 0,
        num_door_image: count,
        delivery_place_text: instruction.preferredDeliveryPlace,
      }),
    });
  }
}
