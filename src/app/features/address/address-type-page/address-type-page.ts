/*
 * Keeps the customer's choice between a society and a house, and sends them on to the matching
 * form. A pick becomes an address type, which goes into the shared `AddressService` at once and
 * again on confirming. Confirming closes the modal and navigates; dismissing without confirming
 * goes back. `isConfirmed` keeps those two ways out apart.
 */
import { Component, computed, inject, signal } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import type { ViewWillEnter } from '@ionic/angular';
import { RouterService } from '../../../core/navigation/router.service';
import { ModalService } from '../../../core/ui/modal.service';
import { AddressFlowParams } from '../address-flow-params';
import { AddressFormService } from '../address-form.service';
import { AddressPageAdapter } from '../address-page.adapter';
import { AddressService } from '../address.service';
import { AddressType } from '../constants/address';
import { AddressTypeLayout } from './address-type-layout';

/** Society or house: decides which form follows. */
@Component({
  selector: 'address-type-page',
  imports: [AddressTypeLayout],
  template: `
    <address-type-layout
      [isOpen]="isOpen()"
      [title]="formService.addressDisplayText.residencyTypeV2Text"
      [options]="formService.residenceTypeV2Options"
      [buttonText]="formService.buttonText.next"
      [chosen]="chosen()"
      [addressType]="type()"
      [flow]="flow()"
      (choose)="choose($event)"
      (confirm)="confirm()"
      (dismiss)="close()"
    />
  `,
})
export class AddressTypePage implements ViewWillEnter {
  private readonly addressService = inject(AddressService);
  private readonly routerService = inject(RouterService);
  private readonly modalService = inject(ModalService);
  protected readonly formService = inject(AddressFormService);

  private readonly hasAddress = toSignal(inject(AddressPageAdapter).hasAddress$);
  /**
   * `hasAddress` is undefined until the adapter's stream emits, and `!!` counts that as no
   * address.
   */
  protected readonly flow = computed(() => new AddressFlowParams(!!this.hasAddress()));
  protected readonly isOpen = signal(true);
  protected readonly chosen = signal<number | undefined>(undefined);
  protected readonly type = computed(() => {
    // Must come before the truthiness test below, since position 0 is falsy too and would look
    // like no choice.
    if (this.chosen() === undefined) return undefined;
    if (this.chosen()) return AddressType.INDIVIDUAL_HOUSE;
    // Position 0 ends here: a society kind already in the flow is kept, and an empty or absent one
    // becomes `KNOWN_SOCIETY`.
    return this.addressService.getAddressData('apartmentType') || AddressType.KNOWN_SOCIETY;
  });
  private isConfirmed = false;

  /**
   * Ionic can keep a page alive beneath the next one, so coming back doesn't run the constructor
   * again. Without this reset the modal would stay shut and `confirm` would return early.
   */
  ionViewWillEnter(): void {
    this.isConfirmed = false;
    this.isOpen.set(true);
  }

  /** By its place in the list: only the first kind is a society. */
  protected choose(position: number): void {
    // Set first, because `type()` on the next line is computed from it: position 1 stores
    // `INDIVIDUAL_HOUSE`.
    this.chosen.set(position);
    this.addressService.setAddressData(this.type(), 'formAddressType');
  }

  protected confirm(): void {
    const type = this.type();
    if (!type || this.isConfirmed) return;
    // Raised before the modal is closed, so that a dismissal which follows doesn't go back while
    // the form is opening. It also stops a second tap from navigating twice.
    this.isConfirmed = true;
    // What was chosen here holds, whatever a society on the way has made of it.
    this.addressService.setAddressData(type, 'formAddressType');
    this.modalService.closeModal();
    const isHouse = type === AddressType.INDIVIDUAL_HOUSE;
    void this.routerService.goToAddressFormPage({
      queryParams: {
        ...this.flow(),
        address_type_object_name: isHouse ? 'individual_house_form' : 'apartment_form',
      },
    });
  }

  protected close(): void {
    this.isOpen.set(false);
    if (!this.isConfirmed) void this.routerService.goBack();
  }
}
