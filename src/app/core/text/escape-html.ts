const ENTITIES: Record<string, string> = { '&': '&amp;', '<': '&lt;', '>': '&gt;' };

/** For texts that go into markup which somebody else will draw. */
export const escapeHtml = (text: unknown): string =>
  String(text ?? '').replace(/[&<>]/g, (sign) => ENTITIES[sign] ?? sign);
