import { Component, ElementRef, type OnDestroy, inject, input, output } from '@angular/core';
import { SaClick } from '../../core/analytics/sa-click';
import { Column } from '../../core/ui/column';
import { VexaIcon } from '../icon/vexa-icon';
import { VexaText } from '../text/vexa-text';
import { type TooltipPosition, placeTooltip } from './tooltip-place';

/** The bubble that `appTooltip` shows: it stays at its anchor while the page moves. */
@Component({
  selector: 'app-tooltip',
  imports: [SaClick, VexaIcon, VexaText],
  host: {
    popover: 'manual',
    role: 'status',
    '[attr.data-position]': 'tooltipPosition()',
    '(click)': 'handleTooltipClick($event)',
  },
  template: `
    @if (!shouldHideIcon()) {
      <vexa-icon name="INFO_FILLED" />
    }
    <vexa-text type="b3Medium">{{ content() }}</vexa-text>
    @if (!shouldHideClose()) {
      <button
        type="button"
        class="iconButton"
        aria-label="Close"
        saClick
        saEventName="button_click"
        [saObjectName]="toolTipType() + '_tooltip_visibility_close'"
        (click)="closed.emit()"
      >
        <vexa-icon name="CROSS" />
      </button>
    }
  `,
  styleUrl: './app-tooltip.css',
})
export class AppTooltip implements OnDestroy {
  private readonly element = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
  private readonly column = inject(Column);
  private frame = 0;

  readonly content = input<string | null>();
  readonly tooltipPosition = input<TooltipPosition>('bottom');
  readonly toolTipType = input<string | null>();
  readonly shouldHideIcon = input(false);
  readonly shouldHideClose = input(false);

  readonly closed = output<void>();

  ngOnDestroy(): void {
    cancelAnimationFrame(this.frame);
  }

  /** Goes on frame by frame: pages slide in and scroll while the bubble shows. */
  follow(anchor: HTMLElement): void {
    this.frame = requestAnimationFrame(() => this.follow(anchor));
    const { element } = this;
    if (!element.isConnected) return;
    // A page that was put aside and comes back has closed it.
    element.togglePopover?.(true);
    const screen = {
      left: this.column.left(),
      width: this.column.width(),
      height: innerHeight,
    };
    const place = placeTooltip(
      anchor.getBoundingClientRect(),
      element.getBoundingClientRect(),
      screen,
      this.tooltipPosition(),
    );
    element.style.left = `${place.left}px`;
    element.style.top = `${place.top}px`;
    element.style.setProperty('--vexa-tool-tip-arrow', `${place.arrow}px`);
  }

  /** A tap on the bubble is none on what lies around it. */
  protected handleTooltipClick(event: Event): void {
    event.stopPropagation();
    event.preventDefault();
  }
}
