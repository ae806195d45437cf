/*
 * Runs the real reducer through a load, an opened question and a second load, feeding each state
 * into the next step.
 */
import { expect, test } from 'vitest';
import { fetchAboutDataRequestSuccessAction, updateAccordionState } from './about.actions';
import { aboutReducer, initialAboutState } from './about.reducer';

test('one question opens, all others close, and the rest of the page isn’t drawn anew', () => {
  const faqs = (...ids: string[]) => ({
    widgetType: 'faqSection',
    widgetData: { title: 'FAQs', items: ids.map((id) => ({ id })) },
  });
  // This item shares the id 'a' with a question, which shows that the widget type decides what is
  // touched, not the id alone.
  const card = { widgetType: 'multipleCard', widgetData: { items: [{ id: 'a' }] } };
  const widgets = [faqs('a', 'b'), card, faqs('c')];
  const loaded = aboutReducer(
    initialAboutState,
    fetchAboutDataRequestSuccessAction({ payload: { widgets } }),
  );
  const state = aboutReducer(loaded, updateAccordionState({ id: 'b' }));
  expect(state.widgets[0]?.widgetData).toEqual({
    title: 'FAQs',
    items: [
      { id: 'a', collapse: true },
      { id: 'b', collapse: false },
    ],
  });
  // toBe compares identity, so even an equal copy of the card would fail here.
  expect(state.widgets[1]).toBe(card);
  expect(state.widgets[2]?.widgetData?.items).toEqual([{ id: 'c', collapse: true }]);

  const payload = { bannerImage: 'new.jpg' };
  // This payload has no widgets key, so the ones already loaded must survive.
  const kept = aboutReducer(state, fetchAboutDataRequestSuccessAction({ payload }));
  expect(kept).toMatchObject({ ...payload, widgets: state.widgets });
});
