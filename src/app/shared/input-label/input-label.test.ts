/*
 * Checks which of label, placeholder and error an InputLabel shows for a set of inputs, and what
 * it passes on to its parent. Most tests build the component with one helper, wait until it is
 * stable and read the rendered elements. An element that isn't rendered gives undefined, so
 * undefined here means absent, not empty.
 */
import { TestBed } from '@angular/core/testing';
import { expect, test, vi } from 'vitest';
import { InputLabel } from './input-label';

async function create(inputs: Record<string, unknown>) {
  const fixture = TestBed.createComponent(InputLabel);
  // Later keys win, so a test may replace even the label or the placeholder.
  const given = { label: 'Flat', placeholder: 'Flat number', ...inputs };
  for (const [name, value] of Object.entries(given)) fixture.componentRef.setInput(name, value);
  await fixture.whenStable();
  const element: HTMLElement = fixture.nativeElement;
  const find = (selector: string) => element.querySelector<HTMLInputElement>(selector);
  return { fixture, find, textOf: (selector: string) => find(selector)?.textContent?.trim() };
}

// An error lifts the label of an empty field, but not of a disabled one: there only a value does.
test.each([
  { inputs: {}, label: undefined, hint: 'Flat number', error: undefined },
  { inputs: { value: '4B', isRequired: true }, label: 'Flat*', hint: '', error: undefined },
  { inputs: { error: 'Missing' }, label: 'Flat', hint: '', error: 'Missing' },
  {
    inputs: { error: 'Missing', disabled: true },
    label: undefined,
    hint: 'Flat number',
    error: undefined,
  },
  {
    inputs: { error: 'Wrong', disabled: true, value: '4B' },
    label: 'Flat',
    hint: '',
    error: undefined,
  },
])('label, hint and error with $inputs', async ({ inputs, label, hint, error }) => {
  const { find, textOf } = await create(inputs);
  expect(textOf('.label')).toBe(label);
  expect(find('input')?.placeholder).toBe(hint);
  expect(textOf('.error')).toBe(error);
});

test('the label rises while the customer is in the field', async () => {
  const { fixture, find, textOf } = await create({});
  find('input')?.dispatchEvent(new FocusEvent('focus'));
  await fixture.whenStable();
  expect(textOf('.label')).toBe('Flat');
  find('input')?.dispatchEvent(new FocusEvent('blur'));
  await fixture.whenStable();
  // The field was left empty, so neither focus nor text holds the label up.
  expect(textOf('.label')).toBeUndefined();
});

test('a text area counts and tells each change at once', async () => {
  const { fixture, find, textOf } = await create({ showTextarea: true, value: 'Ring twice' });
  // "Ring twice" has 10 characters.
  expect(textOf('.counter')).toBe('10/150');
  const changed = vi.fn();
  fixture.componentInstance.handleInputChange.subscribe(changed);
  const area = find('textarea');
  if (area) area.value = 'Ring';
  area?.dispatchEvent(new Event('input'));
  // No time has passed since the event: a text area doesn't wait for the typing to rest.
  expect(changed).toHaveBeenCalledExactlyOnceWith('Ring');
  expect(fixture.componentInstance.getVexaInputElement()).toBeUndefined();
});

test('a row to choose from says what it is for and what was chosen', async () => {
  const { find } = await create({ isLabelIcon: true, value: '4B' });
  expect(find('button')?.getAttribute('aria-label')).toBe('Flat: 4B');
});
