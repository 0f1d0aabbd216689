import { __CONF__ } from '@/core/config';
import { setupTestServer } from '../../../shop-server/testing';
import { GoogleMapsService } from './google-maps-service';

// Copy the build configuration, so that the test can replace the map service URLs once the shop server's port
// is known.
jest.mock('@/core/config', () => {
  const config = jest.requireActual('@/core/config');
  return { ...config, __CONF__: { ...config.__CONF__ } };
});

const shop = setupTestServer();

test('finds places by name and by coordinates', async () => {
  Object.assign(__CONF__, {
    GEOCODING_URL: `${shop.url}/dev/maps/geocode`,
    PLACE_SEARCH_URL: `${shop.url}/dev/maps/places`,
  });
  const { results = [] } = await GoogleMapsService.getPlaceSuggestions({ text: 'Hong Kong', region: 'HK' });
  const { lat, lng } = results[0]!.geometry!.location!;
  const searchResponse = await GoogleMapsService.search({ params: { latlng: `${lat},${lng}` } });
  expect(searchResponse).toMatchObject({
    status: 'OK',
    results: [{ formattedAddress: expect.stringMatching(/./) }],
  });

  // Google rejects place searches from new projects with this response. The app must then use geocoding
  // instead.
  jest.spyOn(globalThis, 'fetch').mockResolvedValueOnce(new Response('{"status":"REQUEST_DENIED"}'));
  const fallbackResponse = await GoogleMapsService.getPlaceSuggestions({ text: 'Hong Kong', region: 'HK' });
  expect(fallbackResponse.results).toEqual(results);

  const pendingSearch = GoogleMapsService.search({ params: { latlng: '22.3,114.2' } });
  GoogleMapsService.cleanup();
  await expect(pendingSearch).rejects.toBeUndefined();
});
