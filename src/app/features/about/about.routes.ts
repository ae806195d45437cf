/*
 * Declares the about route and registers its effects along with it, not at the start of the app.
 */
import type { Routes } from '@angular/router';
import { provideEffects } from '@ngrx/effects';
import { AboutPage } from './about-page/about-page';
import { AboutEffects } from './store/about.effects';

export default [
  {
    path: '',
    title: 'What’s new',
    providers: [provideEffects(AboutEffects)],
    component: AboutPage,
  },
] satisfies Routes;
