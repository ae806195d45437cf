import { Component } from '@angular/core';
import { PendingPage } from '../../../pending/pending-page';

@Component({
  selector: 'faq-exit-state-page',
  imports: [PendingPage],
  template: '<pending-page />',
})
export class FaqExitStatePage {}
