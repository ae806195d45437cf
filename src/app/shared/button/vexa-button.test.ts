/*
 * Covers two rules of the button: when a tap is emitted and when it is reported, and which content
 * is shown.
 */
import { Component } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { expect, test, vi } from 'vitest';
import { AnalyticsService } from '../../core/analytics/analytics.service';
import { VexaButton } from './vexa-button';

// Emitting and reporting are separate: a loading button holds back its event but still reports the
// tap, while a disabled one does neither.
test.each([
  { state: {}, emits: 1, reports: 1 },
  { state: { loading: true }, emits: 0, reports: 1 },
  { state: { disabled: true }, emits: 0, reports: 0 },
  { state: { saObjectName: '' }, emits: 1, reports: 0 },
])('a tap on a button with $state', async ({ state, emits, reports }) => {
  const trackClick = vi.spyOn(TestBed.inject(AnalyticsService), 'trackClick');
  const fixture = TestBed.createComponent(VexaButton);
  // `state` is spread last so that a case can replace the default `saObjectName`.
  const inputs = { text: 'Pay', saObjectName: 'pay', ...state };
  for (const [name, value] of Object.entries(inputs)) fixture.componentRef.setInput(name, value);
  const tapped = vi.fn();
  fixture.componentInstance.handleClick.subscribe(tapped);
  await fixture.whenStable();
  fixture.nativeElement.querySelector('button').click();
  expect(tapped).toHaveBeenCalledTimes(emits);
  expect(trackClick).toHaveBeenCalledTimes(reports);
});

test('shows its content only without a text or an icon', async () => {
  // Projected content needs a surrounding template, hence the host component.
  @Component({
    imports: [VexaButton],
    template: `<vexa-button>Own</vexa-button><vexa-button text="Pay">Own</vexa-button>`,
  })
  class Host {}
  const fixture = TestBed.createComponent(Host);
  await fixture.whenStable();
  const texts = [...fixture.nativeElement.children].map((button) => button.textContent.trim());
  // The second button has both a text and content, and the text wins.
  expect(texts).toEqual(['Own', 'Pay']);
});
