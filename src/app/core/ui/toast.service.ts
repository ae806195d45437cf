import { DOCUMENT, DestroyRef, Injectable, InjectionToken, inject } from '@angular/core';
import { firstValueFrom } from 'rxjs';
import { heightOfBottomBars } from './bottom-bars';
import type { toastController } from './kit-toast';
import { loadPart } from './load-part';

type KitToasts = Pick<typeof toastController, 'create'>;
type KitToastOptions = Parameters<KitToasts['create']>[0];
type KitToast = Awaited<ReturnType<KitToasts['create']>>;

/** Loaded after the first screen, which has nothing to say yet. */
export const KIT_TOASTS = new InjectionToken('toasts of Ionic', {
  providedIn: 'root',
  factory: () => (): Promise<KitToasts> =>
    firstValueFrom(loadPart(async () => (await import('./kit-toast')).toastController)),
});

export interface ToastOptions {
  actionText?: string;
  actionHandler?: () => void;
  /** `false` keeps the toast until it is dismissed or its button is tapped. */
  autoHide?: boolean;
  duration?: number;
  /** Replaces the default class. */
  cssClass?: string;
  position?: KitToastOptions['position'];
  /** Milliseconds between the call and the toast. */
  delay?: number;
}

export const TOAST_DEFAULTS = {
  duration: 2000,
  delayTime: 300,
  autoHide: true,
  position: 'bottom',
  cssClass: 'vexaToast',
} as const;

@Injectable({ providedIn: 'root' })
export class ToastService {
  private readonly document = inject(DOCUMENT);
  private readonly loadKitToasts = inject(KIT_TOASTS);
  /** The latest call: a toast that is still being made then is out of date. */
  private call = 0;
  private waitingToast?: KitToast;
  private wait?: ReturnType<typeof setTimeout>;
  private readonly shown = new Map<KitToast, string>();

  constructor() {
    inject(DestroyRef).onDestroy(() => clearTimeout(this.wait));
  }

  /** So that a toast can tell of a lost connection. */
  async prepare(): Promise<void> {
    await this.loadKitToasts();
  }

  async present(message: string | null | undefined, options: ToastOptions = {}): Promise<void> {
    if (!message) return;
    const call = ++this.call;
    const { delayTime, ...toastOptions } = this.generateToastOptions(message, options);
    const toast = await (await this.loadKitToasts()).create(toastOptions);
    if (call !== this.call) {
      toast.remove();
      return;
    }
    this.dropWaitingToast();
    this.waitingToast = toast;
    this.wait = setTimeout(() => {
      this.wait = undefined;
      this.show(toast, message);
    }, delayTime);
  }

  /** Takes away what is on the screen, and what was on its way there. */
  async dismiss(): Promise<void> {
    this.call++;
    this.dropWaitingToast();
    await Promise.all([...this.shown.keys()].map((toast) => toast.dismiss()));
  }

  generateToastOptions(
    message: string,
    options: ToastOptions = {},
  ): KitToastOptions & { delayTime: number } {
    const { actionText, actionHandler } = options;
    return {
      message,
      cssClass: options.cssClass || TOAST_DEFAULTS.cssClass,
      position: options.position || TOAST_DEFAULTS.position,
      duration: options.autoHide === false ? 0 : options.duration || TOAST_DEFAULTS.duration,
      delayTime: options.delay || TOAST_DEFAULTS.delayTime,
      ...(actionText && {
        buttons: [
          {
            text: actionText,
            role: 'okay',
            handler: () => actionHandler?.(),
          },
        ],
      }),
    };
  }

  private show(toast: KitToast, message: string): void {
    for (const [other, text] of this.shown) {
      if (text === message) void other.dismiss();
    }
    this.shown.set(toast, message);
    void toast.onDidDismiss().then(() => this.shown.delete(toast));
    const clearBars = () => {
      const height = heightOfBottomBars(this.document);
      toast.style.setProperty('--vexa-toast-bottom', `${height}px`);
    };
    clearBars();
    // Often the page changes in the meantime.
    void toast.present().then(clearBars);
  }

  /** Within its wait a toast gives way to the next one, which is then shown alone. */
  private dropWaitingToast(): void {
    if (this.wait === undefined) return;
    clearTimeout(this.wait);
    this.wait = undefined;
    this.waitingToast?.remove();
  }
}
