import { Injectable, inject } from '@angular/core';
import { BehaviorSubject } from 'rxjs';
import { DateService } from '../text/date.service';
import type { AppConfig } from './config.records';

export interface AppUpdateInfo {
  criticalUpdateEnabled: boolean;
  /** Already false for some days after the customer put the update off. */
  optionalUpdateEnabled: boolean;
  inAppUpdateEnabled: boolean;
  optionalUpdateCoolOfDays: number;
}

/** Kept when the customer puts an update off. */
export interface OptionalUpdateDismissal {
  optionalAppVersion: number;
  updatedAt: Date | string;
}

type CoolOff = Pick<AppConfig, 'optionalUpdateCoolOfDays'>;

/** Whether the app should be updated, as the server last said. */
@Injectable({ providedIn: 'root' })
export class AppUpdateService {
  private readonly dateService = inject(DateService);
  private readonly info = new BehaviorSubject<AppUpdateInfo>({
    criticalUpdateEnabled: false,
    optionalUpdateEnabled: false,
    inAppUpdateEnabled: false,
    optionalUpdateCoolOfDays: 7,
  });
  readonly appUpdateInfo$ = this.info.asObservable();

  checkForUpdates(info: AppUpdateInfo): void {
    this.info.next(info);
  }

  shouldShowOptionalUpdate(
    dismissal: Partial<OptionalUpdateDismissal> | null | undefined,
    appConfig: CoolOff,
  ): boolean {
    const updatedAt = dismissal?.updatedAt;
    return !updatedAt || !this.wasOptionalUpdateShownRecently(updatedAt, appConfig);
  }

  wasOptionalUpdateShownRecently(updatedAt: Date | string, appConfig: CoolOff): boolean {
    const days = Math.abs(this.dateService.daysFromToday(new Date(updatedAt)));
    // Without a number of days nothing counts as recent.
    return days < Number(appConfig.optionalUpdateCoolOfDays);
  }
}
