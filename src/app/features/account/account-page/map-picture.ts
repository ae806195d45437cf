import { environment } from '../../../../environments/environment';
import { IMAGE_CDN_BASE_URL } from '../../../core/constants/images';

const MARKER = `${IMAGE_CDN_BASE_URL}c_scale,w_72/prod/media/assets/images/marker.avif`;

/** The address of a picture of the map around a place, with a marker on it. */
export function mapPictureOf({ latitude, longitude }: { latitude: number; longitude: number }) {
  const query = new URLSearchParams({
    zoom: '18',
    size: '328x121',
    maptype: 'roadmap',
    markers: `scale:2|icon:${MARKER}|${latitude},${longitude}`,
    key: environment.mapKey.android,
    scale: '2',
  });
  return `${environment.media.staticMap}?${query}`;
}
