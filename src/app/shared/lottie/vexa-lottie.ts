/*
 * Loads the player on init, starts one animation in the host element and turns the player's events
 * into outputs. The inputs are read once on that way, so later changes don't reach a running
 * animation. A failed import, failed data and a wish for reduced motion all lead to the same end
 * signal that a played animation gives.
 */
import {
  Component,
  ElementRef,
  type OnDestroy,
  type OnInit,
  booleanAttribute,
  inject,
  input,
  output,
} from '@angular/core';
import type { AnimationItem } from 'lottie-web';

/** Plays a vector animation. Its player is fetched with the first one. */
@Component({
  selector: 'vexa-lottie',
  host: { 'aria-hidden': 'true' },
  template: '',
  styles: `
    :host {
      display: block;
      width: 100%;
      height: 100%;
    }
  `,
})
export class VexaLottie implements OnInit, OnDestroy {
  private readonly element = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
  private animation?: AnimationItem;
  /**
   * The import may finish after the component is gone; this flag then keeps an animation from
   * starting that nobody would destroy.
   */
  private isDestroyed = false;

  readonly path = input<string | null>();
  readonly loop = input(false, { transform: booleanAttribute });
  readonly autoplay = input(true, { transform: booleanAttribute });

  readonly domLoaded = output<void>();
  readonly dataReady = output<void>();
  readonly loopComplete = output<void>();
  readonly animationComplete = output<void>();
  readonly animationCreated = output<void>();

  async ngOnInit(): Promise<void> {
    const path = this.path();
    // Without a path the player isn't fetched and no output fires.
    if (!path) return;
    const player = await import('lottie-web/build/player/esm/lottie_light.min.js').catch(
      () => null,
    );
    if (this.isDestroyed) return;
    if (!player) return this.end();

    // With reduced motion the animation is loaded but not started.
    const isStill = matchMedia('(prefers-reduced-motion: reduce)').matches;
    this.animation = player.default.loadAnimation({
      container: this.element,
      path,
      loop: this.loop(),
      autoplay: this.autoplay() && !isStill,
    });
    this.animation.addEventListener('data_ready', () => this.dataReady.emit());
    this.animation.addEventListener('loopComplete', () => this.loopComplete.emit());
    this.animation.addEventListener('complete', () => this.animationComplete.emit());
    this.animation.addEventListener('data_failed', () => this.end());
    this.animation.addEventListener('DOMLoaded', () => {
      this.domLoaded.emit();
      // It stands still, so no complete event would follow. With autoplay off nobody asked it to
      // play, and no end is told.
      if (isStill && this.autoplay()) this.end();
    });
    this.animationCreated.emit();
  }

  ngOnDestroy(): void {
    this.isDestroyed = true;
    this.animation?.destroy();
  }

  /** Parents take their animation down when it ends, so one that can't play ends at once. */
  private end(): void {
    // A looping parent waits for loopComplete, any other for animationComplete, so the end goes to
    // the one that fits.
    if (this.loop()) this.loopComplete.emit();
    else this.animationComplete.emit();
  }
}
