/*
 * Turns the server's update flags into one kind of prompt, opens it in a central modal and carries
 * out the customer's choice. The flags are folded into kind, which drives the template, while
 * effects open the modal by its id. An update is tried inside the app first, if allowed, and
 * otherwise ends at the store. Putting it off closes the modal, and the modal's close event then
 * saves the dismissal.
 */
import {
  Component,
  booleanAttribute,
  computed,
  effect,
  inject,
  input,
  linkedSignal,
  signal,
} from '@angular/core';
import { AnalyticsService } from '../core/analytics/analytics.service';
import { environment } from '../../environments/environment';
import type { OptionalUpdateDismissal } from '../core/config/app-update.service';
import { MODAL_NAMES } from '../core/constants/modals';
import { InAppUpdate } from '../core/native/in-app-update';
import { PlatformService } from '../core/native/platform.service';
import { DbService } from '../core/storage/db.service';
import { STORAGE_KEYS } from '../core/storage/storage-keys';
import { CentralModalService } from '../core/ui/central-modal.service';
import { CentralModal } from '../shared/central-modal/central-modal';
import { AppUpdateModal } from './app-update-modal';

/**
 * The keys also define UpdateKind, so a new kind can't be added without its title.
 */
const TITLES = { optional: 'New update available!', critical: 'Time for an update!' } as const;
type UpdateKind = keyof typeof TITLES;

/** Asks for a newer version of the app; a critical update leaves the customer no other way. */
@Component({
  selector: 'app-update',
  imports: [AppUpdateModal, CentralModal],
  template: `
    <central-modal
      [id]="modalId"
      [shouldDisableClosing]="kind() === 'critical'"
      [showCrossBtn]="kind() === 'optional'"
      staysOnNavigation
      (handleClose)="handleModalDismiss()"
    >
      @if (kind()) {
        <app-update-modal
          [title]="title()"
          [description]="description"
          [showOptionalUpdate]="kind() === 'optional'"
          [isUpdating]="isUpdating()"
          (handleModalDismiss)="handleRemindMeLater()"
          (updateApp)="updateApp()"
        />
      }
    </central-modal>
  `,
})
export class AppUpdate {
  private readonly centralModalService = inject(CentralModalService);
  private readonly dbService = inject(DbService);
  private readonly platformService = inject(PlatformService);
  private readonly analyticsService = inject(AnalyticsService);

  readonly showOptionalUpdate = input(false, { transform: booleanAttribute });
  readonly showCriticalUpdate = input(false, { transform: booleanAttribute });
  readonly showInAppUpdate = input(false, { transform: booleanAttribute });
  readonly optionalUpdateCoolOfDays = input(7);

  protected readonly modalId = MODAL_NAMES.APP_UPDATE;
  protected readonly description =
    'Upgrade to the latest version of our app for a better experience - bug fixes, improved performance & latest features!';
  protected readonly isUpdating = signal(false);
  /** Stays when the server's flags go, since the prompt may be on screen. */
  protected readonly kind = linkedSignal<UpdateKind | undefined, UpdateKind | undefined>({
    // Optional comes first: with both flags on, the customer can still put the update off.
    source: () => {
      if (this.showOptionalUpdate()) return 'optional';
      return this.showCriticalUpdate() ? 'critical' : undefined;
    },
    // With both flags off the former value is kept: 'optional' stays 'optional'. A critical flag
    // that comes later still replaces it.
    computation: (kind, previous) => kind ?? previous?.value,
  });
  /**
   * The fallback just satisfies the type, since the template shows no prompt while kind is
   * undefined.
   */
  protected readonly title = computed(() => TITLES[this.kind() ?? 'optional']);

  constructor() {
    // Each flag has its own effect, so a change of one doesn't cancel the opening that the other
    // has scheduled.
    for (const flag of [this.showOptionalUpdate, this.showCriticalUpdate]) {
      effect((onCleanup) => {
        if (!flag()) return;
        // The timer lets the current rendering finish before the modal is opened by its id. The
        // cleanup cancels an opening still pending when the flag changes or the component goes.
        const opening = setTimeout(() => this.centralModalService.open(this.modalId));
        onCleanup(() => clearTimeout(opening));
      });
    }
  }

  handleRemindMeLater(): void {
    // Saves nothing itself: closing makes the modal call handleModalDismiss, and a second write
    // here would be one too many.
    this.centralModalService.close(this.modalId);
  }

  handleModalDismiss(): void {
    // Looks at the input, not at kind, so a close is remembered just while the server still offers
    // the update as optional.
    if (!this.showOptionalUpdate()) return;
    const dismissal: OptionalUpdateDismissal = {
      optionalAppVersion: environment.version,
      updatedAt: new Date(),
    };
    // Not awaited, as the closing needn't wait for the storage.
    void this.dbService.setData(STORAGE_KEYS.APP_UPDATE_INFO, dismissal);
  }

  async updateApp(): Promise<void> {
    this.isUpdating.set(true);
    const isInApp = this.showInAppUpdate() && !this.platformService.isIOS();
    // Who can't do without the update must always get to the store.
    if (!isInApp || !(await this.startInAppUpdate())) {
      // The store has to be opened before leaving, as the app can't do it afterwards.
      this.platformService.redirectToPlayStore();
      await this.platformService.exitApp();
    }
    // Reached on both ways, so the button stops loading if the app is still open.
    this.isUpdating.set(false);
  }

  /**
   * True means that the in-app update went through. No update, a failed question and a failed or
   * cancelled update all become false, which sends updateApp to the store.
   */
  private async startInAppUpdate(): Promise<boolean> {
    try {
      const answer = await InAppUpdate.isUpdateAvailable();
      this.report('is-in-app-update-available', answer);
      if (!answer.updateAvailable) return false;
    } catch (error) {
      // The message is taken out first because JSON.stringify turns an Error into an empty object.
      this.report('in-app-update-failure', error instanceof Error ? error.message : error);
      return false;
    }
    return InAppUpdate.update().then(
      () => true,
      () => false,
    );
  }

  private report(object_name: string, answer: unknown): void {
    this.analyticsService.trackImpression({ object_name, object_value: JSON.stringify(answer) });
  }
}
