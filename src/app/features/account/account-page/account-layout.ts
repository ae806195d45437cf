/*
 * Runs the account page: it turns the profile, address and state inputs into texts, flags and
 * analytics attributes, and keeps the signals that open its modals. Changes leave through two
 * outputs, for the WhatsApp switch and for deletion, and the parent answers through userState and
 * profileUpdateError. An effect follows userState to tell when an update asked for by the switch
 * has ended, and then shows a toast. Navigation goes through the router service.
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
import { SaClick } from '../../../core/analytics/sa-click';
import { SaImpression } from '../../../core/analytics/sa-impression';
import { environment } from '../../../../environments/environment';
import { MODAL_NAMES } from '../../../core/constants/modals';
import { TOAST_TEXTS } from '../../../core/constants/toast-texts';
import { RouterService } from '../../../core/navigation/router.service';
import type { ReferralInfo } from '../../../core/session/customer.records';
import { UserService } from '../../../core/session/user.service';
import { ToastService } from '../../../core/ui/toast.service';
import { VexaButton } from '../../../shared/button/vexa-button';
import { VexaModal } from '../../../shared/modal/vexa-modal';
import { VexaText } from '../../../shared/text/vexa-text';
import type { Address } from '../../address/address.records';
import { getAddressText } from '../../address/address-texts';
import { ReferDelightContainer } from '../../refer/refer-delight/refer-delight-container';
import { AccountCurrentState } from '../account.records';
import { AccountListItemWithAction } from './account-list-item-with-action';
import { AccountPageHeader } from './account-page-header';
import { AccountShimmer } from './account-shimmer';
import { DeleteAccountModal } from './delete-account-modal';
import { LogoutModal } from './logout-modal';
import { VexaAddressSummary } from './vexa-address-summary';

/**
 * The scrollTop from which the header flag is on: 176 leaves it off, 177 turns it on.
 */
const ABOUT_HEADER_HEIGHT = 177;

@Component({
  selector: 'account-layout',
  imports: [
    AccountListItemWithAction,
    AccountPageHeader,
    AccountShimmer,
    DeleteAccountModal,
    LogoutModal,
    ReferDelightContainer,
    SaClick,
    SaImpression,
    VexaAddressSummary,
    VexaButton,
    VexaModal,
    VexaText,
  ],
  templateUrl: './account-layout.html',
  styleUrl: './account-layout.css',
})
export class AccountLayout {
  protected readonly routerService = inject(RouterService);
  private readonly toastService = inject(ToastService);

  readonly showLoader = input(false);
  readonly isWhatsAppOptIn = input(false);
  readonly firstName = input<string | null>();
  readonly lastName = input<string | null>();
  readonly email = input<string | null>();
  readonly mobileNumber = input<string | null>();
  readonly address = input<Address | null>();
  readonly hasAddress = input(false);
  readonly walletBalance = input(0);
  readonly referralInfo = input<ReferralInfo | null>();
  readonly userState = input<AccountCurrentState>(AccountCurrentState.IDLE);
  readonly profileUpdateError = input<unknown>();

  readonly handleUpdateUser = output<boolean>();
  readonly deleteAccount = output<void>();

  /**
   * Read once when the component is created, so it doesn't follow a later change of user.
   */
  protected readonly isAnonymousUser = inject(UserService).getIsAnonymousUser();
  protected readonly showHeaderAfterScroll = signal(false);
  protected readonly showLogoutModal = signal(false);
  protected readonly showDeleteAccount = signal(false);
  protected readonly showEditAddressModal = signal(false);
  protected readonly versionNumber = environment.android.version;
  protected readonly editAddressModalName = MODAL_NAMES.EDIT_ADDRESS;

