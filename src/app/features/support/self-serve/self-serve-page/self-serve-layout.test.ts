/*
 * Guards one order of events: text still in a focused notes box must be stored before "Proceed" is
 * reported. The real layout is drawn with stubbed analytics and validation.
 */
import { TestBed } from '@angular/core/testing';
import { expect, test, vi } from 'vitest';
import { RudderService } from '../../../../core/analytics/rudder.service';
import { SupportPageService } from '../../support-page.service';
import { SelfServeLayout } from './self-serve-layout';

test('"Proceed" reports the note that was just typed', () => {
  const trackClick = vi.fn<(event: { attribute1?: string }) => void>();
  // Not in the test's browser.
  Element.prototype.scrollIntoView = vi.fn();
  // False lets the tap get past validation to the report.
  const service = { validateOrders: () => false };
  TestBed.overrideProvider(RudderService, { useValue: { trackClick, trackImpression: vi.fn() } });
  TestBed.overrideProvider(SupportPageService, { useValue: service });
  const fixture = TestBed.createComponent(SelfServeLayout);
  const page = fixture.nativeElement as HTMLElement;
  // Only an element that is in the document can take focus, and the layout finds the box through
  // activeElement.
  document.body.append(page);
  fixture.componentRef.setInput('notesComputedData', { childName: 'Tell us more' });
  fixture.componentRef.setInput('selectedServiceIssues', [{ id: 1, name: 'Late' }]);
  fixture.detectChanges();
  page.querySelector<HTMLElement>('vexa-notes button')?.click();
  fixture.detectChanges();

  const box = page.querySelector('textarea')!;
  box.focus();
  // Set without an input event, so the note can reach the report only through the blur that
  // "Proceed" causes.
  box.value = 'An hour late';
  page.querySelector<HTMLElement>('vexa-page-footer button')?.click();
  const events = trackClick.mock.calls.map(([{ attribute1 }]) => attribute1);
  expect(events).toContainEqual(expect.stringContaining('"add_note_detail":"An hour late"'));
  page.remove();
});
