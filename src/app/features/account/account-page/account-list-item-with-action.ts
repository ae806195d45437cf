/*
 * Turns the customer's wallet balance and referral record into rows of links, and reports a
 * referral view to analytics. The parent supplies the data through inputs and hears of the switch
 * and of account deletion through outputs, while navigation and policy links are handled here. Two
 * computed values hang on the referral record: one builds the rows, the other feeds the effect
 * that sends the impression.
 */
import { Component, computed, effect, inject, input, output, untracked } from '@angular/core';
import { environment } from '../../../../environments/environment';
import { RudderService } from '../../../core/analytics/rudder.service';
import { SaClick } from '../../../core/analytics/sa-click';
import { GIFT_PICTURE } from '../../../core/constants/media-assets';
import { PlatformService } from '../../../core/native/platform.service';
import { RouterService } from '../../../core/navigation/router.service';
import type { ReferralInfo } from '../../../core/session/customer.records';
import { Accordion } from '../../../shared/accordion/accordion';
import { VexaIcon } from '../../../shared/icon/vexa-icon';
import { VexaImage } from '../../../shared/image/vexa-image';
import { VexaLoader } from '../../../shared/loader/vexa-loader';
import { VexaText } from '../../../shared/text/vexa-text';
import { ACCOUNT_LIST_ANALYTICS } from '../account-analytics';
import { referralText } from './referral-text';
import { Switch } from './switch';

/**
 * One row of the list. Each row carries its own navigation in open, and picture and value are set
 * only by the rows that have them.
 */
interface Entry {
  title: string;
  subtitle: string;
  picture?: string;
  names: { OBJECT_NAME: string; EVENT_NAME: string };
  value?: string;
  open: () => void;
}

/** Everything of the customer that isn't shopping. */
@Component({
  selector: 'account-list-item-with-action',
  imports: [Accordion, SaClick, Switch, VexaIcon, VexaImage, VexaLoader, VexaText],
  templateUrl: './account-list-item-with-action.html',
  styleUrl: './account-list-item-with-action.css',
})
export class AccountListItemWithAction {
  private readonly routerService = inject(RouterService);
  private readonly platformService = inject(PlatformService);
  private readonly rudderService = inject(RudderService);

  readonly isWhatsAppOptIn = input(false);
  /** The switch waits for the answer to its last tap. */
  readonly isUpdating = input(false);
  readonly isDeleting = input(false);
  readonly walletBalance = input(0);
  /**
   * Undefined until the parent binds it and null when there is no record. Both leave out the
   * referral row and the impression.
   */
  readonly referralInfo = input<ReferralInfo | null>();
  readonly attributeList = input<readonly string[]>([]);
  readonly handleToggleSwitch = output<boolean>();
  readonly handleDeleteAccountClick = output<void>();

  protected readonly analytics = ACCOUNT_LIST_ANALYTICS;
  protected readonly optInAttributes = [
    JSON.stringify({ default_value: 'off', modal_name: 'whatsapp-opt-in' }),
  ];
  protected readonly policies = [
    {
      title: 'Privacy Policy',
      picture: 'assets/message.svg',
      names: ACCOUNT_LIST_ANALYTICS.PRIVACY_POLICY,
      url: environment.links.privacyPolicy,
    },
    {
      title: 'Cookie Policy',
      picture: 'assets/inventory.svg',
      names: ACCOUNT_LIST_ANALYTICS.COOKIE_POLICY,
      url: environment.links.cookiePolicy,
    },
  ];

  /**
   * Rebuilt when the balance or the referral record changes. A balance of 250 gives the subtitle
   * "Current balance: ₹250" and the analytics value "250". The referral row keeps its place
   * between the wallet and help, and reports the wallet balance as its value too.
   */
  protected readonly entries = computed((): Entry[] => {
    const balance = String(this.walletBalance());
    const referral = this.referralInfo();
    return [
      {
        title: 'My Orders',
        subtitle: 'Order status and details',
        names: ACCOUNT_LIST_ANALYTICS.CALENDAR,
        // The result of the navigation is dropped, so a row does not wait for it.
        open: () => void this.routerService.goToOrdersPage(),
      },
      {
        title: 'Wallet',
        subtitle: `Current balance: ₹${balance}`,
        names: ACCOUNT_LIST_ANALYTICS.WALLET,
        value: balance,
        open: () => void this.routerService.goToWalletPage(),
      },
      ...(referral
        ? [
            {
              title: 'Refer to a friend',
              subtitle: referralText(referral),
              picture: GIFT_PICTURE,
              names: ACCOUNT_LIST_ANALYTICS.REFER,
              value: balance,
              open: () => void this.routerService.goToReferPage(),
            },
          ]
        : []),
      {
        title: 'How can we help?',
        subtitle: 'FAQs & links',
        names: ACCOUNT_LIST_ANALYTICS.SUPPORT,
        open: () => void this.routerService.goToSupportPage(),
      },
    ];
  });

  /** A text, so that an equal record is no change. */
  private readonly referralTraits = computed(() => {
    const referral = this.referralInfo();
    return referral
      ? JSON.stringify({
          total_allowed_referrals: referral.totalAllowedReferrals,
          claimed_referrals: referral.claimedReferrals,
          is_eligible: referral.isReferrerEligible,
        })
      : '';
  });

  constructor() {
    // The effect depends on the text alone. The sending method reads referralInfo itself, so
    // without untracked the record would become a dependency too, and a new object with equal
    // values would send the impression again.
    effect(() => {
      const traits = this.referralTraits();
      if (traits) untracked(() => this.sendReferViewImpression(traits));
    });
  }

  /**
   * On iOS the policy opens in the in-app browser; on other platforms it is handed over as an
   * external URL.
   */
  protected openPolicy(url: string): void {
    if (this.platformService.isIOS()) this.routerService.openInAppBrowser(url);
    else this.routerService.openExternalUrl(url);
  }

  /**
   * Called only when referralTraits holds a text, which means that a record is there. With 2
   * vouchers claimed, object_value is "2" and attribute1 is the JSON text of the three traits.
   */
  private sendReferViewImpression(attribute1: string): void {
    this.rudderService.trackImpression({
      object_name: 'refer_to_friend',
      event_name: 'refer_accordion_view',
      event_type: 'impression',
      object_value: String(this.referralInfo()?.claimedReferrals),
      attribute1,
    });
  }
}
