import { type OperatorFunction, map } from 'rxjs';
import { isRecord } from '../text/records';
import { ApiStatusError } from './api-request';

/**
 * An answer that lacks what its screen is made of is a refusal, told like one. With names, these
 * members have to be there; without, any record will do.
 */
export function needs<T>(
  ...names: (keyof NonNullable<T> & string)[]
): OperatorFunction<T, NonNullable<T>> {
  return map((answer) => {
    const isUsable =
      isRecord(answer) && names.every((name) => (answer as Record<string, unknown>)[name] != null);
    if (!isUsable) throw new ApiStatusError();
    return answer as NonNullable<T>;
  });
}

/**
 * The answer's lists that are missing or null are empty ones, so that nobody has to ask again. Like
 * `needs`, it refuses what is no record.
 */
export function withLists<T>(
  ...names: (keyof NonNullable<T> & string)[]
): OperatorFunction<T, NonNullable<T>> {
  return (answer$) =>
    answer$.pipe(
      needs(),
      map((answer) => {
        const lists = names.map((name) => [name, answer[name] ?? []]);
        return { ...answer, ...Object.fromEntries(lists) };
      }),
    );
}
