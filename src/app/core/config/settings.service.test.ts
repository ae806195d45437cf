/*
 * Fixes the rules of the settings lookup: which source wins, how repeated values merge, and what
 * happens to text that isn't JSON. The tests fill the real service through its setters and read it
 * back.
 */
import { TestBed } from '@angular/core/testing';
import { beforeEach, describe, expect, it, vi } from 'vitest';
import { ErrorService } from '../analytics/error.service';
import { SettingsService } from './settings.service';

describe('SettingsService', () => {
  let settings: SettingsService;
  beforeEach(() => (settings = TestBed.inject(SettingsService)));

  // Goes from the weakest source to the strongest, so that each step has to overrule what the
  // steps before it left behind.
  it('asks experiments, then features, then the app, then the defaults', () => {
    expect(settings.getSettingsValue('isStorefrontClosed')).toBe(false);
    expect(settings.getSettingsValue('isStorefrontClosed', true)).toBe(true);
    settings.setAppConfig({ isStorefrontClosed: 'false' });
    // The text 'false' parses to a falsy value, which still has to count as found and beat the
    // caller's `true`.
    expect(settings.getSettingsValue('isStorefrontClosed', true)).toBe(false);
    settings.setAppFeatureConfig({ isStorefrontClosed: '[1]' });
    expect(settings.getSettingsValue('isStorefrontClosed')).toEqual([1]);
    const flag = { variant: { type: 'variant_a' } };
    settings.setExperiments({ isStorefrontClosed: flag });
    expect(settings.getSettingsValue('isStorefrontClosed')).toBe(flag);
    // A dotted key reaches into the experiment's record.
    expect(settings.getSettingsValue('isStorefrontClosed.variant.type')).toBe('variant_a');
  });

  it('keeps the first app value and the latest feature value', () => {
    settings.setAppConfig({ x: '1' });
    settings.setAppConfig({ x: '2', y: '3' });
    settings.setAppFeatureConfig({ z: '1' });
    settings.setAppFeatureConfig({ z: '2' });
    // The texts come back as numbers; `x` stays 1 because a later app config only adds names.
    expect(['x', 'y', 'z'].map((key) => settings.getSettingsValue(key))).toEqual([1, 3, 2]);
  });

  it('reports a mistyped setting once and goes on to the default', () => {
    const report = vi.spyOn(TestBed.inject(ErrorService), 'logSentryError');
    settings.setAppFeatureConfig({ isStorefrontClosed: 'yes, please' });
    expect(settings.getSettingsValue('isStorefrontClosed', true)).toBe(true);
    // The second read parses the same bad text again, but the key is already known, so there is no
    // second report.
    expect(settings.getSettingsValue('isStorefrontClosed')).toBe(false);
    expect(report).toHaveBeenCalledTimes(1);
  });

  it('knows an experiment as on from wherever the server tells it', () => {
    const flag = (type: string) => ({ variant: { type } });
    const isOn = () => settings.isExperimentOn('door_image_nudge');
    expect(isOn()).toBe(false);
    settings.setAppFeatureConfig({ door_image_nudge: JSON.stringify(flag('variant_a')) });
    expect(isOn()).toBe(true);
    settings.setExperiments({ door_image_nudge: flag('variant_b') });
    // The experiment overrules the feature value even where that turns it off: only 'variant_a'
    // counts as on.
    expect(isOn()).toBe(false);
    expect(settings.isExperimentOn('unknown')).toBe(false);
  });

  it('names the active experiments', () => {
    settings.setExperiments({
      a: { variant: { type: 'control' } },
      b: { variant: { type: 'variant_a' } },
    });
    // Control variants are listed too, and the comma after the last name is part of the format.
    expect(settings.getActiveExperiments()).toBe('a_control,b_variant_a,');
  });
});
