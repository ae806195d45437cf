import { Component } from '@angular/core';
import { PendingPage } from '../../pending/pending-page';

@Component({
  selector: 'door-photos-page',
  imports: [PendingPage],
  template: `<pending-page />`,
})
export class DoorPhotosPage {}
