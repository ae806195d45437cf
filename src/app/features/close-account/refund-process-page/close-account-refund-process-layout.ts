/*
 * Confirms that the refund is under way and offers the way home. The confirmation is always
 * rendered, and the loader is a separate element beside it that is switched by an input, so the
 * end of loading changes nothing in the page itself. It makes no request and keeps no state of its
 * own; whoever uses it decides how long the loader shows.
 */
import { Component, inject, input } from '@angular/core';
import { RouterService } from '../../../core/navigation/router.service';
import { VexaButton } from '../../../shared/button/vexa-button';
import { VexaIcon } from '../../../shared/icon/vexa-icon';
import { VexaPageFooter } from '../../../shared/page-footer/vexa-page-footer';
import { VexaText } from '../../../shared/text/vexa-text';
import { PaymentLoader } from '../../checkout/payment-status/payment-loader';
import { CLOSE_ACCOUNT_PAGE_TEXTS } from '../close-account-texts';

/** Where a refund or a closure ends that the server has agreed to. */
@Component({
  selector: 'close-account-refund-process-layout',
  imports: [PaymentLoader, VexaButton, VexaIcon, VexaPageFooter, VexaText],
  template: `
    <main class="screen">
      <div class="status">
        <vexa-icon name="approve_filled" />
        <vexa-text type="h3Black" role="heading" aria-level="1">
          Your refund is being processed!
        </vexa-text>
        <vexa-text class="subtitle" type="b2Regular">
          Refund summary will be shared over SMS and WhatsApp within next 10 minutes
        </vexa-text>
      </div>
      <vexa-page-footer>
        <vexa-button
          class="mainButton"
          text="Go to Home"
          textType="bt2"
          (handleClick)="gotoHome()"
        />
      </vexa-page-footer>
    </main>
    <payment-loader [show]="isLoading()" [title]="loaderTitle()" [subtitle]="loaderSubtitle()" />
  `,
  styles: `
    .screen {
      background: var(--vexa-color-surface);
    }
    .status {
      display: grid;
      gap: var(--vexa-space-regular);
      justify-items: center;
      margin: auto;
      padding: var(--vexa-space-large);
      text-align: center;
    }
    vexa-icon {
      --vexa-icon-color: var(--vexa-color-positive);
      --vexa-icon-font-size: 96px;
    }
    .subtitle {
      --vexa-text-color: var(--vexa-color-text-muted);
    }
    vexa-page-footer {
      --vexa-button-text-transform: uppercase;
    }
  `,
})
export class CloseAccountRefundProcessLayout {
  private readonly routerService = inject(RouterService);

  /**
   * Off by default, so without a binding the confirmation shows at once.
   */
  readonly isLoading = input(false);
  /**
   * The defaults are the same texts that the container passes, so the loader is labelled even when
   * nothing is bound. The explicit string type lets a parent bind any text, whatever the narrower
   * type of the constant.
   */
  readonly loaderTitle = input<string>(CLOSE_ACCOUNT_PAGE_TEXTS.REFUND_PROCESSING_TITLE);
  readonly loaderSubtitle = input<string>(CLOSE_ACCOUNT_PAGE_TEXTS.REFUND_PROCESSING_SUBTITLE);

  /**
   * The navigation is not awaited, because nothing here depends on its end.
   */
  protected gotoHome(): void {
    void this.routerService.goToHomePage();
  }
}
