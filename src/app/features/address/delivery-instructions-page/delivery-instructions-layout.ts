/*
 * Draws the delivery instructions step and the modal that goes with its save, without keeping any
 * state of its own. Everything shown comes in through inputs; the chosen place and the tap on the
 * button go out through outputs, so the parent must do the work and pass the new values back in.
 * The two saving flags serve both the button and the modal, which keeps them in step.
 */
import { Component, computed, input, output } from '@angular/core';
import type { AddressFlowParams } from '../address-flow-params';
import { VexaButton } from '../../../shared/button/vexa-button';
import { CentralModal } from '../../../shared/central-modal/central-modal';
import { VexaImage } from '../../../shared/image/vexa-image';
import { VexaPageFooter } from '../../../shared/page-footer/vexa-page-footer';
import { VexaPageHeader } from '../../../shared/page-header/vexa-page-header';
import { RoundProgressBar } from '../../../shared/round-progress-bar/round-progress-bar';
import { VexaText } from '../../../shared/text/vexa-text';
import type { InstructionsFormConfig, InvalidFields } from '../address-form.service';
import { VexaAddressInstructionsForm } from '../instructions/vexa-address-instructions-form';
import { DeliveryInstructionsConfirmationModal } from '../saving/delivery-instructions-confirmation-modal';

const DELIVERY_INSTRUCTION_BANNER = 'prod/media/assets/images/delivery-instruction-banner.avif';

@Component({
  selector: 'delivery-instructions-layout',
  imports: [
    CentralModal,
    DeliveryInstructionsConfirmationModal,
    RoundProgressBar,
    VexaAddressInstructionsForm,
    VexaButton,
    VexaImage,
    VexaPageFooter,
    VexaPageHeader,
    VexaText,
  ],
  template: `
    <main class="screen">
      <vexa-page-header [saObjectValueBack]="backValue()" [saAttributeList]="attributes()">
        <vexa-text type="b1Bold" role="heading" aria-level="1">Additional Instructions</vexa-text>
        <round-progress-bar [progress]="100">3/3</round-progress-bar>
      </vexa-page-header>
      <vexa-image [src]="banner" [resize]="false" />
      <section class="screenSection">
        <vexa-address-instructions-form
          [addressType]="addressType()"
          [preferredDeliveryPlace]="preferredDeliveryPlace()"
          [config]="config()"
          [invalidFields]="invalidFields()"
          [saContextHasAddress]="flow()"
          (handlePlaceChange)="handlePlaceChange.emit($event)"
        />
      </section>
      <vexa-page-footer>
        <vexa-button
          class="mainButton"
          textType="bt2"
          text="Save Instructions"
          [disabled]="isUploading() || isSaving()"
          [loading]="isSaving()"
          (handleClick)="save.emit()"
        />
      </vexa-page-footer>
    </main>
    <central-modal [id]="modalId()">
      <delivery-instructions-confirmation-modal
        [isLoading]="isSaving()"
        [success]="isSaved()"
        [saContextHasAddress]="flow()"
      />
    </central-modal>
  `,
  styles: `
    .screen {
      background: var(--vexa-color-surface);
    }
    vexa-image {
      flex: none;
      width: 100%;
      height: 160px;
    }
  `,
})
export class DeliveryInstructionsLayout {
  readonly addressType = input.required<string>();
  /**
   * May be missing, for an address that has no id yet; it is used only for the value reported with
   * the back button.
   */
  readonly addressId = input<number>();
  readonly preferredDeliveryPlace = input<string | null>();
  readonly config = input<InstructionsFormConfig>();
  readonly invalidFields = input<InvalidFields>({});
  /**
   * An upload disables the button but doesn't show it as loading; only a running save does both.
   */
  readonly isUploading = input(false);
  readonly isSaving = input(false);
  readonly isSaved = input(false);
  /**
   * Chosen by the parent, because the parent also needs it to name this modal when it saves.
   */
  readonly modalId = input.required<string>();
  /**
   * Goes to the form and the modal as an object, but to the page header as JSON text.
   */
  readonly flow = input.required<AddressFlowParams>();

  readonly handlePlaceChange = output<string>();
  readonly save = output<void>();

  /**
   * A template can read only members of its class, so the constant is passed on here.
   */
  protected readonly banner = DELIVERY_INSTRUCTION_BANNER;
  /**
   * Id 42 gives '42' and a missing id gives ''. With `??` an id of 0 would still give '0'.
   */
  protected readonly backValue = computed(() => String(this.addressId() ?? ''));
  /**
   * The header takes a list, so the flow is wrapped as its single JSON entry.
   */
  protected readonly attributes = computed(() => [JSON.stringify(this.flow())]);
}
