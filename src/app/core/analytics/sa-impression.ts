/*
 * Reports an element the first time enough of it is in view. Elements wait in a map shared by the
 * whole module, each with its callback, and the observer's `reportSeen` takes an element out
 * before it runs the callback. The directive starts the wait once its view is ready and ends it on
 * destruction, so a removed element reports nothing.
 */
import {
  type AfterViewInit,
  Directive,
  ElementRef,
  type OnDestroy,
  inject,
  input,
  output,
} from '@angular/core';
import { IMPRESSION_VISIBILITY_THRESHOLD } from './impression-threshold';
import { RudderService } from './rudder.service';
import { type SaPosition, SaTraits, positionText } from './sa-traits';

/**
 * Weak, so that an entry here does not keep a removed element in memory.
 */
const waiting = new WeakMap<Element, () => void>();

/** One observer for all elements: a home page holds hundreds of them. */
let sharedObserver: IntersectionObserver | undefined;

function startWaiting(element: Element, report: () => void): void {
  // Without observer support no impression is reported, and the page works on.
  if (!('IntersectionObserver' in globalThis)) return;
  sharedObserver ??= new IntersectionObserver(reportSeen, {
    threshold: IMPRESSION_VISIBILITY_THRESHOLD,
  });
  waiting.set(element, report);
  sharedObserver.observe(element);
}

function stopWaiting(element: Element): void {
  waiting.delete(element);
  sharedObserver?.unobserve(element);
}

function reportSeen(entries: IntersectionObserverEntry[]): void {
  for (const { isIntersecting, target } of entries) {
    const report = waiting.get(target);
    if (!isIntersecting || !report) continue;
    // Comes before the report, so another entry for the same element in this batch finds no
    // callback.
    stopWaiting(target);
    report();
  }
}

/** Reports once, when half of its element is in view. */
@Directive({ selector: '[saImpression]' })
export class SaImpression extends SaTraits implements AfterViewInit, OnDestroy {
  private readonly rudderService = inject(RudderService);
  private readonly element = inject<ElementRef<Element>>(ElementRef).nativeElement;

  readonly saPosition = input<SaPosition>();
  readonly handleSaImpressionCb = output<void>();

  ngAfterViewInit(): void {
    this.wait();
  }

  protected wait(): void {
    // The name is checked when the wait starts, but the traits are read when the element is seen.
    if (this.isNamed()) startWaiting(this.element, () => this.report());
  }

  ngOnDestroy(): void {
    stopWaiting(this.element);
  }

  protected report(): void {
    const traits = this.buildTraits({ position: positionText(this.saPosition()) });
    const key = JSON.stringify(traits);
    this.analyticsService.trackRudderstackImpression(traits);
    // Keeps `trackExplicitImpression` from sending the same traits again in this session.
    this.rudderService.addToFiredImpressionSet(key);
    this.handleSaImpressionCb.emit();
  }
}
