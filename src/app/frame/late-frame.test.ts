/*
 * Checks that the chat bubble needs three things at once: the experiment's variant, a device other
 * than an iPhone and a known customer. The frame's children are left out, so the bubble is found
 * by its tag alone.
 */
import { NO_ERRORS_SCHEMA } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { BehaviorSubject } from 'rxjs';
import { expect, test } from 'vitest';
import { StoreService } from '../boot/store.service';
import { SettingsService } from '../core/config/settings.service';
import { PlatformService } from '../core/native/platform.service';
import { ToastService } from '../core/ui/toast.service';
import { LateFrame } from './late-frame';

test.each([
  ['variant_a', false, true],
  ['control', false, false],
  ['variant_a', true, false],
])('experiment %s, on an iPhone %s: chat bubble %s', async (type, isIOS, isShown) => {
  const selectUser$ = new BehaviorSubject<object | null>(null);
  // With no imports the child tags are unknown elements, which the schema allows; none of the
  // children's code runs.
  TestBed.overrideComponent(LateFrame, { set: { imports: [], schemas: [NO_ERRORS_SCHEMA] } });
  TestBed.overrideProvider(PlatformService, { useValue: { isIOS: () => isIOS } });
  TestBed.overrideProvider(StoreService, { useValue: { selectUser$ } });
  TestBed.overrideProvider(ToastService, { useValue: { prepare: async () => undefined } });
  const settingsService = TestBed.inject(SettingsService);
  const fixture = TestBed.createComponent(LateFrame);
  const bubble = () => fixture.nativeElement.querySelector('chat-support-bubble');

  settingsService.setExperiments({ enableChatSupportBubble: { variant: { type } } });
  await fixture.whenStable();
  // The experiment is set but the customer is still null, so no row may show the bubble yet.
  expect(bubble()).toBeNull();
  selectUser$.next({ id: 7 });
  await fixture.whenStable();
  expect(!!bubble()).toBe(isShown);
});
