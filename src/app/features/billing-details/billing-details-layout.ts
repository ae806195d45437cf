/*
 * Lets the customer fill in the billing details and hands them to the parent, which does the
 * saving. What was typed is laid over the stored customer, and errors and the button state are
 * computed from the result. Saving opens the progress dialog, and the outcome comes back through
 * the inputs: once userState is IDLE again, a failure closes the dialog with a toast, and a
 * success leads to the cart after a short delay. Leaving goes through a question dialog first.
 */
import {
  Component,
  DestroyRef,
  computed,
  effect,
  inject,
  input,
  output,
  signal,
  untracked,
} from '@angular/core';
import { AnalyticsService } from '../../core/analytics/analytics.service';
import { SETTINGS_KEYS } from '../../core/config/settings-keys';
import { SettingsService } from '../../core/config/settings.service';
import { TOAST_TEXTS } from '../../core/constants/toast-texts';
import { RouterService } from '../../core/navigation/router.service';
import type { Customer } from '../../core/session/customer.records';
import {
  getValidateEmailError,
  getValidateFirstNameError,
  getValidateLastNameError,
} from '../../core/text/validation';
import { CentralModalService } from '../../core/ui/central-modal.service';
import { ToastService } from '../../core/ui/toast.service';
import { VexaButton } from '../../shared/button/vexa-button';
import { VexaCallout } from '../../shared/callout/vexa-callout';
import { CentralModal } from '../../shared/central-modal/central-modal';
import { GenericCentralModalContent } from '../../shared/central-modal/generic-central-modal-content';
import { InputLabel } from '../../shared/input-label/input-label';
import { VexaPageFooter } from '../../shared/page-footer/vexa-page-footer';
import { VexaPageHeader } from '../../shared/page-header/vexa-page-header';
import { RoundProgressBar } from '../../shared/round-progress-bar/round-progress-bar';
import { VexaText } from '../../shared/text/vexa-text';
import { AccountCurrentState } from '../account/account.records';
import { ANALYTICS_CONSTANTS } from './billing-analytics';
import { ConfirmationModal } from './confirmation-modal';

type BillingForm = Pick<Customer, 'firstName' | 'lastName' | 'email' | 'mobileNumber'>;

/**
 * How long the dialog stays open after a good save, in milliseconds.
 */
const SUCCESS_MS = 1000;

/** Who gets the invoices. The first order can't be paid without it. */
@Component({
  selector: 'billing-details-layout',
  imports: [
    CentralModal,
    ConfirmationModal,
    GenericCentralModalContent,
    InputLabel,
    RoundProgressBar,
    VexaButton,
    VexaCallout,
    VexaPageFooter,
    VexaPageHeader,
    VexaText,
  ],
  templateUrl: './billing-details-layout.html',
  styleUrl: './billing-details-layout.css',
})
export class BillingDetailsLayout {
  private readonly settingsService = inject(SettingsService);
  private readonly centralModalService = inject(CentralModalService);
  private readonly routerService = inject(RouterService);
  private readonly toastService = inject(ToastService);
  private readonly analyticsService = inject(AnalyticsService);

  readonly user = input<Customer>();
  readonly from = input<string>();
  readonly isUpdatingUser = input(false);
  readonly userState = input<AccountCurrentState>(AccountCurrentState.IDLE);
  readonly profileUpdateError = input<unknown>();
  readonly handleUpdateUser = output<BillingForm>();

  /** Own names: the address pages below this one have such dialogs too. */
  protected readonly progressId = 'billing-details-progress';
  protected readonly questionId = 'billing-details-question';
  protected readonly clicks = ANALYTICS_CONSTANTS.CLICK;
  protected readonly callout = {
    description: 'All payment & invoice details will be shared on this Email',
    descriptionType: 'b3Medium',
  } as const;
  protected readonly question = this.settingsService.getSettingsValue(
    SETTINGS_KEYS.BILLING_DETAILS_GO_BACK,
  );
  protected readonly loadingTexts = this.settingsService.getSettingsValue(
    SETTINGS_KEYS.BILLING_CONFIRMATION_MODAL,
  );
  protected readonly successTexts = this.settingsService.getSettingsValue(
    SETTINGS_KEYS.BILLING_CONFIRMATION_MODAL_FROM_ADDRESS,
  );

