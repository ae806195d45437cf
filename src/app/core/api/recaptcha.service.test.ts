/*
 * Checks how `RecaptchaService` gets a token from the vendor's script, and what it does when the
 * script is absent, fails or stays silent. A plain object stands in for the window, and a test
 * lets the vendor "arrive" by putting `grecaptcha` on it. Each test calls `injectScript` before
 * `generateToken`, the order in which the service is used here.
 */
import { TestBed } from '@angular/core/testing';
import { beforeEach, describe, expect, it, vi } from 'vitest';
import { StrellService } from '../analytics/strell.service';
import { environment } from '../../../environments/environment';
import { PlatformService } from '../native/platform.service';
import { UtilService } from '../text/util.service';
import { WindowRef } from '../ui/window-ref';
import { RecaptchaService } from './recaptcha.service';

describe('RecaptchaService', () => {
  const execute = vi.fn();
  const page: { grecaptcha?: unknown } = {};
  const loadDynamicScripts = vi.fn();
  const recordCustomEvent = vi.fn();
  // Read through a closure on each call, so a test can switch the platform after the service has
  // been created.
  let isIOS = false;
  let recaptcha: RecaptchaService;

  beforeEach(() => {
    // A reset, not just a clear: tests give these mocks implementations that must not reach the
    // next one.
    vi.resetAllMocks();
    isIOS = false;
    // The window object is shared, so a vendor from an earlier test has to be removed.
    delete page.grecaptcha;
    Object.assign(environment.recaptcha, {
      script_url: 'https://bots.test/?render=',
      site_key: 'key',
    });
    TestBed.configureTestingModule({
      providers: [
        { provide: PlatformService, useValue: { isIOS: () => isIOS } },
        { provide: UtilService, useValue: { loadDynamicScripts } },
        { provide: StrellService, useValue: { recordCustomEvent } },
        { provide: WindowRef, useValue: { nativeWindow: page } },
      ],
    });
    recaptcha = TestBed.inject(RecaptchaService);
  });

  const vendorArrives = () => {
    // `ready` calls back at once, so just `execute` decides how long a token takes.
    page.grecaptcha = { enterprise: { ready: (callback: () => void) => callback(), execute } };
  };

  it('does without a token on iOS and when the script is blocked', async () => {
    // The loader mock does nothing, which leaves the window without a vendor, as when the script
    // is blocked.
    await recaptcha.injectScript();
    expect(loadDynamicScripts).toHaveBeenCalledExactlyOnceWith(
      'recaptcha',
      'https://bots.test/?render=key',
    );
    expect(await recaptcha.generateToken('REQUEST_OTP')).toBeUndefined();

    // The vendor is there now, so the missing token is due to the platform alone. The loader's
    // count stays at one.
    isIOS = true;
    vendorArrives();
    await recaptcha.injectScript();
    expect(await recaptcha.generateToken('REQUEST_OTP')).toBeUndefined();
    expect(loadDynamicScripts).toHaveBeenCalledOnce();
  });

  it('tries three times before it gives up', async () => {
    // Loading has the side effect of a real script: the vendor appears on the window.
    loadDynamicScripts.mockImplementation(vendorArrives);
    await recaptcha.injectScript();

    // The first attempt fails and the second succeeds, so the caller never learns of the failure.
    execute.mockRejectedValueOnce(new Error('busy')).mockResolvedValueOnce('proof');
    expect(await recaptcha.generateToken('REQUEST_OTP')).toBe('proof');
    expect(execute).toHaveBeenLastCalledWith('key', { action: 'REQUEST_OTP' });

    // Sets the call count back to zero, so the three below belong to this request alone.
    execute.mockReset().mockRejectedValue(new Error('busy'));
    await expect(recaptcha.generateToken('REQUEST_OTP')).rejects.toBe('err');
    expect(execute).toHaveBeenCalledTimes(3);
    // One event for the whole request, with the messages of its three attempts as a JSON array.
    // The attempt that recovered earlier wasn't recorded.
    expect(recordCustomEvent).toHaveBeenCalledExactlyOnceWith('quellfair_plugin_usage_errors', {
      pluginName: 'recaptcha',
      error: '["busy","busy","busy"]',
    });
  });

  it('gives up on a vendor that never answers', async () => {
    vendorArrives();
    await recaptcha.injectScript();
    vi.useFakeTimers();
    // A promise that never settles, so nothing but the service's own time limit can end the wait.
    execute.mockReturnValue(new Promise(() => undefined));
    // The handler is attached before the clock moves; otherwise the rejection would occur with
    // nobody listening. Ten seconds are enough for the service to give up, and the async advance
    // lets promise callbacks run between timers.
    const refusal = expect(recaptcha.generateToken('REQUEST_OTP')).rejects.toBe('err');
    await vi.advanceTimersByTimeAsync(10_000);
    await refusal;
    vi.useRealTimers();
  });
});
