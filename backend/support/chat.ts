/*
 * Keeps one chat per customer, so that the app can find an active one again. Reading gives the
 * stored state; posting fills it in and marks it active.
 */
import type { Api } from '../api.ts';
import { customerState } from '../state.ts';

interface Chat {
  is_chat_active: boolean;
  restore_id: string;
  chat_title: string;
}
const chatOf = customerState<Chat>('chat', () => ({
  is_chat_active: false,
  restore_id: '',
  chat_title: '',
}));

/** What the app needs to meet an agent at the chat desk. */
export function chat(api: Api): void {
  api.on('GET self-serve/v1/routing-info', ({ query }) => ({
    queue_id: query['complaintId'] ? 'complaints' : 'general',
  }));
  api.on('GET contact-us/v1/active-chat', ({ account }) => chatOf(account));
  api.on<Omit<Chat, 'is_chat_active'>>(
    'POST contact-us/v1/active-chat',
    ({ account, body: { restore_id, chat_title } }) => {
      // Changes the stored object in place, since chatOf hands out the same one for an account
      // each time.
      Object.assign(chatOf(account), { restore_id, chat_title, is_chat_active: true });
      return null;
    },
    {
      type: 'object',
      required: ['restore_id', 'chat_title'],
      properties: { restore_id: { type: 'string' }, chat_title: { type: 'string' } },
    },
  );
  // Accepted and ignored, so the app's call doesn't fail.
  api.on('POST complaints/v1/freshchat-webhook-info', () => null);
}
