/** Below its minimum a product leaves the cart. Tiles may have put in fewer than that. */
export function quantityAfter(change: number, quantity: number, minimum: number): number {
  const next = quantity + change;
  return change < 0 && next < minimum ? 0 : next;
}
