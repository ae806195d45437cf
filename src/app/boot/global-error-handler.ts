/*
 * Prints every uncaught error through Angular's own handler and then reports it to ErrorService,
 * except for RxJS timeouts and errors that arrive after the injector is destroyed. Values that are
 * not Errors are first given a message and a name.
 */
import { EnvironmentInjector, ErrorHandler, Injectable, inject } from '@angular/core';
import { TimeoutError } from 'rxjs';
import { ErrorService } from '../core/analytics/error.service';

@Injectable()
export class GlobalErrorHandler extends ErrorHandler {
  private readonly injector = inject(EnvironmentInjector);
  private errorService?: ErrorService;

  override handleError(error: unknown): void {
    super.handleError(error);
    // Comes after the console output, so these errors still show there. Asking a destroyed
    // injector for a service would throw from within the error handler.
    if (error instanceof TimeoutError || this.injector.destroyed) return;
    // Taken late: the services behind it may be what failed.
    this.errorService ??= this.injector.get(ErrorService);
    this.errorService.logSentryError(reportable(error), { message: 'Runtime Error' });
  }
}

/**
 * Anything can be thrown, null included, hence the optional reads. For example 'err' becomes the
 * message '"err"' with the default name, while { message: 'no', name: 'Odd' } keeps both.
 */
function reportable(error: unknown): unknown {
  if (error instanceof Error) return error;
  const record = error as { message?: unknown; name?: unknown } | null | undefined;
  return {
    message: record?.message || JSON.stringify(error),
    name: record?.name || 'Unknown Error from GlobalErrorHandler',
  };
}
