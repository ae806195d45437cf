/*
 * Draws one of two buttons: the gift while `showGiftIcon` is true, otherwise the wallet with its
 * balance. The gift shows a still picture until the animation reports that its DOM is loaded. The
 * wallet's amount is rounded down first and then formatted by the `rupee` pipe. Clicks go to the
 * parent through separate outputs.
 */
import { Component, computed, input, output, signal } from '@angular/core';
import { SaClick } from '../../../core/analytics/sa-click';
import { SaImpression } from '../../../core/analytics/sa-impression';
import { GIFT_PICTURE, REFERRAL_GIFT_ANIMATION_URL } from '../../../core/constants/media-assets';
import { VexaIcon } from '../../../shared/icon/vexa-icon';
import { VexaImage } from '../../../shared/image/vexa-image';
import { VexaLottie } from '../../../shared/lottie/vexa-lottie';
import { RupeePipe } from '../../../shared/rupee/rupee.pipe';
import { VexaText } from '../../../shared/text/vexa-text';

/** The wallet's balance, or the gift that waits for a referred customer. */
@Component({
  selector: 'home-header-wallet',
  imports: [RupeePipe, SaClick, SaImpression, VexaIcon, VexaImage, VexaLottie, VexaText],
  template: `
    @if (showGiftIcon()) {
      <button
        type="button"
        class="gift"
        aria-label="Claim your gift"
        saClick
        saObjectName="home_gift_lottie_click"
        saEventName="home_gift_lottie_click"
        (click)="giftIconClicked.emit()"
      >
        <vexa-lottie
          saImpression
          saObjectName="home_gift_lottie"
          saEventName="home_gift_lottie_view"
          [path]="giftAnimation"
          (domLoaded)="isGiftPlaying.set(true)"
        />
        @if (!isGiftPlaying()) {
          <vexa-image [src]="giftPicture" [imgWidth]="48" [imgHeight]="48" [lazyLoad]="false" />
        }
      </button>
    } @else {
      <!-- One that isn't known yet is no ₹0. -->
      @let amount = balance() === null ? '' : (balance() | rupee);
      <button
        type="button"
        class="wallet"
        [attr.aria-label]="('Wallet ' + amount).trim()"
        (click)="walletClicked.emit()"
      >
        <vexa-icon name="wallet_home" />
        @if (amount) {
          <vexa-text type="b2Bold">{{ amount }}</vexa-text>
        }
      </button>
    }
  `,
  styleUrl: './home-header-wallet.css',
})
export class HomeHeaderWallet {
  /**
   * Null means the balance isn't known yet. The amount is then an empty string, its text is left
   * out, and the trimmed label reads just "Wallet".
   */
  readonly walletBalance = input<number | null>(null);
  readonly showGiftIcon = input<boolean | undefined>(false);
  readonly walletClicked = output<void>();
  readonly giftIconClicked = output<void>();

  protected readonly giftAnimation = REFERRAL_GIFT_ANIMATION_URL;
  /** Stands in until the animation plays, if it ever does. */
  protected readonly giftPicture = GIFT_PICTURE;
  /**
   * Set by the animation's `domLoaded`, which takes the still picture away. If that event never
   * comes, the picture stays and the button is still usable. It loads eagerly, as it has to be
   * there before the animation.
   */
  protected readonly isGiftPlaying = signal(false);
  /**
   * Rounds down so that the header never shows more than there is: 99.9 becomes 99. Null is passed
   * on first, because `Math.floor(null)` would give 0.
   */
  protected readonly balance = computed(() => {
    const balance = this.walletBalance();
    return balance === null ? null : Math.floor(balance);
  });
}
