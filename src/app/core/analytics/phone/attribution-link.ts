import { environment } from '../../../../environments/environment';
import { isRecord } from '../../text/records';
import type { AttributionAnswer } from './attribution-sdk';

/** What a link into the app carries, besides campaign values. */
export interface AttributionLinkData extends Record<string, unknown> {
  url?: unknown;
  referralCode?: unknown;
  isRedirectedFromKarvell?: unknown;
  is_first_launch?: unknown;
}

export function readLinkData({ data }: AttributionAnswer): AttributionLinkData | null {
  if (isRecord(data)) return data;
  console.warn('A link without data');
  return null;
}

/** The page that the link is for; a link may be cut short on its way here. */
export function linkTarget({ url }: AttributionLinkData): string | undefined {
  if (typeof url !== 'string') return undefined;
  try {
    return decodeURIComponent(url) || undefined;
  } catch {
    return undefined;
  }
}

/** The same page in the app, for a link of the website. */
export function websitePath({ host, path }: AttributionLinkData): string | undefined {
  if (typeof path !== 'string' || !path) return undefined;
  if (host !== new URL(environment.links.website).host) return undefined;
  return path.replace(/^\/app(?=\/|$)/, '');
}
