import { NgTemplateOutlet } from '@angular/common';
import {
  Component,
  ElementRef,
  type OnDestroy,
  type OnInit,
  booleanAttribute,
  inject,
  input,
  output,
  signal,
} from '@angular/core';
import { DEFAULT_TRAITS } from '../../core/analytics/event-types';
import { SaModalView } from '../../core/analytics/sa-modal-view';
import { MODAL_CLOSE_DELAY_MS, MODAL_TYPES } from '../../core/constants/modals';
import { ModalService, type OpenModal } from '../../core/ui/modal.service';
import { whileInFront } from '../../core/ui/while-in-front';
import { VexaBottomSheet } from '../bottom-sheet/vexa-bottom-sheet';
import { ModalFocus } from './modal-focus';

/**
 * A sheet or layer over the page. It is open while it stands in a template: on `handleClose`,
 * when it has left the screen, its parent takes it out.
 */
@Component({
  selector: 'vexa-modal',
  imports: [ModalFocus, NgTemplateOutlet, SaModalView, VexaBottomSheet],
  templateUrl: './vexa-modal.html',
  styleUrl: './vexa-modal.css',
  host: { '(keydown.escape)': 'closeIfAllowed()' },
})
export class VexaModal implements OpenModal, OnInit, OnDestroy {
  private readonly modalService = inject(ModalService);
  private readonly element = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
  private closing?: ReturnType<typeof setTimeout>;

  readonly modalType = input<string>(MODAL_TYPES.BOTTOM_SHEET);
  readonly backdropDismiss = input(true, { transform: booleanAttribute });
  readonly hideBackdrop = input(false, { transform: booleanAttribute });
  readonly hideHeaderPin = input(false, { transform: booleanAttribute });
  readonly fullScreen = input(false, { transform: booleanAttribute });
  readonly animate = input(true, { transform: booleanAttribute });
  /** Stays open when another modal opens over it. */
  readonly stackingAllowed = input(false, { transform: booleanAttribute });
  /** Lies over the whole app instead of its page. */
  readonly openPageModal = input(false, { transform: booleanAttribute });
  readonly closeDelayTime = input<number>(MODAL_CLOSE_DELAY_MS);
  readonly modalName = input<string>();
  readonly saEventName = input<string | null>();
  readonly saObjectName = input<string | null>();
  readonly saObjectValue = input<string | null>();
  readonly saAttributeList = input<readonly string[] | null>();
  readonly saModalCloseObjectName = input<string | null>(DEFAULT_TRAITS.OBJECT_NAME);
  readonly saModalViewEnabled = input(true, { transform: booleanAttribute });

  readonly handleClose = output<void>();
  readonly handleBackdropClick = output<void>();

  protected readonly isSheet = () => this.modalType() === MODAL_TYPES.BOTTOM_SHEET;
  protected readonly isHiding = signal(false);

  constructor() {
    // One that stays open in a covered page must not hold on to the frame and the back button.
    whileInFront(() => {
      this.modalService.addModal(this);
      return () => this.modalService.removeModal(this);
    });
  }

  ngOnInit(): void {
    this.moveOut();
  }

  ngOnDestroy(): void {
    clearTimeout(this.closing);
    this.element.remove();
  }

  canModalBeClosed(): boolean {
    return this.backdropDismiss();
  }

  closeModal(delay = -1): void {
    this.isHiding.set(true);
    // A second tap changes nothing, but a modal that takes the place can't wait.
    if (this.closing !== undefined && delay !== 0) return;
    clearTimeout(this.closing);
    this.closing = setTimeout(
      () => {
        this.closing = undefined;
        this.handleClose.emit();
      },
      delay >= 0 ? delay : this.closeDelayTime(),
    );
  }

  protected tapBackdrop(event: Event): void {
    event.preventDefault();
    event.stopPropagation();
    this.handleBackdropClick.emit();
    this.closeIfAllowed();
  }

  protected closeIfAllowed(): void {
    if (this.canModalBeClosed()) this.closeModal();
  }

  /** Where it was written it would scroll, be cut off and lie under the header. */
  private moveOut(): void {
    const page = this.openPageModal() ? 'ion-app' : 'ion-router-outlet > *, ion-app';
    this.element.closest(page)?.append(this.element);
  }
}
