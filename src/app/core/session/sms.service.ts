import { Injectable, inject } from '@angular/core';
import { PlatformService } from '../native/platform.service';
import { SmsRetriever, type ReceivedSms } from '../native/sms-retriever';

/** Reads the one-time code from the incoming message. */
@Injectable({ providedIn: 'root' })
export class SmsService {
  private readonly platformService = inject(PlatformService);

  isEnabled(): boolean {
    return this.platformService.isAndroid();
  }

  /** Watches for one message; without one the customer types the code. */
  async setListener(callback?: (code: string) => void): Promise<void> {
    if (!callback || !this.isEnabled()) return;
    const sms = await SmsRetriever.startWatching().catch(() => null);
    const code = this.getOtp(sms);
    if (code) callback(code);
  }

  getOtp(sms: ReceivedSms | null): string | null {
    return sms?.Message?.match(/\d{6}/)?.[0] ?? null;
  }

  /** For setting up the message template: the hash that it has to end in. */
  async getAppHash(): Promise<void> {
    if (this.isEnabled()) console.log((await SmsRetriever.getHashString()).hash);
  }
}
