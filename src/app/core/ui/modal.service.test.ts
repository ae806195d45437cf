/*
 * Follows modals through opening, displacement and closing, and reads the result from the CSS
 * variables on the root element. The service records a modal in a timer, not in the call that adds
 * it, so the tests choose whether that timer runs before or after the next step.
 */
import { TestBed } from '@angular/core/testing';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { ModalService } from './modal.service';
import type { OpenModal } from './modal.service';

let service: ModalService;

beforeEach(() => {
  vi.useFakeTimers();
  service = TestBed.inject(ModalService);
});
afterEach(() => void vi.useRealTimers());

function modal(options: { stacking?: boolean; closable?: boolean } = {}) {
  return {
    stackingAllowed: () => options.stacking ?? false,
    modalName: () => 'name',
    canModalBeClosed: () => options.closable ?? true,
    closeModal: vi.fn(),
  } satisfies OpenModal;
}

function frame(): string {
  const names = [
    '--iosScrollBehavior',
    '--vexa-floating-cart-z-index',
    '--vexa-bottom-nav-z-index',
  ];
  const { style } = document.documentElement;
  return names.map((name) => style.getPropertyValue(name)).join(' ');
}

function open(...modals: OpenModal[]): void {
  for (const one of modals) service.addModal(one);
  // Runs the pending timer, so the modals count as recorded from here on.
  vi.runAllTimers();
}

test('back closes a modal that may be closed, and the frame returns at once', () => {
  const firm = modal({ closable: false });
  open(firm);
  expect(frame()).toBe('auto 1 1');
  service.closeModal();
  expect(firm.closeModal).not.toHaveBeenCalled();
  expect(service.isModalOpened()).toBe(true);
  // Force skips the question whether the modal may be closed, which stopped the call before.
  service.closeModal(undefined, true);
  expect(firm.closeModal).toHaveBeenCalledOnce();
  expect(service.isModalOpened()).toBe(false);
  expect(frame()).toBe('touch 2 3');
});

test('a displaced modal that ends late leaves the new one recorded', () => {
  const [first, second] = [modal(), modal()];
  open(first);
  open(second);
  // Zero overrides the modal's own closing delay.
  expect(first.closeModal).toHaveBeenCalledWith(0);
  // By now the second modal holds the record and the first has no timer left, so its removal
  // changes nothing.
  service.removeModal(first);
  expect(service.isModalOpened()).toBe(true);
  expect(frame()).toBe('auto 1 1');
});

test('a displaced modal that ends first hands the frame over', () => {
  const [first, second] = [modal(), modal()];
  open(first);
  service.addModal(second);
  // The second modal's timer is still pending: this removal clears the first one's record and
  // frees the frame, and the timer then claims it again for the second.
  service.removeModal(first);
  vi.runAllTimers();
  expect(frame()).toBe('auto 1 1');
});

test('a modal that ends at once is never recorded', () => {
  const brief = modal();
  service.addModal(brief);
  // Removal cancels the pending timer. Adding had already switched scrolling to auto, so with
  // nothing else open or opening it has to go back to touch.
  service.removeModal(brief);
  vi.runAllTimers();
  expect(service.isModalOpened()).toBe(false);
  expect(frame().startsWith('touch')).toBe(true);
});

test('a stacking modal stays open below the next', () => {
  const below = modal({ stacking: true });
  open(below);
  // The new modal takes over the record, though the one below was not asked to close.
  open(modal());
  expect(below.closeModal).not.toHaveBeenCalled();
});
