import { createReducer } from '@ngrx/store';
import { AboutCurrentState, type AboutState } from '../about.records';

export const initialAboutState: AboutState = {
  currentState: AboutCurrentState.IDLE,
  bannerImage: '',
  widgets: [],
};

export const aboutReducer = createReducer(initialAboutState);
