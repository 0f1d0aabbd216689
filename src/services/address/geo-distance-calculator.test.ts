/*
 * Checks that stores are passed on unsorted without a device position, and nearest first with one.
 */
import { locationFake } from '@/platform/location/fake';
import { GeoDistanceCalculator } from './geo-distance-calculator';

test('sorts stores by distance if the device’s position is available', async () => {
  const stores = [
    { id: 1, lat: 0, long: 3 },
    { id: 2, lat: 0, long: 1 },
  ];
  const [onSuccess, onFailure] = [jest.fn(), jest.fn()];
  await GeoDistanceCalculator._updateDistance(stores, onSuccess, onFailure);
  expect(onFailure).toHaveBeenCalledWith(stores);
  locationFake.position = { latitude: 0, longitude: 0 };
  await GeoDistanceCalculator._updateDistance(stores, onSuccess, onFailure);
  // On the equator, one degree of longitude is 6371 × π / 180 ≈ 111.19 km, and three degrees are
  // about 333.58 km.
  expect(onSuccess).toHaveBeenCalledWith([
    { id: 2, lat: 0, long: 1, distance: expect.closeTo(111.19, 2) },
    { id: 1, lat: 0, long: 3, distance: expect.closeTo(333.58, 2) },
  ]);
});
