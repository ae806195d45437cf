import type { Type } from '@angular/core';

/** A component and what its `data` input is given. */
export class DynamicComponentItem<T = unknown> {
  constructor(
    readonly component: Type<unknown>,
    readonly data: T,
  ) {}
}
