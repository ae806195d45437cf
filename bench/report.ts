/**
 * Formats the report: sizes in units of 1000 bytes, names padded into a column.
 */
export const kilobytes = (bytes: number): string => `${Math.round(bytes / 1000)} kB`;

export const row = (name: string, value: string): void =>
  console.log(`${name.padEnd(66)} ${value}`);
