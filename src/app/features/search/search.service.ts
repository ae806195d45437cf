import { Injectable, inject } from '@angular/core';
import { EMPTY, catchError } from 'rxjs';
import { ApiService } from '../../core/api/api.service';
import { UtilService } from '../../core/text/util.service';
import { type BoughtLine, purchaseEvents } from './purchase-events';

/** What screens tell each other about the current search. */
@Injectable({ providedIn: 'root' })
export class SearchService {
  private readonly apiService = inject(ApiService);
  private readonly utilService = inject(UtilService);

  private variantPosition: number | null = null;
  private viewedSkuIds: string[] = [];

  /** The tile whose variants the customer is choosing from. */
  setVariantPosition(position?: number | null): void {
    this.variantPosition = position ?? null;
  }

  getVariantPosition(): number | null {
    return this.variantPosition;
  }

  clearVariantPosition(): void {
    this.variantPosition = null;
  }

  saveSkuIdForSearchInstrumentation(skuId: number): void {
    this.viewedSkuIds.push(String(skuId));
  }

  getSkuIdForSearchInstrumentation(): string[] {
    return this.viewedSkuIds;
  }

  clearSkuIdForSearchInstrumentation(): void {
    this.viewedSkuIds = [];
  }

  sendPurchaseEventToAlgolia(lines?: readonly BoughtLine[]): void {
    const body = purchaseEvents(lines ?? [], Date.now());
    if (!body.length) return;
    this.utilService.executeWhenIdle(() =>
      this.apiService
        .post({ path: 'SEARCH_INSTRUMENTATION_BATCH', body, silent: true })
        .pipe(catchError(() => EMPTY))
        .subscribe(),
    );
  }
}
