/*
 * Hands an empty anchor in its template to the nudge service, which creates the nudges there.
 */
import { Component, afterNextRender, inject, viewChild } from '@angular/core';
import { SaAddComponent } from '../shared/dynamic-component/sa-add-component';
import { NudgeManagerService } from './nudge-manager.service';

/** The place in the frame where nudges are shown. */
@Component({
  selector: 'nudge-manager',
  imports: [SaAddComponent],
  template: '<ng-container saAddComponent />',
})
export class NudgeManager {
  private readonly anchor = viewChild.required(SaAddComponent);

  constructor() {
    const nudgeManagerService = inject(NudgeManagerService);
    // The required query throws if read before the view exists, so the anchor is read inside the
    // callback.
    afterNextRender(() => nudgeManagerService.setNudgeComponent(this.anchor()));
  }
}