  protected readonly isFromAddress = computed(() => this.from() === 'address');
  /**
   * Holds only the fields that were edited. The presence of a key marks a field as visited, even
   * if it is empty again.
   */
  protected readonly typed = signal<Partial<BillingForm>>({});
  /**
   * Typed values win: stored 'A' and 'B' with a typed last name 'C' give 'A' and 'C'. A customer
   * that arrives late fills the untouched fields without wiping the edits.
   */
  protected readonly formData = computed((): BillingForm => {
    const { firstName = '', lastName = '', email = '', mobileNumber = '' } = this.user() ?? {};
    return { firstName, lastName, email, mobileNumber, ...this.typed() };
  });
  /** An empty field is no fault before somebody has been there. */
  protected readonly formErrors = computed(() => {
    const { firstName, lastName, email } = this.formData();
    const typed = this.typed();
    return {
      name: firstName || 'firstName' in typed ? getValidateFirstNameError(firstName) : '',
      lastName: getValidateLastNameError(lastName),
      email: email || 'email' in typed ? getValidateEmailError(email) : '',
    };
  });
  /**
   * Empty fields are checked separately, since an untouched one has no error yet. The last name
   * plays no part here.
   */
  protected readonly isBtnDisabled = computed(() => {
    const { firstName, email } = this.formData();
    const { name, email: emailError } = this.formErrors();
    return !this.user() || !firstName || !email || !!name || !!emailError;
  });

  /**
   * Tells the IDLE that follows a save from the IDLE the page starts with.
   */
  private isSaving = false;
  private success?: ReturnType<typeof setTimeout>;

  constructor() {
    // Without this, a customer who leaves within that second would still be taken to the cart.
    inject(DestroyRef).onDestroy(() => clearTimeout(this.success));
    // Follows userState alone. Signals read by the handler, such as the update error, are
    // untracked and don't run it again.
    effect(() => {
      const state = this.userState();
      untracked(() => this.handleProfileChange(state));
    });
  }

  /**
   * Makes a new object, since changing the old one in place wouldn't notify the computed values.
   */
  protected updateFormData(patch: Partial<BillingForm>): void {
    this.typed.update((typed) => ({ ...typed, ...patch }));
  }

  /**
   * The flag may be set after the emit because effects run later, not during the call. The end of
   * the save is noticed only when userState leaves IDLE and returns, as an unchanged value runs no
   * effect.
   */
  protected updateProfile(): void {
    this.handleUpdateUser.emit(this.formData());
    this.isSaving = true;
    this.centralModalService.open(this.progressId);
    this.analyticsService.trackClick(this.clicks.SAVE_DETAILS_BUTTON_CLICK);
  }

  /**
   * Only asks; the customer stays on the page until leave is called.
   */
  protected askToLeave(): void {
    this.centralModalService.open(
      this.questionId,
      ANALYTICS_CONSTANTS.IMPRESSION.MANDATORY_BILLING_DETAILS_MODAL,
    );
    this.analyticsService.trackClick(this.clicks.BACK_BUTTON);
  }

  protected stay(): void {
    this.centralModalService.close(this.questionId);
    this.analyticsService.trackClick(this.clicks.PROVIDE_DETAILS);
  }

  /**
   * Coming from the address pages, the way out is the cart rather than one step back.
   */
  protected leave(): void {
    this.centralModalService.close(this.questionId);
    if (this.isFromAddress()) this.goToCart();
    else this.routerService.handleBackButtonClick();
    this.analyticsService.trackClick(this.clicks.GO_BACK_ANYWAY);
  }

  /**
   * Wraps the message as JSON text: 'x' becomes ['{"errorMsg":"x"}'].
   */
  protected errorAttributes(errorMsg: string): string[] {
    return [JSON.stringify({ errorMsg })];
  }

  private handleProfileChange(state: AccountCurrentState): void {
    if (!this.isSaving || state !== AccountCurrentState.IDLE) return;
    this.isSaving = false;
    // Read at the moment the state returns to IDLE, so the error must be up to date by then. The
    // typed values are kept for another try.
    if (this.profileUpdateError()) {
      this.centralModalService.close(this.progressId);
      void this.toastService.present(TOAST_TEXTS.PROFILE.ERROR, {
        cssClass: 'vexaToastUpperBottom',
      });
      return;
    }
    // The dialog is closed before the page changes, so it doesn't stay open over the cart.
    this.success = setTimeout(() => {
      this.centralModalService.close(this.progressId);
      this.goToCart();
    }, SUCCESS_MS);
  }

  /**
   * Replaces the history entry, so going back from the cart doesn't return to this form.
   */
  private goToCart(): void {
    void this.routerService.goToCartPage({ replaceUrl: true });
  }
}
