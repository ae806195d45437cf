export const EXPERIMENT_VARIANTS = { ENABLED: 'variant_a', DISABLED: 'variant_b' } as const;
export const EXPERIMENT_CONTROL_VARIANTS = { ENABLED: 'variant_a', DISABLED: 'control' } as const;

/** A page scrolls virtually when the setting's variant is its own or `ALL`. */
export const VIRTUAL_SCROLL_VARIANTS = {
  HOME: 'variant_a',
  CATEGORY: 'variant_b',
  COLLECTION: 'variant_c',
  SEARCH: 'variant_d',
  ALL: 'variant_e',
} as const;
