/*
 * Maps the empty child path to the onboarding page and its title.
 */
import type { Routes } from '@angular/router';
import { OnboardingPage } from './onboarding-page';

export default [{ path: '', title: 'Onboarding', component: OnboardingPage }] satisfies Routes;
