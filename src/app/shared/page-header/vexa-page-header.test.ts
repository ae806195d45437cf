import { Component, signal } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { Platform } from '@ionic/angular';
import { Subject } from 'rxjs';
import { beforeEach, expect, test, vi } from 'vitest';
import { RouterService } from '../../core/navigation/router.service';
import { VexaPageHeader } from './vexa-page-header';

const own = vi.fn();
const common = vi.fn();

@Component({
  imports: [VexaPageHeader],
  template: `
    <section><vexa-page-header /></section>
    @if (isSecondThere()) {
      <section><vexa-page-header (handleBackButtonClick)="own()" /></section>
    }
  `,
})
class Pages {
  readonly isSecondThere = signal(true);
  readonly own = own;
}

interface Press {
  register(priority: number, handler: () => void): void;
}
const presses = new Subject<Press>();

/** As the phone does: the highest priority wins, the latest among equals. */
function pressBack(): void {
  const handlers: { priority: number; handler: () => void }[] = [];
  presses.next({ register: (priority, handler) => handlers.unshift({ priority, handler }) });
  handlers.sort((a, b) => b.priority - a.priority)[0]?.handler();
}

beforeEach(() => {
  own.mockClear();
  common.mockClear();
  TestBed.overrideProvider(Platform, { useValue: { backButton: presses } });
  TestBed.overrideProvider(RouterService, { useValue: { handleBackButtonClick: common } });
});

test('the header in front takes the back button, its parent first', async () => {
  const fixture = TestBed.createComponent(Pages);
  await fixture.whenStable();
  const [first, second] = fixture.nativeElement.querySelectorAll('section') as HTMLElement[];

  pressBack();
  second?.querySelector('button')?.click();
  expect([own.mock.calls.length, common.mock.calls.length]).toEqual([2, 0]);
  first?.querySelector('button')?.click();
  expect([own.mock.calls.length, common.mock.calls.length]).toEqual([2, 1]);

  second?.classList.add('ion-page-hidden');
  pressBack();
  expect([own.mock.calls.length, common.mock.calls.length]).toEqual([2, 2]);

  second?.classList.remove('ion-page-hidden');
  fixture.componentInstance.isSecondThere.set(false);
  await fixture.whenStable();
  pressBack();
  expect([own.mock.calls.length, common.mock.calls.length]).toEqual([2, 3]);

  fixture.destroy();
  pressBack();
  expect([own.mock.calls.length, common.mock.calls.length]).toEqual([2, 3]);
});
