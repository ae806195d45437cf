import type { ErrorService } from '../analytics/error.service';
import { createApiErrorRecord } from './api-error';
import type { ApiPathKey } from './api-paths';
import { ApiStatusError } from './api-request';

/**
 * A page that waits for its first answer says why none will come. Failed requests were reported
 * on their way; an answer that says no was not.
 */
export function showRefusedAnswer(
  errorService: ErrorService,
  path: ApiPathKey,
  error: unknown,
): void {
  if (!(error instanceof ApiStatusError)) return;
  errorService.handleGenericError(createApiErrorRecord(error.statusCode, '', path));
}
