import { Component } from '@angular/core';
import { PendingPage } from '../../../pending/pending-page';

@Component({ selector: 'self-serve-page', imports: [PendingPage], template: '<pending-page />' })
export class SelfServePage {}
