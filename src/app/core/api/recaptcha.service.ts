/*
 * Loads the reCAPTCHA Enterprise script and trades an action name for a token. `injectScript` has
 * to run first, and the vendor's `ready` callback has to fire, before `generateToken` asks for
 * anything. From then on each request has a time limit and is repeated after a rejection. When no
 * token comes of it, the collected failures are recorded as an event and the caller gets a
 * rejection.
 */
import { Injectable, inject } from '@angular/core';
import { PERF_EVENT_NAMES } from '../analytics/perf-event-names';
import { StrellService } from '../analytics/strell.service';
import { environment } from '../../../environments/environment';
import { PlatformService } from '../native/platform.service';
import { UtilService } from '../text/util.service';
import { within } from '../text/within';
import { WindowRef } from '../ui/window-ref';

interface RecaptchaVendor {
  ready(callback: () => void): void;
  execute(siteKey: string, options: { action: string }): Promise<string>;
}

/**
 * Counts tries, not repeats: three that run into the limit of 10 s each keep the caller waiting
 * for about 30 s.
 */
const MAX_ATTEMPTS = 3;
/** Behind some networks the vendor neither gives a token nor fails. */
const ATTEMPT_LIMIT_MS = 10_000;

/** Proves to the sign-in requests that a person taps. */
@Injectable({ providedIn: 'root' })
export class RecaptchaService {
  private readonly platformService = inject(PlatformService);
  private readonly utilService = inject(UtilService);
  private readonly strellService = inject(StrellService);
  private readonly windowRef = inject(WindowRef);

  private readonly scriptId = 'recaptcha';
  private scriptReady = false;

  async injectScript(): Promise<void> {
    const { script_url, site_key } = environment.recaptcha;
    // Leaves `scriptReady` false, so on iOS or without a script address `generateToken` goes on
    // answering undefined.
    if (this.platformService.isIOS() || !script_url) return;
    // The vendor's code outlives a restart of the app.
    if (!this.vendor) {
      await this.utilService.loadDynamicScripts(this.scriptId, script_url + site_key);
    }
    this.vendor?.ready(() => (this.scriptReady = true));
  }

  /** Nothing while the script isn't there: the server then decides without a token. */
  async generateToken(action: string): Promise<string | undefined> {
    if (!this.scriptReady) return undefined;
    const failures: unknown[] = [];
    for (let attempt = 0; attempt < MAX_ATTEMPTS; attempt++) {
      try {
        const token = await within(ATTEMPT_LIMIT_MS, this.execute(action));
        if (token) return token;
        // An empty or missing token isn't tried again: the loop ends and the call is recorded and
        // rejected like a failed one, with `[]` as the error if no attempt threw.
        break;
      } catch (error) {
        // `JSON.stringify` turns an Error into `{}`, so its message is kept instead.
        failures.push(error instanceof Error ? error.message : error);
      }
    }
    this.strellService.recordCustomEvent(PERF_EVENT_NAMES.PLUGIN_USAGE_ERRORS, {
      pluginName: 'recaptcha',
      error: JSON.stringify(failures),
    });
    throw 'err';
  }

  removeScript(): void {
    this.utilService.removeDynamicScript(this.scriptId);
  }

  private async execute(action: string): Promise<string | undefined> {
    return this.vendor?.execute(environment.recaptcha.site_key, { action });
  }

  private get vendor(): RecaptchaVendor | undefined {
    const page = this.windowRef.nativeWindow as { grecaptcha?: { enterprise?: RecaptchaVendor } };
    return page.grecaptcha?.enterprise;
  }
}
