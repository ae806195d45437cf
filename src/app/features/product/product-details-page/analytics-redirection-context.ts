import type { RouteParams } from '../../../core/navigation/route-params';

const NAMES = ['widget_id', 'col_id', 'cat_id', 'subcat_id', 'query_id', 'query'] as const;

/** Where the customer found the product; it only travels into events. */
export type AnalyticsRedirectionContext = Partial<Record<(typeof NAMES)[number], string>> & {
  /** 0 when it isn't known. */
  position: number;
};

export function readRedirectionContext(params: RouteParams): AnalyticsRedirectionContext {
  const texts = NAMES.filter((name) => params[name] !== undefined).map((name) => [
    name,
    params[name],
  ]);
  return { ...Object.fromEntries(texts), position: parseInt(params['position'] || '0', 10) };
}
