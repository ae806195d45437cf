import { Subject } from 'rxjs';
import type { Observable } from 'rxjs';

/** Outlives every start of the application, so that a running one can ask for the next. */
export class BootControl {
  private static instance?: BootControl;
  private readonly reboots = new Subject<true>();
  private readonly reboot$ = this.reboots.asObservable();

  static getbootControl(): BootControl {
    return (this.instance ??= new BootControl());
  }

  watchReboot(): Observable<true> {
    return this.reboot$;
  }

  restart(): void {
    this.reboots.next(true);
  }
}
