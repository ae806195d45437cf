/**
 * Formats a moment into the various date and time texts the samples need, reading it in UTC
 * throughout so that the results don't depend on the machine's time zone.
 */
const pad = (value: number) => String(value).padStart(2, '0');

const month = (time: Date, style: 'short' | 'long') =>
  time.toLocaleString('en-US', { month: style, timeZone: 'UTC' });

/** 2026-03-12 */
export const dateText = (time: Date) => time.toISOString().slice(0, 10);

/** 2026-03-12T09:41:07.318204 */
export const creationText = (time: Date) => `${time.toISOString().slice(0, 19)}.318204`;

/** 09:41 PM */
export const clockText = (time: Date) =>
  `${pad(time.getUTCHours() % 12 || 12)}:${pad(time.getUTCMinutes())} ${time.getUTCHours() < 12 ? 'AM' : 'PM'}`;

/** 12 Mar */
export const dayText = (time: Date) => `${pad(time.getUTCDate())} ${month(time, 'short')}`;

/**
 * 21:41 on 12 March gives '09:41 PM, 12 Mar'.
 */
export const updateText = (time: Date) => `${clockText(time)}, ${dayText(time)}`;

/** March 12th 2026 */
export function longDateText(time: Date): string {
  const day = time.getUTCDate();
  // 11, 12 and 13 take 'th' although they end in 1, 2 and 3.
  const isTeen = day > 10 && day < 14;
  // 22 picks 'nd' by its last digit; digits 4 to 9 lie beyond the list and fall back to 'th'.
  const suffix = (!isTeen && ['th', 'st', 'nd', 'rd'][day % 10]) || 'th';
  return `${month(time, 'long')} ${day}${suffix} ${time.getUTCFullYear()}`;
}

/** 21:41:07 March 12th 2026 */
export const resolutionText = (time: Date) =>
  `${time.toISOString().slice(11, 19)} ${longDateText(time)}`;

/**
 * Returns a new date and leaves the given one alone; an hour is 3.6 million milliseconds.
 */
export const hoursAfter = (time: Date, hours: number) => new Date(time.getTime() + hours * 3.6e6);
