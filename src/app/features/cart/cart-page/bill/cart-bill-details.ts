/*
 * Shows the bill sections of the cart's meta and reports them to analytics. The meta feeds two
 * paths: `summary` drives the template and remembers the last bill, while `changedMeta` drives the
 * effect that reports. A tap on a line's info looks up its explanation in the same meta, emits it
 * for the parent to show, and reports the view.
 */
import { NgTemplateOutlet } from '@angular/common';
import { Component, computed, effect, inject, input, linkedSignal, output } from '@angular/core';
import { RudderService } from '../../../../core/analytics/rudder.service';
import { SaClick } from '../../../../core/analytics/sa-click';
import { compareObjects, readPath } from '../../../../core/text/records';
import { VexaTextHighlight } from '../../../../shared/highlight/vexa-text-highlight';
import { CART_ANALYTICS_EVENTS, CART_ANALYTICS_OBJECTS } from '../../cart-analytics';
import type {
  BenefitSheetInfo,
  BillDetailLine,
  BillSection,
  CartMeta,
  PaymentSummary,
  StyledText,
} from '../../cart-meta.records';
import { CartService } from '../../cart.service';
import { CartEvents } from '../cart-events';
import { sheetAttributes } from '../sheets/sheet-attributes';
import { KeyValueFilterPipe } from './key-value-filter.pipe';
import { billAmounts, serviceFee } from './bill-amounts';

export interface FeeInfoSheet {
  status: true;
  modalData?: BenefitSheetInfo;
  activeModalName: string;
}

/** The bill as the server wrote it: nothing is reckoned here. */
@Component({
  selector: 'cart-bill-details',
  imports: [KeyValueFilterPipe, NgTemplateOutlet, SaClick, VexaTextHighlight],
  templateUrl: './cart-bill-details.html',
  styleUrl: './cart-bill-details.css',
})
export class CartBillDetails {
  private readonly cartService = inject(CartService);
  private readonly cartEvents = inject(CartEvents);
  private readonly rudderService = inject(RudderService);

  readonly cartMeta = input<CartMeta | null>();
  readonly showFeeInfoModal = output<FeeInfoSheet>();

  /**
   * A server answer brings a new object even when nothing in it differs; one that compareObjects
   * finds equal doesn't wake the effect, so the same bill isn't reported twice in a row.
   */
  private readonly changedMeta = computed(() => this.cartMeta(), { equal: compareObjects });
  /** Without a meta, as after an order, the last bill stays. */
  protected readonly summary = linkedSignal<
    CartMeta | null | undefined,
    PaymentSummary | null | undefined
  >({
    source: this.cartMeta,
    // Only a missing meta keeps the last bill. A meta that has no payment_summary clears it.
    computation: (meta, last) => (meta ? meta.payment_summary : last?.value),
  });

  constructor() {
    effect(() => {
      const meta = this.changedMeta();
      if (meta) this.sendAnalyticsInstrumentation(meta);
    });
  }

  /**
   * The summary also holds the instrumentation array among its sections; as an empty section it
   * draws no lines.
   */
  protected sectionOf(value: unknown): BillSection {
    return Array.isArray(value) ? {} : (value as BillSection);
  }

  /**
   * An empty text falls through like a missing one: textType first, then type, then the regular
   * style.
   */
  protected typeOf(text: StyledText | null | undefined): string {
    return text?.textType || text?.type || 'regular14';
  }

  protected openBottomSheetForInfo({ info_meta_key: key }: BillDetailLine): void {
    if (!key) return;
    const meta = this.cartMeta();
    // The key is a path into the meta: 'notes.fees' leads to the member `fees` of `notes`. If
    // nothing is found there, the parent still gets the event, with modalData undefined.
    const modalData = readPath(meta, key, 'Empty name in path') as BenefitSheetInfo | undefined;
    this.showFeeInfoModal.emit({ status: true, modalData, activeModalName: key });
    this.rudderService.trackImpression({
      event_type: 'modal_view',
      object_name: `${key}_modal_open`,
      event_name: `${key}_modal_view`,
      object_value: this.cartService.getCartId(),
      attribute1: sheetAttributes(this.cartEvents, modalData, billAmounts(meta?.payment_summary)),
    });
  }

  private sendAnalyticsInstrumentation({ payment_summary: summary }: CartMeta): void {
    // The service fee is spread last, so its two members win over instrumentation figures of the
    // same name.
    this.rudderService.trackImpression({
      object_name: CART_ANALYTICS_OBJECTS.IMPRESSION.CART_PAYMENT_SUMMARY,
      event_name: CART_ANALYTICS_EVENTS.IMPRESSION.CART_PAYMENT_SUMMARY,
      object_value: this.cartService.getCartId(),
      attribute1: this.cartEvents.attributes({ ...billAmounts(summary), ...serviceFee(summary) }),
    });
  }
}
