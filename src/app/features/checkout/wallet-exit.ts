import { Injectable, inject } from '@angular/core';
import { ActivatedRoute } from '@angular/router';
import { IonRouterOutlet } from '@ionic/angular';
import { RouterService } from '../../core/navigation/router.service';
import { readWalletVisit } from './wallet-visit';

/** The way out of a wallet page: to who sent the customer. */
@Injectable()
export class WalletExit {
  private readonly outlet = inject(IonRouterOutlet, { optional: true });
  private readonly routerService = inject(RouterService);
  private readonly visit = readWalletVisit(inject(ActivatedRoute).snapshot.queryParams);

  goBack(): void {
    // After a reload there is nothing under this page.
    if (this.visit.cart && !this.outlet?.canGoBack()) this.goToCart();
    else void this.routerService.goBack();
  }

  goToCart(): void {
    void this.routerService.goToCartPage({ replaceUrl: true });
  }
}
