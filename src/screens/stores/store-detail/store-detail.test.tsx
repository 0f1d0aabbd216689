/*
 * Tests the store page through the rendered screen and a test shop whose rules can make requests
 * fail. The cases cover the choice of booking URL, the links to other apps, and the difference
 * between an unknown store and a server error. Fakes and spies record what would have been opened.
 */
import { fireEvent, screen, waitFor } from '@testing-library/react-native';
import { renderScreen } from '@/navigation/render-screen';
import { pressButton, setupTestShop } from '@/navigation/screen-testing';
import { linksFake } from '@/platform/links/fake';
import { NavigatorService } from '@/services/linking/navigator-service';

const shop = setupTestShop();

// Clears the recorded links before each test, because the last but one test compares the whole
// list.
beforeEach(async () => {
  linksFake.reset();
  await shop.loadData();
});

// Each row holds the title, the store ID, the server rules and the expected URL. The "$" matters:
// /booking\/201$/ doesn't match a URL that goes on with "/en-HK?language=en-HK", so the fallback
// can't be mistaken for the booking page.
test.each([
  [
    "opens the store's booking page in the customer's language",
    201,
    [],
    /booking\/201\/en-HK\?language=en-HK$/,
  ],
  [
    "opens the booking URL in the store's record if the server has no booking page for the store",
    202,
    [],
    /booking\/202$/,
  ],
  [
    "opens the booking URL in the store's record if the request for the booking page fails",
    201,
    [{ path: 'stores/*/reservation_detail', drop: true }],
    /booking\/201$/,
  ],
])('%s', async (_title, storeId, rules, url) => {
  // Set the rules before rendering, so that they already apply to the screen's first requests.
  await shop.setRules(...rules);
  const openURL = jest.spyOn(NavigatorService, 'openURL');
  await renderScreen('StoreDetail', { storeId });
  await pressButton('Click to Book');
  // Compares the full list of calls, so a second opening fails the test too.
  await waitFor(() => expect(openURL.mock.calls).toEqual([[expect.stringMatching(url)]]));
});

test('opens the address in the maps app, and the phone number in the phone app', async () => {
  await renderScreen('StoreDetail', { storeId: 101 });
  fireEvent.press(await screen.findByRole('link', { name: /Harbour Arcade/ }));
  // The query may match several links with this number, so the test presses the first.
  fireEvent.press(screen.getAllByRole('link', { name: '+852 0101 0000' })[0]!);
  // Wait for both targets before comparing, because the links may open after the presses return.
  await waitFor(() => expect(linksFake.openedTargets).toHaveLength(2));
  expect(linksFake.openedTargets).toEqual([
    {
      name: 'Lanvoy Central',
      address: 'Harbour Arcade, 8 Lantern Street, Central',
      lat: '22.2852',
      long: '114.1581',
    },
    'tel:+85201010000',
  ]);
});

test('shows "Store not found" for an unknown store, but a retry button after a server error', async () => {
  // The rule fails one request only. The first load gets the 500 and shows the retry button. The
  // retry reaches the shop's data, which has no store 999, so the same screen changes to "Store
  // not found".
  await shop.setRules({ path: 'stores/*', times: 1, status: 500 });
  await renderScreen('StoreDetail', { storeId: 999 });
  await pressButton(/retry|try again/i);
  await screen.findByText('Store not found');
});
