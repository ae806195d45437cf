import { DOCUMENT, Injectable, inject } from '@angular/core';
import { AnalyticsService } from '../analytics/analytics.service';
import { BottomNavService } from './bottom-nav.service';

/** How the document scrolls on iOS. */
const ScrollBehavior = { TOUCH: 'touch', AUTO: 'auto' } as const;

/** What the registry needs of an open sheet or layer. */
export interface OpenModal {
  stackingAllowed: () => boolean;
  modalName: () => string | undefined;
  canModalBeClosed(): boolean;
  /** Without a delay, or with a negative one, the modal's own delay counts. */
  closeModal(delay?: number): void;
}

/** Knows the one open modal, and clears the frame's floating elements out of its way. */
@Injectable({ providedIn: 'root' })
export class ModalService {
  private readonly rootStyle = inject(DOCUMENT).documentElement.style;
  private readonly bottomNavService = inject(BottomNavService);
  private readonly analyticsService = inject(AnalyticsService);

  private modalInstance?: OpenModal;
  private readonly opening = new Map<OpenModal, ReturnType<typeof setTimeout>>();

  addModal(modal: OpenModal): void {
    if (this.modalInstance && !this.modalInstance.stackingAllowed()) {
      this.modalInstance.closeModal(0);
    }
    this.setScrollBehavior(ScrollBehavior.AUTO);
    // A displaced modal gives the frame back first.
    const timer = setTimeout(() => {
      this.opening.delete(modal);
      this.record(modal);
    });
    this.opening.set(modal, timer);
  }

  /** A modal that ends after another took its place leaves the frame as it is. */
  removeModal(modal: OpenModal): void {
    clearTimeout(this.opening.get(modal));
    const wasOpening = this.opening.delete(modal);
    if (this.modalInstance === modal) this.clearRecord();
    else if (wasOpening && !this.modalInstance && !this.opening.size) {
      this.setScrollBehavior(ScrollBehavior.TOUCH);
    }
  }

  closeModal(delay?: number, force = false): void {
    const modal = this.modalInstance;
    if (!modal || !(force || modal.canModalBeClosed())) return;
    modal.closeModal(delay);
    this.clearRecord();
  }

  isModalOpened(): boolean {
    return this.modalInstance !== undefined;
  }

  private record(modal: OpenModal): void {
    this.setScrollBehavior(ScrollBehavior.AUTO);
    this.rootStyle.setProperty('--vexa-floating-cart-z-index', '1');
    this.rootStyle.setProperty('--floating-toast-visibility', 'none');
    this.bottomNavService.hideBottomNav();
    this.modalInstance = modal;
    this.analyticsService.setModalName(modal.modalName());
  }

  private clearRecord(): void {
    this.setScrollBehavior(ScrollBehavior.TOUCH);
    this.rootStyle.setProperty('--vexa-floating-cart-z-index', '2');
    this.rootStyle.setProperty('--floating-toast-visibility', 'inherit');
    this.bottomNavService.showBottomNav();
    this.modalInstance = undefined;
    this.analyticsService.setModalName();
  }

  private setScrollBehavior(behavior: 'auto' | 'touch'): void {
    this.rootStyle.setProperty('--iosScrollBehavior', behavior);
  }
}
