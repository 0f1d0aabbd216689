/*
 * Tests the store locator at three levels: the query that loads stores, the function that turns
 * them into rows, and the complete screens. Requests go to a test shop whose data is loaded before
 * each test, and fakes replace the location, the connection and the app state. The screen tests
 * steer these fakes and then check the visible text or the number of requests.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { stateStore } from '@/core/store';
import { renderScreen } from '@/navigation/render-screen';
import { findButton, pressButton, setupTestShop } from '@/navigation/screen-testing';
import { appStateFake } from '@/platform/app-state/fake';
import { connectivityFake } from '@/platform/connectivity/fake';
import { locationFake } from '@/platform/location/fake';
import { CartService } from '@/services/cart/cart-service';
import { getStores, type StoreQuery } from './get-stores';
import { createStoreRows } from './store-rows';

/**
 * The spy passes requests through and only records them. Tests that count requests clear it first,
 * because earlier loading is recorded as well.
 */
const fetchSpy = jest.spyOn(globalThis, 'fetch');
const shop = setupTestShop();
const tungChungPosition = { latitude: 22.2889, longitude: 113.9412 };
const getStoreCodes = ({ stores }: Awaited<ReturnType<typeof getStores>>) => stores.map(({ code }) => code);

beforeEach(async () => {
  locationFake.reset();
  await shop.loadData();
});

// Each row holds a title, a query, the expected number of stores and the code of the first one.
// K01 comes first although K02 is listed first, because the codes only filter the cached stores
// and don't reorder them. An empty list of codes allows no stores, whereas a missing list allows
// all.
test.each<[string, Partial<StoreQuery>, number, string?]>([
  ['returns the cached stores if there is nothing to sort or filter', {}, 20, 'S01'],
  ['returns only the stores with an allowed code', { filterStoreByCode: ['K02', 'K01', 'X'] }, 2, 'K01'],
  [
    'returns no stores if none of the allowed codes exists',
    { filterStoreByCode: ['X'], position: tungChungPosition },
    0,
    undefined,
  ],
  ['returns no stores if the list of allowed codes is empty', { filterStoreByCode: [] }, 0, undefined],
  [
    'returns the first page of stores, sorted by distance, if the position is known',
    { position: tungChungPosition },
    8,
    'S12',
  ],
  [
    'returns the stores from all pages if `needsAllPages` is set',
    { position: tungChungPosition, needsAllPages: true },
    20,
    'S12',
  ],
  [
    'sorts the allowed stores by distance',
    { position: tungChungPosition, filterStoreByCode: ['S01', 'S06'] },
    2,
    'S06',
  ],
  ['returns only the stores that match the filters', { filters: { metaBrandEq: 'lanvoy_corner' } }, 4, 'K05'],
])('%s', async (_title, query, count, firstCode) => {
  const codes = getStoreCodes(await getStores({ needsAllPages: false, ...query }));
  expect([codes.length, codes[0]]).toEqual([count, firstCode]);
});

test("returns today's opening hours if the cached stores are from yesterday", async () => {
  await shop.send('PUT /dev/records/stores/K01', { body: { hours: 'none' } });
  // Keeps the function from before the spy, because calling `Date.now` inside the mock would
  // recurse endlessly. The clock keeps running, one day ahead.
  const { now } = Date;
  jest.spyOn(Date, 'now').mockImplementation(() => now() + 24 * 3_600_000);
  const { stores } = await getStores({ needsAllPages: true, filterStoreByCode: ['K01'] });
  expect(stores[0]!.description).toContain('Closed today');
});

test('returns all pickup stores for a shipment, not just the first page', async () => {
  const { cart } = await CartService.createCart({ schemaType: 'init' });
  const { stores } = await getStores({ needsAllPages: true, cartShipmentId: cart.cartShipments![0]!.id });
  expect(stores.length).toBeGreaterThan(10);
});

// The term `.(` isn't a valid regular expression, so this case also shows that the search compares
// plain text. The heading "Stores" is missing there because a section without stores gets no
// heading.
test.each([
  [
    'finds stores by address, regardless of case',
    'TIDE house',
    false,
    ['Online', 'Online Store', 'Stores', 'Lanvoy Home Causeway Bay'],
  ],
  [
    'shows the heading "Nearest" if the stores are sorted by distance',
    'causeway',
    true,
    ['Online', 'Online Store', 'Nearest', 'Lanvoy Home Causeway Bay'],
  ],
  ['keeps the warehouse in the list if no store matches the search', '.(', false, ['Online', 'Online Store']],
])('%s', (_title, search, isSortedByDistance, expectedNames) => {
  const { stores } = stateStore.getState().stores;
  const rows = createStoreRows({ stores, search, includesWarehouse: true, isSortedByDistance });
  expect(rows.map((row) => ('title' in row ? row.title : row.store.name))).toEqual(expectedNames);
});

