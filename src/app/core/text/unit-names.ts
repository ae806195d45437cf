/**
 * Holds the singular and plural names by unit code, in lower case because QuantityService
 * capitalises them when it builds its text.
 */
export interface UnitName {
  singular: string;
  plural: string;
}

/**
 * Codes are matched exactly, and some are plural themselves: 'years' has the singular 'year'.
 */
export const UNIT_NAMES: Readonly<Record<string, UnitName>> = {
  box: { singular: 'box', plural: 'boxes' },
  cup: { singular: 'cup', plural: 'cups' },
  bottle: { singular: 'bottle', plural: 'bottles' },
  jar: { singular: 'jar', plural: 'jars' },
  pouch: { singular: 'pouch', plural: 'pouches' },
  years: { singular: 'year', plural: 'years' },
  months: { singular: 'month', plural: 'months' },
  l: { singular: 'l', plural: 'ltrs' },
  pcs: { singular: 'pc', plural: 'pcs' },
  pkt: { singular: 'pkt', plural: 'pkts' },
  kg: { singular: 'kg', plural: 'kgs' },
  dzn: { singular: 'dzn', plural: 'dzns' },
};
