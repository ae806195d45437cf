/** Products beside a picture are what goes with it. */
export function countInfo(count: number, isRelated: boolean): string {
  if (isRelated) return count === 1 ? 'View related result' : `View related ${count} results`;
  return count === 1 ? '1 item found' : `${count} items found`;
}
