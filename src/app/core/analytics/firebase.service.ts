import { Injectable } from '@angular/core';

/** Push tokens and plugin analytics: run on phones only. */
@Injectable({ providedIn: 'root' })
export class FirebaseService {
  initialize(): Promise<void> {
    return Promise.resolve();
  }

  fetchFcmToken(): void {}
}
