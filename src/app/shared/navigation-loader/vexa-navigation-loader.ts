import { Component, DestroyRef, OnInit, inject, input, signal } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { NAVIGATION_LOADER_CONFIG } from './navigation-loader-config';
import { GlobalEventsService } from '../../core/navigation/global-events.service';
import { LoaderService } from '../../core/ui/loader.service';
import { LoaderPicture } from './loader-picture';

/** Covers a page for a fixed time while it builds. */
@Component({
  selector: 'vexa-navigation-loader',
  imports: [LoaderPicture],
  template: `@if (visible()) {
    <loader-picture [quote]="quote()" />
  }`,
})
export class VexaNavigationLoader implements OnInit {
  readonly showNavigationLoader = input(true);
  readonly autoHide = input(false);
  readonly delayTime = input<number>(NAVIGATION_LOADER_CONFIG.FALLBACK_DELAY);
  readonly enableLifecycleSub = input(false);

  private readonly loaderService = inject(LoaderService);
  private readonly globalEventsService = inject(GlobalEventsService);
  private readonly destroyRef = inject(DestroyRef);
  private timer?: ReturnType<typeof setTimeout>;

  protected readonly quote = signal('');
  protected readonly visible = signal(false);

  ngOnInit(): void {
    this.quote.set(this.loaderService.getLoaderText());
    if (this.enableLifecycleSub()) {
      this.loaderService.showLoader$
        .pipe(takeUntilDestroyed(this.destroyRef))
        .subscribe(() => this.showLoader());
    }
    if (this.showNavigationLoader()) this.showLoader();
    this.destroyRef.onDestroy(() => {
      if (this.visible()) this.hideLoader();
    });
  }

  showLoader(): void {
    this.visible.set(true);
    this.globalEventsService.isNavigationLoaderActive$.next(true);
    clearTimeout(this.timer);
    const time = this.autoHide() ? NAVIGATION_LOADER_CONFIG.AUTOHIDE_DELAY : this.delayTime();
    this.timer = setTimeout(() => this.hideLoader(), time);
  }

  hideLoader(): void {
    clearTimeout(this.timer);
    this.visible.set(false);
    this.globalEventsService.isNavigationLoaderActive$.next(false);
  }
}
