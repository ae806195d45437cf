import { Component } from '@angular/core';
import { PendingPage } from '../../../pending/pending-page';

@Component({ selector: 'other-issues-page', imports: [PendingPage], template: '<pending-page />' })
export class OtherIssuesPage {}
