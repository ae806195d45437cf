/*
 * Checks that values from a record become custom properties, and that an icon name can't break out
 * of its url().
 */
import { expect, test } from 'vitest';
import { IMAGE_CDN_BASE_URL } from '../constants/images';
import { setStyles } from './element-styles';

test('colours an element from the values that are there', () => {
  const element = document.createElement('div');
  setStyles(
    { cta: { color: 'red' }, bgColor: '', iconType: 'svg', iconName: "icons/a'); color: red" },
    [
      { attributeName: 'cta.color', attributeStyleVariableName: '--cta' },
      { attributeName: 'bgColor', attributeStyleVariableName: '--bg' },
      { attributeName: 'tag.color', attributeStyleVariableName: '--tag' },
    ],
    element,
  );
  expect(element.style.getPropertyValue('--cta')).toBe('red');
  // One for the button colour and one for the icon path: the empty background and the missing tag
  // set nothing.
  expect(element.style).toHaveLength(2);
  expect(element.style.getPropertyValue('--vexa-configurable-svg-path')).toBe(
    `url('${IMAGE_CDN_BASE_URL}icons/a%27)%3B%20color%3A%20red.svg')`,
  );
});
