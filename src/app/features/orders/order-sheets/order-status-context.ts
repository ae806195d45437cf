/*
 * Explains the status of one item as labelled rows under a heading, with a button that only emits.
 * The rows come either from the sheet that the server describes or from the item's statusContext,
 * and rowsOf brings both into one shape. The analytics attributes join the parent's list with a
 * summary of the item.
 */
import { Component, computed, input, output } from '@angular/core';
import { VexaButton } from '../../../shared/button/vexa-button';
import { VexaText } from '../../../shared/text/vexa-text';
import { ORDERS_ANALYTICS } from '../constants/orders';
import type { OrderItem, OrderStatusSheetText } from '../orders.records';
import { withReferenceModal } from './sheet-attributes';

/**
 * One shape for both sources, so the template needs a single loop.
 */
interface Row {
  label: string;
  value: string;
  isLabelDark: boolean;
  isValueDark: boolean;
  /** A rule above it. */
  showBorder: boolean;
}

/** What became of an item: how much of it came, and what was given back. */
@Component({
  selector: 'order-status-context',
  imports: [VexaButton, VexaText],
  template: `
    @if (order(); as order) {
      <header>
        <vexa-text type="h5Bold" role="heading" aria-level="2">{{
          order.statusBottomsheetInfo?.title || 'Order Status'
        }}</vexa-text>
        <vexa-text class="subtitle" type="b3Regular">{{
          order.statusBottomsheetInfo?.subtitle || order.skuInfo?.skuName
        }}</vexa-text>
      </header>
      @if (rows().length) {
        <dl class="b2Medium">
          @for (row of rows(); track $index) {
            <div [class.ruled]="row.showBorder">
              <dt [class.dark]="row.isLabelDark">{{ row.label }}</dt>
              <dd [class.dark]="row.isValueDark">{{ row.value }}</dd>
            </div>
          }
        </dl>
      }
      <vexa-button
        class="mainButton"
        textType="bt2"
        [text]="buttonText"
        [saEventName]="click.EVENT_NAME"
        [saObjectName]="click.OBJECT_NAME"
        [saObjectValue]="buttonText"
        [saAttributeList]="saAttributeList()"
        (handleClick)="handleConfirmation.emit()"
      />
    }
  `,
  styleUrls: ['./order-sheet.css', './order-status-context.css'],
})
export class OrderStatusContext {
  /**
   * Without an order nothing is drawn, the button included.
   */
  readonly order = input<OrderItem | null>();
  readonly attributes = input<readonly string[] | null>();
  readonly handleConfirmation = output<void>();

  protected readonly buttonText = 'Got it!';
  protected readonly click = ORDERS_ANALYTICS.CLICK.ORDER_STATUS_MODAL_BTN;
  protected readonly rows = computed(() => rowsOf(this.order()));
  /**
   * Only a missing attribute list stops here; an empty one is still handed to withReferenceModal,
   * together with the summary and the order.
   */
  protected readonly saAttributeList = computed(() => {
    const order = this.order();
    if (!order || !this.attributes()) return [];
    const summary = {
      order_id: order.orderId,
      delivered_quantity: order.deliveredQty,
      scheduled_quantity: order.scheduledQty,
      item_id: order.entityId,
      sku_name: order.skuInfo?.skuName,
      unit_price: order.skuInfo?.pricingInfo?.unitPrice,
    };
    return withReferenceModal(this.attributes(), 'order_status', summary, order);
  });
}

/**
 * A sheet wins even when it has no items: the result is then empty and statusContext isn't looked
 * at. In a sheet each text says for itself whether it is dark, and each item whether it has a rule
 * above.
 */
function rowsOf(order?: OrderItem | null): Row[] {
  const sheet = order?.statusBottomsheetInfo;
  if (sheet) {
    return (sheet.items ?? []).map(({ label, value, showBorder }) => ({
      label: label.text,
      value: value.text,
      isLabelDark: isDark(label),
      isValueDark: isDark(value),
      showBorder: !!showBorder,
    }));
  }
  // Here the position decides. Each section but the first starts with a rule, and the labels of
  // the last section are dark. Sections of two lines and one line give three rows: the third has
  // both the rule and the dark label, the first two have neither. A single section has dark labels
  // and no rule.
  const sections = order?.statusContext ?? [];
  return sections.flatMap((lines, section) =>
    lines.map(({ title, value }, line) => ({
      label: title,
      value,
      isLabelDark: section === sections.length - 1,
      isValueDark: true,
      showBorder: section > 0 && line === 0,
    })),
  );
}

/**
 * Any other prominence, or none, counts as not dark.
 */
const isDark = ({ textProminence }: OrderStatusSheetText): boolean => textProminence === 'dark';
