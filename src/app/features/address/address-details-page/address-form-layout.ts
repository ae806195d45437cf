/*
 * Lays out the address form and keeps no form data of its own. Values, faults and the progress of
 * saving come in as inputs; typing, taps on fields with a list and the wish to save go out as
 * outputs, and the parent page acts on them. What it does itself is in tapSave, which brings in
 * the last typed text before saving and afterwards scrolls to a fault.
 */
import {
  Component,
  ElementRef,
  Injector,
  afterNextRender,
  computed,
  inject,
  input,
  output,
} from '@angular/core';
import type { AddressFlowParams } from '../address-flow-params';
import { VexaButton } from '../../../shared/button/vexa-button';
import { VexaCallout } from '../../../shared/callout/vexa-callout';
import { CentralModal } from '../../../shared/central-modal/central-modal';
import { VexaPageFooter } from '../../../shared/page-footer/vexa-page-footer';
import { VexaPageHeader } from '../../../shared/page-header/vexa-page-header';
import { RoundProgressBar } from '../../../shared/round-progress-bar/round-progress-bar';
import { VexaText } from '../../../shared/text/vexa-text';
import { RouterService } from '../../../core/navigation/router.service';
import { AddressFormService, type InvalidFields } from '../address-form.service';
import type { AddressFormData } from '../address.records';
import { ADDRESS_TYPE_TEXT, AddressType } from '../constants/address';
import type { FormChange } from '../form/address-form-inputs';
import { VexaAddressApartmentForm } from '../form/vexa-address-apartment-form';
import { VexaAddressIndividualForm } from '../form/vexa-address-individual-form';
import { DeliveryInstructionsConfirmationModal } from '../saving/delivery-instructions-confirmation-modal';
import { SearchSkeleton } from '../search/search-skeleton';

@Component({
  selector: 'address-form-layout',
  imports: [
    CentralModal,
    DeliveryInstructionsConfirmationModal,
    RoundProgressBar,
    SearchSkeleton,
    VexaAddressApartmentForm,
    VexaAddressIndividualForm,
    VexaButton,
    VexaCallout,
    VexaPageFooter,
    VexaPageHeader,
    VexaText,
  ],
  templateUrl: './address-form-layout.html',
  styleUrl: './address-form-layout.css',
})
export class AddressFormLayout {
  private readonly element = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
  /**
   * A tap is handled outside an injection context, where afterNextRender works only with an
   * injector handed to it.
   */
  private readonly injector = inject(Injector);
  protected readonly routerService = inject(RouterService);

  /** The flow began here, without the map. */
  readonly isFirstStep = input(false);
  readonly isReady = input(true);
  readonly addressType = input.required<AddressType>();
  /**
   * May be null or undefined, so whatever reads it here has to allow for missing data.
   */
  readonly formData = input<AddressFormData | null>();
  readonly invalidFields = input<InvalidFields>({});
  readonly showExtraFields = input(false);
  readonly instructionsTextFieldMandatory = input(false);
  readonly shouldTakeAddressTypeAsSeparatePage = input(false);
  readonly isSaving = input(false);
  readonly isSaved = input(false);
  readonly modalId = input<string>();
  readonly flow = input.required<AddressFlowParams>();

  readonly handleInputChange = output<FormChange>();
  readonly handleInputFieldClick = output<string>();
  readonly save = output<void>();

  protected readonly saveText = inject(AddressFormService).buttonText.saveAddress;
  protected readonly isHouse = computed(() => this.addressType() === AddressType.INDIVIDUAL_HOUSE);
  protected readonly addressTypeSubtitle = computed(() => ADDRESS_TYPE_TEXT[this.addressType()]);
  /**
   * The address's id as text, or empty text for an address that has none yet.
   */
  protected readonly backValue = computed(() => String(this.formData()?.id ?? ''));
  /**
   * The flow goes out as one JSON string in a list, and is made anew when the flow changes.
   */
  protected readonly attributes = computed(() => [JSON.stringify(this.flow())]);
  protected readonly note = {
    title: 'A detailed address helps avoid phone calls at the time of delivery',
    titleType: 'b3Medium',
  } as const;

  protected tapSave(): void {
    // Not every phone leaves a field for a button; what was typed last would be missing.
    const field = this.element.querySelector<HTMLElement>('input:focus, textarea:focus');
    // Blur fires its events synchronously, so a form that hands over its text on leaving the field
    // has done so before the save below. The other way round, the parent would check and save the
    // old text.
    field?.blur();
    // The parent's handler runs within emit and marks the faults, but the alerts are in the page
    // only after the next rendering. Looking for them at once would find those of the last attempt
    // or none.
    this.save.emit();
    // What is wrong may lie below the keyboard's edge.
    afterNextRender(
      () => this.element.querySelector('[role=alert]')?.scrollIntoView({ block: 'center' }),
      { injector: this.injector },
    );
  }
}
