import { Directive, inject } from '@angular/core';
import { IonRouterOutlet } from '@ionic/angular';

type Task = () => Promise<unknown>;

/** What the outlet keeps to itself of its stack of pages. */
interface Stack {
  wait(task: Task): Promise<unknown>;
  transition(entering: unknown, leaving: unknown, direction?: string, ...more: unknown[]): unknown;
}

/**
 * Lets one page come in after the other, and only the last one slide. Ionic starts all that have
 * waited for a transition at once: whoever taps and steps back faster than pages slide would see
 * pages that aren't the URL's for seconds, or none. It replaces private parts, so Ionic's version
 * is pinned: where they are missing, pages change as Ionic has it.
 */
@Directive({ selector: 'ion-router-outlet' })
export class QueuedTransitions {
  constructor() {
    const { stackCtrl } = inject(IonRouterOutlet) as unknown as { stackCtrl?: Partial<Stack> };
    if (!stackCtrl?.wait || !stackCtrl.transition) return;
    const wait = stackCtrl.wait.bind(stackCtrl);
    const transition = stackCtrl.transition.bind(stackCtrl);
    let waiting = 0;
    let last: Promise<unknown> = Promise.resolve();

    stackCtrl.wait = (task) => {
      waiting += 1;
      const start = () => {
        waiting -= 1;
        return wait(task);
      };
      const own = last.then(start, start);
      last = own;
      return own;
    };
    // Nobody waits to see a page slide in that has been left already.
    stackCtrl.transition = (entering, leaving, direction, ...more) =>
      transition(entering, leaving, waiting ? undefined : direction, ...more);
  }
}
