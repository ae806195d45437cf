/*
 * Drives a VexaInput through a small page that logs its outputs in order. Typing is played by
 * setting the DOM value and sending an input event, and fake timers stand in for the wait, so each
 * test decides when the typing rests. The limit of 6 characters is there for the paste test.
 */
import { Component, signal } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import type { ComponentFixture } from '@angular/core/testing';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { VexaInput } from './vexa-input';

@Component({
  imports: [VexaInput],
  template: `
    <vexa-input
      [maxLength]="6"
      [value]="value()"
      [isFocussed]="isFocussed()"
      (handleInputChange)="tell('change', $event)"
      (handleSubmit)="tell('submit', $event)"
      (handleInputBlur)="tell('blur')"
      (handleKeyDown)="tell('key')"
    />
  `,
})
class Page {
  readonly value = signal<string | number>('');
  readonly isFocussed = signal(false);
  readonly events: string[] = [];
  tell(name: string, text = ''): void {
    // Outputs without text are logged by name alone, hence the trim.
    this.events.push(`${name} ${text}`.trim());
  }
}

let fixture: ComponentFixture<Page>;
let page: Page;
let field: HTMLInputElement;

beforeEach(() => {
  vi.useFakeTimers();
  fixture = TestBed.createComponent(Page);
  page = fixture.componentInstance;
  fixture.detectChanges();
  field = fixture.nativeElement.querySelector('input');
});
afterEach(() => vi.useRealTimers());

function type(text: string): void {
  field.value = text;
  field.dispatchEvent(new Event('input', { bubbles: true }));
}

function setValue(value: string | number): void {
  page.value.set(value);
  fixture.detectChanges();
}

test('tells the text of a burst once the typing rests', () => {
  for (const text of ['m', 'mi', 'mil']) {
    type(text);
    // One millisecond short of the wait, so each key starts it anew and nothing is told.
    vi.advanceTimersByTime(299);
  }
  expect(page.events).toEqual([]);
  vi.advanceTimersByTime(1);
  expect(page.events).toEqual(['change mil']);
});

test('goes back to the last typed text when a paste is too long', () => {
  type('123456');
  // The parent's "99" replaces the text on screen, but not the last accepted one, to which the
  // long paste then falls back.
  setValue('99');
  type('1234567');
  expect(field.value).toBe('123456');
  vi.advanceTimersByTime(300);
  expect(page.events).toEqual(['change 123456']);
});

test('shows what its parent sets, but keeps keys that were pressed meanwhile', () => {
  setValue('home');
  expect(field.value).toBe('home');
  // Zero is falsy and shows as an empty field.
  setValue(0);
  expect(field.value).toBe('');

  type('ab');
  vi.advanceTimersByTime(300);
  type('abc');
  // "ab" is what the field last reported, so it is taken for an echo and "abc" stays. The empty
  // string below differs from it and is shown, though "abc" still waits.
  setValue('ab');
  expect(field.value).toBe('abc');
  setValue('');
  expect(field.value).toBe('');
});

test('Enter submits, leaves the field and then tells what was still waiting', () => {
  // Without the focus, the blur after the submit would send no event.
  field.focus();
  type('milk');
  field.dispatchEvent(new KeyboardEvent('keydown', { key: 'Enter', bubbles: true }));
  expect(page.events).toEqual(['key', 'submit milk', 'blur', 'change milk']);
  // Leaving ended the wait, so its timer brings no second change.
  vi.advanceTimersByTime(1000);
  expect(page.events).toHaveLength(4);
});

test('takes the focus each time it is asked to', () => {
  // The false in between makes the second true a change again; an unchanged signal would not run
  // the effect.
  for (const isFocussed of [true, false, true]) {
    field.blur();
    page.isFocussed.set(isFocussed);
    fixture.detectChanges();
    vi.advanceTimersByTime(0);
    expect(document.activeElement === field).toBe(isFocussed);
  }
});

test('is silent after its end', () => {
  type('milk');
  // The subscription ends behind the debounce, so the waiting text is dropped, not flushed.
  fixture.destroy();
  vi.advanceTimersByTime(1000);
  expect(page.events).toEqual([]);
});
