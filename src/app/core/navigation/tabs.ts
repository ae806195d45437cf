import type { BottomNavItem } from '../config/config.records';
import { ROUTES } from './routes';

interface Tab extends BottomNavItem {
  path: string;
  /** The element that its page holds. */
  page: string;
}

/** The pages with the bottom bar, in its order. The server may send other items for them. */
export const TABS: readonly Tab[] = [
  {
    title: 'Home',
    icon: 'BOTTOM_NAV_HOME',
    filledIcon: 'BOTTOM_NAV_HOME_FILLED',
    target: { type: 'home' },
    path: ROUTES.HOME.PATH,
    page: 'home-layout',
  },
  {
    title: 'Categories',
    icon: 'BOTTOM_NAV_CATEGORY',
    filledIcon: 'BOTTOM_NAV_CATEGORY_FILLED',
    target: { type: 'category-list' },
    path: ROUTES.CATEGORY_LIST.PATH,
    page: 'category-list',
  },
  {
    title: 'Orders',
    icon: 'BOTTOM_NAV_ORDER',
    filledIcon: 'BOTTOM_NAV_ORDER_FILLED',
    target: { type: 'orders' },
    path: ROUTES.ORDERS.PATH,
    page: 'orders-layout',
  },
  {
    title: 'Profile',
    icon: 'PROFILE',
    filledIcon: 'PROFILE_FILLED',
    target: { type: 'profile' },
    path: ROUTES.ACCOUNT.PATH,
    page: 'account-layout',
  },
];
