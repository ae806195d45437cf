import { Component } from '@angular/core';
import { PendingPage } from '../../pending/pending-page';

@Component({ selector: 'support-home-page', imports: [PendingPage], template: '<pending-page />' })
export class SupportHomePage {}
