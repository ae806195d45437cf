import { Directive, inject } from '@angular/core';
import { outputFromObservable } from '@angular/core/rxjs-interop';
import { Subject } from 'rxjs';
import { RouterService } from '../../core/navigation/router.service';

/** What the headers' back arrow does: its parent decides, or else the app's common way back. */
@Directive()
export abstract class BackAction {
  private readonly routerService = inject(RouterService);
  private readonly presses = new Subject<void>();

  readonly handleBackButtonClick = outputFromObservable(this.presses);

  protected goBack(): void {
    if (this.presses.observed) this.presses.next();
    else this.routerService.handleBackButtonClick();
  }
}
