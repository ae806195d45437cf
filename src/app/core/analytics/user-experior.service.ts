import { Injectable } from '@angular/core';

/** Session recording: runs on phones only. */
@Injectable({ providedIn: 'root' })
export class UserExperiorService {
  initUserExperior(): void {}
}
