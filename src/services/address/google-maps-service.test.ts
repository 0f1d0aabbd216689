import { __CONF__ } from '@/core/config';
import { setupTestServer } from '../../../shop-server/testing';
import { GoogleMapsService } from './google-maps-service';

// The build names the maps services; here they are the shop server's, whose port is known only now.
jest.mock('@/core/config', () => {
  const config = jest.requireActual('@/core/config');
  return { ...config, __CONF__: { ...config.__CONF__ } };
});

const shop = setupTestServer();

test('places are found by name and by position, and a closed map asks no more', async () => {
  Object.assign(__CONF__, {
    GEOCODING_URL: `${shop.url}/dev/maps/geocode`,
    PLACE_SEARCH_URL: `${shop.url}/dev/maps/places`,
  });
  const { results = [] } = await GoogleMapsService.getPlaceSuggestions({ text: 'Hong Kong', region: 'HK' });
  const { lat, lng } = results[0]!.geometry!.location!;
  const found = await GoogleMapsService.search({ params: { latlng: `${lat},${lng}` } });
  expect(found).toMatchObject({ status: 'OK', results: [{ formattedAddress: expect.stringMatching(/./) }] });

  // Google's answer to new projects.
  jest.spyOn(globalThis, 'fetch').mockResolvedValueOnce(new Response('{"status":"REQUEST_DENIED"}'));
  const elsewhere = await GoogleMapsService.getPlaceSuggestions({ text: 'Hong Kong', region: 'HK' });
  expect(elsewhere.results).toEqual(results);

  const search = GoogleMapsService.search({ params: { latlng: '22.3,114.2' } });
  GoogleMapsService.cleanup();
  await expect(search).rejects.toBeUndefined();
});
