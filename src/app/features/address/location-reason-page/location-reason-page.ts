import { Component } from '@angular/core';
import { PendingPage } from '../../pending/pending-page';

@Component({
  selector: 'location-reason-page',
  imports: [PendingPage],
  template: `<pending-page />`,
})
export class LocationReasonPage {}
