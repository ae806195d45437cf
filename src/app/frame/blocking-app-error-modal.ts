/*
 * Blocks the whole app with a dialog when HomeAdapter reports that it can't go on. The stream's
 * value sets isBlocked, which renders the dialog's content, and opens or closes the central modal
 * by its id. The one button closes the modal and has BootControl restart the app.
 */
import { Component, DestroyRef, inject, signal } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { delay, of, switchMap } from 'rxjs';
import { SaImpression } from '../core/analytics/sa-impression';
import { ERROR_TEXTS } from '../core/api/api-error';
import { BootControl } from '../boot/boot-control';
import { CentralModalService } from '../core/ui/central-modal.service';
import { HomeAdapter } from '../features/home/home.adapter';
import { VexaButton } from '../shared/button/vexa-button';
import { CentralModal } from '../shared/central-modal/central-modal';
import { VexaText } from '../shared/text/vexa-text';

const MODAL_ID = 'BLOCKING_APP_ERROR_MODAL';
/**
 * Lets a block that is lifted within this time pass without a dialog.
 */
const OPEN_DELAY_MS = 100;

/** Without its configuration the app can't be used: the only way on is a new start. */
@Component({
  selector: 'blocking-app-error-modal',
  imports: [CentralModal, SaImpression, VexaButton, VexaText],
  template: `
    <central-modal [id]="modalId" [blockBackdropClose]="true">
      @if (isBlocked()) {
        <div
          class="frame-dialog"
          saImpression
          saObjectName="blocking_app_error"
          saEventName="modal_view"
        >
          <vexa-text type="h4Black">{{ texts.TITLE }}</vexa-text>
          <vexa-text type="b1Regular">{{ texts.SUB_TITLE }}</vexa-text>
          <vexa-button
            class="mainButton"
            textType="bt2"
            [text]="texts.ACTION_TEXT"
            (handleClick)="restartApp()"
          />
        </div>
      }
    </central-modal>
  `,
  styleUrl: './frame-dialog.css',
})
export class BlockingAppErrorModal {
  private readonly centralModalService = inject(CentralModalService);
  protected readonly modalId = MODAL_ID;
  protected readonly texts = ERROR_TEXTS.API_ERROR;
  /**
   * Keeps the content out of the modal until it is needed, so the impression directive isn't
   * created before.
   */
  protected readonly isBlocked = signal(false);

  constructor() {
    // A block is passed on after 100 ms, its end at once. switchMap drops a waiting block when the
    // next value comes, so true followed by false after 50 ms just closes. takeUntilDestroyed
    // stands last so that it ends a pending delay as well.
    inject(HomeAdapter)
      .blockAppGlobally$.pipe(
        switchMap((blocked) => (blocked ? of(true).pipe(delay(OPEN_DELAY_MS)) : of(false))),
        takeUntilDestroyed(inject(DestroyRef)),
      )
      .subscribe((blocked) => {
        // Set before opening, so the modal has its content to show.
        this.isBlocked.set(blocked);
        if (blocked) this.centralModalService.open(MODAL_ID);
        else this.centralModalService.close(MODAL_ID);
      });
  }

  restartApp(): void {
    this.centralModalService.close(MODAL_ID);
    // The boot control is fetched at the tap, not injected.
    BootControl.getbootControl().restart();
  }
}
