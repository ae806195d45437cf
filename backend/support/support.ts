import type { Api } from '../api.ts';
import { chat } from './chat.ts';
import { complaintForm } from './complaint-form.ts';
import { complaints } from './complaints.ts';
import { help } from './help.ts';
import { photos } from './photos.ts';
import { refunds } from './refunds.ts';

/** Help: questions and answers, complaints with what they bring back, and the way to a person. */
export function support(api: Api): void {
  for (const part of [help, complaintForm, complaints, refunds, photos, chat]) part(api);
}
