/*
 * Gives injecting code one place for shared helpers. Its fields hand on plain functions from
 * neighbouring modules unchanged, while its methods do small conversions or need the page, which
 * they reach through the injected document and WindowRef. It keeps no changing state of its own.
 * Script loading is left to loadScript, and the caller's callback runs only after that reports
 * success.
 */
import { DOCUMENT, Injectable, inject } from '@angular/core';
import { ONE_DAY_MS } from '../constants/dates';
import { checkPageUrl } from '../navigation/page-url';
import { loadScript } from '../ui/dynamic-script';
import { getSizeFromStyle, setStyles } from '../ui/element-styles';
import { WindowRef } from '../ui/window-ref';
import { compareObjects, isEmpty, isLengthyArray, readPath } from './records';
import { round, roundNumber } from './rounding';
import * as validation from './validation';

export interface InputChange {
  currentValue: unknown;
  previousValue: unknown;
}

@Injectable({ providedIn: 'root' })
export class UtilService {
  private readonly document = inject(DOCUMENT);
  private readonly windowRef = inject(WindowRef);

  readonly isEmpty = isEmpty;
  readonly isLengthyArray = isLengthyArray;
  readonly compareObjects = compareObjects;
  readonly round = round;
  readonly roundNumber = roundNumber;
  readonly isValidEmail = validation.isValidEmail;
  readonly isValidName = validation.isValidName;
  readonly getValidateEmailError = validation.getValidateEmailError;
  readonly getValidateFirstNameError = validation.getValidateFirstNameError;
  readonly getValidateLastNameError = validation.getValidateLastNameError;
  readonly checkPageUrl = checkPageUrl;
  readonly setStyles = setStyles;
  readonly getSizeFromStyle = getSizeFromStyle;

  /**
   * A missing path gives the fallback before readPath can see it; an empty string still reaches
   * readPath and throws.
   */
  getNestedValue(record: unknown, path: string | null | undefined, fallback?: unknown): unknown {
    if (path === null || path === undefined) return fallback;
    const value = readPath(record, path, 'Impossible to get null property');
    return value === undefined ? fallback : value;
  }

  /**
   * Compares by content, so a new array with equal items is no change; a missing change record
   * gives false.
   */
  canHandleChanges(change: InputChange | null | undefined): boolean {
    return !!change && !compareObjects(change.currentValue, change.previousValue);
  }

  /**
   * Changes the record it is given and returns that same object; 0, false and empty text stay.
   */
  removeNullAtributes<T extends object>(record: T): T {
    for (const name of Object.keys(record) as (keyof T)[]) {
      if (record[name] === null || record[name] === undefined) delete record[name];
    }
    return record;
  }

  /**
   * Size must be above zero, or start would never reach the end of a list with items. The last
   * chunk may be shorter: [1, 2, 3] by 2 gives [1, 2] and [3].
   */
  chunkArray<T>(list: readonly T[], size: number): T[][] {
    const chunks: T[][] = [];
    for (let start = 0; start < list.length; start += size) {
      chunks.push(list.slice(start, start + size));
    }
    return chunks;
  }

  getQueryParams(record: Record<string, string | number | boolean>): string {
    return Object.entries(record)
      .map((pair) => pair.map(encodeURIComponent).join('='))
      .join('&');
  }

  /**
   * The two clocks count from different origins, so use the result for differences and not as a
   * date.
   */
  perfNow(): number {
    return this.windowRef.nativeWindow.performance?.now() ?? Date.now();
  }

  /**
   * Counts full 24-hour spans from b to a and rounds down: 36 hours give 1, minus 12 hours give
   * -1. DateService counts calendar days instead.
   */
  getDiffBetweenDate(a: Date, b: Date): number {
    return Math.floor((a.getTime() - b.getTime()) / ONE_DAY_MS);
  }

  getDateFromTimestamp(text: unknown): string | null {
    // Cuts at the first space, T, comma or colon; the s flag lets the cut run across line breaks.
    return typeof text === 'string' ? text.replace(/[ T,:].*/s, '') : null;
  }

  isCurrentHoursLessThanDefined(hour: number): boolean {
    return new Date().getHours() < hour;
  }

  /**
   * With an idle callback the timeout is the longest wait; with the timer it is the delay itself.
   * The returned handle belongs to whichever was used, so cancelling needs the matching function.
   */
  executeWhenIdle(callback: () => void, timeout = 0): number {
    const { nativeWindow } = this.windowRef;
    // Safari has no idle callback.
    return 'requestIdleCallback' in nativeWindow
      ? nativeWindow.requestIdleCallback(() => callback(), { timeout })
      : (nativeWindow as Window).setTimeout(callback, timeout);
  }

  toTitleCase(text: string): string {
    return text
      .toLowerCase()
      .split(' ')
      .map((word) => word.charAt(0).toUpperCase() + word.slice(1))
      .join(' ');
  }

  camelToSnakeCase(text: string): string {
    return text.replace(/[A-Z]/g, (letter) => `_${letter.toLowerCase()}`);
  }

  /** `crypto.randomUUID` is missing where the app is served without TLS. */
  uuid(): string {
    const bytes = this.windowRef.nativeWindow.crypto.getRandomValues(new Uint8Array(16));
    const marked = Array.from(bytes, (byte, index) => {
      // A version 4 UUID has 4 in the high half of byte 6: 0xff becomes 0x4f.
      if (index === 6) return (byte & 0x0f) | 0x40;
      // The top two bits of byte 8 must be 10, so 0xff becomes 0xbf and the digit is 8, 9, a or b.
      if (index === 8) return (byte & 0x3f) | 0x80;
      return byte;
    });
    const hex = marked.map((byte) => byte.toString(16).padStart(2, '0')).join('');
    return hex.replace(/^(.{8})(.{4})(.{4})(.{4})(.{12})$/, '$1-$2-$3-$4-$5');
  }

  /**
   * Calls `onLoad` once the script has run and `isReady` finds what it was loaded for.
   * The promise says how it ended: false when the script was blocked or `isReady` says no.
   */
  async loadDynamicScripts(
    id: string,
    src = '',
    onLoad?: () => void,
    code = '',
    isReady?: () => boolean,
  ): Promise<boolean> {
    const ready = await loadScript(this.document, { id, src, code, isReady });
    if (ready) onLoad?.();
    return ready;
  }

  /**
   * Takes away the element but not what the script has already done; a later load with this id
   * starts anew.
   */
  removeDynamicScript(id: string): void {
    this.document.getElementById(id)?.remove();
  }

  scrollToElementId(id: string, smooth = true, block: ScrollLogicalPosition = 'center'): void {
    if (!id) return;
    this.document
      .getElementById(id)
      ?.scrollIntoView({ behavior: smooth ? 'smooth' : 'auto', block });
  }
}
