/*
 * Takes a gift code from the customer, checks its length and hands it up to be claimed. Typing,
 * leaving the field and tapping the button all lead to submit(), which holds back repeats and is
 * the one place that emits a code. The answer comes back through an input and sets the inline
 * error or marks the code as granted. The code asked last must be remembered before its answer
 * arrives, because the answer itself doesn't name it.
 */
import {
  Component,
  booleanAttribute,
  computed,
  effect,
  inject,
  input,
  linkedSignal,
  output,
  signal,
} from '@angular/core';
import { RudderService } from '../../../core/analytics/rudder.service';
import type { NavigationTarget } from '../../../core/navigation/navigation-target';
import { VexaButton } from '../../../shared/button/vexa-button';
import { CategoryHeader } from '../../../shared/category-header/category-header';
import { CATEGORY_HEADER_CLICK_NAMES } from '../../../shared/category-header/click-names';
import { VexaImage } from '../../../shared/image/vexa-image';
import { InputLabel } from '../../../shared/input-label/input-label';
import { VexaPageFooter } from '../../../shared/page-footer/vexa-page-footer';
import { VexaText } from '../../../shared/text/vexa-text';
import type { RefereeGiftClaimResult } from '../refer.records';

const CODE_LENGTH = 6;
const LENGTH_ERROR = 'Gift code should be of 6 letters. Kindly recheck and enter again.';

/** The field for a friend's code. A complete code is claimed without a tap. */
@Component({
  selector: 'referee-claim',
  imports: [CategoryHeader, InputLabel, VexaButton, VexaImage, VexaPageFooter, VexaText],
  host: { class: 'screen' },
  templateUrl: './referee-claim.html',
  styleUrl: './referee-claim.css',
})
export class RefereeClaim {
  private readonly rudderService = inject(RudderService);

  readonly refereeGiftApplyData = input<RefereeGiftClaimResult | null>();
  readonly referrerCode = input('');
  readonly isLoading = input(false, { transform: booleanAttribute });
  readonly handleSubmitClick = output<string>();

  protected readonly giftCodeLength = CODE_LENGTH;
  protected readonly faqs: NavigationTarget = { type: 'referee_faq', label: 'View FAQs' };
  protected readonly headerClicks = {
    ...CATEGORY_HEADER_CLICK_NAMES,
    ALTERNATE_CTA: { OBJECT_NAME: 'referee_faq', EVENT_NAME: 'referee_faq_click' },
  };

  /** As the customer typed it; what came with the link doesn't count. */
  private readonly referralCode = signal('');
  private isFocussed = false;
  /**
   * Only the length counts: any six characters are sent, and the server's answer decides.
   */
  protected readonly isValid = computed(() => this.referralCode().length === CODE_LENGTH);
  /**
   * Each answer has its own error, or takes away the one before. What an earlier visit asked is
   * no error of an empty field.
   */
  protected readonly inputError = linkedSignal(() => {
    // Read before lastCode, which is a plain field and not tracked. Were lastCode tested first, an
    // empty one would skip this read, and later answers would go unnoticed.
    const error = this.refereeGiftApplyData()?.inlineErrorMessage ?? '';
    return this.lastCode && error;
  });
  /**
   * Empty until a code was asked in this visit, by link or by hand.
   */
  private lastCode = '';
  private grantedCode?: string;

  constructor() {
    // Binds the success to the code asked last, so that submit() can hold it back from then on.
    effect(() => {
      if (this.refereeGiftApplyData()?.modalMessage?.isClaimSuccess) {
        this.grantedCode = this.lastCode;
      }
    });
    effect(() => {
      const code = this.referrerCode();
      if (!code) return;
      // The page has already sent this code. Noting it here lets its error show, and stops the
      // same code from being sent again by hand while the answer is due.
      this.lastCode = code;
      this.rudderService.trackImpression({
        object_name: 'referee_gift_code_auto_detected',
        event_name: 'screen_view',
        event_type: 'impression',
        object_value: code,
      });
    });
  }

  /**
   * The old error goes first, as it belonged to the former text. With the sixth character the code
   * is sent at once; at five, a focussed field stays quiet and the length error waits until it is
   * left.
   */
  protected updateGiftCode(code: string): void {
    this.inputError.set('');
    this.referralCode.set(code);
    if (this.isValid()) this.submit(true);
    // The last keys are told after the field was left.
    else if (!this.isFocussed) this.checkLength();
  }

  protected handleInputFocus(): void {
    this.isFocussed = true;
  }

  protected checkValidGiftCode(): void {
    this.isFocussed = false;
    // An opening dialog takes the focus, too.
    if (this.refereeGiftApplyData()?.modalMessage) return;
    if (this.isValid()) this.submit(true);
    else this.checkLength();
  }

  /**
   * A tap on an incomplete code does nothing.
   */
  protected handleApplyClick(): void {
    if (this.isValid()) this.submit(false);
  }

  /**
   * An empty field gets no error, so it can be left without a complaint.
   */
  private checkLength(): void {
    if (this.referralCode()) this.inputError.set(LENGTH_ERROR);
  }

  private submit(isAutoClicked: boolean): void {
    const code = this.referralCode();
    // Leaving the field right after the sixth character submits the same code twice; the second is
    // dropped while the first is loading. A different code passes even then.
    const isUnderWay = this.isLoading() && code === this.lastCode;
    // Claimed again, a granted code would be refused as a used one.
    if (isUnderWay || code === this.grantedCode) return;
    // Set before the emit, since the error and the granted code are worked out from it when the
    // answer comes.
    this.lastCode = code;
    this.inputError.set('');
    this.handleSubmitClick.emit(code);
    this.rudderService.trackClick({
      object_name: 'referee_gift_code_apply',
      event_name: 'button_click',
      event_type: 'button_click',
      object_value: code,
      attribute1: JSON.stringify({
        referral_code: code,
        input_error: '',
        is_auto_clicked: isAutoClicked,
      }),
    });
  }
}
