/*
 * Keeps the list of door photos and uploads each new one in the background. `add` puts a local
 * preview into the list at once and fills in the storage path when the upload ends; a missing path
 * is what marks a photo as uploading. Loading, previews, the limit and the slots for saving are
 * all derived from the one `photos` signal. Callers should wait for `isUploading` to turn false
 * before they save `slots`, or a pending photo is left out.
 */
import { DestroyRef, Injectable, computed, inject, signal } from '@angular/core';
import { firstValueFrom } from 'rxjs';
import { AnalyticsService } from '../../../core/analytics/analytics.service';
import { S3UploadService } from '../../../core/media/s3-upload.service';
import { ToastService } from '../../../core/ui/toast.service';
import type { AddressInstruction, InstructionMedia } from '../address.records';
import { ADDRESS_ANALYTICS } from '../constants/address-analytics';

interface DoorPhoto {
  url: string;
  /** Missing until the photo lies in the storage. */
  reference_path?: string;
}

const MOST_PHOTOS = 2;

/** Photos of the door, sent to the storage as soon as they are taken. */
@Injectable()
export class DoorPhotos {
  private readonly s3UploadService = inject(S3UploadService);
  private readonly toastService = inject(ToastService);
  private readonly analyticsService = inject(AnalyticsService);
  private readonly destroyRef = inject(DestroyRef);

  readonly photos = signal<readonly DoorPhoto[]>([]);
  readonly urls = computed(() => this.photos().map(({ url }) => url));
  readonly isFull = computed(() => this.photos().length >= MOST_PHOTOS);
  readonly isUploading = computed(() => this.photos().some((photo) => !photo.reference_path));

  constructor() {
    // Nobody saves it any more; who goes back finds it missing.
    this.destroyRef.onDestroy(() => {
      if (this.isUploading()) this.tell('Your photo was not added, as it was still on its way');
    });
  }

  /**
   * Replaces the whole list with the saved photos; a slot without a url is dropped, so a lone
   * second photo moves to the front.
   */
  start(instruction?: AddressInstruction | null): void {
    const saved = [instruction?.doorImage1, instruction?.doorImage2];
    this.photos.set(saved.filter((photo) => !!photo?.url) as DoorPhoto[]);
  }

  /** The slots of an instruction; a photo on its way is in none of them yet. */
  slots(): Pick<AddressInstruction, 'doorImage1' | 'doorImage2'> {
    // The list is packed: if the first of two photos is still pending, the second fills
    // `doorImage1`. Empty slots become null.
    const [doorImage1 = null, doorImage2 = null] = this.photos().filter(isStored);
    return { doorImage1, doorImage2 };
  }

  async add(file: Blob, context: object = {}): Promise<void> {
    // Pending photos count towards the limit too, so a third is ignored before a blob URL is made
    // for it.
    if (this.isFull()) return;
    const url = URL.createObjectURL(file);
    // The blob URL is preview and key in one; it finds this entry again after the wait, whatever
    // was added or removed meanwhile.
    this.photos.update((photos) => [...photos, { url }]);
    try {
      const reference_path = await this.upload(file);
      // One that was deleted on its way stays deleted.
      this.photos.update((photos) =>
        photos.map((photo) => (photo.url === url ? { url, reference_path } : photo)),
      );
      this.report('UPLOAD_DOOR_IMAGE_COMPLETE', JSON.stringify(reference_path), context);
    } catch (error) {
      // Nothing is left to undo for a photo already removed, and on destruction the customer has
      // been told already.
      if (!this.urls().includes(url) || this.destroyRef.destroyed) return;
      this.remove(url);
      // The status alone: the message names the address that anyone could write to.
      const { status = 0 } = error as { status?: number };
      this.report('IMAGE_UPLOAD_ERROR', String(status), context);
      this.tell('Error Uploading File, please retry');
    }
  }

  remove(url: string): void {
    this.photos.update((photos) => photos.filter((photo) => photo.url !== url));
    // Frees the blob that the browser holds for a preview; saved photos have ordinary addresses
    // and need no release.
    if (url.startsWith('blob:')) URL.revokeObjectURL(url);
  }

  private async upload(file: Blob): Promise<string> {
    const target = await firstValueFrom(this.s3UploadService.getS3Url('door_image', 'image'));
    const answer = await this.s3UploadService.uploadBlobToPresignedUrl(file, target.signed_url);
    // A refusal arrives as an ordinary answer, so it is thrown here to reach the same catch block
    // as a failed request.
    if (!answer.ok) throw new UploadError(answer.status);
    return target.reference_path;
  }

  private tell(text: string): void {
    void this.toastService.present(text, { cssClass: 'vexaToastUpperBottom' });
  }

  private report(
    name: 'UPLOAD_DOOR_IMAGE_COMPLETE' | 'IMAGE_UPLOAD_ERROR',
    object_value: string,
    context: object,
  ): void {
    this.analyticsService.trackImpression({
      object_name: ADDRESS_ANALYTICS.IMPRESSION[name].OBJECT_NAME,
      object_value,
      attribute1: JSON.stringify(context),
    });
  }
}

class UploadError extends Error {
  constructor(readonly status: number) {
    super('Upload failed');
  }
}

function isStored(photo: DoorPhoto): photo is InstructionMedia & DoorPhoto {
  return !!photo.reference_path;
}
