import { Component } from '@angular/core';
import { PendingPage } from '../../../pending/pending-page';

@Component({ selector: 'faq-l3-page', imports: [PendingPage], template: '<pending-page />' })
export class FaqL3Page {}
