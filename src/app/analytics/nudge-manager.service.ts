import { Injectable } from '@angular/core';

/** Shows the nudges configured for the current page. */
@Injectable({ providedIn: 'root' })
export class NudgeManagerService {
  initialize(): void {}

  destroyActiveNudge(): void {}
}
