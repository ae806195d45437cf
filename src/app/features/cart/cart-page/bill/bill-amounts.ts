import type { BillSection, PaymentSummary } from '../../cart-meta.records';

/** The bill's figures, which come one a record; a later one wins. */
export function billAmounts(summary: PaymentSummary | null | undefined): Record<string, unknown> {
  return Object.assign({}, ...(summary?.instrumentation ?? []));
}

/** Of several service fees the last one counts. */
export function serviceFee(summary: PaymentSummary | null | undefined) {
  const { details = [] } = (summary?.['cost_break_up'] ?? {}) as BillSection;
  const line = details.findLast(({ title }) => title?.text?.toLowerCase().includes('service'));
  return line
    ? { service_fee: line.title?.text, service_fee_text: line.subtitle?.text ?? undefined }
    : { service_fee: '', service_fee_text: '' };
}
