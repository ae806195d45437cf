import { Component } from '@angular/core';
import { PendingPage } from '../../pending/pending-page';

@Component({
  selector: 'select-location-page',
  imports: [PendingPage],
  template: `<pending-page />`,
})
export class SelectLocationPage {}
