/*
 * Opens the modal by id from a small page and tries the ways out: back button, navigation, cross
 * settings, Escape, a tap outside and the service itself. The page answers a closing by closing
 * again, so the call counts also show that one closing is told once. Queries go through the
 * document, because the modal moves its element out of the fixture when it starts.
 */
import { Component, signal } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { expect, test, vi } from 'vitest';
import { GlobalEventsService } from '../../core/navigation/global-events.service';
import { CentralModalService } from '../../core/ui/central-modal.service';
import { CentralModal } from './central-modal';

const ID = 'question';

@Component({
  imports: [CentralModal],
  template: `
    <central-modal
      id="question"
      [shouldDisableClosing]="isLocked()"
      [blockBackdropClose]="isBlocked()"
      [showCrossBtn]="hasCross()"
      (handleClose)="closed()"
    >
      <h2>Sure?</h2>
    </central-modal>
  `,
})
class Page {
  private readonly centralModalService = TestBed.inject(CentralModalService);
  readonly isLocked = signal(false);
  readonly isBlocked = signal(false);
  readonly hasCross = signal(false);
  /** As parents do: an answer to the closing that closes again. */
  readonly closed = vi.fn(() => this.centralModalService.close(ID));
}

async function open(state: Partial<Record<'isLocked' | 'isBlocked' | 'hasCross', boolean>> = {}) {
  const fixture = TestBed.createComponent(Page);
  const page = fixture.componentInstance;
  // Set before the modal opens, since its open method decides then and there whether to listen for
  // the back button and navigation.
  page.isLocked.set(!!state.isLocked);
  page.isBlocked.set(!!state.isBlocked);
  page.hasCross.set(!!state.hasCross);
  await fixture.whenStable();
  // The heading is projected into a block that exists only while the modal is open, so its
  // presence stands for the open state from here on.
  expect(document.querySelector('h2')).toBeNull();
  TestBed.inject(CentralModalService).open(ID);
  await fixture.whenStable();
  const click = (selector: string) => document.querySelector<HTMLElement>(selector)?.click();
  const isOpen = async () => {
    await fixture.whenStable();
    return !!document.querySelector('h2');
  };
  return { fixture, page, click, isOpen };
}

/**
 * Sent from the heading, so it has to bubble to reach the listener on the modal's host element.
 */
const escape = () =>
  document
    .querySelector('h2')
    ?.dispatchEvent(new KeyboardEvent('keydown', { key: 'Escape', bubbles: true }));

/** Whether an open dialog took the phone's back button from the page. */
function pressBack(): boolean {
  // Dispatching is synchronous, so the list is filled by the time the handlers run. A closed or
  // locked modal has no subscription, which leaves the list empty and the result false.
  const handlers: (() => void)[] = [];
  const register = (priority: number, handler: () => void) => {
    if (priority > 2000) handlers.push(handler);
  };
  document.dispatchEvent(new CustomEvent('ionBackButton', { detail: { register } }));
  handlers.forEach((handler) => handler());
  return handlers.length > 0;
}
/**
 * The modal's subscription ignores the path; that a value arrives is enough.
 */
const navigate = () => TestBed.inject(GlobalEventsService).routeUrl$.next('/orders');

test('the back button and a change of page close it, once, unless it is locked', async () => {
  const { fixture, page, isOpen } = await open();
  expect(pressBack()).toBe(true);
  expect(await isOpen()).toBe(false);
  expect(pressBack()).toBe(false);

  TestBed.inject(CentralModalService).open(ID);
  expect(await isOpen()).toBe(true);
  navigate();
  expect(await isOpen()).toBe(false);
  // One call for the back button and one for the navigation. The page's own second close adds
  // none, because the modal is already marked closed when it emits.
  expect(page.closed).toHaveBeenCalledTimes(2);
  // The next page has a modal with the same id, so this one goes first.
  fixture.destroy();

  const locked = await open({ isLocked: true });
  expect(pressBack()).toBe(false);
  navigate();
  expect(await locked.isOpen()).toBe(true);
});

test('lies in the body, and leaves nothing there', async () => {
  const { fixture } = await open();
  expect(document.querySelector('central-modal')?.parentElement).toBe(document.body);
  fixture.destroy();
  expect(document.querySelector('central-modal')).toBeNull();
});

test('a tap on it stays, one outside closes it and is told once', async () => {
  const { page, click, isOpen } = await open();
  // The heading's parent is the modal's body, whereas the layer's parent is the host element, and
  // that is what counts as outside.
  click('h2');
  expect(await isOpen()).toBe(true);
  click('.layer');
  expect(await isOpen()).toBe(false);
  expect(page.closed).toHaveBeenCalledTimes(1);
});

test('with only its cross to close it, Escape does the same', async () => {
  // Blocking the backdrop alone would rule out Escape too; the cross is what lets the modal be
  // dismissed again.
  const { page, click, isOpen } = await open({ isBlocked: true, hasCross: true });
  click('.layer');
  expect(await isOpen()).toBe(true);
  expect(page.closed).not.toHaveBeenCalled();
  escape();
  expect(await isOpen()).toBe(false);
});

test('locked, it tells of a tap outside and stays', async () => {
  const { page, click, isOpen } = await open({ isLocked: true });
  // The page gives no answer here, so staying open is down to the modal alone.
  page.closed.mockImplementation(() => undefined);
  click('.layer');
  escape();
  // The single call comes from the tap. Escape goes through dismiss, which a locked modal refuses
  // without emitting.
  expect(page.closed).toHaveBeenCalledTimes(1);
  expect(await isOpen()).toBe(true);
});

test('one that goes leaves the next page’s of the same id, which is the one that opens', async () => {
  const before = TestBed.createComponent(Page);
  await before.whenStable();
  const { fixture, isOpen } = await open();
  // On destruction the modal hands itself to the service, not its id, so the other one with that
  // id can stay registered.
  before.destroy();
  expect(await isOpen()).toBe(true);
  TestBed.inject(CentralModalService).close(ID);
  expect(await isOpen()).toBe(false);
  fixture.destroy();
});

test('closed while its page is frozen, it is gone at once', async () => {
  const { fixture } = await open();
  // A detached page is skipped by change detection. The heading goes only because close draws the
  // modal itself, hence no wait before the check.
  fixture.componentRef.changeDetectorRef.detach();
  TestBed.inject(CentralModalService).close(ID);
  expect(document.querySelector('h2')).toBeNull();
});
