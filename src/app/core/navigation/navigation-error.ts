import { ErrorHandler, inject } from '@angular/core';
import { Router } from '@angular/router';
import type { NavigationError } from '@angular/router';
import { ErrorService } from '../analytics/error.service';
import { ERROR_TEXTS } from '../api/api-error';
import { UNKNOWN_STATUS_CODE } from '../api/api-status';

/**
 * A page whose code can't be fetched leaves the customer where he is, with a sheet that says so.
 * Where nothing has opened yet, the status code asks for the full page with its retry. Offline
 * a page says so already.
 */
export function handleNavigationError({ error }: NavigationError): void {
  const hasPage = inject(Router).lastSuccessfulNavigation() !== null;
  const { TITLE, SUB_TITLE } = hasPage ? ERROR_TEXTS.GENERIC_ERROR : ERROR_TEXTS.API_ERROR;
  if (navigator.onLine || !hasPage) {
    inject(ErrorService).handleGenericError({
      title: TITLE,
      subTitle: SUB_TITLE,
      ...(!hasPage && { statusCode: UNKNOWN_STATUS_CODE }),
    });
  }
  inject(ErrorHandler).handleError(error);
}
