/*
 * Drives the address endpoints over HTTP, together with the profile, configuration, storage and
 * map answers that depend on them. Each test signs in for itself and takes ids, paths and points
 * from earlier answers, so the requests have to run in the order written. A `statusCode` of 0
 * stands for success and 1 for a refusal.
 */
import assert from 'node:assert/strict';
import { describe, it } from 'node:test';
import { testServer } from './test-server.ts';

const phone = '9876543210';
/**
 * Two points in the same city: an address can be saved at the first, while the second is refused
 * for a house.
 */
const served = { latitude: 12.9716, longitude: 77.5946 };
const unserved = { latitude: 12.91, longitude: 77.53 };

describe('the address', () => {
  const { send, json, signIn } = testServer();
  // Gives just the `data` of an answer; tests that look at the `statusCode` call `json(send(...))`
  // themselves.
  const get = async (path: string, token: string) =>
    (await json(send('GET', `/app/${path}`, undefined, token))).data;

  it('finds a listed society by three letters, and delivers to its door', async () => {
    const token = await signIn(phone);
    const near = 'latitude=12.9716&longitude=77.5946';
    const { premises } = await get(`address/v1/premise/search?searchTerm=ash&${near}`, token);
    assert.match(premises[0].name, /^Ash/);
    const distances = premises.map(({ distance }: { distance: number }) => distance);
    // `toSorted` makes a copy. With `sort` the list would be compared with itself and the check
    // would pass in any order.
    assert.deepEqual(
      distances,
      distances.toSorted((a: number, b: number) => a - b),
    );

    const { premise } = await get(`address/v1/premise/${premises[0].id}`, token);
    const [building] = premise.buildings;
    const body = {
      type: 'knownSociety',
      societyId: premise.id,
      buildingId: building.id,
      doorId: building.doors[0].id,
    };
    const saved = await json(send('POST', '/app/address/v1/address', body, token));
    // The request held ids alone, so this name was looked up by the server.
    assert.equal(saved.data.doorNumber, building.doors[0].name);
    const { customer } = await get('accounts/v1/profile?address=true', token);
    assert.equal(customer.address.societyName, premise.name);

    // A door is sought only inside the chosen building, so an id that is not there is refused
    // although society and building are right.
    const wrong = { ...body, doorId: 1 };
    assert.equal((await json(send('POST', '/app/address/v1/address', wrong, token))).statusCode, 1);
  });

  it('refuses a house where nobody delivers, but keeps the place of one who looks around', async () => {
    const token = await signIn(phone);
    const query = new URLSearchParams(
      Object.entries(unserved).map(([name, value]) => [name, String(value)]),
    );
    const status = await get(`accounts/v1/location-status?${query}`, token);
    assert.match(status.unServiceableMessage, /don’t deliver/);

    // The same point is sent under two types, so the type alone decides between refusal and
    // success.
    const save = (type: string) =>
      json(
        send('POST', '/app/address/v1/address', { type, location: { latLong: unserved } }, token),
      );
    assert.equal((await save('individualHouse')).statusCode, 1);
    assert.equal((await save('skip')).statusCode, 0);
    const config = await get('config/v1/mandatory', token);
    assert.equal(config.customer.address.hasAddress, false);
    assert.equal(config.appFeatureConfig.isNsaCustomer, true);
  });

  it('shows the photos that were uploaded, and no others', async () => {
    const token = await signIn(phone);
    const { signed_url: url, reference_path: path } = await get(
      'address/v1/delivery-instructions/s3-presigned-url?use_case=door_image&file_type=image',
      token,
    );
    // A function, because the same request is sent twice: refused before the upload, accepted
    // after it.
    const save = () =>
      json(
        send(
          'POST',
          '/app/address/v1/address',
          {
            type: 'individualHouse',
            location: { latLong: served },
            instruction: { doorImage1: path },
          },
          token,
        ),
      );
    assert.equal((await save()).statusCode, 1);
    await fetch(url, { method: 'PUT', body: 'a door', headers: { 'content-type': 'image/png' } });
    const { data } = await save();
    // The saved path comes back as a link, and following it must give the very content that was
    // uploaded.
    assert.equal(await (await fetch(data.doorImage1.signed_url)).text(), 'a door');
  });

  it('names the same place from its point and from its id, and draws it', async () => {
    const token = await signIn(phone);
    const { suggestions } = await get('maps/v1/filtered-places-autocomplete?input=pearl', token);
    const [{ place_id: id, structured_formatting: text }] = suggestions;
    const byId = await get(`maps/v1/reverse-geocode/?place_id=${id}`, token);
    const { lat, lng } = byId.results[0].geometry.location;
    const byPoint = await get(`maps/v1/reverse-geocode/?latlng=${lat},${lng}`, token);
    assert.equal(byPoint.results[0].formatted_address, byId.results[0].formatted_address);
    assert.ok(byId.results[0].formatted_address.startsWith(text.main_text));
    // The column follows from the longitude at zoom 17, where the world is 2 ** 17 tiles wide:
    // 77.5946 gives about 93787.3, so tile 93787. The row is fixed and does not follow the place
    // found.
    const [column, row] = [((lng + 180) / 360) * 2 ** 17, 60_783];
    const tile = await send('GET', `/maps/tiles/17/${Math.floor(column)}/${row}.svg`);
    assert.equal(tile.headers.get('content-type'), 'image/svg+xml');
  });
});
