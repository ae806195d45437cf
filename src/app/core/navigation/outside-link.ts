const WEB_SCHEMES = ['https:', 'http:'];
/** `whatsapp` takes shared texts, `karvell` leads back to the parent firm's app. */
const APP_SCHEMES = ['tel:', 'mailto:', 'market:', 'itms-apps:', 'whatsapp:', 'karvell:'];

/** Links come from the server, push messages and other apps: what could run here stays out. */
export function outsideLinkKind(url: string): 'web' | 'app' | undefined {
  const scheme = URL.canParse(url) ? new URL(url).protocol : '';
  if (WEB_SCHEMES.includes(scheme)) return 'web';
  if (APP_SCHEMES.includes(scheme)) return 'app';
  return undefined;
}

/** Reaches the app that a link belongs to, as a tap on the link would. */
export function clickLink(document: Document, url: string): void {
  const link = document.createElement('a');
  link.href = url;
  link.rel = 'noopener noreferrer';
  link.addEventListener('click', (event) => event.stopPropagation());
  link.click();
}
