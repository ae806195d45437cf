/*
 * Follows two modals with the same id through the registry, to show that the newest is served and
 * that an impression is tracked only for traits with content.
 */
import { signal } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { expect, test, vi } from 'vitest';
import { RudderService } from '../analytics/rudder.service';
import { CentralModalService } from './central-modal.service';

test('opens and closes the newest modal of an id, and removes them all', () => {
  const service = TestBed.inject(CentralModalService);
  const trackImpression = vi.spyOn(TestBed.inject(RudderService), 'trackImpression');
  // Stands in for a modal with a real signal, so that the service's writes to showContent can be
  // read back.
  const modal = () => ({
    id: () => 'prompt',
    showContent: signal(false),
    isOpen: () => false,
    open: vi.fn(),
    close: vi.fn(),
    dismiss: vi.fn(),
  });
  const [covered, newest] = [modal(), modal()];
  service.add(covered);
  service.add(newest);

  service.open('prompt');
  // Empty traits count as none, so this opens the modal without tracking.
  service.open('prompt', {});
  expect(trackImpression).not.toHaveBeenCalled();
  service.open('prompt', { object_name: 'x' });
  expect(trackImpression).toHaveBeenCalledExactlyOnceWith({ object_name: 'x' });
  expect(newest.showContent()).toBe(true);

  service.close('prompt');
  expect(newest.showContent()).toBe(false);
  expect(newest.close).toHaveBeenCalledOnce();

  // Removes both modals of the id, so the next open finds nothing: the calls stay at three opens
  // and one impression.
  service.remove('prompt');
  service.open('prompt', { object_name: 'x' });
  expect(newest.open).toHaveBeenCalledTimes(3);
  expect(covered.open).not.toHaveBeenCalled();
  expect(trackImpression).toHaveBeenCalledOnce();
});
