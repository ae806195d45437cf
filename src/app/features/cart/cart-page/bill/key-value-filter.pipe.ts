import { Pipe, type PipeTransform } from '@angular/core';
import { isRecord } from '../../../../core/text/records';

/** The members of a record in the order in which the server wrote them. */
@Pipe({ name: 'KeyValueFilter' })
export class KeyValueFilterPipe implements PipeTransform {
  transform<T>(record: Record<string, T> | null | undefined): { key: string; value: T }[] {
    return isRecord(record)
      ? Object.entries(record as Record<string, T>).map(([key, value]) => ({ key, value }))
      : [];
  }
}
