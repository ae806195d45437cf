import { Component } from '@angular/core';
import { PendingPage } from '../../../pending/pending-page';

@Component({ selector: 'faq-l1-page', imports: [PendingPage], template: '<pending-page />' })
export class FaqL1Page {}
