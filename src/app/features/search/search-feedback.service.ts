/*
 * Posts a customer's text to the feedback endpoint, marked as type 'Product' in each case.
 * Subscribing and handling a failure are left to the caller.
 */
import { Injectable, inject } from '@angular/core';
import type { Observable } from 'rxjs';
import type { ApiResponseEnvelope } from '../../core/api/api-request';
import { ApiService } from '../../core/api/api.service';

/** Tells the shop what it should sell. */
@Injectable({ providedIn: 'root' })
export class SearchFeedbackService {
  private readonly apiService = inject(ApiService);

  submitSearchFeedback(text: string): Observable<ApiResponseEnvelope> {
    return this.apiService.post({ path: 'SEARCH_FEEDBACK', body: { text, type: 'Product' } });
  }
}
