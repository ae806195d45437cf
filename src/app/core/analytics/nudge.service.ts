import { Injectable } from '@angular/core';

/** Keeps the server's nudges. */
@Injectable({ providedIn: 'root' })
export class NudgeService {
  setAllNudgeData(_nudges?: unknown[]): void {}
}
