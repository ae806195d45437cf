/*
 * Walks the complaint loader through its steps on a fake clock and reads the bar's inline width
 * after each: 25%, then 60%, then 95% one second later.
 */
import { TestBed } from '@angular/core/testing';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { VexaSelfServeComplaintLoader } from './vexa-self-serve-complaint-loader';

beforeEach(() => vi.useFakeTimers());
afterEach(() => vi.useRealTimers());

test('the bar moves on from the complaint to the refund', async () => {
  const fixture = TestBed.createComponent(VexaSelfServeComplaintLoader);
  const started = vi.fn();
  fixture.componentInstance.toggleFetchingRefundDetails.subscribe(started);
  const element = fixture.nativeElement as HTMLElement;
  // Inputs take effect, and the loader's effect runs, during change detection; hence it comes
  // before each reading.
  const width = () => {
    fixture.detectChanges();
    return element.querySelector<HTMLElement>('vexa-progress-bar span')?.style.width;
  };

  // Without this the bar isn't rendered and width() gives undefined.
  fixture.componentRef.setInput('isRefundApplicable', true);
  fixture.componentRef.setInput('loaderType', 'complaint-process');
  expect(width()).toBe('25%');
  fixture.componentRef.setInput('loaderType', 'refund-process');
  expect(width()).toBe('60%');
  await vi.advanceTimersByTimeAsync(1000);
  expect(width()).toBe('95%');
  expect(started).toHaveBeenCalledTimes(1);
  // The empty type must leave both the width and the refund text standing.
  fixture.componentRef.setInput('loaderType', '');
  expect(width()).toBe('95%');
  expect(element.textContent).toContain('Processing your refund');
});
