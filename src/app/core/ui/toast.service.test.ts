/*
 * Runs the toast service against a fake kit under fake timers, so that the wait before a toast can
 * be stepped through to the millisecond. The list of shown messages stands for the screen:
 * presenting adds to it and dismissing takes away. The kit comes in through the injection token,
 * which keeps Ionic's own toasts from being loaded.
 */
import { TestBed } from '@angular/core/testing';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { KIT_TOASTS, ToastService } from './toast.service';

const kit = {
  create: vi.fn(async ({ message }: { message: string }) => {
    let end = (): void => undefined;
    // The executor runs at once, so "end" is already the resolver when the toast is returned.
    const gone = new Promise<void>((resolve) => (end = resolve));
    return {
      style: document.createElement('i').style,
      present: async () => void shown.push(message),
      dismiss: async () => {
        shown.splice(shown.indexOf(message), 1);
        // Settling this promise is how the service learns that a toast is gone and forgets it.
        end();
      },
      onDidDismiss: () => gone,
      remove: () => undefined,
    };
  }),
};
let shown: string[];
let service: ToastService;

beforeEach(() => {
  vi.useFakeTimers();
  // Forgets earlier calls but keeps the fake's implementation, so call counts belong to one test.
  vi.clearAllMocks();
  shown = [];
  TestBed.configureTestingModule({
    providers: [{ provide: KIT_TOASTS, useValue: async () => kit }],
  });
  service = TestBed.inject(ToastService);
});
afterEach(() => void vi.useRealTimers());

test('shows the last toast of a burst, after the wait', async () => {
  // An empty message returns before anything is made, hence two creations below and not three.
  await service.present('');
  await service.present('one');
  await service.present('two');
  // The default wait is 300 ms: nothing may show at 299, and the next millisecond brings the
  // toast.
  await vi.advanceTimersByTimeAsync(299);
  expect(shown).toEqual([]);
  await vi.advanceTimersByTimeAsync(1);
  expect(shown).toEqual(['two']);
  expect(kit.create).toHaveBeenCalledTimes(2);
});

test('a toast dismissed on its way never comes', async () => {
  await service.present('one');
  await service.dismiss();
  // Not awaited on purpose: the dismissal has to come while the toast is still being made. It
  // raises the call number, so the finished toast finds itself out of date and is removed. The
  // toast before it was already waiting and went with its timer.
  const isMade = service.present('two');
  await service.dismiss();
  await isMade;
  await vi.runAllTimersAsync();
  expect(shown).toEqual([]);
});

test('each text stands once, and all that stand go', async () => {
  for (const text of ['stays', 'another', 'stays']) {
    await service.present(text, { autoHide: false });
    await vi.runAllTimersAsync();
  }
  // The third toast dismisses the first, which has the same text, and then joins at the end.
  expect(shown).toEqual(['another', 'stays']);
  await service.dismiss();
  expect(shown).toEqual([]);
});

test.each([
  [{}, { duration: 2000, delayTime: 300, cssClass: 'vexaToast', position: 'bottom' }],
  [
    { duration: 0, delay: 0 },
    { duration: 2000, delayTime: 300 },
  ],
  [
    { duration: 5, delay: 1000 },
    { duration: 5, delayTime: 1000 },
  ],
  [{ autoHide: false, duration: 5 }, { duration: 0 }],
  [{ cssClass: 'actionableToast' }, { cssClass: 'actionableToast' }],
  [{ actionText: 'Undo' }, { buttons: [expect.objectContaining({ text: 'Undo', role: 'okay' })] }],
])('%o becomes %o', (options, expected) => {
  // Zero counts as not given, for the duration and the delay alike, so the defaults of 2000 and
  // 300 return. Switching off hiding wins over a duration: 5 becomes 0.
  expect(service.generateToastOptions('text', options)).toMatchObject(expected);
});
