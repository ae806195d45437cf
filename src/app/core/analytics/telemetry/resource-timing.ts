/*
 * Turns a resource timing entry into a flat event made of differences between its time stamps, or
 * into undefined for ignored initiators and foreign hosts.
 */
import { environment } from '../../../../environments/environment';
import type { StrellEvent } from './event-queue';

const IGNORED_INITIATORS = ['beacon', 'other', 'img'];
/** The app's own files, on a phone. */
const WEB_VIEW_HOST = 'localhost';

/** How a file or an answer travelled; nothing for other people's hosts. */
export function describeResource(entry: PerformanceResourceTiming): StrellEvent | undefined {
  if (IGNORED_INITIATORS.includes(entry.initiatorType)) return undefined;
  // Sending events is a request too: reporting it would bring a new event, and that another
  // request.
  if (entry.name === environment.telemetry.endpoint) return undefined;
  const { host, hostname, pathname } = new URL(entry.name);
  if (!entry.name.startsWith(environment.api_host) && hostname !== WEB_VIEW_HOST) return undefined;
  // A start of 0 gives the text '0', because the subtraction would count from the opening of the
  // page instead.
  const untilEnd = (start: number) => (start ? entry.responseEnd - start : '0');
  return {
    eventType: 'strell_resource_timing',
    host,
    path: pathname,
    cached: String((entry.transferSize ?? entry.duration ?? 1) <= 0),
    redirect_time: entry.redirectEnd - entry.redirectStart,
    dns_lookup_time: entry.domainLookupEnd - entry.domainLookupStart,
    tcp_time: entry.connectEnd - entry.connectStart,
    response_time: entry.responseEnd - entry.responseStart,
    fetch_until_res_end_time: untilEnd(entry.fetchStart),
    req_start_until_res_end_time: untilEnd(entry.requestStart),
    start_until_res_end_time: untilEnd(entry.startTime),
  };
}
