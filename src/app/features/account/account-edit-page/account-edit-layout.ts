/*
 * Edits the profile: loaded values come in as inputs, what the user types lies over them, and a
 * valid form goes out through handleUpdateUser. The parent does the saving and reports back
 * through userState and profileUpdateError. An effect watches the state and, when a save sent from
 * here ends, shows a toast and may leave the page.
 */
import {
  Component,
  computed,
  effect,
  inject,
  input,
  output,
  signal,
  untracked,
} from '@angular/core';
import { TOAST_TEXTS } from '../../../core/constants/toast-texts';
import { RouterService } from '../../../core/navigation/router.service';
import { ToastService } from '../../../core/ui/toast.service';
import { VexaButton } from '../../../shared/button/vexa-button';
import { InputLabel } from '../../../shared/input-label/input-label';
import { VexaPageFooter } from '../../../shared/page-footer/vexa-page-footer';
import { PageHeader } from '../../../shared/page-header/page-header';
import { AccountCurrentState } from '../account.records';
import { AccountEditShimmer } from './account-edit-shimmer';
import { type ProfileForm, emailError, nameError } from './profile-form';

@Component({
  selector: 'account-edit-layout',
  imports: [AccountEditShimmer, InputLabel, PageHeader, VexaButton, VexaPageFooter],
  templateUrl: './account-edit-layout.html',
  styleUrl: './account-edit-layout.css',
})
export class AccountEditLayout {
  private readonly routerService = inject(RouterService);
  private readonly toastService = inject(ToastService);

  readonly showLoader = input(false);
  /** Without the profile a save would put blanks over it. */
  readonly isKnown = input(false);
  readonly firstName = input<string | null>();
  readonly lastName = input<string | null>();
  readonly email = input<string | null>();
  readonly mobileNumber = input<string | null>();
  readonly isUpdatingUser = input(false);
  readonly userState = input<AccountCurrentState>(AccountCurrentState.IDLE);
  readonly profileUpdateError = input<unknown>();
  readonly handleUpdateUser = output<ProfileForm>();

  /**
   * Holds just the fields the user has touched. The object is replaced on each edit and never
   * changed in place, which handleProfileChange relies on.
   */
  private readonly typed = signal<Partial<ProfileForm>>({});
  /**
   * Typed fields win over loaded ones. With Asha Rao loaded and { lastName: 'Rai' } typed, the
   * form reads Asha Rai, and a later load can still fill the untouched fields.
   */
  protected readonly formData = computed((): ProfileForm => ({
    firstName: this.firstName() ?? '',
    lastName: this.lastName() ?? '',
    email: this.email() ?? '',
    mobileNumber: this.mobileNumber() ?? '',
    ...this.typed(),
  }));
  /**
   * Counts touched fields, not differences: typing a letter and deleting it again still counts as
   * a change.
   */
  private readonly isChanged = computed(() => Object.keys(this.typed()).length > 0);
  /**
   * Undefined until something is typed, so an untouched form shows no errors. After that an empty
   * string means the field is valid.
   */
  protected readonly formErrors = computed(() => {
    const form = this.formData();
    return this.isChanged() ? { name: nameError(form), email: emailError(form) } : undefined;
  });
  protected readonly isBtnDisabled = computed(() => {
    const errors = this.formErrors();
    return !this.isKnown() || !errors || !!errors.name || !!errors.email;
  });
  /**
   * The availability flags describe the loaded profile, not what is being typed. Before the first
   * edit both errors are undefined, and JSON.stringify leaves them out.
   */
  protected readonly attributeList = computed(() => [
    JSON.stringify({
      first_name_availability: !!this.firstName(),
      last_name_availability: !!this.lastName(),
      email_availability: !!this.email(),
      phone_number_availability: !!this.mobileNumber(),
      first_name_error: this.formErrors()?.name,
      email_error: this.formErrors()?.email,
    }),
  ]);

  /** What this page sent: other pages update the profile too. */
  private saving?: Partial<ProfileForm>;

  constructor() {
    effect(() => {
      const state = this.userState();
      // Without untracked the effect would also depend on the typed fields and the error that the
      // handler reads, and would run again when those change.
      untracked(() => this.handleProfileChange(state));
    });
  }

  protected updateFormData(patch: Partial<ProfileForm>): void {
    this.typed.update((typed) => ({ ...typed, ...patch }));
  }

  protected updateProfile(): void {
    if (this.isBtnDisabled()) return;
    this.handleUpdateUser.emit(this.formData());
    // Keeps the very object that was sent, so that a later edit can be told by identity.
    this.saving = this.typed();
  }

  /**
   * Runs on each new state but acts only when a save from this page is pending and the state is
   * back at IDLE.
   */
  private handleProfileChange(state: AccountCurrentState): void {
    if (!this.saving || state !== AccountCurrentState.IDLE) return;
    // What was typed since waits for a save of its own.
    const isAllSent = this.saving === this.typed();
    // Cleared at once, so one save gives one toast.
    this.saving = undefined;
    const { SUCCESS, ERROR } = TOAST_TEXTS.PROFILE;
    const hasFailed = !!this.profileUpdateError();
    void this.toastService.present(hasFailed ? ERROR : SUCCESS, {
      cssClass: 'vexaToastUpperBottom',
    });
    // After an error, or with newer edits, the page stays open and keeps what was typed. Otherwise
    // replaceUrl keeps the finished form out of the history.
    if (!hasFailed && isAllSent) void this.routerService.goToAccountPage({ replaceUrl: true });
  }
}
