import { Subject } from 'rxjs';
import type { Observable } from 'rxjs';

/** Outlives every start of the application, so that a running one can ask for the next. */
export class BootControl {
  private static instance?: BootControl;
  private readonly reboots = new Subject<true>();
  private readonly reboot$ = this.reboots.asObservable();
  private preparation?: Promise<unknown>;

  static getbootControl(): BootControl {
    return (this.instance ??= new BootControl());
  }

  watchReboot(): Observable<true> {
    return this.reboot$;
  }

  /** The next application starts when `preparation` has ended; the running one ends at once. */
  restart(preparation?: Promise<unknown>): void {
    this.preparation = Promise.all([this.preparation, preparation]);
    this.reboots.next(true);
  }

  async whenPrepared(): Promise<void> {
    await this.preparation;
  }
}
