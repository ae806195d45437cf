import { Component, output } from '@angular/core';
import { LongPress } from './long-press';

export type StorySide = 'left' | 'right';

/** The layer that takes the fingers: a tap moves on or back, a longer press holds the story. */
@Component({
  selector: 'story-zones',
  imports: [LongPress],
  template: `
    @for (zone of zones; track zone.side) {
      <button
        type="button"
        longPress
        [class]="zone.side"
        [attr.aria-label]="zone.label"
        (longPressStart)="start()"
        (longPress)="hold()"
        (longPressEnd)="release()"
        (click)="tap(zone.side)"
      ></button>
    }
  `,
  styles: `
    :host {
      position: absolute;
      inset: 0;
      z-index: 1;
      display: flex;
    }
    button {
      width: 20%;
      padding: 0;
      border: 0;
      background: none;
      touch-action: manipulation;
      -webkit-touch-callout: none;
    }
    .right {
      width: 80%;
    }
    button:focus-visible {
      outline-offset: -4px;
    }
  `,
})
export class StoryZones {
  readonly tapped = output<StorySide>();
  readonly held = output<void>();
  /** With the seconds that the story was held. */
  readonly released = output<number>();

  protected readonly zones = [
    { side: 'left', label: 'Previous story' },
    { side: 'right', label: 'Next story' },
  ] as const;

  private heldSince = 0;
  /** The click at the end of a long press is no tap. */
  private ignoresClick = false;

  protected start(): void {
    this.ignoresClick = false;
  }

  protected hold(): void {
    if (this.heldSince) return;
    this.heldSince = Date.now();
    this.ignoresClick = true;
    this.held.emit();
  }

  protected release(): void {
    if (!this.heldSince) return;
    this.released.emit((Date.now() - this.heldSince) / 1000);
    this.heldSince = 0;
  }

  protected tap(side: StorySide): void {
    if (!this.ignoresClick) this.tapped.emit(side);
    this.ignoresClick = false;
  }
}
