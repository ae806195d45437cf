import {
  ChangeDetectorRef,
  Component,
  DOCUMENT,
  ElementRef,
  type OnDestroy,
  type OnInit,
  booleanAttribute,
  inject,
  input,
  output,
  signal,
} from '@angular/core';
import type { Subscription } from 'rxjs';
import { BACK_BUTTON_PRIORITY } from '../../core/constants/back-button';
import { GlobalEventsService } from '../../core/navigation/global-events.service';
import {
  CentralModalService,
  type RegisteredCentralModal,
} from '../../core/ui/central-modal.service';
import { VexaIcon } from '../icon/vexa-icon';
import { ModalFocus } from '../modal/modal-focus';

/** A dialog in the middle of the screen. It stays in its template and is opened by its id. */
@Component({
  selector: 'central-modal',
  imports: [ModalFocus, VexaIcon],
  template: `
    @if (isOpen()) {
      <div class="layer" [class.fullscreen]="isFullscreen()">
        @if (showContent()) {
          <div class="body" modalFocus>
            <ng-content />
            @if (showCrossBtn()) {
              <button type="button" class="iconButton cross" aria-label="Close" (click)="close()">
                <vexa-icon name="cross" />
              </button>
            }
          </div>
        }
      </div>
    }
  `,
  styleUrl: './central-modal.css',
  host: { '(click)': 'tapOutside($event)', '(keydown.escape)': 'dismiss()' },
})
export class CentralModal implements RegisteredCentralModal, OnInit, OnDestroy {
  private readonly document = inject(DOCUMENT);
  private readonly element = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
  private readonly changeDetector = inject(ChangeDetectorRef);
  private readonly centralModalService = inject(CentralModalService);
  private readonly globalEventsService = inject(GlobalEventsService);
  private wayOut?: Subscription;

  readonly id = input<string>();
  readonly shouldDisableClosing = input(false, { transform: booleanAttribute });
  readonly showCrossBtn = input(false, { transform: booleanAttribute });
  readonly blockBackdropClose = input(false, { transform: booleanAttribute });
  readonly isFullscreen = input(false, { transform: booleanAttribute });
  /** For what concerns the whole app rather than the page below. */
  readonly staysOnNavigation = input(false, { transform: booleanAttribute });
  readonly handleClose = output<void>();

  readonly showContent = signal(false);
  readonly isOpen = signal(false);

  ngOnInit(): void {
    if (!this.id()) return;
    // Over everything of the app but its toasts, and gone with the app.
    (this.document.querySelector('ion-app') ?? this.document.body).append(this.element);
    this.centralModalService.add(this);
  }

  ngOnDestroy(): void {
    this.wayOut?.unsubscribe();
    this.centralModalService.drop(this);
    this.element.remove();
  }

  open(): void {
    this.isOpen.set(true);
    this.wayOut?.unsubscribe();
    this.wayOut = this.canDismiss() ? this.openWayOut() : undefined;
  }

  close(): void {
    if (!this.isOpen() || this.shouldDisableClosing()) return;
    // Before the parent hears of it: it may close the modal by its id, or open it again.
    this.isOpen.set(false);
    this.wayOut?.unsubscribe();
    // At once: a page that is left in the same turn is frozen before it is drawn again.
    this.changeDetector.detectChanges();
    this.handleClose.emit();
  }

  dismiss(): void {
    if (this.canDismiss()) this.close();
  }

  protected tapOutside({ target }: Event): void {
    const isOutside = target instanceof Element && target.parentElement === this.element;
    if (!isOutside || this.blockBackdropClose() || this.isFullscreen()) return;
    if (this.shouldDisableClosing()) this.handleClose.emit();
    else this.close();
  }

  private canDismiss(): boolean {
    if (this.shouldDisableClosing()) return false;
    return this.showCrossBtn() || !(this.blockBackdropClose() || this.isFullscreen());
  }

  /** The phone's back button closes it before it moves the page below, which takes it along. */
  private openWayOut(): Subscription {
    const { routeUrl$ } = this.globalEventsService;
    const dismiss = () => this.dismiss();
    const wayOut = this.globalEventsService.addBackButtonEvent(
      '',
      dismiss,
      BACK_BUTTON_PRIORITY.PRIORITY_3000,
    );
    if (!this.staysOnNavigation()) wayOut.add(routeUrl$.subscribe(dismiss));
    return wayOut;
  }
}
