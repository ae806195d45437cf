/*
 * Runs real actions through the reducer and reads the outcome mostly through the selectors, with
 * no store. The small builders fill in the parts of a server answer that a test doesn't care
 * about. States are wrapped as `{ miscellaneous: … }` because the feature selector looks its slice
 * up under that key.
 */
import { expect, test } from 'vitest';
import type { MandatoryConfig, MiscellaneousState, NonMandatoryConfig } from '../config.records';
import {
  clearConfig,
  fetchConfigError,
  fetchMandatoryConfigSuccess,
  fetchNonMandatoryConfigRequest,
  fetchNonMandatoryConfigSuccess,
  updateIsUserNSA,
} from './miscellaneous.actions';
import { initialMiscellaneousState, miscellaneousReducer } from './miscellaneous.reducer';
import {
  selectBlockAppGlobally,
  selectIsOutsideServedArea,
  selectIsUserNSA,
  selectOnboardingMedia,
} from './miscellaneous.selectors';

/**
 * Replays the actions in order from the initial state, each seeing the state that the one before
 * it left.
 */
const after = (...actions: Parameters<typeof miscellaneousReducer>[1][]): MiscellaneousState =>
  actions.reduce(miscellaneousReducer, initialMiscellaneousState);

/**
 * `data` is spread last, so a test names only the groups it is about; the others stay empty.
 */
const optional = (data: Partial<NonMandatoryConfig>) =>
  fetchNonMandatoryConfigSuccess({
    data: { appConfig: {}, appFeatureConfig: {}, experiments: {}, ...data },
  });
/**
 * Fills in nothing, unlike `optional`: absent groups reach the reducer as undefined, and spreading
 * undefined adds no keys.
 */
const mandatory = (data: Partial<MandatoryConfig>) =>
  fetchMandatoryConfigSuccess({ data: data as MandatoryConfig });

test('a newer configuration wins setting by setting, experiments as a whole', () => {
  const flag = { variant: { type: 'variant_a' } };
  const state = after(
    optional({ appFeatureConfig: { a: '1', b: '1' }, experiments: { old: flag } }),
    mandatory({ appConfig: { sentryEnabled: 'true' }, appFeatureConfig: { b: '2' } }),
    optional({ appFeatureConfig: { c: '3' }, experiments: { fresh: flag } }),
  );
  // `b` was '1' until the mandatory answer made it '2'; the last answer lacks `b` and so leaves it
  // alone.
  expect(state.appFeatureConfig).toEqual({ a: '1', b: '2', c: '3' });
  expect(state.appConfig).toEqual({ sentryEnabled: 'true' });
  // `old` is gone, since the second optional answer replaced the experiments instead of merging
  // them.
  expect(state.experiments).toEqual({ fresh: flag });
});

test('an error blocks the app when it says so, until the mandatory configuration comes', () => {
  const blocked = after(
    fetchNonMandatoryConfigRequest({ data: {} }),
    fetchConfigError({ data: 'time-out', blockAppGlobally: true }),
  );
  expect(blocked).toMatchObject({ error: 'time-out', fetchingNonMandatoryConfig: false });
  expect(selectBlockAppGlobally({ miscellaneous: blocked })).toBe(true);

  // No `blockAppGlobally` here: the missing flag counts as false, and the block already held
  // stays.
  const later = miscellaneousReducer(blocked, fetchConfigError({ data: 'optional failed too' }));
  expect(selectBlockAppGlobally({ miscellaneous: later })).toBe(true);
  const mended = miscellaneousReducer(later, mandatory({}));
  // The selector turns false into undefined, so `toBe(false)` would fail here.
  expect(selectBlockAppGlobally({ miscellaneous: mended })).toBeUndefined();
  const harmless = after(fetchConfigError({ data: 'optional failed' }));
  expect(selectBlockAppGlobally({ miscellaneous: harmless })).toBeUndefined();
  expect(miscellaneousReducer(blocked, clearConfig())).toEqual(initialMiscellaneousState);
});

test('the text "false" does not put a customer outside the served area', () => {
  const server = {
    miscellaneous: after(optional({ appFeatureConfig: { isNsaCustomer: 'false' } })),
  };
  expect(selectIsUserNSA(server)).toBe('false');
  expect(selectIsOutsideServedArea(server)).toBe(false);
  const outside = optional({ appFeatureConfig: { isNsaCustomer: 'true' } });
  expect(selectIsOutsideServedArea({ miscellaneous: after(outside) })).toBe(true);
  // The app's own boolean replaces the server's text under the same key, so `isFlagOn` has to
  // understand both.
  const saved = after(outside, updateIsUserNSA({ isNsaCustomer: false }));
  expect(selectIsOutsideServedArea({ miscellaneous: saved })).toBe(false);
});

test('onboarding stories by type', () => {
  const media = (onboardingStoryType?: string) =>
    selectOnboardingMedia({
      miscellaneous: after(mandatory({ onboardingStoryType } as Partial<MandatoryConfig>)),
    });
  expect(media('NEW_USER_VIDEO')?.items[0]?.url).toContain('/new_user/');
  // A type without an entry in the media table gives undefined, just as no type at all does.
  expect(media('SOMETHING_NEW')).toBeUndefined();
  expect(media()).toBeUndefined();
});
