/*
 * Describes the native plugins that support talks to and gives access to them. The chat desk is a
 * global that may be absent, so callers get a function to call at each use and must handle
 * undefined; it answers through callbacks, not promises. Phone calls go through a Capacitor plugin
 * instead.
 */
import { InjectionToken, inject } from '@angular/core';
import { registerPlugin } from '@capacitor/core';
import { PlatformService } from '../../core/native/platform.service';
import { WindowRef } from '../../core/ui/window-ref';

export interface ChatUserProperties {
  firstName?: string;
  lastName?: string;
  email?: string;
  phoneNumber?: string;
  vexa_access: boolean;
  /**
   * Further properties are allowed, so a misspelt optional name still compiles.
   */
  [property: string]: unknown;
}

type Callback<T = unknown> = (isSuccess: boolean, value?: T) => void;

/** The global object of the chat desk's plugin. */
export interface ChatDesk {
  init(
    options: {
      appId: string;
      appKey: string;
      gallerySelectionEnabled: boolean;
      cameraCaptureEnabled: boolean;
      teamMemberInfoVisible: boolean;
    },
    callback: Callback,
  ): void;
  identifyUser(user: { externalId: string; restoreId: string | null }, callback?: Callback): void;
  updateUser(properties: ChatUserProperties): void;
  updateUserProperties(properties: ChatUserProperties): void;
  getRestoreID(callback: Callback<string>): void;
  showConversations(
    options: { tags: string[]; filteredViewTitle: string },
    callback: Callback,
  ): void;
  sendMessage(message: { tag: string; message: string }): void;
  unreadCount(callback: Callback<number>): void;
  clearUserData(): void;
}

/** Phones only: in a browser there is no desk. */
export const CHAT_DESK = new InjectionToken<() => ChatDesk | undefined>('CHAT_DESK', {
  // The factory runs once, but the global is read at each call, so a plugin that puts itself on
  // the window later is still found.
  factory: () => {
    const platformService = inject(PlatformService);
    const { nativeWindow } = inject(WindowRef);
    return () =>
      platformService.isDeviceBuild()
        ? (nativeWindow as { Freshchat?: ChatDesk }).Freshchat
        : undefined;
  },
});

export interface CallNumberPlugin {
  callNumber(options: { number: string; bypassAppChooser: boolean }): Promise<void>;
}

/**
 * This is a proxy that can be created without the native side; its absence shows only when
 * callNumber is called.
 */
export const CallNumber = registerPlugin<CallNumberPlugin>('CallNumber');
