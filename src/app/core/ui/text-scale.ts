/** The body's, as drawn. */
const USUAL_PX = 14;

/** How many times as large as drawn texts are: phones have a setting for it. */
export function textScale({ body }: Document): number {
  return parseFloat(getComputedStyle(body).fontSize) / USUAL_PX || 1;
}
