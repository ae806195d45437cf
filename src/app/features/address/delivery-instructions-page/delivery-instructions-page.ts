import { Component } from '@angular/core';
import { PendingPage } from '../../pending/pending-page';

@Component({
  selector: 'delivery-instructions-page',
  imports: [PendingPage],
  template: `<pending-page />`,
})
export class DeliveryInstructionsPage {}
