import { Component, inject } from '@angular/core';
import { ActivatedRoute } from '@angular/router';
import { RouterService } from '../../core/navigation/router.service';

@Component({
  selector: 'pending-page',
  template: `
    <header>
      <button type="button" aria-label="Back" (click)="routerService.handleBackButtonClick()">
        <span aria-hidden="true">←</span>
      </button>
      <h1>{{ title }}</h1>
    </header>
  `,
  styles: `
    header {
      display: flex;
      align-items: center;
      gap: 8px;
      padding: 8px;
    }

    button {
      width: 44px;
      height: 44px;
      background: none;
      font-size: 24px;
    }

    h1 {
      margin: 0;
      font-size: 20px;
    }
  `,
})
export class PendingPage {
  protected readonly routerService = inject(RouterService);
  protected readonly title = inject(ActivatedRoute).snapshot.title;
}
