/*
 * Wraps projected content in a button and reports a tap once the ripple has had 100 ms to show.
 * The click stops at the button and starts a timer, and the timer emits the output. The analytics
 * inputs are handed on unchanged to the directive on the same button. Sizes and colours come from
 * custom properties with fallbacks, so a parent can restyle the chip from outside.
 */
import { Component, DestroyRef, inject, input, output } from '@angular/core';
import { IonRippleEffect } from '@ionic/angular';
import { SaClick } from '../../core/analytics/sa-click';

/** Long enough for the ripple to show before the screen reacts. */
const RIPPLE_MS = 100;

/** A pill to tap, around any content. */
@Component({
  selector: 'vexa-chip',
  imports: [IonRippleEffect, SaClick],
  template: `
    <button
      type="button"
      class="ion-activatable"
      saClick
      [saObjectName]="saObjectName()"
      [saObjectValue]="saObjectValue()"
      [saEventName]="saEventName()"
      [saPosition]="saPosition()"
      [saAttributeList]="saAttributeList()"
      (click)="tap($event)"
    >
      <span class="ripple"><ion-ripple-effect /></span>
      <ng-content />
    </button>
  `,
  styles: `
    :host {
      display: inline-flex;
      vertical-align: middle;
    }
    button {
      position: relative;
      display: inline-flex;
      flex-direction: var(--vexa-chip-flex-direction, row);
      align-items: center;
      justify-content: center;
      min-width: var(--vexa-chip-min-width, 0);
      min-height: var(--vexa-chip-min-height, 0);
      padding: var(--vexa-chip-padding, 6px 12px);
      border: var(--vexa-chip-border-width, 1px) solid
        var(--vexa-chip-border-color, var(--vexa-color-border));
      border-radius: var(--vexa-chip-border-radius, var(--vexa-border-radius-small));
      background: var(--vexa-chip-background-color, transparent);
      color: var(--vexa-chip-text-color, var(--vexa-color-text));
    }
    button::after {
      position: absolute;
      inset: min(0px, calc((100% - var(--vexa-touch-target)) / 2)) 0;
      content: '';
    }
    .ripple {
      position: absolute;
      inset: 0;
      overflow: hidden;
      border-radius: inherit;
    }
  `,
})
export class VexaChip {
  private timer?: ReturnType<typeof setTimeout>;

  readonly saObjectName = input<string | null>();
  readonly saObjectValue = input<string | null>();
  readonly saEventName = input<string | null>();
  readonly saPosition = input<number | string | null>();
  readonly saAttributeList = input<readonly string[] | null>();

  /**
   * Emitted after the event's dispatch is over: preventDefault has no effect by then and
   * currentTarget is null.
   */
  readonly handleClick = output<MouseEvent>();

  constructor() {
    // Angular throws when a destroyed component's output emits, so a pending tap is dropped.
    inject(DestroyRef).onDestroy(() => clearTimeout(this.timer));
  }

  protected tap(event: MouseEvent): void {
    // A plain click listener on the chip's host or around it gets nothing; parents have to use
    // handleClick.
    event.stopPropagation();
    // A second tap within the delay restarts it: taps at 0 and 60 ms emit once, at 160 ms, with
    // the second event.
    clearTimeout(this.timer);
    this.timer = setTimeout(() => this.handleClick.emit(event), RIPPLE_MS);
  }
}
