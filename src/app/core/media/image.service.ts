/*
 * Builds CDN addresses for images and videos from a path and a set of wishes, and loads images
 * ahead of their use. Wishes become transformation words joined by commas between base and path.
 * Image paths may also change to AVIF, depending on a setting read at each call.
 */
import { Injectable, inject } from '@angular/core';
import { SettingsService } from '../config/settings.service';
import { SETTINGS_KEYS } from '../config/settings-keys';
import {
  IMAGE_CDN_BASE_URL,
  IMAGE_DEFAULT_TRANSFORMS,
  IMAGE_TRANSFORMS,
  VIDEO_CDN_BASE_URL,
} from '../constants/images';

export const CdnMediaType = { IMAGE: 'image', VIDEO: 'video' } as const;
export type CdnMediaType = (typeof CdnMediaType)[keyof typeof CdnMediaType];

/**
 * `grayscale` is left out because it may be a string too, which the boolean record below would
 * forbid.
 */
type TransformFlag = Exclude<keyof typeof IMAGE_TRANSFORMS, 'grayscale'>;

export interface TransformOptions extends Partial<Record<TransformFlag, boolean>> {
  width?: number;
  height?: number;
  aspectRatio?: number | string;
  grayscale?: boolean | string;
}

@Injectable({ providedIn: 'root' })
export class ImageService {
  private readonly settingsService = inject(SettingsService);

  /** `path` is relative to the CDN account; a complete address gets the base put before it too. */
  getCloudinaryOptimizedUrl(
    mediaType: CdnMediaType,
    path: string,
    options: TransformOptions = {},
    isDPR2?: boolean | null,
  ): string {
    const { width, height, aspectRatio, grayscale, ...flags } = options;
    const words: string[] = [...IMAGE_DEFAULT_TRANSFORMS];
    // Three cases: true gives `dpr_2`, false gives no density word, and undefined or null gives
    // `dpr_1.5`.
    if (isDPR2) words.push(IMAGE_TRANSFORMS.highResolutionImageDPR2);
    else if (isDPR2 !== false) words.push(IMAGE_TRANSFORMS.highResolutionImage);
    // Zero counts as not given, so no `w_0` is ever asked for.
    if (width) words.push(`w_${width}`);
    if (height) words.push(`h_${height}`);
    if (aspectRatio) words.push(`ar_${aspectRatio}`);
    if (grayscale) words.push(IMAGE_TRANSFORMS.grayscale);
    // Flag words follow the order in which the caller wrote the options. Names missing from the
    // table are skipped, so stray properties can't put "undefined" into the address.
    for (const [name, isOn] of Object.entries(flags)) {
      if (isOn === true && Object.hasOwn(IMAGE_TRANSFORMS, name)) {
        words.push(IMAGE_TRANSFORMS[name as TransformFlag]);
      }
    }
    return mediaType === CdnMediaType.IMAGE
      ? `${IMAGE_CDN_BASE_URL}${words.join()}/${this.inBestFormat(path)}`
      : `${VIDEO_CDN_BASE_URL}${words.join()}/${path}`;
  }

  /** Ends with the last image, whatever has become of the others. */
  preloadImages(urls: readonly string[]): Promise<void> {
    const loads = urls.map(
      (url) =>
        new Promise<void>((resolve) => {
          const image = new Image();
          // A failed image resolves as well; otherwise one broken address would leave the caller
          // waiting.
          image.onload = image.onerror = () => resolve();
          image.src = url;
        }),
    );
    // An empty list has no last image and resolves at once.
    return loads.at(-1) ?? Promise.resolve();
  }

  private inBestFormat(path: string): string {
    if (!this.settingsService.getSettingsValue(SETTINGS_KEYS.USE_AVIF_FORMAT_IMAGE_V2)) return path;
    try {
      // Turns `a.JPG` into `a.avif`; `a.gif` and `a.jpg?v=2` don't match and stay.
      return path.replace(/\.(jpe?g|png|webp)$/i, '.avif');
    } catch (error) {
      console.error('Error replacing image URL:', error);
      return path;
    }
  }
}
