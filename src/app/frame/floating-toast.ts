/*
 * Decides on every navigation whether the strip about full capacity is shown, and opens and closes
 * the dialog that explains it. The settings are read when the late start-up is done and again for
 * each URL, so a change of them is seen at the next page. Reading them updates the flag and the
 * texts; the signal that shows the strip is set by navigation alone.
 */
import { Component, inject, signal } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { SaClick } from '../core/analytics/sa-click';
import { SaImpression } from '../core/analytics/sa-impression';
import { InitializeService } from '../boot/initialize.service';
import { SETTINGS_KEYS } from '../core/config/settings-keys';
import { SettingsService } from '../core/config/settings.service';
import { CAPACITY_BREACH_TEXTS } from './capacity-breach-texts';
import { GlobalEventsService } from '../core/navigation/global-events.service';
import { withoutTyped } from '../core/navigation/page-in-front';
import { ROUTES } from '../core/navigation/routes';
import { CentralModalService } from '../core/ui/central-modal.service';
import { VexaButton } from '../shared/button/vexa-button';
import { CentralModal } from '../shared/central-modal/central-modal';
import { VexaIcon } from '../shared/icon/vexa-icon';
import { VexaText } from '../shared/text/vexa-text';

/** Where the strip shows: the beginning of these pages' paths, up to their first parameter. */
const PAGES = [
  ROUTES.HOME,
  ROUTES.CATEGORY_DETAILS,
  ROUTES.COLLECTION,
  ROUTES.ORDERS,
  ROUTES.SEARCH_RESULTS,
].map(({ PATH }) => PATH.replace(/:.*/, ''));

/** Says that no more orders are taken for tomorrow. */
@Component({
  selector: 'floating-toast',
  imports: [CentralModal, SaClick, SaImpression, VexaButton, VexaIcon, VexaText],
  templateUrl: './floating-toast.html',
  styleUrls: ['./frame-dialog.css', './floating-toast.css'],
})
export class FloatingToast {
  private readonly settingsService = inject(SettingsService);
  private readonly centralModalService = inject(CentralModalService);
  /**
   * A plain field, not a signal: a change of it draws nothing until the next URL sets showToast.
   */
  private isToastEnabled = false;

  protected readonly showToast = signal(false);
  protected readonly texts = signal<{ text?: string; actionText?: string }>({});
  protected readonly modal = CAPACITY_BREACH_TEXTS.MODAL;

  constructor() {
    inject(InitializeService)
      .postLoadInitializeDone$.pipe(takeUntilDestroyed())
      .subscribe(() => this.setToastVisibility());
    // From the next page on: the first one is drawn before the settings have come.
    inject(GlobalEventsService)
      .routeUrl$.pipe(takeUntilDestroyed())
      .subscribe((url) => this.showToast.set(this.isToastEnabledOnRoute(url)));
  }

  setToastVisibility(): void {
    this.isToastEnabled = this.settingsService.getSettingsValue(
      SETTINGS_KEYS.IS_STOREFRONT_CLOSED,
      false,
    );
    // Falling back to an empty object also clears texts from an earlier configuration once that is
    // gone.
    this.texts.set(
      this.settingsService.getSettingsValue(SETTINGS_KEYS.CAPACITY_BREACH_TOAST_CONFIG) ?? {},
    );
  }

  isToastEnabledOnRoute(url: string): boolean {
    // Must come before the flag is used below, or the answer would rest on the settings of the
    // page before.
    this.setToastVisibility();
    // The root is compared whole, because '/' as a part would be found in every path. The other
    // pages match by part, so '/category-details/7' passes whatever its id, and
    // '/orders?view=past_orders' passes despite its query.
    return (
      this.isToastEnabled && (url === '/' || PAGES.some((page) => withoutTyped(url).includes(page)))
    );
  }

  handleOpenModal(): void {
    this.centralModalService.open(this.modal.ID);
  }

  handleCloseModal(): void {
    this.centralModalService.close(this.modal.ID);
  }
}
