/*
 * Turns the browser's performance entries into telemetry events. `watchPage` subscribes an
 * observer for each entry type, and the handlers share running values for paint, layout shift,
 * blocked time and data volume. The first input reports paint and shift as they stand and, ten
 * seconds later, blocked time and volume; hiding the page brings the final paint and shift values.
 */
import type { StrellEvent } from './event-queue';
import { describeResource } from './resource-timing';

interface VitalEntry extends PerformanceEntry {
  value?: number;
  hadRecentInput?: boolean;
  renderTime?: number;
  loadTime?: number;
  processingStart?: number;
  identifier?: string;
}

const LONG_TASK_MS = 50;
/** How long after the first tap the page counts as loading. */
const LOADING_MS = 10_000;

/** Watches how the page loads, for as long as it is open. */
export function watchPage(report: (event: StrellEvent) => void): void {
  if (!('PerformanceObserver' in window)) return;
  // Keyed by entry type. A missing key means that the type was not subscribed or is finished;
  // `reportShift` and the visibility handler go by that.
  const observers = new Map<string, PerformanceObserver>();
  const consumption: Record<string, number> = {
    beacon: 0,
    css: 0,
    fetch: 0,
    img: 0,
    other: 0,
    script: 0,
    total: 0,
    xmlhttprequest: 0,
  };
  let firstContentAt = 0;
  let largestPaint = 0;
  let layoutShift = 0;
  let blockedTime = 0;

  const reportVital = (name: string, value: number) =>
    report({ eventType: 'strell_web_vitals', name, value });

  const subscribe = (type: string, handle: (entries: VitalEntry[]) => void) => {
    try {
      const observer = new PerformanceObserver((list) => handle(list.getEntries()));
      // `buffered` also delivers entries from before the subscription, which matters because this
      // code starts late.
      observer.observe({ type, buffered: true });
      observers.set(type, observer);
    } catch (error) {
      // A type that can't be observed must not keep the others from being subscribed.
      console.warn('strell::', error);
    }
  };
  const unsubscribe = (type: string) => {
    observers.get(type)?.disconnect();
    observers.delete(type);
  };

  const addShifts = (entries: VitalEntry[]) => {
    for (const { hadRecentInput, value = 0 } of entries) if (!hadRecentInput) layoutShift += value;
  };
  const reportShift = (name: string) => {
    const observer = observers.get('layout-shift');
    if (!observer) return;
    // Shifts that were noticed but not yet delivered to the handler would be missing from the sum.
    addShifts(observer.takeRecords());
    reportVital(name, layoutShift);
  };

  const readPaints = (entries: PerformanceEntry[]) => {
    for (const { name, startTime } of entries) {
      const isContent = name === 'first-contentful-paint';
      reportVital(isContent ? 'FCP' : 'FP', startTime);
      if (!isContent) continue;
      firstContentAt = startTime;
      subscribe('longtask', (tasks) => {
        for (const task of tasks) {
          if (task.name !== 'self' || task.startTime < firstContentAt) continue;
          // Just the part beyond 50 ms counts as blocked: tasks of 120 and 70 ms add 70 + 20 = 90.
          blockedTime += Math.max(0, task.duration - LONG_TASK_MS);
        }
      });
      unsubscribe('paint');
    }
  };

  const readFirstInput = (entries: VitalEntry[]) => {
    const input = entries.at(-1);
    if (input) reportVital('FID', (input.processingStart ?? 0) - input.startTime);
    unsubscribe('first-input');
    reportVital('LCP', largestPaint);
    reportShift('CLS');
    // The counters are read when the timer fires, so they include what arrives during the wait.
    setTimeout(() => {
      reportVital('TBT', blockedTime);
      report({ eventType: 'strell_web_vitals', name: 'data_consumption', ...consumption });
    }, LOADING_MS);
  };

  const readResource = (entry: PerformanceResourceTiming) => {
    const event = describeResource(entry);
    if (!event) return;
    report(event);
    if (!entry.decodedBodySize || !entry.initiatorType) return;
    for (const counter of [entry.initiatorType, 'total']) {
      // Counted in thousands of bytes: a script of 250,000 adds 250 to `script` and to `total`. An
      // initiator without a counter adds to `total` alone.
      if (counter in consumption) consumption[counter]! += entry.decodedBodySize / 1000;
    }
  };

  // Its web view knows only the paints.
  if (/iPad|iPhone|iPod/.test(navigator.userAgent)) {
    for (const { name, startTime } of performance.getEntriesByType('paint')) {
      reportVital(name === 'first-contentful-paint' ? 'FCP' : 'FP', startTime);
    }
  } else {
    subscribe('paint', readPaints);
    subscribe('first-input', readFirstInput);
    subscribe('largest-contentful-paint', (entries) => {
      const latest = entries.at(-1);
      // The last entry is the largest so far. Its `renderTime` can be 0, as for images from hosts
      // that don't share their timing; `loadTime` steps in then.
      largestPaint = latest?.renderTime || latest?.loadTime || 0;
    });
    subscribe('layout-shift', addShifts);
  }
  whenLoaded(() => {
    const [navigation] = performance.getEntriesByType('navigation');
    // Without a navigation entry the -1 prevents a report, as does a start that lies in the
    // future.
    const start = (navigation as PerformanceNavigationTiming | undefined)?.responseStart ?? -1;
    if (start >= 0 && start <= performance.now()) reportVital('TTFB', start);
  });
  subscribe('element', (entries) => {
    for (const { identifier, renderTime, startTime } of entries) {
      report({
        eventType: 'strell_element_timing',
        element_id: identifier,
        render_time: renderTime || startTime,
      });
    }
  });
  subscribe('resource', (entries) => entries.forEach((entry) => readResource(entry as never)));
  document.addEventListener('visibilitychange', () => {
    if (!document.hidden) return;
    if (observers.has('largest-contentful-paint')) reportVital('LCP_final', largestPaint);
    reportShift('CLS_final');
    // With both observers gone, hiding the page again reports nothing.
    unsubscribe('largest-contentful-paint');
    unsubscribe('layout-shift');
  });
}

function whenLoaded(run: () => void): void {
  if (document.readyState === 'complete') setTimeout(run);
  else window.addEventListener('load', () => setTimeout(run), { once: true });
}
