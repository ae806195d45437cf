import type { Routes } from '@angular/router';
import { provideEffects } from '@ngrx/effects';
import { PaymentEffects } from './store/payment.effects';
import { WalletContainer } from './wallet-page/wallet-container';

export default [
  {
    path: '',
    title: 'Wallet',
    component: WalletContainer,
    providers: [provideEffects(PaymentEffects)],
  },
] satisfies Routes;
