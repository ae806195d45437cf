/*
 * Turns dates into calendar days, text and labels, and reads text back into dates, working from
 * the device's local year, month and day. Schedule labels and ordinal suffixes start from
 * dateFromText, so text it can't read ends as an empty label or 'th'. Day counts drop the time of
 * day through dayInUtc first.
 */
import { Injectable } from '@angular/core';
import { DATE_LOCALE, DAY_LABELS, ONE_DAY_MS, WEEK_DAYS } from '../constants/dates';

/** Calendar days in the device's time zone. */
@Injectable({ providedIn: 'root' })
export class DateService {
  getTodayDate(): Date {
    return new Date();
  }

  getTomorrowDate(): Date {
    return this.addDays(new Date(), 1);
  }

  /**
   * Drops the time of day, and a day past the month's end rolls over: 31 January plus 1 is 1
   * February.
   */
  addDays(date: Date, days: number): Date {
    return new Date(date.getFullYear(), date.getMonth(), date.getDate() + days);
  }

  newDate(year: number, month: number, day: number): Date {
    return new Date(year, month, day);
  }

  /** Read by hand: the `Date` constructor takes a bare date as midnight in UTC. */
  dateFromText(text: string | null | undefined): Date | undefined {
    // Whatever follows the date is ignored, so '2024-05-03T10:00' gives 3 May at local midnight.
    const [, year, month, day] = /^(\d+)-(\d+)-(\d+)/.exec(text ?? '') ?? [];
    return year ? new Date(Number(year), Number(month) - 1, Number(day)) : undefined;
  }

  /** Knows the pattern letters y, MM, dd and LLLL. */
  textFromDate(date: Date, pattern = 'yyy-MM-dd'): string {
    return pattern.replace(/y+|MM|dd|LLLL/g, (letters) => {
      if (letters === 'LLLL') return date.toLocaleString(DATE_LOCALE, { month: 'long' });
      if (letters === 'MM') return String(date.getMonth() + 1).padStart(2, '0');
      if (letters === 'dd') return String(date.getDate()).padStart(2, '0');
      // Pads but doesn't cut: 'yy' still prints 2024 in full.
      return String(date.getFullYear()).padStart(letters.length, '0');
    });
  }

  getTodayDateText(): string {
    return this.textFromDate(new Date());
  }

  /**
   * Positive when b is the later day; 23:59 to 00:01 the next day counts as 1.
   */
  daysBetweenTwoDates(a: Date, b: Date): number {
    return (this.dayInUtc(b) - this.dayInUtc(a)) / ONE_DAY_MS;
  }

  daysFromToday(date: Date): number {
    return this.daysBetweenTwoDates(new Date(), date);
  }

  minutesBetweenTwoDates(a: Date, b: Date): number {
    const minutes = Math.ceil((b.getTime() - a.getTime()) / 60_000);
    // Part minutes round up, so -0.5 becomes -0, which this turns into plain 0.
    return minutes === 0 ? 0 : minutes;
  }

  minutesToToday(date: Date): number {
    return this.minutesBetweenTwoDates(date, new Date());
  }

  getScheduleDay(text: string): string {
    const date = this.dateFromText(text);
    if (!date) return '';
    const days = this.daysFromToday(date);
    if (days === 0) return DAY_LABELS.TODAY;
    if (days === 1) return DAY_LABELS.TOMORROW;
    // getDay has Sunday as 0; the shift makes Monday 0 and Sunday 6.
    return WEEK_DAYS[(date.getDay() + 6) % 7] ?? '';
  }

  getDateSuffix(dateText: string): string {
    const day = this.dateFromText(dateText)?.getDate() ?? 0;
    // 11, 12 and 13 fall through to 'th'.
    if (day === 1 || day === 21 || day === 31) return 'st';
    if (day === 2 || day === 22) return 'nd';
    if (day === 3 || day === 23) return 'rd';
    return 'th';
  }

  /** Days in UTC all have the same length. */
  private dayInUtc(date: Date): number {
    return Date.UTC(date.getFullYear(), date.getMonth(), date.getDate());
  }
}
