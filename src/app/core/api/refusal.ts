import { REFUSAL_TEXT } from './api-error';
import type { ApiResponseEnvelope } from './api-request';
import { API_ERROR_CODES } from './api-status';

const ACCEPTED: readonly number[] = [API_ERROR_CODES.NON_ACTIONABLE, API_ERROR_CODES.SUCCESS];

/** Why the server said no to a `post` or `delete`; nothing when it accepted. */
export function refusalOf(answer?: Partial<ApiResponseEnvelope> | null): string | undefined {
  if (ACCEPTED.includes(answer?.statusCode ?? API_ERROR_CODES.SUCCESS)) return undefined;
  return answer?.statusMessage || REFUSAL_TEXT;
}
