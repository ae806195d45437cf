import { Component } from '@angular/core';
import { PendingPage } from '../../pending/pending-page';

@Component({
  selector: 'pick-list-page',
  imports: [PendingPage],
  template: `<pending-page />`,
})
export class PickListPage {}
