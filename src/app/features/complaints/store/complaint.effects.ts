import { Injectable, inject } from '@angular/core';
import { Actions, createEffect, ofType } from '@ngrx/effects';
import { catchError, map, of, switchMap } from 'rxjs';
import { ApiService } from '../../../core/api/api.service';
import type { ComplaintListResponse } from '../complaints.records';
import {
  fetchComplaintsList,
  fetchComplaintsListError,
  fetchComplaintsListSuccess,
} from './complaint.actions';

@Injectable()
export class ComplaintEffects {
  private readonly actions$ = inject(Actions);
  private readonly apiService = inject(ApiService);

  readonly fetchComplaintList$ = createEffect(() =>
    this.actions$.pipe(
      ofType(fetchComplaintsList),
      switchMap(({ date, days, complaint_timeline, resolved_complaints_duration }) =>
        this.apiService
          .get<ComplaintListResponse | null>({
            path: 'COMPLAINT_LIST_V2',
            queryParams: {
              date,
              num_days: days,
              type: 'complaint_date',
              complaint_timeline,
              resolved_complaints_duration,
            },
          })
          .pipe(
            map((payload) => fetchComplaintsListSuccess({ payload, complaint_timeline })),
            catchError(() => of(fetchComplaintsListError())),
          ),
      ),
    ),
  );
}
