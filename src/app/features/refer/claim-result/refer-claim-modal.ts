import {
  Component,
  DestroyRef,
  afterRenderEffect,
  inject,
  input,
  output,
  signal,
  untracked,
} from '@angular/core';
import type { NavigationTarget } from '../../../core/navigation/navigation-target';
import { RouterService } from '../../../core/navigation/router.service';
import { CentralModalService } from '../../../core/ui/central-modal.service';
import { CentralModal } from '../../../shared/central-modal/central-modal';
import type { ReferModalMessage } from '../refer.records';
import { ReferClaimModalContent } from './refer-claim-modal-content';

/** A second answer to the same code may come this late. */
const QUIET_TIME_MS = 1000;

/** Opens by itself with each message that comes while none is shown. */
@Component({
  selector: 'refer-claim-modal',
  imports: [CentralModal, ReferClaimModalContent],
  template: `
    <central-modal [id]="modalId()" (handleClose)="end()">
      <refer-claim-modal-content
        [claimModalData]="modalData()"
        (closeModal)="close()"
        (handleCtaClick)="follow($event)"
        (handleLinkClick)="follow($event)"
      />
    </central-modal>
  `,
})
export class ReferClaimModal {
  private readonly centralModalService = inject(CentralModalService);
  private readonly routerService = inject(RouterService);

  readonly modalId = input.required<string>();
  readonly message = input<ReferModalMessage | null>();
  readonly handleClose = output<void>();

  protected readonly modalData = signal<ReferModalMessage | undefined>(undefined);
  private isOpen = false;
  private forgetting?: ReturnType<typeof setTimeout>;

  constructor() {
    // Only then the modal can be found by its id.
    afterRenderEffect(() => {
      const message = this.message();
      untracked(() => {
        if (message && !this.modalData()) this.open(message);
      });
    });
    inject(DestroyRef).onDestroy(() => clearTimeout(this.forgetting));
  }

  protected close(): void {
    this.centralModalService.close(this.modalId());
  }

  /** The timer of good news may run out in a page that was left. */
  protected follow(target?: NavigationTarget): void {
    if (!this.isOpen) return;
    this.close();
    this.routerService.navigateToTarget(target);
  }

  protected end(): void {
    this.isOpen = false;
    this.forgetting = setTimeout(() => this.modalData.set(undefined), QUIET_TIME_MS);
    this.handleClose.emit();
  }

  private open(message: ReferModalMessage): void {
    this.isOpen = true;
    this.modalData.set(message);
    this.centralModalService.open(this.modalId());
  }
}