test('loads one page at a time, but all stores at once while the customer is searching', async () => {
  let isSearching = false;
  const query = { position: tungChungPosition, needsAllPages: false };
  const firstPage = await getStores(query, undefined, () => isSearching);
  const secondPage = await firstPage.next!();
  expect(secondPage.stores).toHaveLength(8);
  // The second page was loaded before this change, but its `next` still switches to the single
  // request, because `isSearching` is called when `next` runs. The result has all 20 stores, not
  // just those after the first 16.
  isSearching = true;
  const allStores = await secondPage.next!();
  expect([allStores.stores.length, allStores.next]).toEqual([20, undefined]);
});

test('finds a store on a later page with a single request, and keeps the search term after a failure', async () => {
  locationFake.position = tungChungPosition;
  // Drops the first request for stores, so the screen has to recover through its retry button
  // before the search begins.
  await shop.setRules({ path: 'stores', times: 1, drop: true });
  await renderScreen('StoreLocatorHome');
  await pressButton(/retry|try again/i);
  const searchField = await screen.findByPlaceholderText('Search store');
  await shop.setRules({ path: 'stores', times: 1, status: 500 });
  await act(async () => fireEvent.changeText(searchField, 'Sail Avenue '));
  // The search has failed to load the remaining stores, so the screen must not claim that nothing
  // matches.
  expect(screen.queryByText(/couldn't find/)).not.toBeOnTheScreen();
  const retryButton = await findButton(/retry|try again/i);
  screen.getByDisplayValue('Sail Avenue ');
  fetchSpy.mockClear();
  fireEvent.press(retryButton);
  await screen.findByText('Lanvoy Tseung Kwan O');
  // Loading page by page could take several requests, so exactly one proves that the search
  // fetched all stores at once.
  expect(fetchSpy).toHaveBeenCalledTimes(1);
});

test('calls `onSelect` and closes the store picker only once if the Clear button is pressed twice', async () => {
  const onSelect = jest.fn();
  const params = { mode: 'selectable', enableClear: true, selectedStore: { id: 101 }, onSelect };
  const { navigator } = await renderScreen('StoreLocatorModal', params);
  await screen.findByRole('radio', { name: /Lanvoy Central/, checked: true });
  const clearButton = screen.getByRole('button', { name: 'Clear' });
  fireEvent.press(clearButton);
  // Follows without waiting, so the second press arrives before the test has seen the picker
  // close.
  fireEvent.press(clearButton);
  await waitFor(() => expect(navigator.back).toHaveBeenCalledTimes(1));
  expect(onSelect.mock.calls).toEqual([[null]]);
});

test('sorts the stores again if the customer returns online from another place after ten minutes', async () => {
  // Start at noon, because the screen also reloads the stores at midnight.
  const startTime = new Date(Date.now()).setHours(12);
  const clockSpy = jest.spyOn(Date, 'now').mockReturnValue(startTime);
  locationFake.position = tungChungPosition;
  const { blur, focus } = await renderScreen('StoreLocatorHome');
  await screen.findByText('Lanvoy Tung Chung');
  // Counts the minutes from `startTime`, not from the previous call.
  async function returnAfter(minutes: number) {
    clockSpy.mockReturnValue(startTime + minutes * 60_000);
    await act(async () => {
      appStateFake.set('background');
      appStateFake.set('active');
    });
  }
  // The phone has moved, but a different check stops each of the next three returns: 9 minutes is
  // below the limit of 10, at 11 minutes the phone is offline, and at 12 the screen has no focus.
  locationFake.position = { latitude: 22.28, longitude: 114.184 };
  fetchSpy.mockClear();
  await returnAfter(9);
  connectivityFake.set(false);
  await returnAfter(11);
  connectivityFake.set(true);
  blur();
  await returnAfter(12);
  expect(fetchSpy).not.toHaveBeenCalled();

  // The skipped returns didn't renew the time of the last position, so gaining focus at minute 12
  // updates it at once.
  focus();
  await screen.findByText('Lanvoy Home Causeway Bay');
  fetchSpy.mockClear();
  // About 15 metres away (11 north, 10 west), which is below the 200 metres that trigger a new
  // sort.
  locationFake.position = { latitude: 22.2801, longitude: 114.1839 };
  await returnAfter(23);
  // Each attempt restarts the ten minutes, even without a new position, so the returns are 11
  // minutes apart: 12, 23, 34, 45.
  locationFake.position = 'unavailable';
  await returnAfter(34);
  expect(fetchSpy).not.toHaveBeenCalled();

  locationFake.position = tungChungPosition;
  await returnAfter(45);
  await screen.findByText('Lanvoy Tung Chung');
  clockSpy.mockRestore();
});
