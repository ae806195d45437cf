/*
 * Connects the referral data of the adapter with the layout that shows them. The constructor
 * schedules the fetch for after the first render, and the answer comes back through the adapter's
 * stream into a signal.
 */
import { Component, afterNextRender, inject } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import type { ViewDidEnter } from '@ionic/angular';
import { ReferAdapter } from '../refer.adapter';
import { ReferScreen } from '../refer-screen';
import { ReferrerLayout } from './referrer-layout';

@Component({
  selector: 'referrer-page',
  imports: [ReferrerLayout],
  template: `<referrer-layout [referrerData]="referrerData()" />`,
})
export class ReferrerPage implements ViewDidEnter {
  private readonly adapter = inject(ReferAdapter);
  private readonly screen = inject(ReferScreen);

  /**
   * Undefined as long as the stream has not emitted. The layout's input allows that and shows its
   * loader.
   */
  protected readonly referrerData = toSignal(this.adapter.referrerData$);

  constructor() {
    // Not before the layout listens: it has to hear of a failure, however quickly that comes.
    afterNextRender(() => this.adapter.fetchReferrerData());
  }

  ionViewDidEnter(): void {
    this.screen.enter();
  }
}
