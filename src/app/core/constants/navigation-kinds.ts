/**
 * Pairs each table of kinds with a type of the same name, the union of the table's values, so one
 * import serves both as value and as type.
 */
export const UrlNavigationType = {
  INTERNAL: 'internal',
  EXTERNAL: 'external',
  IN_APP: 'in_app',
} as const;
export type UrlNavigationType = (typeof UrlNavigationType)[keyof typeof UrlNavigationType];

/**
 * The values don't share one spelling: `Support` but `close-account`.
 */
export const PageKind = {
  ADDRESS_FORM: 'Address Form',
  CHOOSE_ADDRESS_FORM: 'Choose Address Form',
  SEARCH: 'Search',
  EDIT_MAP: 'Edit Map',
  MAP: 'Map',
  SOCIETY_SEARCH: 'Society Search',
  SUPPORT: 'Support',
  CLOSE_ACCOUNT: 'close-account',
} as const;
export type PageKind = (typeof PageKind)[keyof typeof PageKind];
