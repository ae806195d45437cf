/*
 * Draws a Google map for a parent that deals in plain coordinates and its own marker records. Data
 * goes down through inputs: a new centre pans the map in an effect, and the markers are turned
 * into the library's options. Events come back up as outputs, with centre and zoom read from the
 * map instance, which is stored once the map says that it is initialized.
 */
import { Component, type OnInit, computed, effect, input, output, signal } from '@angular/core';
import { GoogleMap, MapMarker as VendorMarker } from '@angular/google-maps';
import type { LatLng } from '../../../../core/session/customer.records';
import type { MapMarker } from './map-marker';

const OPTIONS: google.maps.MapOptions = {
  zoomControl: false,
  streetViewControl: false,
  fullscreenControl: false,
  mapTypeControl: false,
  disableDoubleClickZoom: true,
  clickableIcons: false,
  gestureHandling: 'greedy',
};

/** The vendor's map; its script must have run. */
@Component({
  selector: 'vendor-map',
  imports: [GoogleMap, VendorMarker],
  template: `
    <google-map
      width="100%"
      height="100%"
      [options]="options"
      [zoom]="zoom()"
      (mapInitialized)="map.set($event)"
      (centerChanged)="reportCenter()"
      (zoomChanged)="reportZoom()"
      (mapDragend)="handleDragEnd.emit()"
    >
      @for (marker of vendorMarkers(); track $index) {
        <map-marker [options]="marker" (mapClick)="handleMarkerClick.emit()" />
      }
    </google-map>
  `,
  styles: `
    :host {
      position: absolute;
      inset: 0;
    }
  `,
})
export class VendorMap implements OnInit {
  readonly center = input<LatLng | null>();
  readonly zoom = input.required<number>();
  readonly markers = input<readonly MapMarker[]>([]);
  readonly handleCenterChange = output<LatLng>();
  readonly handleZoomChange = output<number>();
  readonly handleDragEnd = output<void>();
  readonly handleMarkerClick = output<void>();

  protected readonly map = signal<google.maps.Map | undefined>(undefined);
  protected options = OPTIONS;
  protected readonly vendorMarkers = computed(() => this.markers().map(vendorMarker));

  constructor() {
    // Reads the map as well as the centre, so a centre that was set before the map was ready is
    // panned to once the map arrives.
    effect(() => {
      const center = this.center();
      if (center) this.map()?.panTo(point(center));
    });
  }

  ngOnInit(): void {
    // Inputs have their values by now, which they don't in the constructor. Without a centre the
    // map starts at 0, 0. The copy leaves the shared OPTIONS unchanged.
    this.options = { ...OPTIONS, center: point(this.center() ?? { lat: 0, lng: 0 }) };
  }

  protected reportCenter(): void {
    const center = this.map()?.getCenter();
    if (center) this.handleCenterChange.emit(center.toJSON());
  }

  protected reportZoom(): void {
    const zoom = this.map()?.getZoom();
    // Compared with undefined, so that zoom 0 is reported too.
    if (zoom !== undefined) this.handleZoomChange.emit(zoom);
  }
}

function vendorMarker({ position, icon, zIndex, label }: MapMarker): google.maps.MarkerOptions {
  // The word 'circle' becomes the library's own constant; another path, or an icon given as a
  // string, passes unchanged.
  const isCircle = typeof icon !== 'string' && icon.path === 'circle';
  return {
    position: point(position),
    zIndex,
    title: label,
    clickable: label !== undefined,
    icon:
      typeof icon === 'string'
        ? icon
        : { ...icon, path: isCircle ? google.maps.SymbolPath.CIRCLE : icon.path },
  };
}

/** Fixes carry more than the vendor takes. */
function point({ lat, lng }: LatLng): google.maps.LatLngLiteral {
  return { lat, lng };
}
