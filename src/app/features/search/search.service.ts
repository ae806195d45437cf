/*
 * Keeps what screens share about the current search and reports search events to the server.
 * Events that pass the checks gather in a queue until a batch is full, while those of a purchase
 * skip the queue. Both ways end in one private method that posts when the app is idle and ignores
 * failures.
 */
import { Injectable, inject } from '@angular/core';
import { EMPTY, catchError } from 'rxjs';
import { ApiService } from '../../core/api/api.service';
import { SETTINGS_KEYS } from '../../core/config/settings-keys';
import { SettingsService } from '../../core/config/settings.service';
import { UserService } from '../../core/session/user.service';
import { UtilService } from '../../core/text/util.service';
import { type BoughtLine, purchaseEvents } from './purchase-events';
import type { SearchInstrumentationEvent, SearchReferenceType } from './search.records';

/** What screens tell each other, and the search engine, about the current search. */
@Injectable({ providedIn: 'root' })
export class SearchService {
  private readonly apiService = inject(ApiService);
  private readonly settingsService = inject(SettingsService);
  private readonly userService = inject(UserService);
  private readonly utilService = inject(UtilService);

  private searchReference?: SearchReferenceType;
  private variantPosition: number | null = null;
  /**
   * The getter hands out this very array, so later additions show up in it. Clearing puts a new
   * array in its place, and an event that already holds the old one keeps its ids.
   */
  private viewedSkuIds: string[] = [];
  private queue: SearchInstrumentationEvent[] = [];
  /**
   * Read from the settings with the first event that passes the checks, then kept: a later change
   * of the setting does not reach this instance.
   */
  private batchSize?: number;

  /** How the current search began. */
  setSearchReference(reference: SearchReferenceType): void {
    this.searchReference = reference;
  }

  getSearchReference(): SearchReferenceType | undefined {
    return this.searchReference;
  }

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

  /** Queues an event; the last ones of a visit may never be sent. */
  batchAlgoliaSearchInstrumentation(event: SearchInstrumentationEvent): void {
    // Without a token the server refuses them, and a refused token ends the session.
    if (!event.query || !event.queryId || this.userService.getIsAnonymousUser()) return;
    if (!this.settingsService.getSettingsValue('searchInstrumentationEnabled', true)) return;
    this.batchSize ??= this.settingsService.getSettingsValue(
      SETTINGS_KEYS.ALGOLIA_EVENTS_BATCH_SIZE,
    );
    this.queue.push(event);
    // With a size of 3, two events wait and the third sends all of them.
    if (this.queue.length >= this.batchSize) this.sendAlgoliaSearchEvents();
  }

  sendAlgoliaSearchEvents(): void {
    // The queue is swapped before posting, so events that come in while the post waits for idle
    // time start a new batch and none is sent twice.
    const events = this.queue;
    this.queue = [];
    this.post(events);
  }

  sendPurchaseEventToAlgolia(lines?: readonly BoughtLine[]): void {
    // One call of the clock serves all lines of the order. Without lines the list is empty and
    // nothing is posted.
    this.post(purchaseEvents(lines ?? [], Date.now()));
  }

  private post(body: SearchInstrumentationEvent[]): void {
    if (!body.length) return;
    // A failed post is dropped: its events do not return to the queue, and the caller hears
    // nothing of it.
    this.utilService.executeWhenIdle(() =>
      this.apiService
        .post({ path: 'SEARCH_INSTRUMENTATION_BATCH', body, silent: true })
        .pipe(catchError(() => EMPTY))
        .subscribe(),
    );
  }
}
