/*
 * Draws the choice of residence kind and leaves every decision to its parent. Options, texts and
 * the current choice come in as inputs, and picks, confirmation and dismissal go out as outputs,
 * so it stores no choice itself. From the flow it derives the JSON texts for analytics, which
 * follow the inputs when they change.
 */
import { Component, computed, input, output } from '@angular/core';
import { SaClick } from '../../../core/analytics/sa-click';
import { MODAL_NAMES } from '../../../core/constants/modals';
import type { AddressFlowParams } from '../address-flow-params';
import { VexaButton } from '../../../shared/button/vexa-button';
import { VexaIcon } from '../../../shared/icon/vexa-icon';
import { VexaModal } from '../../../shared/modal/vexa-modal';
import { VexaText } from '../../../shared/text/vexa-text';

export interface ResidenceOption {
  icon: string;
  title: string;
  description: string;
}

@Component({
  selector: 'address-type-layout',
  imports: [SaClick, VexaButton, VexaIcon, VexaModal, VexaText],
  templateUrl: './address-type-layout.html',
  styleUrl: './address-type-layout.css',
})
export class AddressTypeLayout {
  readonly isOpen = input(true);
  readonly title = input<string>();
  readonly options = input.required<readonly ResidenceOption[]>();
  readonly buttonText = input<string>();
  /**
   * The index into `options`. 0 is a real choice, so test for `undefined`, not for a falsy value.
   */
  readonly chosen = input<number>();
  readonly addressType = input<string>();
  readonly flow = input.required<AddressFlowParams>();

  readonly choose = output<number>();
  readonly confirm = output<void>();
  readonly dismiss = output<void>();

  protected readonly modalName = MODAL_NAMES.CHOOSE_ADDRESS_TYPE;
  protected readonly flowAttributes = computed(() => [JSON.stringify(this.flow())]);
  protected readonly cardAttributes = computed(() => [
    JSON.stringify({ reference_modal: 'house_type', ...this.flow() }),
  ]);
  /**
   * Until a kind is chosen `addressType` is undefined, and `JSON.stringify` then leaves
   * `residency_type` out altogether.
   */
  protected readonly confirmAttributes = computed(() => [
    JSON.stringify({
      ...this.flow(),
      reference_modal: 'house_type',
      residency_type: this.addressType(),
    }),
  ]);
}
