import { HttpErrorResponse } from '@angular/common/http';
import type { ErrorService } from '../analytics/error.service';
import { isRecord } from '../text/records';
import { createApiErrorRecord } from './api-error';
import type { ApiPathKey } from './api-paths';

/**
 * A page that waits for its first answer says why none will come: the server said no, or what it
 * said can't be used. Failed requests were reported on their way.
 */
export function showRefusedAnswer(
  errorService: ErrorService,
  path: ApiPathKey,
  error: unknown,
): void {
  if (!(error instanceof Error) || error instanceof HttpErrorResponse) return;
  const statusCode = isRecord(error) ? error['statusCode'] : undefined;
  errorService.handleGenericError(
    createApiErrorRecord(typeof statusCode === 'number' ? statusCode : undefined, '', path),
  );
}
