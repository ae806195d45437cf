/*
 * Builds transitions between small fake pages and reads from the first keyframe where the entering
 * page starts. Each page is a div around one tag, since the transition recognises pages by the
 * elements inside them.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { pageTransitionAnimation } from './page-transition';

let reduced = false;
beforeEach(() => {
  reduced = false;
  // The stub reads the variable when it is called, so a test can still change it afterwards.
  vi.stubGlobal('matchMedia', () => ({ matches: reduced }));
});

const page = (tag: string) => {
  const element = document.createElement('div');
  element.append(document.createElement(tag));
  return element;
};

/** Where the entering page comes from. */
const side = (leaving: string, entering: string, direction: string) => {
  const animation = pageTransitionAnimation(document.body, {
    leavingEl: page(leaving),
    enteringEl: page(entering),
    direction,
  });
  // The entering page is the first child animation. An instant transition has no children, which
  // leaves undefined here and ends as "instant" below.
  const from = animation.childAnimations[0]?.getKeyframes()[0]?.['transform'];
  return { 'translateX(100%)': 'right', 'translateX(-100%)': 'left' }[String(from)] ?? 'instant';
};

// Between two tabs their order beats the given direction: from orders to home the page comes from
// the left even on "forward". Product details is no tab, so there the direction decides.
test.each([
  ['orders-layout', 'home-layout', 'forward', 'left'],
  ['home-layout', 'account-layout', 'back', 'right'],
  ['product-details', 'home-layout', 'back', 'left'],
  ['home-layout', 'product-details', 'forward', 'right'],
  ['search-explore', 'search-results', 'forward', 'instant'],
  ['search-results', 'search-explore', 'back', 'left'],
])('from %s to %s (%s) the page comes from the %s', (leaving, entering, direction, expected) => {
  expect(side(leaving, entering, direction)).toBe(expected);
});

test('does not slide for those who asked for less motion', () => {
  reduced = true;
  expect(side('home-layout', 'account-layout', 'forward')).toBe('instant');
});
