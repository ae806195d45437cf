import { DOCUMENT, Injectable, inject } from '@angular/core';
import { Observable } from 'rxjs';
import { PlatformService } from '../native/platform.service';

export interface CameraCaptureResult {
  file?: File;
  /** An address of the photo that the web view can show. */
  fileUri?: string;
  /** Set when the camera failed or was cancelled. */
  error?: unknown;
}

const MAX_SIDE = 1024;
const PHOTO_SIDE = 1000;
const PHOTO_QUALITY = 50;

/** Takes photos and shrinks images before they leave the phone. */
@Injectable({ providedIn: 'root' })
export class CompressImageService {
  private readonly document = inject(DOCUMENT);
  private readonly platformService = inject(PlatformService);

  /** Emits one file and stays open. */
  compress(file: File): Observable<File> {
    return new Observable((subscriber) => {
      this.shrink(file).then(
        (smaller) => subscriber.next(smaller),
        (error: unknown) => subscriber.error(error),
      );
    });
  }

  /** Nothing in a browser, which has its own file input. */
  async getCameraImageFromFileUri(): Promise<CameraCaptureResult | undefined> {
    if (!this.platformService.isDeviceBuild()) return undefined;
    try {
      const { photo, fileUri } = await takePhoto();
      return { file: toFile(photo, `Brenlow-${Date.now()}.png`), fileUri };
    } catch (error) {
      return { error };
    } finally {
      if (this.platformService.isIOS()) await settleStatusBar();
    }
  }

  async uploadImageThroughCamera(): Promise<CameraCaptureResult | undefined> {
    if (!this.platformService.isDeviceBuild()) return undefined;
    try {
      const { photo } = await takePhoto();
      return { file: toFile(photo, `Brenlow-${Date.now()}`) };
    } catch (error) {
      return { error };
    }
  }

  dataURLtoFile(dataUrl: string, name: string): File {
    const [head = '', payload = ''] = dataUrl.split(',', 2);
    const bytes = Uint8Array.from(atob(payload), (character) => character.charCodeAt(0));
    return new File([bytes], name, { type: head.slice('data:'.length).split(';')[0] });
  }

  private async shrink(file: File): Promise<File> {
    const image = await this.decode(file);
    const scale = Math.min(1, MAX_SIDE / Math.max(image.width, image.height));
    const canvas = this.document.createElement('canvas');
    canvas.width = Math.max(1, Math.floor(image.width * scale));
    canvas.height = Math.max(1, Math.floor(image.height * scale));
    canvas.getContext('2d')?.drawImage(image, 0, 0, canvas.width, canvas.height);

    const data = await new Promise<Blob | null>((resolve) =>
      canvas.toBlob(resolve, file.type || 'image/jpeg'),
    );
    if (!data) throw new Error('The image could not be encoded');
    return toFile(data, file.name);
  }

  private async decode(file: File): Promise<HTMLImageElement> {
    const image = this.document.createElement('img');
    image.src = URL.createObjectURL(file);
    try {
      await image.decode();
      return image;
    } finally {
      URL.revokeObjectURL(image.src);
    }
  }
}

/** The data's own type counts: an encoder that lacks the wanted one falls back to PNG. */
function toFile(data: Blob, name: string): File {
  return new File([data], name, { type: data.type });
}

async function takePhoto(): Promise<{ photo: Blob; fileUri: string }> {
  const { Camera, EncodingType } = await import('@capacitor/camera');
  const { webPath } = await Camera.takePhoto({
    quality: PHOTO_QUALITY,
    targetWidth: PHOTO_SIDE,
    targetHeight: PHOTO_SIDE,
    encodingType: EncodingType.JPEG,
    correctOrientation: true,
    saveToGallery: true,
    editable: 'no',
  });
  if (!webPath) throw new Error('The camera gave no photo');
  return { photo: await (await fetch(webPath)).blob(), fileUri: webPath };
}

/** The iOS camera leaves the page under the status bar; changing the overlay lays it out again. */
async function settleStatusBar(): Promise<void> {
  const { StatusBar } = await import('@capacitor/status-bar');
  await StatusBar.setOverlaysWebView({ overlay: true });
  await StatusBar.setOverlaysWebView({ overlay: false });
}
