import { Component, inject } from '@angular/core';
import { ActivatedRoute } from '@angular/router';
import { PageHeader } from '../../shared/page-header/page-header';

@Component({
  selector: 'pending-page',
  imports: [PageHeader],
  template: `
    <main class="screen">
      <page-header showHeader [title]="title" />
    </main>
  `,
})
export class PendingPage {
  protected readonly title = inject(ActivatedRoute).snapshot.title;
}
