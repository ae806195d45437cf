import { Component } from '@angular/core';
import { PendingPage } from '../../../pending/pending-page';

@Component({ selector: 'faq-l2-page', imports: [PendingPage], template: '<pending-page />' })
export class FaqL2Page {}
