/*
 * Holds the settings the server sent and answers lookups by key. The setters merge new values into
 * what is held and then announce the change; a lookup goes through the sources at the moment of
 * the call. A value read before its config arrives is therefore a default, and has to be read
 * again after `settingsUpdated$` or `experimentsUdpated$` emits.
 */
import { Injectable, inject } from '@angular/core';
import { Subject } from 'rxjs';
import { ErrorService } from '../analytics/error.service';
import { StrellService } from '../analytics/strell.service';
import { EXPERIMENT_VARIANTS } from '../constants/experiments';
import { UtilService } from '../text/util.service';
import type { AppConfig, ExperimentFlag, SetupComponents } from './config.records';
import { SETTINGS_DEFAULTS } from './settings-defaults';
import type { SettingValue } from './setting-value';

/** Remote settings: the server's values first, then the caller's default, then the table's. */
@Injectable({ providedIn: 'root' })
export class SettingsService {
  private readonly utilService = inject(UtilService);
  private readonly strellService = inject(StrellService);
  private readonly errorService = inject(ErrorService);

  private experiments: Record<string, ExperimentFlag> = {};
  private appFeatureConfig: Record<string, unknown> = {};
  private appConfig: Record<string, unknown> = {};
  private appSetupComponents: SetupComponents = {};
  private activeExperimentsName = '';
  /**
   * Isn't emptied, so a key is reported once in the life of the service, even if its text changes
   * later.
   */
  private readonly reportedKeys = new Set<string>();

  /**
   * A plain Subject replays nothing: whoever subscribes late has to read the current value first.
   */
  private readonly settingsChanges = new Subject<void>();
  private readonly experimentChanges = new Subject<void>();
  readonly settingsUpdated$ = this.settingsChanges.asObservable();
  readonly experimentsUdpated$ = this.experimentChanges.asObservable();

  getSettingsValue<Key extends string>(key: Key, fallback?: SettingValue<Key>): SettingValue<Key> {
    // The cast checks nothing: if the server sends '5' for a setting with a boolean default, the
    // reader gets the number 5.
    return this.findValue(key, fallback) as SettingValue<Key>;
  }

  isExperimentOn(key: string): boolean {
    const flag = this.findValue(key) as ExperimentFlag | undefined;
    // A flag from the feature config can be any JSON, such as `null` or `true`; the optional steps
    // make these count as off instead of throwing.
    return flag?.variant?.type === EXPERIMENT_VARIANTS.ENABLED;
  }

  setAppConfig(config?: AppConfig): void {
    // Held values are spread last and win: `{ x: '1' }` followed by `{ x: '2', y: '3' }` leaves x
    // at '1' and adds y. In the other setters the newest value wins.
    this.appConfig = { ...config, ...this.appConfig };
    this.settingsChanges.next();
  }

  setAppFeatureConfig(config?: Record<string, unknown>): void {
    this.appFeatureConfig = { ...this.appFeatureConfig, ...config };
    this.settingsChanges.next();
  }

  setAppSetupComponents(components?: SetupComponents): void {
    this.appSetupComponents = { ...this.appSetupComponents, ...components };
    this.settingsChanges.next();
  }

  setExperiments(experiments?: Record<string, ExperimentFlag>): void {
    this.experiments = { ...this.experiments, ...experiments };
    // Built from the merged set, so experiments from earlier calls stay in the name.
    this.activeExperimentsName = Object.entries(this.experiments)
      .map(([name, flag]) => `${name}_${flag?.variant?.type ?? ''},`)
      .join('');
    this.strellService.setActiveExperiments(this.activeExperimentsName);
    // Comes last because subscribers run at once and may ask for the active experiments.
    this.experimentChanges.next();
  }

  getActiveExperiments(): string {
    return this.activeExperimentsName;
  }

  getAppSetupComponentConfig<Name extends keyof SetupComponents>(
    name: Name,
  ): SetupComponents[Name] | undefined {
    return this.appSetupComponents[name];
  }

  private findValue(key: string, fallback?: unknown): unknown {
    // Experiments arrive as records, not as JSON text, so they are returned without parsing.
    const experiment = this.utilService.getNestedValue(this.experiments, key);
    if (experiment !== undefined) return experiment;
    for (const map of [this.appFeatureConfig, this.appConfig]) {
      const text = this.utilService.getNestedValue(map, key);
      if (text === undefined) continue;
      const parsed = this.parse(key, text);
      // Tests the wrapper and not the value: 'false' gives `{ value: false }` and is returned,
      // while text that can't be parsed gives undefined and the next source is asked.
      if (parsed) return parsed.value;
    }
    if (fallback !== undefined) return fallback;
    // The table is read by the whole key, so a dotted key that no server source knows finds
    // nothing here.
    return (SETTINGS_DEFAULTS as Record<string, unknown>)[key];
  }

  /** One mistyped setting must not break the screens that read it. */
  private parse(key: string, text: unknown): { value: unknown } | undefined {
    try {
      // A held value can be a real boolean as well as text: `true` becomes 'true' and parses back
      // to `true`.
      return { value: JSON.parse(String(text)) };
    } catch (error) {
      if (!this.reportedKeys.has(key)) {
        this.reportedKeys.add(key);
        this.errorService.logSentryError(error, {
          message: 'Remote setting is not JSON',
          context: { key },
        });
      }
      return undefined;
    }
  }
}
