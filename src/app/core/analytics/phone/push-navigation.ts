/*
 * Digs the navigation data out of the events that a tapped push or in-app message delivers. The
 * events come untyped and differ by platform, so the readers go down through `part`, which gives
 * `undefined` where a level is missing instead of throwing. `readPushTap` chooses the path by
 * platform and, on Android, by whether the default action or a button was tapped.
 */
import { isEmpty, isRecord } from '../../text/records';

/** What a message carries for the app: where a tap leads, and campaign values. */
export type PushNavigationData = Record<string, unknown>;

type Platform = 'ios' | 'android' | 'pwa';

const part = (source: unknown, ...path: string[]): unknown =>
  path.reduce<unknown>((value, name) => (isRecord(value) ? value[name] : undefined), source);

const recordOf = (value: unknown): PushNavigationData => (isRecord(value) ? value : {});

/**
 * `null` means that there is nothing to read, as on the web or with unusable features; an empty
 * record is a tap whose data held no pairs.
 */
export function readPushTap(event: unknown, platform: Platform): PushNavigationData | null {
  if (platform === 'ios') return recordOf(part(event, 'clickedAction', 'payload', 'kvPair'));
  if (platform !== 'android') return null;
  return part(event, 'data', 'isDefaultAction')
    ? readBodyTap(part(event, 'data', 'payload'))
    : readButtonTap(part(event, 'data', 'clickedAction', 'payload'));
}

export function readInAppTap(event: unknown): PushNavigationData {
  return recordOf(part(event, 'navigation', 'kvPair'));
}

function readBodyTap(payload: unknown): PushNavigationData | null {
  const features = part(payload, 'moeFeatures');
  if (typeof features !== 'string') return recordOf(payload);
  try {
    const actions = part(JSON.parse(features), 'richPush', 'defaultActions');
    // Just the first default action counts. Broken JSON, an empty list and missing pairs all end
    // in `null`.
    const pairs = Array.isArray(actions) ? part(actions[0], 'kvPairs') : undefined;
    return isRecord(pairs) ? pairs : null;
  } catch {
    return null;
  }
}

function readButtonTap(payload: unknown): PushNavigationData {
  const pairs = part(payload, 'kvPair');
  // The query of the button's `value` is a fallback for when it has no pairs of its own.
  return isEmpty(pairs) ? getURLParams(part(payload, 'value')) : recordOf(pairs);
}

/** As they stand: the sender writes them undecoded. */
export function getURLParams(text: unknown): PushNavigationData {
  const query = typeof text === 'string' ? text.split('?')[1] : undefined;
  if (!query) return {};
  // `app/cart?a=1&b=2` gives `a` as '1' and `b` as '2'. A name that comes twice keeps its last
  // value, and one without `=` gets `undefined`.
  return Object.fromEntries(query.split('&').map((pair) => pair.split('=').slice(0, 2)));
}
