import {
  Component,
  booleanAttribute,
  computed,
  effect,
  input,
  output,
  signal,
  untracked,
} from '@angular/core';
import type { LatLng } from '../../../../core/session/customer.records';
import { VexaIcon } from '../../../../shared/icon/vexa-icon';
import { VexaText } from '../../../../shared/text/vexa-text';
import { CITIES } from '../../constants/location';
import { MAP_ZOOM } from '../../constants/map';
import { compareLocations } from '../../coordinates';
import { LocationMarker } from '../location-marker/location-marker';
import type { MapMarker } from '../map-view/map-marker';
import { MapView } from '../map-view/map-view';
import { deviationCurve } from './deviation-curve';

const GPS_COLOUR = '#1BA672';

/** The map moves under a pin that stays in the middle; where it comes to rest, the pin stands. */
@Component({
  selector: 'vexa-map-default',
  imports: [LocationMarker, MapView, VexaIcon, VexaText],
  templateUrl: './interactive-map.html',
  styleUrl: './interactive-map.css',
  host: { '(touchstart)': 'feel($event)' },
})
export class InteractiveMap {
  /** The pin. A new record moves the map there. */
  readonly location = input<LatLng | null>();
  readonly deviceLocation = input<LatLng | null>();
  readonly markerText = input<string | null>();
  readonly markerSubText = input<string | null>();
  readonly unserviceable = input(false, { transform: booleanAttribute });
  readonly updating = input(false, { transform: booleanAttribute });
  readonly showDistanceLine = input(false, { transform: booleanAttribute });

  /** The customer let go of the map. */
  readonly handlePinMove = output<LatLng>();
  readonly handleLocateMe = output<void>();
  readonly handlePinchStart = output<void>();

  protected readonly zoom = signal<number>(MAP_ZOOM);
  /** Anew with each step of the zoom, which may go to where the fingers are: the pin has to stay. */
  protected readonly center = computed((): LatLng => {
    this.zoom();
    return { ...(this.location() ?? CITIES[0].location) };
  });
  /** Under the pin, also while the map moves. */
  private readonly middle = signal<LatLng | undefined>(undefined);

  protected readonly markers = computed((): MapMarker[] => {
    const position = this.deviceLocation();
    if (!position) return [];
    const circle = { path: 'circle', fillColor: GPS_COLOUR } as const;
    const middle = this.showDistanceLine() && this.middle();
    return [
      ...(middle ? [deviationCurve(middle, position, this.zoom())] : []),
      { position, zIndex: 1, icon: { ...circle, scale: 60, fillOpacity: 0.3, strokeWeight: 0 } },
      { position, zIndex: 1, icon: { ...circle, scale: 5, strokeColor: GPS_COLOUR } },
    ];
  });

  constructor() {
    effect(() => {
      const location = this.location();
      // Where the customer dropped the pin, they have the view that they want.
      const isDropped = compareLocations(location, untracked(this.middle), 5);
      if (!isDropped) untracked(() => this.zoom.set(MAP_ZOOM));
    });
  }

  protected follow(center: LatLng): void {
    this.middle.set(center);
  }

  protected feel({ touches }: TouchEvent): void {
    if (touches.length === 2) this.handlePinchStart.emit();
  }

  protected drop(): void {
    const middle = this.middle();
    if (middle) this.handlePinMove.emit(middle);
  }
}
