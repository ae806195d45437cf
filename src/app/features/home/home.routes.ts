/*
 * Maps the feature's empty path to the home page component.
 */
import type { Routes } from '@angular/router';
import { HomePage } from './home-page/home-page';

export default [{ path: '', title: 'Home', component: HomePage }] satisfies Routes;
