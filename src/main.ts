/*
 * Passes Angular's bootstrap to `keepBooted` as a function, without awaiting the result.
 */
import { bootstrapApplication } from '@angular/platform-browser';
import { App } from './app/app';
import { appConfig } from './app/app.config';
import { keepBooted } from './app/boot/boot';

void keepBooted(() => bootstrapApplication(App, appConfig));
