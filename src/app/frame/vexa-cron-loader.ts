/*
 * Shows a spinner for a moment when the product adapter's counter rises while a page with
 * refreshed products is open. The last count shown is remembered, so that a repeated or lower one
 * does nothing. A count that arrives during the spinner is taken as part of the same refresh.
 */
import { Component, DestroyRef, inject, signal } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { SKU_REFRESH_ROUTES } from '../core/constants/catalogue-refresh';
import { RouterService } from '../core/navigation/router.service';
import { ProductAdapter } from '../features/product/product.adapter';
import { VexaLoader } from '../shared/loader/vexa-loader';

const SPINNER_MS = 200;

/** A short spinner, so that changed prices read as a refresh. */
@Component({
  selector: 'vexa-cron-loader',
  imports: [VexaLoader],
  template: `@if (showCronLoader()) {
    <div class="layer"><vexa-loader /></div>
  }`,
  styles: `
    .layer {
      position: fixed;
      inset: 0;
      z-index: 3;
      display: grid;
      place-items: center;
      background: rgb(255 255 255 / 70%);
    }
    vexa-loader {
      --vexa-loader-width: 75px;
      --vexa-loader-height: 75px;
    }
  `,
})
export class VexaCronLoader {
  private readonly routerService = inject(RouterService);
  private cronCounter = 0;
  private timer?: ReturnType<typeof setTimeout>;
  protected readonly showCronLoader = signal(false);

  constructor() {
    inject(ProductAdapter)
      .cronUpdateCounter$.pipe(takeUntilDestroyed())
      .subscribe((count) => this.showRefresh(count));
    inject(DestroyRef).onDestroy(() => clearTimeout(this.timer));
  }

  private showRefresh(count: number): void {
    // Zero or less starts the counting anew, so that a following 1 counts as a rise again; the
    // next line then returns.
    if (count <= 0) this.cronCounter = 0;
    if (count <= this.cronCounter || !isRefreshRoute(this.routerService.getCurrentUrl())) return;
    // Stored before the check for a running spinner, so the second answer of a refresh is used up
    // and not shown later.
    this.cronCounter = count;
    if (this.showCronLoader()) return;
    this.showCronLoader.set(true);
    this.timer = setTimeout(() => this.showCronLoader.set(false), SPINNER_MS);
  }
}

/**
 * Compares part by part, with equal length required. For a route '/collection/:id',
 * '/collection/5' passes since any non-empty part fills the parameter, while '/collection/' has an
 * empty one and fails.
 */
export function isRefreshRoute(url: string): boolean {
  const names = url.split('/');
  return SKU_REFRESH_ROUTES.some((route) => {
    const pattern = route.split('/');
    return (
      pattern.length === names.length &&
      pattern.every((part, index) => (part.startsWith(':') ? names[index] : part === names[index]))
    );
  });
}
