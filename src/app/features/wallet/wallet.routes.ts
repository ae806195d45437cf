/*
 * Opens the wallet container at the empty child path and registers the page's effects in the
 * route's own injector.
 */
import type { Routes } from '@angular/router';
import { provideEffects } from '@ngrx/effects';
import { WalletPageEffects } from './store/wallet-page.effects';
import { WalletContainer } from './wallet-page/wallet-container';

export default [
  {
    path: '',
    title: 'Wallet',
    component: WalletContainer,
    providers: [provideEffects(WalletPageEffects)],
  },
] satisfies Routes;
