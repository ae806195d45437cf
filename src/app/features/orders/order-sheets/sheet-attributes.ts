/** What a sheet's button reports: what the sheet was opened with, more of it, and the sheet's name. */
export function withReferenceModal(
  attributeList: readonly string[] | null | undefined,
  sheet: string,
  before: object = {},
  after: object = {},
): string[] {
  const opened = JSON.parse(attributeList?.[0] ?? '{}') as object;
  return [JSON.stringify({ ...before, ...opened, ...after, reference_modal: sheet })];
}
