/*
 * Sends the door photos of an address to the store and leaves once they are saved. `save` gets no
 * result back: it sets `isSaving` and dispatches through the adapter, and the effect in the
 * constructor waits for the address state to return to NO_ACTION. `finish` then reads the error to
 * choose between a toast, after which the customer can try again, and the saved view, which leaves
 * by itself after a moment.
 */
import { Component, effect, inject, signal, untracked } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { queryParam } from '../../../core/navigation/route-params';
import { AnalyticsService } from '../../../core/analytics/analytics.service';
import { RouterService } from '../../../core/navigation/router.service';
import { ToastService } from '../../../core/ui/toast.service';
import { whileInFront } from '../../../core/ui/while-in-front';
import { AddressPageAdapter } from '../address-page.adapter';
import { AddressCurrentState } from '../address.records';
import { AddressService } from '../address.service';
import { DoorPhotos } from '../instructions/door-photos';
import type { AddressFailure } from '../store/address.actions';
import { DoorPhotosLayout } from './door-photos-layout';

/**
 * How long the saved view stays before the page leaves by itself.
 */
const READING_MS = 1000;
const NOT_SAVED = 'Your photos could not be saved. Please try again.';

/** Asks for photos of the door once the address exists. */
@Component({
  selector: 'door-photos-page',
  imports: [DoorPhotosLayout],
  providers: [DoorPhotos],
  template: `
    <door-photos-layout
      [hasPhotos]="photos.photos().length > 0"
      [isUploading]="photos.isUploading()"
      [isSaving]="isSaving()"
      [isSaved]="isSaved()"
      (save)="save()"
      (leave)="leave()"
    />
  `,
})
export class DoorPhotosPage {
  private readonly adapter = inject(AddressPageAdapter);
  private readonly addressService = inject(AddressService);
  private readonly analyticsService = inject(AnalyticsService);
  private readonly toastService = inject(ToastService);
  private readonly routerService = inject(RouterService);
  protected readonly photos = inject(DoorPhotos);

  private readonly redirectTo = queryParam('redirectTo');
  /**
   * `requireSync` makes `toSignal` throw unless the state emits at once on subscribing; in return
   * the signal is never undefined before a first value.
   */
  private readonly state = toSignal(this.adapter.addressState$, { requireSync: true });
  private readonly error = toSignal(this.adapter.errorMsg$);
  protected readonly isSaving = signal(false);
  protected readonly isSaved = signal(false);
  /**
   * The pending departure, kept so that it can be cancelled.
   */
  private leaving?: ReturnType<typeof setTimeout>;

  /**
   * Only the address state may trigger the effect. If `isSaving` were tracked too, setting it in
   * `save` while the state still read NO_ACTION would finish a save that had hardly begun.
   */
  constructor() {
    effect(() => {
      const state = this.state();
      untracked(() => {
        if (this.isSaving() && state === AddressCurrentState.NO_ACTION) this.finish();
      });
    });
    // Nothing is started here; the inner function is the cleanup, which drops a pending departure.
    whileInFront(() => () => clearTimeout(this.leaving));
  }

  protected save(): void {
    if (this.isSaving() || this.photos.isUploading()) return;
    const { doorImage1, doorImage2 } = this.photos.slots();
    // The first photo is required; a second one alone sends nothing.
    if (!doorImage1) return;
    // Set before the dispatch, because the effect ignores a return to NO_ACTION while this is
    // false.
    this.isSaving.set(true);
    // Only the reference paths are sent. With one photo the `doorImage2` key is left out
    // altogether instead of being sent empty.
    this.adapter.updateDeliveryInstructions({
      doorImage1: doorImage1.reference_path,
      ...(doorImage2 && { doorImage2: doorImage2.reference_path }),
    });
    this.analyticsService.trackClick({
      object_name: 'save_instructions',
      event_name: 'button_click',
      attribute1: JSON.stringify({
        addressType: this.addressService.getAddressData('formAddressType'),
        voice: false,
        door_image: true,
        num_door_image: doorImage2 ? 2 : 1,
      }),
    });
  }

  protected leave(): void {
    // A tap before the timer fires would otherwise make the page leave twice.
    clearTimeout(this.leaving);
    const target = { type: this.redirectTo, data: { replaceUrl: true } };
    // Falls back to the back button's behaviour when there is no target that the router accepts.
    if (!this.routerService.navigateToTarget(target)) this.routerService.handleBackButtonClick();
  }

  private finish(): void {
    // Reset for both outcomes, so that a failed save can be repeated and later state changes don't
    // finish it again.
    this.isSaving.set(false);
    const error = this.error() as AddressFailure | null;
    if (error) {
      // A note and not the app's error page, which would take the photos away.
      void this.toastService.present(error.message ?? NOT_SAVED, {
        cssClass: 'vexaToastUpperBottom',
      });
      return;
    }
    // Reached only without an error, so a failed save leaves this setting as it was.
    this.addressService.setDoorImageCollectionInDB(false);
    this.isSaved.set(true);
    this.leaving = setTimeout(() => this.leave(), READING_MS);
  }
}
