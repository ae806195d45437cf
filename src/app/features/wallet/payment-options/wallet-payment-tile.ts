/*
 * Draws one payment instrument as a pressable tile and reports how it looked. The parent decides
 * which tile is selected; a click only emits the option, and the tile changes once the parent's
 * new input arrives.
 */
import { Component, booleanAttribute, computed, input, output } from '@angular/core';
import { SaClick } from '../../../core/analytics/sa-click';
import { SaImpression } from '../../../core/analytics/sa-impression';
import { VexaIcon } from '../../../shared/icon/vexa-icon';
import { VexaImage } from '../../../shared/image/vexa-image';
import { VexaText } from '../../../shared/text/vexa-text';
import { WALLET_ANALYTICS } from '../wallet-analytics';
import type { PaymentOption } from '../wallet.records';
import { paymentOptionAttributes } from './payment-option-attributes';

/**
 * The button carries aria-disabled rather than disabled, so it stays focusable and still receives
 * clicks; onTileClick has to do the refusing. The || null removes the attribute altogether for an
 * enabled option. The two badges have separate conditions, so a selected option with
 * show_info_icon gets both.
 */
@Component({
  selector: 'wallet-payment-tile',
  imports: [SaClick, SaImpression, VexaIcon, VexaImage, VexaText],
  template: `
    @let desc = paymentOption().desc;
    <button
      type="button"
      [class.disabled]="desc?.disabled"
      [attr.aria-pressed]="selectedTile()"
      [attr.aria-disabled]="desc?.disabled || null"
      saClick
      [saClickEventName]="analytics.CLICK.PAYMENT_MODE_ITEM.EVENT_NAME"
      saImpression
      [saObjectName]="analytics.IMPRESSION.PAYMENT_MODE_ITEM.OBJECT_NAME"
      [saEventName]="analytics.IMPRESSION.PAYMENT_MODE_ITEM.EVENT_NAME"
      [saObjectValue]="selectedTile() + ''"
      [saPosition]="position() + 1"
      [saAttributeList]="attributes()"
      (click)="onTileClick()"
    >
      <span class="logo" [class.chosen]="selectedTile()">
        <vexa-image [src]="desc?.image" [imgWidth]="36" [imgHeight]="36" [lazyLoad]="false" />
        @if (selectedTile()) {
          <vexa-icon
            class="badge"
            name="APPROVE_FILLED"
            saImpression
            [saObjectName]="analytics.IMPRESSION.PAYMENT_MODE_SELECTED.OBJECT_NAME"
            [saEventName]="analytics.IMPRESSION.PAYMENT_MODE_SELECTED.EVENT_NAME"
            saObjectValue="true"
            [saAttributeList]="attributes()"
          />
        }
        @if (desc?.show_info_icon) {
          <vexa-icon class="badge warning" name="ERROR" />
        }
      </span>
      <vexa-text type="b4Regular">{{ desc?.title }}</vexa-text>
    </button>
  `,
  styleUrl: './wallet-payment-tile.css',
})
export class WalletPaymentTile {
  /**
   * Built in a field initialiser because the builder calls inject.
   */
  private readonly buildAttributes = paymentOptionAttributes();

  readonly paymentOption = input.required<PaymentOption>();
  readonly selectedTile = input(false, { transform: booleanAttribute });
  readonly selectedAmount = input<number>();
  /** From 0. */
  readonly position = input(0);
  readonly isCart = input(false, { transform: booleanAttribute });
  readonly tileClick = output<PaymentOption>();

  protected readonly analytics = WALLET_ANALYTICS;
  /**
   * The inputs are read inside the computed, so the report follows a changed amount or option.
   * Position 0 is reported as 1 here, matching saPosition in the template.
   */
  protected readonly attributes = computed(() =>
    this.buildAttributes.ofOption(
      this.paymentOption(),
      this.position(),
      this.selectedAmount(),
      this.isCart(),
    ),
  );

  protected onTileClick(): void {
    const option = this.paymentOption();
    // Without this check a disabled tile could be selected, as the browser does not block its
    // click. An option with no description passes.
    if (!option.desc?.disabled) this.tileClick.emit(option);
  }
}
