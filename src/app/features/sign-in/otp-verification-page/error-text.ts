import { REFUSAL_TEXT, type ApiErrorRecord } from '../../../core/api/api-error';

/** A refusal comes as its text, a failed request as the record of its error. */
export function errorText(error: unknown): string {
  if (typeof error === 'string') return error;
  return (error as Partial<ApiErrorRecord> | null)?.title || REFUSAL_TEXT;
}
