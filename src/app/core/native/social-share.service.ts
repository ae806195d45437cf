import { Injectable, inject } from '@angular/core';
import { firstValueFrom, timeout } from 'rxjs';
import { ApiService } from '../api/api.service';
import { TOAST_TEXTS } from '../constants/toast-texts';
import { RouterService } from '../navigation/router.service';
import { UserService } from '../session/user.service';
import { OverlayService } from '../ui/overlay.service';
import { ToastService } from '../ui/toast.service';
import { copyText } from './clipboard';
import { type ShareOptions, oneLinkRequest, plainLink, whatsappUrl } from './one-link';
import { PlatformService } from './platform.service';

export interface ShareResult extends ShareOptions {
  sharerUserId?: number;
  /** False when the customer closed the sheet without sharing. */
  shareStatus: boolean;
}

const PREVIEW_TITLE = 'Quellfair Groceries just for you';
const INVITATION_TEXTS = {
  subject: 'Groceries like you would pick them',
  chooserTitle: 'Pick an app',
};
const COPY_LINK = { text: 'Sharing doesn’t work in this browser.', action: 'Copy link' };
const COPY_LINK_MS = 8000;
/** The whole app is covered meanwhile, and there is a plain link to share. */
const SHORT_LINK_LIMIT_MS = 10_000;

/** Sends links to the app's pages to friends. */
@Injectable({ providedIn: 'root' })
export class SocialShareService {
  private readonly apiService = inject(ApiService);
  private readonly userService = inject(UserService);
  private readonly overlayService = inject(OverlayService);
  private readonly platformService = inject(PlatformService);
  private readonly routerService = inject(RouterService);
  private readonly toastService = inject(ToastService);

  /** Rejects where there is no share sheet, once the customer was offered the link to copy. */
  share(options: ShareOptions, title?: string): Promise<ShareResult> {
    return this.underOverlay(async () => {
      const link = await this.generateOneLinkURL(options, title);
      return this.openShareSheet({ ...options, url: link, files: [] });
    });
  }

  shareViaAllOtherMethods(message: string, options: ShareOptions): Promise<ShareResult> {
    return this.share({ message, ...INVITATION_TEXTS, ...options }, PREVIEW_TITLE);
  }

  shareViaWhatsapp(message: string, options: ShareOptions): Promise<void> {
    return this.underOverlay(async () => {
      const link = await this.generateOneLinkURL(
        { message, ...INVITATION_TEXTS, ...options },
        PREVIEW_TITLE,
      );
      this.routerService.openIntentUrl(whatsappUrl(message + link));
    });
  }

  async canShareOverWhatsApp(): Promise<boolean> {
    // A browser can't tell, and says yes.
    if (!this.platformService.isDeviceBuild()) return false;
    return this.underOverlay(async () => {
      const { AppLauncher } = await import('@capacitor/app-launcher');
      return (await AppLauncher.canOpenUrl({ url: 'whatsapp://send' })).value;
    });
  }

  /** Never fails; an answer without a link gives an empty text. */
  async generateOneLinkURL(options: ShareOptions, title?: string): Promise<string> {
    const body = oneLinkRequest(options, title, this.userService.getUser().id);
    try {
      const answer = await firstValueFrom(
        this.apiService
          .post<{ 'short-link'?: string }>({
            path: 'APPSFLYER_ONE_LINK',
            body,
            silent: true,
            useCustomErrorHandler: true,
          })
          .pipe(timeout(SHORT_LINK_LIMIT_MS)),
      );
      const data = this.apiService.fetchModelDataFromRes<{ 'short-link'?: string } | null>(answer);
      return data ? (data['short-link'] ?? '') : plainLink(options.url);
    } catch {
      return plainLink(options.url);
    }
  }

  private async openShareSheet(options: ShareOptions): Promise<ShareResult> {
    const { Share } = await import('@capacitor/share');
    const { url, message, subject, chooserTitle } = options;
    if (!(await Share.canShare()).value) {
      if (url) this.offerToCopy(url);
      throw new Error('No share sheet');
    }
    const shareStatus = await Share.share({
      title: subject,
      text: message,
      dialogTitle: chooserTitle,
      // An empty one would mean the current page, or nothing at all.
      ...(url && { url }),
    }).then(
      () => true,
      () => false,
    );
    return { ...options, sharerUserId: this.userService.getUser().id, shareStatus };
  }

  private offerToCopy(link: string): void {
    void this.toastService.present(COPY_LINK.text, {
      actionText: COPY_LINK.action,
      duration: COPY_LINK_MS,
      cssClass: 'vexaToastUpperBottom',
      actionHandler: () =>
        void copyText(link).then(
          () => this.toastService.present(TOAST_TEXTS.COPY_BLOCK),
          // Then it can be copied by hand.
          () => this.toastService.present(link, { duration: COPY_LINK_MS }),
        ),
    });
  }

  /** The customer can't start a second share meanwhile. */
  private async underOverlay<T>(work: () => Promise<T>): Promise<T> {
    this.overlayService.showOverlay();
    try {
      return await work();
    } finally {
      this.overlayService.hideOverlay();
    }
  }
}
