import { Injectable, inject } from '@angular/core';
import type { Observable } from 'rxjs';
import { ApiService } from '../api/api.service';

export interface PresignedUploadTarget {
  signed_url: string;
  /** What the caller stores in its own record. */
  reference_path: string;
}

/**
 * Puts files straight into storage. The uploads resolve with any answer: the caller tests
 * its status.
 */
@Injectable({ providedIn: 'root' })
export class S3UploadService {
  private readonly apiService = inject(ApiService);

  getS3Url(use_case: string, file_type: string): Observable<PresignedUploadTarget> {
    return this.apiService.get({
      path: 'S3_PRESIGNED_URL',
      queryParams: { use_case, file_type },
      // The app's own error page would take away the photos that are there already.
      useCustomErrorHandler: true,
    });
  }

  uploadBlobToPresignedUrl(blob: Blob, url: string): Promise<Response> {
    return put(blob, url, 'image/png');
  }

  uploadAudioToPresignedUrl(blob: Blob, url: string): Promise<Response> {
    return put(blob, url, 'audio/wav');
  }
}

/** The signature covers the headers, so the app's own stay away. */
function put(body: Blob, url: string, type: string): Promise<Response> {
  return fetch(url, { method: 'PUT', headers: { 'Content-Type': type }, body });
}
