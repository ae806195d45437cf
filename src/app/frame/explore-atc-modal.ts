/*
 * Opens and closes the sign-in dialog as the cart service's stream asks. The component keeps no
 * open state of its own: CentralModalService does the opening and closing by the dialog's id.
 * Confirming the dialog leads on to the login page, while the cross just closes it.
 */
import { Component, inject } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { RouterService } from '../core/navigation/router.service';
import { CentralModalService } from '../core/ui/central-modal.service';
import { CartService } from '../features/cart/cart.service';
import { VexaButton } from '../shared/button/vexa-button';
import { CentralModal } from '../shared/central-modal/central-modal';
import { VexaIcon } from '../shared/icon/vexa-icon';
import { VexaText } from '../shared/text/vexa-text';

/**
 * The template and the service calls must use the same id, or the calls would not reach this
 * dialog.
 */
const MODAL_ID = 'EXPLORE_ATC_MODAL';

/** Asks a customer who only browses to sign in before adding to the cart. */
@Component({
  selector: 'explore-atc-modal',
  imports: [CentralModal, VexaButton, VexaIcon, VexaText],
  template: `
    <central-modal [id]="modalId">
      <div class="frame-dialog">
        <button class="iconButton cross" type="button" aria-label="Close" (click)="closeModal()">
          <vexa-icon name="cross" />
        </button>
        <vexa-text type="h4Black">Login required!</vexa-text>
        <vexa-text type="b1Regular">
          You need to login to proceed and add this product to your cart for checkout.
        </vexa-text>
        <vexa-button class="mainButton" textType="bt2" text="Got it!" (handleClick)="goToLogin()" />
      </div>
    </central-modal>
  `,
  styleUrl: './frame-dialog.css',
})
export class ExploreAtcModal {
  private readonly centralModalService = inject(CentralModalService);
  private readonly routerService = inject(RouterService);
  protected readonly modalId = MODAL_ID;

  constructor() {
    inject(CartService)
      .showAnonymousAtcModal$.pipe(takeUntilDestroyed())
      .subscribe((asked) => {
        // A falsy value is a request too: it closes the dialog without a tap from the customer.
        if (asked) this.centralModalService.open(MODAL_ID);
        else this.closeModal();
      });
  }

  closeModal(): void {
    this.centralModalService.close(MODAL_ID);
  }

  goToLogin(): void {
    // Nothing here ties the dialog to a route, so it is closed by hand before the login page is
    // opened.
    this.closeModal();
    void this.routerService.goToLoginPage();
  }
}
