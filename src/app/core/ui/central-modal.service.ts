import { Injectable, inject } from '@angular/core';
import type { WritableSignal } from '@angular/core';
import type { AnalyticsTraits } from '../analytics/analytics.records';
import { RudderService } from '../analytics/rudder.service';
import { isEmpty } from '../text/records';

/** What the registry needs of a centred modal. */
export interface RegisteredCentralModal {
  id: () => string | undefined;
  /** The body is drawn only while this is true. */
  showContent: WritableSignal<boolean>;
  isOpen: () => boolean;
  open(): void;
  close(): void;
  /** As its customer may, or may not. */
  dismiss(): void;
}

/** Opens and closes centred modals by their id. */
@Injectable({ providedIn: 'root' })
export class CentralModalService {
  private readonly rudderService = inject(RudderService);
  private modals: RegisteredCentralModal[] = [];

  add(modal: RegisteredCentralModal): void {
    this.modals.push(modal);
  }

  /** One that goes leaves the others of its id: the next page's may be among them. */
  drop(gone: RegisteredCentralModal): void {
    this.modals = this.modals.filter((modal) => modal !== gone);
  }

  remove(id: string): void {
    this.modals = this.modals.filter((modal) => modal.id() !== id);
  }

  open(id: string, traits: AnalyticsTraits = {}): void {
    const modal = this.find(id);
    if (!modal) return;
    modal.showContent.set(true);
    modal.open();
    if (!isEmpty(traits)) this.rudderService.trackImpression(traits);
  }

  close(id: string): void {
    const modal = this.find(id);
    if (!modal) return;
    modal.showContent.set(false);
    modal.close();
  }

  isModalOpened(): boolean {
    return this.modals.some((modal) => modal.isOpen());
  }

  /** For a step back: the one in front, if its customer may close it. */
  closeModal(): void {
    this.modals.findLast((modal) => modal.isOpen())?.dismiss();
  }

  /** The newest: those before it stand in covered pages. */
  private find(id: string): RegisteredCentralModal | undefined {
    return this.modals.findLast((modal) => modal.id() === id);
  }
}
