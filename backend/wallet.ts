import type { Api } from './api.ts';

export function wallet(api: Api): void {
  api.on('GET wallet/v1/balance', ({ account }) => ({ online: account.customer.walletBalance }));
}
