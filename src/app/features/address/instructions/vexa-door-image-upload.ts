/*
 * Lets the customer pick a source for a door photo and hands the work to the image picker. The
 * photos themselves live in the injected `DoorPhotos`, which must be provided further up, as it is
 * neither a root service nor provided here. A page can open the choice through `choose`, and
 * `take` then starts the camera or gallery and closes the sheet.
 */
import { Component, booleanAttribute, inject, input, signal, viewChild } from '@angular/core';
import { SaClick } from '../../../core/analytics/sa-click';
import { SaImpression } from '../../../core/analytics/sa-impression';
import { MODAL_NAMES } from '../../../core/constants/modals';
import type { AddressFlowParams } from '../address-flow-params';
import { VexaCallout } from '../../../shared/callout/vexa-callout';
import { VexaFormError } from '../../../shared/form-error/vexa-form-error';
import { VexaIcon } from '../../../shared/icon/vexa-icon';
import { VexaImageUpload } from '../../../shared/image-upload/vexa-image-upload';
import { VexaModal } from '../../../shared/modal/vexa-modal';
import { VexaText } from '../../../shared/text/vexa-text';
import { AddressFormService } from '../address-form.service';
import { DoorPhotos } from './door-photos';

/** Up to two photos of the door, from the camera or the gallery. */
@Component({
  selector: 'vexa-door-image-upload',
  imports: [
    SaClick,
    SaImpression,
    VexaCallout,
    VexaFormError,
    VexaIcon,
    VexaImageUpload,
    VexaModal,
    VexaText,
  ],
  templateUrl: './vexa-door-image-upload.html',
  styleUrl: './vexa-door-image-upload.css',
})
export class VexaDoorImageUpload {
  protected readonly doorPhotos = inject(DoorPhotos);
  /**
   * Reading it throws while no picker is rendered, so the template must hold one whenever `take`
   * can run.
   */
  private readonly picker = viewChild.required(VexaImageUpload);

  readonly error = input<string>();
  readonly saContextHasAddress = input<AddressFlowParams>();
  /**
   * The transform lets a bare `disabled` attribute count as true.
   */
  readonly disabled = input(false, { transform: booleanAttribute });

  protected readonly isChoosing = signal(false);
  protected readonly modalName = MODAL_NAMES.ADD_DOOR_IMAGE;
  protected readonly callout = {
    title: inject(AddressFormService).deliveryInstructionsConfig.doorImageInput.highlightedLabel,
    titleType: 'b3Medium',
  } as const;

  /** Also for a page whose footer offers it. */
  choose(): void {
    this.isChoosing.set(true);
  }

  protected take(source: 'camera' | 'gallery', sheet: VexaModal): void {
    // The camera's promise is not awaited, so the sheet closes without waiting for a photo.
    if (source === 'camera') void this.picker().takePhoto();
    else this.picker().openGallery();
    sheet.closeModal();
  }

  protected attributes(more: object = {}): string[] {
    // Keys in `more` win over those of the flow context.
    return [JSON.stringify({ ...this.saContextHasAddress(), ...more })];
  }
}
