import { registerPlugin } from '@capacitor/core';

export interface ReceivedSms {
  Message?: string;
}

/** Android only: reads the one message that carries the app's signature hash. */
export interface SmsRetrieverPlugin {
  startWatching(): Promise<ReceivedSms>;
  getHashString(): Promise<{ hash: string }>;
}

export const SmsRetriever = registerPlugin<SmsRetrieverPlugin>('SmsRetriever');
