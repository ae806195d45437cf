import { inject } from '@angular/core';
import { ActivatedRoute, type Params } from '@angular/router';

export type RouteParams = Readonly<Record<string, string>>;

/** Anyone can write a URL: of a repeated name the last value counts. */
export function textParams(params: Params): RouteParams {
  const texts: Record<string, string> = {};
  for (const [name, value] of Object.entries(params)) {
    const last: unknown = Array.isArray(value) ? value.at(-1) : value;
    if (last !== undefined && last !== null) texts[name] = String(last);
  }
  return texts;
}

/** What the URL asks of the page that is being built. */
export const queryParam = (name: string): string | undefined =>
  textParams(inject(ActivatedRoute).snapshot.queryParams)[name];
