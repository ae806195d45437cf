/** Moves the decimal point in the printed number, where a multiplication would add its own error. */
function shift(value: number, places: number): number {
  const [digits, exponent = '0'] = String(value).split('e');
  return Number(`${digits}e${Number(exponent) + places}`);
}

export function round(value: number, digits = 0): number {
  if (!Number.isFinite(value)) return value;
  const rounded = shift(Math.round(shift(value, digits)), -digits);
  return rounded === 0 ? 0 : rounded;
}

export function roundNumber(value: number | string | null | undefined, digits = 2): number {
  return value === null || value === undefined ? NaN : round(Number(value), digits);
}
