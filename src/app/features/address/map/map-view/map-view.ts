import { Component, DOCUMENT, inject, input, output, signal } from '@angular/core';
import { firstValueFrom } from 'rxjs';
import { environment } from '../../../../../environments/environment';
import type { LatLng } from '../../../../core/session/customer.records';
import { loadScript } from '../../../../core/ui/dynamic-script';
import { loadPart } from '../../../../core/ui/load-part';
import { MAP_ZOOM } from '../../constants/map';
import { LocalMap } from './local-map';
import type { MapMarker } from './map-marker';
import { VendorMap } from './vendor-map';

const SCRIPT_ID = 'maps-script';

/**
 * The map of every screen. With a key it is the vendor's, loaded when first shown; without one, or
 * when the vendor can't be reached, a plain one that does the same.
 */
@Component({
  selector: 'map-view',
  imports: [LocalMap, VendorMap],
  template: `
    @switch (kind()) {
      @case ('vendor') {
        @defer {
          <vendor-map
            [center]="center()"
            [zoom]="zoom()"
            [markers]="markers()"
            (handleCenterChange)="handleCenterChange.emit($event)"
            (handleZoomChange)="handleZoomChange.emit($event)"
            (handleDragEnd)="handleDragEnd.emit()"
            (handleMarkerClick)="handleMarkerClick.emit()"
          />
        }
      }
      @case ('local') {
        <local-map
          [center]="center()"
          [zoom]="zoom()"
          [markers]="markers()"
          (handleCenterChange)="handleCenterChange.emit($event)"
          (handleZoomChange)="handleZoomChange.emit($event)"
          (handleDragEnd)="handleDragEnd.emit()"
          (handleMarkerClick)="handleMarkerClick.emit()"
        />
      }
    }
  `,
  styles: `
    :host {
      display: block;
      position: relative;
      height: 100%;
      background: var(--vexa-color-sunken);
    }
  `,
})
export class MapView {
  private readonly document = inject(DOCUMENT);

  /** A new record moves the map there, also back to where it was before a drag. */
  readonly center = input<LatLng | null>();
  readonly zoom = input<number>(MAP_ZOOM);
  readonly markers = input<readonly MapMarker[]>([]);
  /** While the map moves, however it came to. */
  readonly handleCenterChange = output<LatLng>();
  readonly handleZoomChange = output<number>();
  readonly handleDragEnd = output<void>();
  readonly handleMarkerClick = output<void>();

  protected readonly kind = signal<'vendor' | 'local' | undefined>(undefined);

  constructor() {
    void this.chooseMap();
  }

  private async chooseMap(): Promise<void> {
    const key = environment.mapKey.android;
    const src = `https://maps.googleapis.com/maps/api/js?key=${encodeURIComponent(key)}&v=weekly`;
    const isLoaded = key !== '' && (await loadScript(this.document, { id: SCRIPT_ID, src }));
    // Beforehand: a deferred block gives up for good at the first failure.
    if (isLoaded) await firstValueFrom(loadPart(() => import('./vendor-map')));
    this.kind.set(isLoaded ? 'vendor' : 'local');
  }
}
