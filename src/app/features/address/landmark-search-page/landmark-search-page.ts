import { Component } from '@angular/core';
import { PendingPage } from '../../pending/pending-page';

@Component({
  selector: 'landmark-search-page',
  imports: [PendingPage],
  template: `<pending-page />`,
})
export class LandmarkSearchPage {}
