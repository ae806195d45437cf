/*
 * Passes the update flags from AppUpdateService on to the prompt, which is rendered only in a
 * production environment and once the flags have arrived.
 */
import { Component, inject } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { environment } from '../../environments/environment';
import { AppUpdateService } from '../core/config/app-update.service';
import { AppUpdate } from './app-update';

@Component({
  selector: 'app-update-container',
  imports: [AppUpdate],
  template: `
    @let info = updateInfo();
    @if (isEnabled && info) {
      <app-update
        [showOptionalUpdate]="info.optionalUpdateEnabled"
        [showCriticalUpdate]="info.criticalUpdateEnabled"
        [showInAppUpdate]="info.inAppUpdateEnabled"
        [optionalUpdateCoolOfDays]="info.optionalUpdateCoolOfDays"
      />
    }
  `,
})
export class AppUpdateContainer {
  protected readonly isEnabled = environment.production;
  protected readonly updateInfo = toSignal(inject(AppUpdateService).appUpdateInfo$);
}
