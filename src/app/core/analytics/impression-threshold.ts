/** The part of an element's area that has to be in view for it to count as seen. */
export const IMPRESSION_VISIBILITY_THRESHOLD = 0.5;
