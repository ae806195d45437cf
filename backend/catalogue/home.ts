/*
 * Assembles the home page from per-customer settings, a masthead and the sections of homeWidgets.
 * The settings choose the masthead, may stretch or cut the page to a given number of widgets, and
 * may ask for the gift icon. A visitor without an account gets the defaults. Widgets are numbered
 * last, after the page has its final length, so the ids run from 1 without gaps.
 */
import { hasGift } from '../referral.ts';
import { customerState } from '../state.ts';
import type { Account } from '../world.ts';
import { homeWidgets } from './home-widgets.ts';
import { masthead } from './mastheads.ts';
import type { Catalogue } from './products.ts';
import { Shelf } from './shelf.ts';
import { cataloguePage, widget, type CataloguePage } from './widgets.ts';

export interface Home {
  masthead: 'header' | 'headerV2' | 'miniHeader';
  /** How many widgets; none for the page as the shop has it. */
  widgets?: number;
  /**
   * A request, not the final word: homePage drops the icon for an account that already has a gift.
   */
  showGiftIcon: boolean;
}

const newHome = (): Home => ({ masthead: 'header', showGiftIcon: false });

/**
 * The enum repeats the union in Home, so a new masthead has to be added to both, and to
 * masthead(), which treats a kind it does not test for as header. The upper bound of 500 also
 * limits how far homePage pads a page.
 */
const homeOf = customerState('home', newHome, {
  type: 'object',
  properties: {
    masthead: { enum: ['header', 'headerV2', 'miniHeader'] },
    widgets: { type: 'integer', minimum: 0, maximum: 500 },
    showGiftIcon: { type: 'boolean' },
  },
});

export function homePage(catalogue: Catalogue, account?: Account): CataloguePage {
  const home = account ? homeOf(account) : newHome();
  const shelf = new Shelf(catalogue);
  const kinds = homeWidgets(shelf, account);
  const parts = [masthead(home.masthead, shelf), ...kinds];
  // Zero is a real setting and yields a page with no widgets; || in place of ?? would turn it into
  // the full page.
  const wanted = home.widgets ?? parts.length;
  // Repeats the body, not the masthead, until there are enough parts; the slice below trims the
  // surplus. With 15 kinds, parts starts at 16, and a wish for 40 grows it to 31, then 46, and
  // cuts it to 40. kinds is a separate array from parts, so it does not grow as it is pushed, and
  // it must not be empty or the loop would not end.
  while (parts.length < wanted) parts.push(...kinds);
  return cataloguePage(
    catalogue,
    {
      wallet: { balance: account?.customer.walletBalance ?? 0 },
      referral: { showGiftIcon: home.showGiftIcon && !(account && hasGift(account)) },
    },
    parts.slice(0, wanted).map(([type, data], index) => widget(index + 1, type, data)),
  );
}
