/*
 * Opens each prompt in a real component, clicks a button by its name and checks two things: the
 * object name reported to analytics, and how often the page's events were told that a prompt
 * closed. MapEvents is a fake, while the analytics service is real and only spied on.
 */
import { signal } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { beforeEach, expect, test, vi } from 'vitest';
import { RudderService } from '../../../../core/analytics/rudder.service';
import { MapEvents } from '../map-events';
import { LocationPrompts } from './location-prompts';
import type { LocationPrompt } from './prompt-texts';

const promptChanged = vi.fn();
let trackClick: ReturnType<typeof vi.spyOn>;

async function open(prompt: LocationPrompt) {
  const fixture = TestBed.createComponent(LocationPrompts);
  await fixture.whenStable();
  // Set after a first render without a prompt, so the component sees it change from none to open.
  fixture.componentRef.setInput('prompt', prompt);
  await fixture.whenStable();
  // Looks through the whole document, so a button is found wherever it is rendered; an aria-label
  // goes before the text.
  return (name: string) =>
    [...document.querySelectorAll('button')].find(
      (button) => (button.getAttribute('aria-label') || button.textContent?.trim()) === name,
    );
}

beforeEach(() => {
  vi.clearAllMocks();
  TestBed.configureTestingModule({
    providers: [{ provide: MapEvents, useValue: { context: signal({}), promptChanged } }],
  });
  trackClick = vi.spyOn(TestBed.inject(RudderService), 'trackClick');
});

test.each([
  ['deviceLocation', 'Close', 'cross_button', 0],
  ['deviceLocation', 'Enable device location', 'permission_button', 0],
  ['deviceLocation', 'Search location manually', 'search_location_manually', 1],
  ['retry', 'Retry', 'permission_button', 1],
] as const)('%s left by %s reports %s, and %i closing', async (prompt, name, object, closings) => {
  const button = await open(prompt);
  button(name)?.click();
  expect(trackClick.mock.lastCall?.[0]).toMatchObject({ object_name: object });
  // Openings are reported through the same function, so only calls with a falsy first argument
  // count.
  expect(promptChanged.mock.calls.filter(([isOpen]) => !isOpen)).toHaveLength(closings);
  if (prompt === 'retry') expect(button('Close')).toBeUndefined();
});
