import type { Api } from './api.ts';
import { chance, pick } from './chance.ts';
import { Refusal } from './envelope.ts';

const streets = [
  'Neem Tree Road',
  'Lake View Lane',
  'Jasmine Street',
  'Old Mill Road',
  'Palm Avenue',
];
const areas = [
  'Kestrel Layout',
  'Marigold Nagar',
  'Tamarind Gardens',
  'Heron Park',
  'Banyan Extension',
];
const centre = { lat: 12.9716, lng: 77.5946 };

export function maps(api: Api): void {
  api.on('GET maps/v1/reverse-geocode', ({ query }) => {
    const { latlng, place_id: place, address } = query;
    if (latlng) {
      const [lat = NaN, lng = NaN] = latlng.split(',').map(Number);
      if (!(Math.abs(lat) <= 90 && Math.abs(lng) <= 180)) throw new Refusal('Invalid latlng.');
      return placeAt(lat, lng);
    }
    const name = place ?? address;
    if (!name) throw new Refusal('Name a latlng, a place_id or an address.');
    const shift = (axis: string) => (chance(name, axis) - 0.5) / 10;
    return placeAt(centre.lat + shift('lat'), centre.lng + shift('lng'));
  });

  api.server.get('/maps/api/staticmap', (request, reply) => {
    const { size = '' } = request.query as { size?: string };
    const [width = 400, height = 200] = (/^(\d{1,4})x(\d{1,4})$/.exec(size) ?? [])
      .slice(1)
      .map(Number);
    return reply.type('image/svg+xml').send(mapPicture(width, height));
  });
}

/** The same spot, to about a hundred metres, always has the same address. */
export function placeAt(lat: number, lng: number) {
  const spot = `${lat.toFixed(3)},${lng.toFixed(3)}`;
  const [street, area] = [pick(streets, spot, 'street'), pick(areas, spot, 'area')];
  const number = String(1 + Math.floor(chance(spot) * 90));
  const pin = String(560001 + Math.floor(chance(area) * 100));
  const address = `${number}, ${street}, ${area}, Bengaluru, Karnataka ${pin}, India`;
  const component = (name: string, ...types: string[]) => ({
    long_name: name,
    short_name: name,
    types,
  });
  return {
    results: [
      {
        formatted_address: address,
        address_components: [
          component(`${number}, ${street}`, 'route'),
          component(area, 'sublocality', 'political'),
          component('Bengaluru', 'locality', 'political'),
          component('Karnataka', 'administrative_area_level_1', 'political'),
          component(pin, 'postal_code'),
        ],
        geometry: {
          location: { lat, lng },
          location_type: 'ROOFTOP',
          viewport: {
            northeast: { lat: lat + 0.001, lng: lng + 0.001 },
            southwest: { lat: lat - 0.001, lng: lng - 0.001 },
          },
        },
        place_id: `place-${spot}`,
        types: ['street_address'],
      },
    ],
    locationDetails: { googleAddress: address },
  };
}

function mapPicture(width: number, height: number): string {
  const [x, y] = [width / 2, height / 2];
  return `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}">
<rect width="100%" height="100%" fill="#eaf0e6"/>
<path d="M0 ${y * 1.6}L${width} ${y * 0.5}M${x * 0.5} 0L${x * 0.9} ${height}M${x * 1.6} 0L${x * 1.3} ${height}" stroke="#fff" stroke-width="14"/>
<path d="M${x * 1.5} ${y * 1.2}h${x * 0.4}v${y * 0.6}h-${x * 0.4}z" fill="#c5e1b5"/>
<path d="M${x} ${y}c-22-26-12-40 0-40s22 14 0 40z" fill="#e4572e"/><circle cx="${x}" cy="${y - 26}" r="5" fill="#fff"/>
</svg>`;
}
