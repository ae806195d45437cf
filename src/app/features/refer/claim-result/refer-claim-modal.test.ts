/*
 * Follows the claim result through time: a success leads on after its reading time, and a closed
 * one does nothing more. Fake timers stand in for the real wait, and the router is a stub that
 * only records where it is sent.
 */
import { TestBed } from '@angular/core/testing';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { fakeIntersections } from '../../../../testing/intersections';
import { RouterService } from '../../../core/navigation/router.service';
import { CentralModalService } from '../../../core/ui/central-modal.service';
import { ReferClaimModal } from './refer-claim-modal';

const navigateToTarget = vi.fn();
const target = { type: 'home' };
const granted = { isClaimSuccess: true, heading: 'Yours!', ctaInfo: { target } };
/**
 * A target but no `isClaimSuccess`: it must stay open until the customer acts.
 */
const refused = { heading: 'Too late', ctaInfo: { target: { type: 'offers' } } };

beforeEach(() => {
  fakeIntersections();
  // Set before the component exists, so that its timeout is a fake one from the start.
  vi.useFakeTimers();
  navigateToTarget.mockReset();
  TestBed.configureTestingModule({
    providers: [
      {
        provide: RouterService,
        useValue: { navigateToTarget, getCurrentUrl: () => '/refer/referee-claim' },
      },
    ],
  });
});
afterEach(() => vi.useRealTimers());

async function place() {
  const fixture = TestBed.createComponent(ReferClaimModal);
  fixture.componentRef.setInput('modalId', 'result');
  const say = async (message: object | null) => {
    fixture.componentRef.setInput('message', message);
    await wait(0);
  };
  const wait = async (ms: number) => {
    // The first tick runs the effects that set the timer, and the last one draws what the passing
    // time has changed.
    TestBed.tick();
    await vi.advanceTimersByTimeAsync(ms);
    TestBed.tick();
  };
  const isShown = (text: string) => document.body.textContent?.includes(text) ?? false;
  fixture.autoDetectChanges();
  return { say, wait, isShown, close: () => TestBed.inject(CentralModalService).close('result') };
}

test('good news lead on by themselves', async () => {
  const { say, wait, isShown } = await place();
  await say(granted);
  expect(isShown('Yours!')).toBe(true);
  // The message leads on after 5000 ms: at 4900 nothing has happened, and 200 more take it past
  // that.
  await wait(4900);
  expect(navigateToTarget).not.toHaveBeenCalled();
  await wait(200);
  expect(navigateToTarget).toHaveBeenCalledExactlyOnceWith(target);
  expect(isShown('Yours!')).toBe(false);
});

test('once closed they lead nowhere, nor close what comes after them', async () => {
  const { say, wait, isShown, close } = await place();
  await say(granted);
  // Closed at 3500 and refused at 4500, then watched until 10500. A timer left over from the first
  // message would go off at 5000, navigate and close the refusal.
  await wait(3500);
  close();
  await say(null);
  await wait(1000);
  await say(refused);
  await wait(6000);
  expect(isShown('Too late')).toBe(true);
  expect(navigateToTarget).not.toHaveBeenCalled();
});
