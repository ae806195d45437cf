type Traits = Record<string, unknown>;

/** The receivers know neither lists nor empty values: a list becomes a record keyed "0", "1"… */
export function sanitizeObject(record: object): Traits {
  const filled = Object.entries(record).filter(
    ([, value]) => value !== null && value !== undefined,
  );
  return Object.fromEntries(
    filled.map(([name, value]) => [
      name,
      typeof value === 'object' ? sanitizeObject(value as object) : value,
    ]),
  );
}

/** How big the page has grown, for finding what makes phones stop answering. */
export function getAnrData(page: Document): string | null {
  try {
    const { memory } = performance as Performance & { memory?: Record<string, number> };
    const megabytes = (name: string) => (memory ? `${(memory[name] ?? 0) / 1_000_000} MB` : null);
    return JSON.stringify({
      domSize: page.getElementsByTagName('*').length,
      jsHeapSizeLimit: megabytes('jsHeapSizeLimit'),
      totalJSHeapSize: megabytes('totalJSHeapSize'),
      usedJSHeapSize: megabytes('usedJSHeapSize'),
    });
  } catch {
    return null;
  }
}
