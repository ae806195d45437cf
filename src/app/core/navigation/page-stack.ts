import { Location } from '@angular/common';
import { Injectable, inject } from '@angular/core';
import { NavigationStart, Router, UrlSerializer } from '@angular/router';
import { NavController, Platform } from '@ionic/angular';
import { BrowserHistory } from './browser-history';

/** Ionic's stack of pages, in step with the browser's history. */
@Injectable({ providedIn: 'root' })
export class PageStack extends NavController {
  private readonly browserHistory = inject(BrowserHistory);

  constructor() {
    const router = inject(Router);
    super(inject(Platform), inject(Location), inject(UrlSerializer), router);
    router.events.subscribe((event) => {
      if (!(event instanceof NavigationStart) || event.navigationTrigger !== 'popstate') return;
      const extras = router.currentNavigation()?.extras;
      // The page that the browser's "forward" leaves stays below; Ionic would drop it.
      if (extras && !event.restoredState) extras.replaceUrl = false;
    });
  }

  /** Here all of Ionic's ways back end. They use up the browser's entry instead of adding one. */
  override async navigateBack(
    ...[url, options]: Parameters<NavController['navigateBack']>
  ): Promise<boolean> {
    await this.browserHistory.returnTo(String(url));
    return super.navigateBack(url, { ...options, replaceUrl: true });
  }
}
