/*
 * Supplies the text shown during a wait and passes on requests to show the loader. The text is
 * picked anew from the settings at each call, while a request travels through a subject that keeps
 * nothing, so a subscriber that comes later misses it.
 */
import { Injectable, inject } from '@angular/core';
import { Subject } from 'rxjs';
import { SETTINGS_DEFAULTS } from '../config/settings-defaults';
import { SETTINGS_KEYS } from '../config/settings-keys';
import { SettingsService } from '../config/settings.service';
import { getNestedValue } from '../text/store-helpers';

@Injectable({ providedIn: 'root' })
export class LoaderService {
  private readonly settingsService = inject(SettingsService);

  private readonly loaderCalls = new Subject<void>();
  readonly showLoader$ = this.loaderCalls.asObservable();

  /** A food fact to read while waiting. */
  getLoaderText(): string {
    const setting = this.settingsService.getSettingsValue(SETTINGS_KEYS.LOADER_QUOTES);
    const { quotes: fallback } = SETTINGS_DEFAULTS.loaderQuotes;
    const quotes = getNestedValue(setting, 'quotes', fallback);
    // An empty list would otherwise give index 0 of nothing, and the text "undefined".
    if (!Array.isArray(quotes) || !quotes.length) return '';
    // Random stays below 1: with 3 quotes, 0.99 gives 2.97 and so index 2, the last.
    return String(quotes[Math.floor(Math.random() * quotes.length)]);
  }

  showLoader(): void {
    this.loaderCalls.next();
  }
}
