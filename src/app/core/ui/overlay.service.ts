import { Injectable } from '@angular/core';
import { Subject } from 'rxjs';

/** Dims the whole screen while a native sheet or a long step runs. */
@Injectable({ providedIn: 'root' })
export class OverlayService {
  private readonly changes = new Subject<boolean>();
  readonly showOverlay$ = this.changes.asObservable();

  showOverlay(): void {
    this.changes.next(true);
  }

  hideOverlay(): void {
    this.changes.next(false);
  }
}
