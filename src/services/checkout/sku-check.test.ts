import { fetchMetaDefinitionsAction, fetchStoresAction, refreshOrderMethodAction } from '@/core/actions';
import type { Sku, Store } from '@/core/records';
import { stateStore } from '@/core/store';
import { updateCartAction } from '../actions';
import { CheckoutService } from './checkout-service';
import type { SkuCheckOptions } from './sku-check';

const createTimeSlots = (from: string, to: string) => [
  { start: `2025-03-03T${from}:00`, end: `2025-03-03T${to}:00` },
];
const stores: Store[] = [
  { id: 1, code: 'K01', todayOpenTimeSlots: createTimeSlots('10:00', '22:00') },
  { id: 2, code: 'K02', todayOpenTimeSlots: [] },
  {
    id: 3,
    code: 'K03',
    todayOpenTimeSlots: createTimeSlots('10:00', '22:00'),
    meta: { disableTakeAwayOrdering: true },
  },
];

const setMetaFields = (...keys: string[]) =>
  stateStore.dispatch(
    fetchMetaDefinitionsAction({
      metaDefinitions: keys.map((fieldKey, id) => ({ id, metaModelName: 'sku', fieldKey })),
    }),
  );

beforeEach(() => {
  // Monday noon, while the store is open.
  jest.useFakeTimers({ now: new Date('2025-03-03T12:00:00') });
  stateStore.dispatch(fetchStoresAction({ stores }));
  selectStore('K01');
  setMetaFields('menu_not_filter', 'menu_code_filter');
});
afterEach(() => void jest.useRealTimers());

const selectStore = (code?: string, overrides = {}) =>
  stateStore.dispatch(
    refreshOrderMethodAction({ commerceChannel: 'take_away', store: { id: 9, code }, ...overrides }),
  );

const getFailedChecks = (meta: Sku['meta'] = {}, check: SkuCheckOptions = {}) =>
  Object.entries(CheckoutService.validateSku({ sku: { id: 1, stockLevel: 5, meta }, ...check }))
    .filter(([, passes]) => !passes)
    .map(([name]) => name);

test('returns sixteen checks for a SKU, and none without a SKU', () => {
  expect(CheckoutService.validateSku({ sku: null })).toEqual({});
  expect(Object.keys(CheckoutService.validateSku({ sku: { id: 1 } }))).toHaveLength(16);
});

test.each([
  ['K01', '2025-03-03T10:00:00', ['storeOpeningHours']],
  ['K01', '2025-03-03T10:01:00', []],
  ['K02', '2025-03-03T12:00:00', ['storeOpeningHours']],
  ['K03', '2025-03-03T12:00:00', ['storeSettings']],
  ['warehouse', '2025-03-03T03:00:00', []],
])('returns the failed checks for store %s at %s: %p', (code, now, names) => {
  jest.setSystemTime(new Date(now));
  selectStore(code);
  expect(getFailedChecks()).toEqual(names);
});

test('checks the store that supplies the cart if no store is selected', () => {
  selectStore();
  expect(getFailedChecks()).toEqual([]);
  const cartShipments = [{ id: 1, inventoryStore: { id: 2, code: 'K02' } }];
  stateStore.dispatch(updateCartAction({ id: 'c', cartShipments }));
  expect(getFailedChecks()).toEqual(['storeOpeningHours']);
});

test.each<[Sku['meta'], SkuCheckOptions, string[]]>([
  [{ menuNotFilter: ['take_away'] }, {}, ['menuNotFilterCommerceChannel']],
  [{ menuNotFilter: ['take_away'] }, { exclusions: { commerceChannel: true } }, []],
  [{ menuNotFilter: ['K01|Monday'] }, {}, ['menuNotFilterStoreDayOfWeek']],
  [{ menuNotFilter: ['K01|Monday'] }, { exclusions: { store: true } }, []],
  [{ menuNotFilter: ['K01|Tuesday', 'K02'] }, {}, []],
  [{}, { sku: { id: 1, stockLevel: 0 } }, ['stockLevel']],
  [{}, { sku: { id: 1, stockLevel: 0 }, exclusions: { stockLevel: true } }, []],
])('returns the failed checks for the menu rules %j with %j: %p', (meta, check, names) => {
  expect(getFailedChecks(meta, check)).toEqual(names);
});

test('fails every menuFilter check that the SKU has no entry for', () => {
  setMetaFields('menu_filter');
  expect(getFailedChecks({ menuFilter: ['take_away', 'K01'] })).toEqual([
    'menuFilterTimeSlot',
    'menuFilterDayOfWeek',
  ]);
});

test('skips the weekday check if the store serves the menu of the SKU today', () => {
  const meta = { menuCodeFilter: ['weekend'], menuNotFilter: ['Monday'] };
  const getFailedChecksWithMenus = (...storeMenuCodes: string[]) => getFailedChecks(meta, { storeMenuCodes });
  expect(getFailedChecksWithMenus('all_day')).toEqual(['menuNotFilterDayOfWeek']);
  selectStore('K01', { useMenuCodeFilter: true });
  expect(getFailedChecksWithMenus()).toEqual(['menuNotFilterDayOfWeek']);
  expect(getFailedChecksWithMenus('all_day')).toEqual(['menuCodeFilter', 'menuNotFilterDayOfWeek']);
  expect(getFailedChecksWithMenus('all_day', 'weekend')).toEqual([]);
});
