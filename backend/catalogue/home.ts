import type { Account, Home } from '../world.ts';
import { categoryRow, homeWidgets } from './home-widgets.ts';
import { masthead } from './mastheads.ts';
import type { Catalogue } from './products.ts';
import { Shelf } from './shelf.ts';
import { cataloguePage, widget, type CataloguePage } from './widgets.ts';

export function homePage(catalogue: Catalogue, home: Home, account?: Account): CataloguePage {
  const shelf = new Shelf(catalogue);
  const parts = [masthead(home.masthead, shelf), ...homeWidgets(shelf)];
  const wanted = home.widgets ?? parts.length;
  for (let round = 0; parts.length < wanted; round++) parts.push(categoryRow(shelf, round));
  return cataloguePage(
    catalogue,
    {
      wallet: { balance: account?.customer.walletBalance ?? 0 },
      referral: { showGiftIcon: home.showGiftIcon },
    },
    parts.slice(0, wanted).map(([type, data], index) => widget(index + 1, type, data)),
  );
}
