/*
 * Shows an icon beside two lines of help, with both texts taken from the address form service and
 * no inputs or outputs.
 */
import { Component, inject } from '@angular/core';
import { VexaIcon } from '../../../shared/icon/vexa-icon';
import { VexaText } from '../../../shared/text/vexa-text';
import { AddressFormService } from '../address-form.service';

/** Asks for the full name of the society. */
@Component({
  selector: 'vexa-apartment-name-info',
  imports: [VexaIcon, VexaText],
  template: `
    <vexa-icon name="info_filled" />
    <div>
      <vexa-text type="b4Regular">{{ texts.infoText }}</vexa-text>
      <vexa-text type="b4Regular">{{ texts.nameExampleText }}</vexa-text>
    </div>
  `,
  styles: `
    :host {
      display: flex;
      gap: var(--vexa-space-small);
      align-items: center;
      padding: var(--vexa-space-small) var(--vexa-space-medium);
      border-bottom: 1px solid var(--vexa-color-border);
      color: var(--vexa-color-text-secondary);
    }
  `,
})
export class VexaApartmentNameInfo {
  /**
   * Read once, when the component is created. It isn't a signal here, so replacing the property on
   * the service later would not change a box already on screen.
   */
  protected readonly texts = inject(AddressFormService).apartmentNameTexts;
}
