import type { Account, Home } from '../world.ts';
import { homeWidgets } from './home-widgets.ts';
import { masthead } from './mastheads.ts';
import type { Catalogue } from './products.ts';
import { Shelf } from './shelf.ts';
import { cataloguePage, widget, type CataloguePage } from './widgets.ts';

export function homePage(catalogue: Catalogue, home: Home, account?: Account): CataloguePage {
  const shelf = new Shelf(catalogue);
  const kinds = homeWidgets(shelf);
  const parts = [masthead(home.masthead, shelf), ...kinds];
  const wanted = home.widgets ?? parts.length;
  while (parts.length < wanted) parts.push(...kinds);
  return cataloguePage(
    catalogue,
    {
      wallet: { balance: account?.customer.walletBalance ?? 0 },
      referral: { showGiftIcon: home.showGiftIcon },
    },
    parts.slice(0, wanted).map(([type, data], index) => widget(index + 1, type, data)),
  );
}
