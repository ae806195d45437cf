import { Directive, inject, input } from '@angular/core';
import type { AnalyticsTraits } from './analytics.records';
import { AnalyticsService } from './analytics.service';
import { DEFAULT_TRAITS } from './event-types';

/** What the reporting directives have in common: the names that an event carries. */
@Directive()
export abstract class SaTraits {
  protected readonly analyticsService = inject(AnalyticsService);

  readonly saObjectName = input<string | null | undefined>(DEFAULT_TRAITS.OBJECT_NAME);
  readonly saObjectValue = input<string | null | undefined>(DEFAULT_TRAITS.OBJECT_VALUE);
  readonly saEventName = input<string | null | undefined>('');
  readonly saAttributeList = input<readonly string[] | null | undefined>([]);

  /** A kit piece that was given no names binds empty ones and reports nothing. */
  protected isNamed(): boolean {
    return !!(this.saObjectName() || this.saEventName() || this.saObjectValue());
  }

  /** In this order: impressions are told apart by their JSON text. */
  protected buildTraits(own: AnalyticsTraits, eventName = this.saEventName()): AnalyticsTraits {
    return {
      object_name: this.saObjectName() ?? '',
      object_value: this.saObjectValue() ?? '',
      ...own,
      event_name: eventName ?? '',
      ...this.analyticsService.getAttributeMap(this.saAttributeList()),
    };
  }
}

export type SaPosition = number | string | null | undefined;

/** Positions count from one; 0 stands for none. */
export const positionText = (position: SaPosition): string => (position ? String(position) : '');
