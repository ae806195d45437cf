/**
 * Turns the path of a picture into the things to draw for it and, for some, a title. noticeFor
 * tries the patterns from top to bottom and stops at the first match, so the order of the table
 * decides between paths that fit several rows. A path that fits none gives undefined, and the
 * caller has to choose a picture itself.
 */
export interface Notice {
  /** Each a drawing and its colour; the first stands in front. */
  things: readonly string[];
  title?: string;
}

/**
 * "cart-info" fits both the cart row and the info row and gets the basket, because that row stands
 * higher. Put a narrow pattern above a broader one.
 */
const notices: readonly (readonly [words: RegExp, things: string, title?: string])[] = [
  [/first.?one/, 'wave f0c19a, heart e58f7b', 'We would be sorry to see you go'],
  [/second.?one/, 'basket dba36c, greens 6fa35a', 'Fresh food at your door by 7 AM'],
  [/third.?one/, 'gift 8f86cf, coupon e59a72', 'We have a present for you'],
  [/fourth.?one/, 'coupon e59a72, bag dcb083', 'Take 50 rupees off with FRESH50'],
  [/close.?account/, 'door 7fa9a5, heart e58f7b'],
  [/envelope|claim|invite/, 'envelope 8f86cf, gift e59a72'],
  [/gift|refer|reward/, 'gift 8f86cf'],
  [/offer|coupon|deal/, 'basket dba36c, coupon e59a72', 'Good food for less'],
  [/search|no.?result/, 'lens 7fb0a0, apple d5695c'],
  [/no.?issue|thank|success/, 'tick 7fb88f'],
  [/transaction/, 'coupon 8fb39f, bag dcb083'],
  [/cart|basket/, 'basket dba36c'],
  [/time|clock/, 'clock 7fb0a0, bag dcb083'],
  [/door|instruction/, 'door 7fa9a5'],
  [/order|package/, 'bag dcb083, parcel d9a877'],
  [/society|apartment/, 'tower 8fb3c4'],
  [/individual|house/, 'house d98a6c'],
  [/location|address/, 'pin 5f9f86, house d98a6c'],
  [/update/, 'phone 6fa98f'],
  [/camera/, 'camera 6fa98f'],
  [/gallery|upload/, 'photo 6fa98f'],
  [/info/, 'info 6fa98f'],
  [/logo/, 'greens 498969'],
  [/category/, 'basket dba36c, carrot ee9148'],
];

/** What to draw for a picture that the app itself names: the first words found in its path count. */
export function noticeFor(path: string): Notice | undefined {
  // Folders count too, as the whole path is tested.
  const found = notices.find(([words]) => words.test(path.toLowerCase()));
  return found && { things: found[1].split(', '), title: found[2] };
}
