export function slug(text: string): string {
  return text
    .toLowerCase()
    .replace(/[^a-z0-9]+/g, '-')
    .replace(/^-|-$/g, '');
}

/** A calendar day as the app writes it: year, month and day. */
export function dayFromNow(days: number): string {
  const day = new Date();
  day.setDate(day.getDate() + days);
  return [day.getFullYear(), day.getMonth() + 1, day.getDate()]
    .map((part) => String(part).padStart(2, '0'))
    .join('-');
}

/** An amount as the customer reads it: paise only when there are some. */
export function rupees(amount: number): string {
  const hasPaise = Math.round(amount * 100) % 100 !== 0;
  const digits = { minimumFractionDigits: hasPaise ? 2 : 0, maximumFractionDigits: 2 };
  return `₹${amount.toLocaleString('en-US', digits)}`;
}
