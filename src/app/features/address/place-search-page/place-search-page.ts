import { Component } from '@angular/core';
import { PendingPage } from '../../pending/pending-page';

@Component({
  selector: 'place-search-page',
  imports: [PendingPage],
  template: `<pending-page />`,
})
export class PlaceSearchPage {}
