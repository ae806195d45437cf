/*
 * Keeps a page stack in step with the router and without any screen. Each NavigationEnd leads to
 * `show`, which takes the page for that path from the stack or has it built from PAGES, and then
 * cuts or extends the stack by the direction that NavController hands over. Each page has an
 * injector of its own below the root one, so its services live just as long as the page stays in
 * the stack. Whoever wants to act on a page asks `find`, which looks at the front page alone.
 */
import {
  type EnvironmentInjector,
  type Provider,
  type Type,
  createEnvironmentInjector,
} from '@angular/core';
import { ActivatedRoute, NavigationEnd, Router } from '@angular/router';
import { IonRouterOutlet, NavController } from '@ionic/angular';
import { CartPage } from '../../app/features/cart/cart-page/cart-page';
import { CartNeed } from '../../app/features/checkout/cart-need';
import { GatewayPayment } from '../../app/features/checkout/gateway-payment';
import { PaymentOutcome } from '../../app/features/checkout/payment-status/payment-outcome';
import { PaymentRoad } from '../../app/features/checkout/payment-road';
import { WalletContainer } from '../../app/features/wallet/wallet-page/wallet-container';
import { OrdersPage } from '../../app/features/orders/orders-page/orders-page';
import { PickedOrder } from '../../app/features/orders/orders-page/picked-order';
import { WalletExit } from '../../app/features/checkout/wallet-exit';

/** The pages on the road of money, with the pieces that their templates would build. */
const PAGES: Record<string, { providers: Provider[]; parts: Type<object>[] }> = {
  '/cart': { providers: [], parts: [CartPage] },
  '/wallet': {
    providers: [CartNeed, GatewayPayment, PaymentRoad, WalletExit],
    parts: [WalletContainer, PaymentOutcome],
  },
  '/orders': { providers: [PickedOrder], parts: [OrdersPage] },
};

interface Lifecycle {
  ionViewWillEnter?(): void;
  ionViewWillLeave?(): void;
}

interface Page {
  path: string;
  url: string;
  injector: EnvironmentInjector;
  parts: Lifecycle[];
}

/** The page stack of the outlet, without a screen: those below the one in front live on. */
export class Pages {
  private stack: Page[] = [];

  constructor(
    private readonly root: EnvironmentInjector,
    private readonly onChange: () => void,
  ) {
    root.get(NavController).setTopOutlet(this as unknown as IonRouterOutlet);
    root.get(Router).events.subscribe((event) => {
      if (event instanceof NavigationEnd) this.show(event.urlAfterRedirects);
    });
  }

  get path(): string {
    return this.stack.at(-1)?.path ?? '';
  }

  /** A piece of the page in front. */
  find<T extends object>(type: Type<T>): T | undefined {
    // The pieces come first, as `build` makes them with `new` and the injector doesn't know them.
    // The injector then answers for services such as PaymentRoad. A miss may be null as well as
    // undefined, so test it for truth.
    const page = this.stack.at(-1);
    return (page?.parts.find((part) => part instanceof type) ??
      page?.injector.get(type, null, { optional: true })) as T | undefined;
  }

  canGoBack(): boolean {
    return this.stack.length > 1;
  }

  /**
   * Only asks for the navigation: the stack itself changes in `show`, once the router reports the
   * end of it. With a single page there is nothing below, and the answer is false.
   */
  async pop(): Promise<boolean> {
    const below = this.stack.at(-2);
    return !!below && this.root.get(NavController).navigateBack(below.url);
  }

  /**
   * From [/cart, /wallet] back to /cart, `known` is 0, so nothing stays below and the stack
   * becomes [/cart], with its old instance; /wallet is then destroyed. An unknown path gives -1,
   * `before[-1]` is undefined, and a new page is built.
   */
  private show(url: string): void {
    const { direction } = this.root.get(NavController).consumeTransition();
    const [path = ''] = url.split('?');
    const before = this.stack;
    const leaving = before.at(-1);
    const known = before.findIndex((page) => page.path === path);
    const entering = before[known] ?? this.build(path, url);
    if (this.root.get(Router).currentNavigation()?.extras.replaceUrl)
      this.stack = before.slice(0, -1);
    const isRoot = direction === 'root' || (direction === 'back' && known < 0);
    const below = isRoot ? [] : known < 0 ? this.stack : this.stack.slice(0, known);
    this.stack = [...below, entering];
    // Only the query has changed: no hook runs, and the page keeps the query parameters with which
    // it was built.
    if (entering === leaving) return;

    this.onChange();
    for (const part of entering.parts) part.ionViewWillEnter?.();
    for (const part of leaving?.parts ?? []) part.ionViewWillLeave?.();
    // Comes after the leave hooks, which may still need the services of their page.
    for (const page of before) if (!this.stack.includes(page)) page.injector.destroy();
  }

  private build(path: string, url: string): Page {
    const { providers, parts } = PAGES[path] ?? { providers: [], parts: [] };
    const queryParams = this.root.get(Router).parseUrl(url).queryParams;
    // The pieces are made in this injector's context, so that their `inject()` calls find the
    // page's own providers first and the root's after them.
    const injector = createEnvironmentInjector(
      [
        ...providers,
        { provide: ActivatedRoute, useValue: { snapshot: { queryParams } } },
        { provide: IonRouterOutlet, useValue: this },
      ],
      this.root,
    );
    return {
      path,
      url,
      injector,
      parts: parts.map((part) => injector.runInContext(() => new part())),
    };
  }
}
