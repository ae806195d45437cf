/**
 * Default switches and titles for the catalogue's tooltips; the session limit is text, '5', not a
 * number.
 */
export const CATALOGUE_DEFAULTS = {
  SHOW_GLOWING_SUBCATEGORY_TOOLTIP: {
    enabled: true,
    title: 'Use this to quickly go to the products you need',
  },
  CATEGORY_SWITCH: {
    enabled: true,
    tooltipEnabled: true,
    title: 'Tap here to quickly browse between categories',
  },
  subCatAnimaitionMaxLimitPerSession: '5',
};
