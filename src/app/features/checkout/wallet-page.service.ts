import { Injectable, Injector, inject } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { Store } from '@ngrx/store';
import { PlatformService } from '../../core/native/platform.service';
import { UtilService } from '../../core/text/util.service';
import { PaymentTransaction } from './payment-transaction';
import { selectWalletBalance } from '../wallet/store/wallet.selectors';

/** What the whole app may know of a payment; the payment itself loads with the wallet page. */
@Injectable({ providedIn: 'root' })
export class WalletPageService {
  private readonly injector = inject(Injector);
  private readonly transaction = inject(PaymentTransaction);
  private readonly platformService = inject(PlatformService);
  private readonly utilService = inject(UtilService);
  private readonly balance = toSignal(inject(Store).select(selectWalletBalance));
  private isInitialized = false;

  setTransactionId(customerId: number | string): void {
    this.transaction.begin(customerId);
  }

  getTransactionId(): string {
    return this.transaction.id;
  }

  getWalletBalance(): number | null {
    return this.balance() ?? null;
  }

  /** Gets the gateway's script on its way, or waits for answers that a closed app missed. */
  async initialize(): Promise<void> {
    if (this.isInitialized) return;
    this.isInitialized = true;
    // A page that needs them loads them again; nothing here may fail the start.
    try {
      if (this.platformService.isDeviceBuild()) {
        const { DeviceStandardCheckout } = await import('./gateway/device-standard-checkout');
        this.injector.get(DeviceStandardCheckout).watchResume();
      } else {
        // The first page comes first.
        await new Promise<void>((resolve) => this.utilService.executeWhenIdle(resolve));
        const { GatewayScripts } = await import('./gateway/gateway-scripts');
        await this.injector.get(GatewayScripts).load('standard');
      }
    } catch {
      this.isInitialized = false;
    }
  }
}
