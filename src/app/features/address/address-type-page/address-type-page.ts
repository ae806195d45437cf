import { Component } from '@angular/core';
import { PendingPage } from '../../pending/pending-page';

@Component({
  selector: 'address-type-page',
  imports: [PendingPage],
  template: `<pending-page />`,
})
export class AddressTypePage {}
