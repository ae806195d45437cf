import { Component } from '@angular/core';
import { PendingPage } from '../../pending/pending-page';

@Component({
  selector: 'address-details-page',
  imports: [PendingPage],
  template: `<pending-page />`,
})
export class AddressDetailsPage {}
