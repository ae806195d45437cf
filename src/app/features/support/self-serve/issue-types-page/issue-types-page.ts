import { Component } from '@angular/core';
import { PendingPage } from '../../../pending/pending-page';

@Component({ selector: 'issue-types-page', imports: [PendingPage], template: '<pending-page />' })
export class IssueTypesPage {}
