import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { stateStore } from '@/core/store';
import { renderScreen } from '@/navigation/render-screen';
import { pressButton, setupTestShop } from '@/navigation/screen-testing';
import { locationFake } from '@/platform/location/fake';
import { CartService } from '@/services/cart/cart-service';
import { storeRows } from './store-sections';
import { getStores, type StoreQuery } from './store-source';

const shop = setupTestShop();
const tungChung = { latitude: 22.2889, longitude: 113.9412 };
const codesOf = ({ stores }: Awaited<ReturnType<typeof getStores>>) => stores.map(({ code }) => code);

beforeEach(async () => {
  locationFake.reset();
  await shop.loadData();
});

test.each<[string, Partial<StoreQuery>, number, string?]>([
  ['the stored list', {}, 20, 'S01'],
  ['the allowed stores of the stored list', { filterStoreByCode: ['K02', 'K01', 'X'] }, 2, 'K01'],
  ['no store when no allowed one is known', { filterStoreByCode: ['X'], position: tungChung }, 0, undefined],
  ['no store for an empty list', { filterStoreByCode: [] }, 0, undefined],
  ['the first page by distance', { position: tungChung }, 8, 'S12'],
  ['all pages for a picker', { position: tungChung, selectable: true }, 20, 'S12'],
  ['the allowed stores by distance', { position: tungChung, filterStoreByCode: ['S01', 'S06'] }, 2, 'S06'],
  ['what the filters leave', { filters: { metaBrandEq: 'lanvoy_corner' } }, 4, 'K05'],
])('the source gives %s', async (_, query, count, first) => {
  const codes = codesOf(await getStores({ selectable: false, ...query }));
  expect([codes.length, codes[0]]).toEqual([count, first]);
});

test("a shipment's picker gets every page of its pickup stores", async () => {
  const { cart } = await CartService.createCart({ schemaType: 'init' });
  const { stores } = await getStores({ selectable: true, cartShipmentId: cart.cartShipments![0]!.id });
  expect(stores.length).toBeGreaterThan(10);
});

test.each([
  ['TIDE house', false, ['Online', 'Online Store', 'Stores', 'Lanvoy Home Causeway Bay']],
  ['causeway', true, ['Online', 'Online Store', 'Nearest', 'Lanvoy Home Causeway Bay']],
  ['.(', false, ['Online', 'Online Store']],
])('the search for "%s" keeps the warehouse first', (search, isSortedByDistance, names) => {
  const { stores } = stateStore.getState().stores;
  const rows = storeRows({ stores, search, withWarehouse: true, isSortedByDistance });
  expect(rows.map((row) => ('title' in row ? row.title : row.store.name))).toEqual(names);
});

test('a search finds a store on a page that was not loaded, and a failed list can be tried again', async () => {
  locationFake.position = tungChung;
  await shop.setRules({ path: 'stores', times: 1, drop: true });
  await renderScreen('StoreLocatorHome');
  await pressButton(/retry|try again/i);
  const field = await screen.findByPlaceholderText('Search store');
  await act(async () => fireEvent.changeText(field, 'Sail Avenue '));
  expect(screen.queryByText(/couldn't find/)).not.toBeOnTheScreen();
  await screen.findByText('Lanvoy Tseung Kwan O');
});

test('Clear hands back nothing, once, and closes the sheet', async () => {
  const onSelect = jest.fn();
  const params = { mode: 'selectable', enableClear: true, selectedStore: { id: 101 }, onSelect };
  const { navigator } = await renderScreen('StoreLocatorModal', params);
  await screen.findByRole('radio', { name: /Lanvoy Central/, checked: true });
  const clear = screen.getByRole('button', { name: 'Clear' });
  fireEvent.press(clear);
  fireEvent.press(clear);
  await waitFor(() => expect(navigator.back).toHaveBeenCalledTimes(1));
  expect(onSelect.mock.calls).toEqual([[null]]);
});
