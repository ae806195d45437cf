import { Injectable } from '@angular/core';

/** Support chat: its SDK runs on phones only. */
@Injectable({ providedIn: 'root' })
export class FreshChatService {
  initialize(): void {}
}