  protected readonly isUpdating = computed(
    () => this.userState() === AccountCurrentState.UPDATING_USER,
  );
  protected readonly isDeleting = computed(
    () => this.userState() === AccountCurrentState.DELETING_ACCOUNT,
  );
  protected readonly addressText = computed(() => getAddressText(this.address()));
  /**
   * The first name decides: blank or missing gives 'Hello Guest' even if there is a last name.
   * 'Asha' with a last name of spaces gives 'Asha', without a trailing space.
   */
  protected readonly userName = computed(() => {
    const firstName = this.firstName();
    const lastName = this.lastName();
    if (!firstName?.trim()) return 'Hello Guest';
    return lastName?.trim() ? `${firstName} ${lastName}` : firstName;
  });
  /**
   * Sends whether the email and number exist, not their values. The userId comes from the address,
   * so without an address JSON.stringify drops that key.
   */
  protected readonly commonAttributeList = computed(() => [
    JSON.stringify({
      email_availability: !!this.email(),
      phone_number_availability: !!this.mobileNumber(),
      userId: this.address()?.customerId,
    }),
  ]);
  /**
   * Without an address the fields are undefined and fall out of the JSON, but image_id stays as
   * [null,null], because an array keeps its places.
   */
  protected readonly editAddressModalAttributeList = computed(() => {
    const { textInstruction, landmark, doorImage1, doorImage2 } = this.address() ?? {};
    return [
      JSON.stringify({
        delivery_address: this.addressText(),
        directions_to_reach: textInstruction,
        landmark: landmark?.name,
        image_id: [doorImage1?.reference_path, doorImage2?.reference_path],
      }),
    ];
  });

  /**
   * The state seen by the last run of the effect. It is a plain field, since nothing is drawn from
   * it.
   */
  private previousState?: AccountCurrentState;
  /** Tells the switch of this page from forms that change the profile above it. */
  private isOptInAsked = false;

  constructor() {
    effect(() => {
      const state = this.userState();
      // The handler also reads profileUpdateError; untracked keeps userState the only signal that
      // makes the effect run.
      untracked(() => this.handleProfileChange(state));
    });
  }

  protected followScroll({ target }: Event): void {
    // Setting the signal to the value it already has notifies nobody, so scrolling on past the
    // limit causes no further updates.
    this.showHeaderAfterScroll.set((target as Element).scrollTop >= ABOUT_HEADER_HEIGHT);
  }

  /**
   * A saved address opens the modal first; without one there is nothing to show, so the user goes
   * straight to the map.
   */
  protected onAddressClick(): void {
    if (this.hasAddress()) this.showEditAddressModal.set(true);
    else this.updateAddress();
  }

  protected updateAddress(): void {
    // Tells the map page through the query whether it changes a saved address or makes the first
    // one.
    const address_flow = this.hasAddress() ? 'update' : 'create';
    void this.routerService.goToAddressMapPage({ queryParams: { address_flow } });
  }

  protected updateOptIn(isOptedIn: boolean): void {
    // Set before the emit, so the mark is already there when the parent starts the update.
    this.isOptInAsked = true;
    this.handleUpdateUser.emit(isOptedIn);
  }

  protected confirmDeletion(): void {
    this.deleteAccount.emit();
    // Closes the dialog without waiting for the result; the progress shows through isDeleting,
    // which follows userState.
    this.showDeleteAccount.set(false);
  }

  /**
   * Shows the toast only on the step from UPDATING_USER to IDLE, and only if the switch asked for
   * it. For the states IDLE, UPDATING_USER, IDLE the first run has no previous state, the second
   * just records its own, and the third shows the toast.
   */
  private handleProfileChange(state: AccountCurrentState): void {
    const previous = this.previousState;
    // Stored before the returns below. If it came after them, UPDATING_USER would never be
    // recorded and the toast would never show.
    this.previousState = state;
    if (state !== AccountCurrentState.IDLE) return;
    if (previous !== AccountCurrentState.UPDATING_USER || !this.isOptInAsked) return;
    // Reset for the next round, so an update from another form doesn't bring up this toast.
    this.isOptInAsked = false;
    const { SUCCESS, ERROR } = TOAST_TEXTS.WHATSAPP_OPT_IN;
    // The error is read only now that the update has ended, as it decides between the two texts.
    const text = this.profileUpdateError() ? ERROR : SUCCESS;
    void this.toastService.present(text, { cssClass: 'vexaToastUpperBottom' });
  }
}
