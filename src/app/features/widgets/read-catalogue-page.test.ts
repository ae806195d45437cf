/*
 * Feeds the reader one answer with many kinds of damage and compares the whole result, then tries
 * answers that cannot be read as a page at all.
 */
import { expect, test } from 'vitest';
import { readCataloguePage } from './read-catalogue-page';

test('what is spoilt in an answer is left out, the rest stands', () => {
  // The boolean has to survive: known text fields must be strings, other fields may have any type
  // but null.
  const tile = { itemId: 1, itemType: 'imageTile', itemData: { url: 'a.jpg', autoplay: true } };
  // Sits inside another widget to show that the checks reach down: its null entry goes, its tile
  // stays.
  const nested = { widgetId: 3, widgetType: 'grid', widgetData: { items: [tile, null] } };
  const answer = {
    pageData: null,
    skuData: { 5: {} },
    widgets: [
      null,
      'words',
      { widgetId: 1 },
      { widgetId: 2, widgetType: 'miniHeader', widgetData: null },
      { widgetId: 4, widgetType: 'widgetOfWidgets', widgetData: { widgets: [nested, 7] } },
      {
        widgetId: 5,
        widgetType: 'stories',
        widgetData: {
          title: 42,
          subtitle: 'Fresh',
          target: null,
          items: [tile, 7, { itemId: 2 }, { itemId: 3, itemData: { url: null } }],
        },
      },
    ],
  };
  expect(readCataloguePage(answer)).toEqual({
    skuData: { 5: {} },
    widgets: [
      { widgetId: 2, widgetType: 'miniHeader', widgetData: {} },
      {
        widgetId: 4,
        widgetType: 'widgetOfWidgets',
        widgetData: { widgets: [{ ...nested, widgetData: { items: [tile] } }] },
      },
      {
        widgetId: 5,
        widgetType: 'stories',
        widgetData: {
          subtitle: 'Fresh',
          items: [tile, { itemId: 2, itemData: {} }, { itemId: 3, itemData: {} }],
        },
      },
    ],
  });
  // A widgets field that is no list counts as an empty one.
  expect(readCataloguePage({ widgets: {} })).toEqual({ widgets: [] });
});

// An array row is spread into arguments, so the last one needs double brackets to hand over an
// empty array.
test.each([null, 'words', [[]]])('%j is no page', (answer) => {
  expect(() => readCataloguePage(answer)).toThrow();
});
