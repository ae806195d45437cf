/*
 * Drives the reducer with plain sequences of actions, without a store or effects, and checks the
 * loading flag, the reuse of unchanged widgets and the gift flag.
 */
import { expect, test } from 'vitest';
import { noopAction as walletNoop } from '../../wallet/store/wallet.actions';
import type { HomeState } from '../home.records';
import type { Widget } from '../../widgets/widget.records';
import {
  fetchHomeRequestAction,
  fetchHomeRequestActionFailure,
  fetchHomeRequestActionSuccess,
  toggleGiftIcon,
} from './home.actions';
import { homeReducer, initialHomeState } from './home.reducer';
import { selectShowGiftIcon } from './home.selectors';

const widget: Widget = { widgetId: 1, widgetType: 'grid', rank: 1, widgetData: {} };
/**
 * Folds the actions over the initial state in the order given.
 */
const after = (...actions: Parameters<typeof homeReducer>[1][]): HomeState =>
  actions.reduce(homeReducer, initialHomeState);

test('the skeleton stands only while there is nothing to show and something under way', () => {
  const first = after(fetchHomeRequestAction());
  expect(first.loader).toBe(true);
  // The wallet's no-op must not pass for a failed home request, or the skeleton would end too
  // early.
  expect(homeReducer(first, walletNoop()).loader).toBe(true);
  expect(homeReducer(first, fetchHomeRequestActionFailure()).loader).toBe(false);

  const shown = homeReducer(first, fetchHomeRequestActionSuccess({ data: { widgets: [widget] } }));
  const refetching = homeReducer(shown, fetchHomeRequestAction());
  // Widgets already held keep the loader down during a refetch.
  expect(refetching).toMatchObject({ loader: false, widgets: [widget] });
});

test('a new answer replaces only the widgets that changed', () => {
  const fetched = (...widgets: Widget[]) => fetchHomeRequestActionSuccess({ data: { widgets } });
  const news = { ...widget, widgetId: 2, widgetData: { title: 'News' } };
  // Widget 1 comes back as an equal copy, while widget 2 gains a title between the two answers.
  const { widgets } = after(
    fetched(widget, { ...news, widgetData: {} }),
    fetched({ ...widget }, news),
  );
  expect(widgets).toEqual([widget, news]);
  // Tests identity: the held record must survive, not its copy.
  expect(widgets?.[0]).toBe(widget);
});

test('the gift can be put away before and after a first page', () => {
  const home = after(
    fetchHomeRequestActionSuccess({
      data: { pageData: { wallet: { balance: 5 }, referral: { showGiftIcon: true } } },
    }),
    toggleGiftIcon({ data: false }),
  );
  expect(home.pageData).toEqual({ wallet: { balance: 5 }, referral: { showGiftIcon: false } });
  // No page was fetched here, so the toggle has to create the referral itself.
  expect(selectShowGiftIcon({ home: after(toggleGiftIcon({ data: true })) })).toBe(true);
});
