/*
 * Takes a photo from the file input or the camera, has it compressed and emits the result; both
 * ways meet in `compress`. The component keeps no photos: the parent passes the addresses back in
 * `imageArray`, from which the view data is derived. While photos are being compressed or the
 * parent says it is loading, the component is busy. Failures end in a toast and leave it ready for
 * the next try.
 */
import {
  Component,
  DOCUMENT,
  DestroyRef,
  ElementRef,
  booleanAttribute,
  computed,
  inject,
  input,
  output,
  signal,
  viewChild,
} from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { finalize, take } from 'rxjs';
import { ANALYTICS_OBJECT_NAMES } from '../../core/analytics/object-names';
import { PERF_EVENT_NAMES } from '../../core/analytics/perf-event-names';
import { SaClick } from '../../core/analytics/sa-click';
import { SaImpression } from '../../core/analytics/sa-impression';
import { StrellService } from '../../core/analytics/strell.service';
import { TOAST_TEXTS } from '../../core/constants/toast-texts';
import { CompressImageService } from '../../core/media/compress-image.service';
import { ToastService } from '../../core/ui/toast.service';
import { VexaIcon } from '../icon/vexa-icon';

/**
 * Tested against a resolved address, whose scheme the URL parser has already put in lower case.
 * Data addresses pass for images only.
 */
const PICTURE_ADDRESS = /^(blob:|data:image\/|https?:)/;

/** Adds photos from the gallery or the camera. The parent uploads them and keeps the list. */
@Component({
  selector: 'vexa-image-upload',
  imports: [SaClick, SaImpression, VexaIcon],
  templateUrl: './vexa-image-upload.html',
  styleUrl: './vexa-image-upload.css',
})
export class VexaImageUpload {
  private readonly compressImageService = inject(CompressImageService);
  private readonly toastService = inject(ToastService);
  private readonly strellService = inject(StrellService);
  private readonly destroyRef = inject(DestroyRef);
  private readonly document = inject(DOCUMENT);
  private readonly chooser = viewChild.required<ElementRef<HTMLInputElement>>('chooser');

  readonly imageArray = input<readonly string[] | null>();
  readonly disabled = input(false, { transform: booleanAttribute });
  readonly loading = input(false, { transform: booleanAttribute });
  readonly showUploadOptions = input(false, { transform: booleanAttribute });
  /** With `showUploadOptions`: a tile each for gallery and camera. */
  readonly newViewForUploadOptions = input(false, { transform: booleanAttribute });
  readonly uploadedImageAsBackground = input(false, { transform: booleanAttribute });
  readonly saObjectNameImageUpload = input<string | null>(
    ANALYTICS_OBJECT_NAMES.IMPRESSION.VEXA_IMAGE_UPLOAD,
  );

  /** The photo, made smaller. */
  readonly fileChange = output<File>();
  readonly deleteImage = output<string>();

  /**
   * A count and not a flag, because a second photo can start before the first is done: from 2 it
   * falls to 1, which is still busy.
   */
  private readonly compressing = signal(0);
  protected readonly isBusy = computed(() => this.loading() || this.compressing() > 0);
  /**
   * A missing list counts as empty. The address as the parent gave it stays beside the resolved
   * one, which may differ from it or be empty.
   */
  protected readonly photos = computed(() =>
    (this.imageArray() ?? []).map((url) => {
      const src = pictureAddress(url, this.document.baseURI);
      // A quote, a backslash or white space could end or break the quoted CSS string, so they are
      // percent-encoded: `"` becomes `%22`. `replace` passes more arguments than the match, but
      // `encodeURIComponent` reads just the first.
      return { url, src, background: `url("${src.replace(/["\\\s]/g, encodeURIComponent)}")` };
    }),
  );

  protected chooseFile(chooser: HTMLInputElement): void {
    // Has to be read before the input is emptied, which clears its file list as well. It is
    // undefined when the choice was cancelled.
    const file = chooser.files?.[0];
    // Emptied at once, so that the same file can be chosen again.
    chooser.value = '';
    if (file) this.compress(file);
  }

  /** For a parent that offers the ways in itself: with `showUploadOptions` alone no tile stands. */
  openGallery(): void {
    this.chooser().nativeElement.click();
  }

  async takePhoto(): Promise<void> {
    const photo = await this.compressImageService.getCameraImageFromFileUri();
    // The component may be gone by the time the camera answers. Emitting then would throw, and a
    // toast would appear on another page.
    if (this.destroyRef.destroyed) return;
    if (photo?.file) {
      this.compress(photo.file);
      return;
    }
    // An answer without a file lands here whatever its reason, a cancelled camera included.
    this.strellService.recordCustomEvent(PERF_EVENT_NAMES.PLUGIN_USAGE_ERRORS, {
      pluginName: 'camera',
    });
    void this.toastService.present(TOAST_TEXTS.SOME_THING_WENT_WRONG);
  }

  /**
   * `take(1)` ends the work after the first photo, even if the service keeps its stream open.
   * `finalize` runs on success, on failure and on destroy, so that one step down meets the step
   * up. `fileChange` is emitted just before that, while the component is still busy.
   */
  private compress(file: File): void {
    this.compressing.update((count) => count + 1);
    this.compressImageService
      .compress(file)
      .pipe(
        take(1),
        finalize(() => this.compressing.update((count) => count - 1)),
        takeUntilDestroyed(this.destroyRef),
      )
      .subscribe({
        next: (smaller) => this.fileChange.emit(smaller),
        // A photo in a format that the phone doesn't know looks as if it had not been chosen.
        error: () => void this.toastService.present(TOAST_TEXTS.SOME_THING_WENT_WRONG),
      });
  }
}

function pictureAddress(url: string, base: string): string {
  const { href } = URL.canParse(url, base) ? new URL(url, base) : { href: '' };
  return PICTURE_ADDRESS.test(href) ? href : '';
}
