/*
 * Copies values from a configuration record into an element's style and reads sizes back from
 * computed styles. Paths go through readPath, so a missing branch is skipped while a malformed
 * path throws.
 */
import { IMAGE_CDN_BASE_URL } from '../constants/images';
import { isEmpty, readPath } from '../text/records';

export interface StyleAttribute {
  /** Dot path of the value in the server's record. */
  attributeName: string;
  attributeStyleVariableName: string;
}

export function setStyles(
  config: unknown,
  attributes: readonly StyleAttribute[],
  element: HTMLElement,
): void {
  const read = (path: string) => readPath(config, path, 'Impossible to get null property');
  for (const { attributeName, attributeStyleVariableName } of attributes) {
    const value = read(attributeName);
    // isEmpty also skips 0 and false, and a property set earlier keeps its value.
    if (!isEmpty(value)) element.style.setProperty(attributeStyleVariableName, String(value));
  }
  const iconName = read('iconName');
  if (read('iconType') === 'svg' && !isEmpty(iconName)) {
    element.style.setProperty(
      '--vexa-configurable-svg-path',
      `url('${IMAGE_CDN_BASE_URL}${encodePath(String(iconName))}.svg')`,
    );
  }
}

/** `encodeURIComponent` leaves the quote that would end the address. */
function encodePath(path: string): string {
  // Encodes each part by itself to keep the slashes: "a b/c'd" becomes 'a%20b/c%27d'.
  return path
    .split('/')
    .map((part) => encodeURIComponent(part).replaceAll("'", '%27'))
    .join('/');
}

/**
 * Keeps digits and dots only, so '12.5px' gives 12.5, a minus sign is lost, and an unset property
 * gives 0.
 */
export function getSizeFromStyle(element: Element, property: string): number {
  const value = getComputedStyle(element).getPropertyValue(property);
  return Number(value.replace(/[^\d.]/g, ''));
}
