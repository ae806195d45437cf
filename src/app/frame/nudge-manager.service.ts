import { Injectable } from '@angular/core';
import type { SaAddComponent } from '../shared/dynamic-component/sa-add-component';

/** Shows the nudges configured for the current page. */
@Injectable({ providedIn: 'root' })
export class NudgeManagerService {
  initialize(): void {}

  setNudgeComponent(_anchor: SaAddComponent): void {}

  destroyActiveNudge(): void {}
}
