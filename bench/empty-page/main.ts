// The least page that stands on the app's libraries: what the app's own weight is measured by.
import { provideHttpClient } from '@angular/common/http';
import { Component, provideZonelessChangeDetection } from '@angular/core';
import { bootstrapApplication } from '@angular/platform-browser';
import { provideRouter } from '@angular/router';
import { IonApp, IonRouterOutlet, provideIonicAngular } from '@ionic/angular';
import { provideEffects } from '@ngrx/effects';
import { provideStore } from '@ngrx/store';

/**
 * The class is what `bench/measures/opening.ts` waits for as this page's first content.
 */
@Component({ selector: 'empty-content', template: '<p class="first-content">Empty</p>' })
class EmptyContent {}

@Component({
  selector: 'empty-page',
  imports: [IonApp, IonRouterOutlet],
  template: '<ion-app><ion-router-outlet /></ion-app>',
})
class EmptyPage {}

// The store and effects are set up with nothing in them, so their cost of starting counts but no
// feature's does. The one route takes any address, so the content shows wherever the page is
// opened.
void bootstrapApplication(EmptyPage, {
  providers: [
    provideZonelessChangeDetection(),
    provideHttpClient(),
    provideIonicAngular(),
    provideStore({}),
    provideEffects(),
    provideRouter([{ path: '**', component: EmptyContent }]),
  ],
});
