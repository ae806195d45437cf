/*
 * Shows a single location as the centre of a map with one pin on it, and passes a marker click on
 * to the parent. Centre and pin come from the same input, so they move together.
 */
import { Component, computed, input, output } from '@angular/core';
import type { LatLng } from '../../../core/session/customer.records';
import { MAP_PIN_ICON } from '../constants/map';
import type { MapMarker } from './map-view/map-marker';
import { MapView } from './map-view/map-view';

/** One place on the map, to look at. It fills the height that it is given. */
@Component({
  selector: 'vexa-map-static',
  imports: [MapView],
  template: `
    <map-view
      [center]="location()"
      [markers]="markers()"
      (handleMarkerClick)="handleMarkerClick.emit()"
    />
  `,
  styles: `
    :host {
      display: block;
      height: var(--vexa-map-default-height, 100%);
    }
  `,
})
export class StaticMap {
  readonly location = input<LatLng | null>();
  readonly handleMarkerClick = output<void>();

  protected readonly markers = computed((): MapMarker[] => {
    const position = this.location();
    // Without a location there is no pin. VendorMap makes a marker clickable only if it has a
    // label.
    return position ? [{ position, icon: MAP_PIN_ICON, label: 'Delivery location' }] : [];
  });
}
