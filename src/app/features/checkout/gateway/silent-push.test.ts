/*
 * Checks the silent push wrapper against a fake plugin: the test plays the phone by calling the
 * report function that the wrapper passed down.
 */
import { registerPlugin } from '@capacitor/core';
import { expect, test, vi } from 'vitest';

type Report = (push: object | null, error?: unknown) => void;

const subscribeBackgroundUpdate = vi.fn(async (_data: object, _report: Report) => 'id');
// The first registration of a name counts, so this has to come before the app's own.
registerPlugin('SilentPnPlugin', { web: { subscribeBackgroundUpdate } });
vi.spyOn(console, 'warn').mockImplementation(() => undefined);
/**
 * Imported dynamically, because a static import would run before the fake is registered.
 */
const { silentPnPlugin } =
  await import('../../../../../plugins/vexa-silent-pn-plugin/silent-pn-plugin');

test('each silent push is handed on, and a phone that can’t is told apart', async () => {
  const onSuccess = vi.fn();
  const onFail = vi.fn();
  silentPnPlugin.subscribeBackgroundUpdate(null, onSuccess, onFail);
  await vi.waitFor(() => expect(subscribeBackgroundUpdate).toHaveBeenCalledOnce());
  const [data, report] = subscribeBackgroundUpdate.mock.calls[0]!;
  // The caller's null has to reach the plugin as an empty object.
  expect(data).toEqual({});
  report({ gcm_alert: 'paid pay_1' });
  report({ gcm_alert: 'paid pay_2' });
  // A report with an error belongs to `onFail` alone; the check on `onSuccess` below would show a
  // null handed on.
  report(null, 'no pushes');
  expect(onSuccess.mock.calls.flat()).toEqual([
    { gcm_alert: 'paid pay_1' },
    { gcm_alert: 'paid pay_2' },
  ]);
  expect(onFail).toHaveBeenCalledExactlyOnceWith('no pushes');

  // A subscription that is rejected outright has to end in `onFail` too.
  subscribeBackgroundUpdate.mockRejectedValueOnce('not there');
  silentPnPlugin.subscribeBackgroundUpdate({}, onSuccess, onFail);
  await vi.waitFor(() => expect(onFail).toHaveBeenLastCalledWith('not there'));
});
