/*
 * Opens a modal inside a page and checks how it closes, follows a finger, handles the focus and
 * registers with ModalService. The page counts the close events but doesn't take the modal out by
 * itself, so a test can see whether a second one comes. Fake timers cover the 300 ms in which the
 * modal leaves the screen.
 */
import { Component, signal, viewChild } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import type { ComponentFixture } from '@angular/core/testing';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { ModalService } from '../../core/ui/modal.service';
import { VexaModal } from './vexa-modal';

@Component({
  imports: [VexaModal],
  template: `
    <button type="button">Open</button>
    @if (isOpen()) {
      <vexa-modal
        [backdropDismiss]="canDismiss()"
        (handleClose)="closed()"
        (handleBackdropClick)="tapped()"
      >
        <h2>Cancel the order?</h2>
        <div class="list"><p>A row</p></div>
      </vexa-modal>
    }
  `,
})
class Page {
  readonly isOpen = signal(false);
  readonly canDismiss = signal(true);
  readonly modal = viewChild.required(VexaModal);
  readonly closed = vi.fn();
  readonly tapped = vi.fn();
}

let fixture: ComponentFixture<Page>;
let page: Page;
/**
 * Searches the whole document, because the modal moves itself out of the place where it was
 * written, and throws rather than let a test go on without the element.
 */
const find = <T extends HTMLElement>(selector: string) => {
  const element = document.querySelector<T>(selector);
  if (!element) throw new Error(`No ${selector}`);
  return element;
};

function open(canDismiss = true): void {
  fixture = TestBed.createComponent(Page);
  page = fixture.componentInstance;
  // The modal looks for a direct child of such an outlet and appends itself there; the page's root
  // element plays that part.
  const outlet = document.createElement('ion-router-outlet');
  outlet.append(fixture.nativeElement as HTMLElement);
  document.body.append(outlet);
  page.canDismiss.set(canDismiss);
  fixture.detectChanges();
  // The dialog remembers the element that has the focus when it is created, so the button must
  // have it first.
  find('button').focus();
  page.isOpen.set(true);
  fixture.detectChanges();
  vi.advanceTimersByTime(0);
}

function touch(type: string, pageY: number, target = find('h2')): void {
  // A plain event with the one touch field these tests set: the vertical position.
  const event = Object.assign(new Event(type, { bubbles: true }), { changedTouches: [{ pageY }] });
  target.dispatchEvent(event);
}

beforeEach(() => vi.useFakeTimers());
afterEach(() => vi.useRealTimers());

// Each way runs twice, first allowed and then locked. The swipe covers 75 pixels, from 100 to 175,
// which is just enough to close.
test.each([
  ['backdrop', () => find('.backdrop').click()],
  [
    'Escape',
    () => find('h2').dispatchEvent(new KeyboardEvent('keydown', { key: 'Escape', bubbles: true })),
  ],
  ['back button', () => TestBed.inject(ModalService).closeModal()],
  ['swipe', () => [touch('touchstart', 100), touch('touchmove', 160), touch('touchend', 175)]],
])('%s closes it once it has left the screen, unless it is locked', (_way, close) => {
  open();
  close();
  vi.advanceTimersByTime(299);
  expect(page.closed).not.toHaveBeenCalled();
  vi.advanceTimersByTime(1);
  expect(page.closed).toHaveBeenCalledTimes(1);
  // Removes the first modal, so the selectors find the locked one.
  fixture.destroy();

  open(false);
  close();
  vi.advanceTimersByTime(1000);
  expect(page.closed).not.toHaveBeenCalled();
});

test('a short swipe springs back, and one in a scrolled list only scrolls', () => {
  open();
  const sheet = find('vexa-bottom-sheet');
  touch('touchstart', 100);
  // 74 pixels, one less than the swipe that closes: the sheet follows the finger and returns to 0
  // on release.
  touch('touchmove', 174);
  expect(sheet.style.getPropertyValue('--wrapper-position-y')).toBe('74');
  touch('touchend', 174);
  expect(sheet.style.getPropertyValue('--wrapper-position-y')).toBe('0');

  // The list is already scrolled, so a pull downwards belongs to it and the sheet stays put, even
  // over 200 pixels.
  find('.list').scrollTop = 20;
  touch('touchstart', 100, find('.list p'));
  touch('touchmove', 300, find('.list p'));
  expect(sheet.style.getPropertyValue('--wrapper-position-y')).toBe('0');
  touch('touchend', 300, find('.list p'));
  vi.advanceTimersByTime(1000);
  expect(page.closed).not.toHaveBeenCalled();
});

test('tells its parent once, sooner when another modal takes the place', () => {
  open();
  page.modal().closeModal();
  vi.advanceTimersByTime(200);
  // The first call is still waiting, so this one doesn't start the delay again.
  page.modal().closeModal();
  // A delay of 0 does replace the waiting timer: the parent hears at once, not after the remaining
  // 100 ms. The old timer is cleared, so the last check still counts one call.
  page.modal().closeModal(0);
  vi.advanceTimersByTime(0);
  expect(page.closed).toHaveBeenCalledTimes(1);
  vi.advanceTimersByTime(1000);
  expect(page.closed).toHaveBeenCalledTimes(1);
});

test('takes the focus under its title and gives it back', () => {
  open();
  const dialog = find('[role=dialog]');
  // Nothing inside had taken the focus, so the dialog element itself gets it.
  expect(document.activeElement).toBe(dialog);
  expect(find(`#${dialog.getAttribute('aria-labelledby')}`).textContent).toBe('Cancel the order?');

  // Removing the modal leaves the focus nowhere, and so it returns to the button.
  page.isOpen.set(false);
  fixture.detectChanges();
  expect(document.activeElement?.textContent).toBe('Open');
});

test('lets go of the frame while its page is behind another one', () => {
  const modalService = TestBed.inject(ModalService);
  open();
  expect(modalService.isModalOpened()).toBe(true);
  // After the move this is the page element, to which the view events are sent.
  const parent = find('vexa-modal').parentElement;
  parent?.dispatchEvent(new Event('ionViewDidLeave'));
  expect(modalService.isModalOpened()).toBe(false);
  parent?.dispatchEvent(new Event('ionViewWillEnter'));
  vi.advanceTimersByTime(0);
  expect(modalService.isModalOpened()).toBe(true);
  // Leaving the page only takes the modal off the service's list; it stays open and its parent
  // hears nothing.
  expect(page.closed).not.toHaveBeenCalled();

  // Taking it out of the template also ends its registration, without a call to closeModal.
  page.isOpen.set(false);
  fixture.detectChanges();
  expect(modalService.isModalOpened()).toBe(false);
});
