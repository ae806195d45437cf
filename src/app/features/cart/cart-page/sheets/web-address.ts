/** An address from the server: of the web or of this app, and nothing that could run. */
export function isSafeAddress(address: string): boolean {
  return !URL.canParse(address) || /^https?:/i.test(address.trim());
}
