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

const defineSkuMetaFields = (...keys: string[]) =>
  stateStore.dispatch(
    fetchMetaDefinitionsAction({
      metaDefinitions: keys.map((fieldKey, id) => ({ id, metaModelName: 'sku', fieldKey })),
    }),
  );

beforeEach(() => {
  // Monday noon, when the store is open.
  jest.useFakeTimers({ now: new Date('2025-03-03T12:00:00') });
  stateStore.dispatch(fetchStoresAction({ stores }));
  selectStore('K01');
  defineSkuMetaFields('menu_not_filter', 'menu_code_filter');
});
afterEach(() => void jest.useRealTimers());

const selectStore = (code?: string, overrides = {}) =>
  stateStore.dispatch(
    refreshOrderMethodAction({ commerceChannel: 'take_away', store: { id: 9, code }, ...overrides }),
  );

const getFailedChecks = (meta: Sku['meta'] = {}, options: SkuCheckOptions = {}) =>
  Object.entries(CheckoutService.validateSku({ sku: { id: 1, stockLevel: 5, meta }, ...options }))
    .filter(([, passes]) => !passes)
    .map(([name]) => name);

test('returns the results of all sixteen checks, or an empty object if the SKU is missing', () => {
  expect(CheckoutService.validateSku({ sku: null })).toEqual({});
  expect(Object.keys(CheckoutService.validateSku({ sku: { id: 1 } }))).toHaveLength(16);
});

test.each([
  [
    'treats a store as still closed at the exact opening time',
    'K01',
    '2025-03-03T10:00:00',
    ['storeOpeningHours'],
  ],
  ['treats a store as open one minute after its opening time', 'K01', '2025-03-03T10:01:00', []],
  [
    'fails the opening hours check if the store is closed all day',
    'K02',
    '2025-03-03T12:00:00',
    ['storeOpeningHours'],
  ],
  [
    'fails the store settings check if the store has disabled take-away orders',
    'K03',
    '2025-03-03T12:00:00',
    ['storeSettings'],
  ],
  ['accepts orders from the warehouse at any time', 'warehouse', '2025-03-03T03:00:00', []],
])('%s', (_title, code, now, names) => {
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

test.each<[string, Sku['meta'], SkuCheckOptions, string[]]>([
  [
    'fails the commerce channel check if menuNotFilter contains the current channel',
    { menuNotFilter: ['take_away'] },
    {},
    ['menuNotFilterCommerceChannel'],
  ],
  [
    'skips the commerce channel check if it is excluded',
    { menuNotFilter: ['take_away'] },
    { exclusions: { commerceChannel: true } },
    [],
  ],
  [
    'fails the combined store and weekday check if menuNotFilter contains the current combination',
    { menuNotFilter: ['K01|Monday'] },
    {},
    ['menuNotFilterStoreDayOfWeek'],
  ],
  [
    'skips combined checks if one of their conditions is excluded',
    { menuNotFilter: ['K01|Monday'] },
    { exclusions: { store: true } },
    [],
  ],
  [
    'passes all checks if menuNotFilter contains only other stores and weekdays',
    { menuNotFilter: ['K01|Tuesday', 'K02'] },
    {},
    [],
  ],
  ['fails the stock check if the SKU is sold out', {}, { sku: { id: 1, stockLevel: 0 } }, ['stockLevel']],
  [
    'skips the stock check if it is excluded',
    {},
    { sku: { id: 1, stockLevel: 0 }, exclusions: { stockLevel: true } },
    [],
  ],
])('%s', (_title, meta, options, names) => {
  expect(getFailedChecks(meta, options)).toEqual(names);
});

test('fails the menuFilter checks for current values that are not in menuFilter', () => {
  defineSkuMetaFields('menu_filter');
  expect(getFailedChecks({ menuFilter: ['take_away', 'K01'] })).toEqual([
    'menuFilterTimeSlot',
    'menuFilterDayOfWeek',
  ]);
});

test("skips the weekday check if the store serves the SKU's menu today", () => {
  const meta = { menuCodeFilter: ['weekend'], menuNotFilter: ['Monday'] };
  const getFailedChecksWithMenus = (...storeMenuCodes: string[]) => getFailedChecks(meta, { storeMenuCodes });
  expect(getFailedChecksWithMenus('all_day')).toEqual(['menuNotFilterDayOfWeek']);
  selectStore('K01', { useMenuCodeFilter: true });
  expect(getFailedChecksWithMenus()).toEqual(['menuNotFilterDayOfWeek']);
  expect(getFailedChecksWithMenus('all_day')).toEqual(['menuCodeFilter', 'menuNotFilterDayOfWeek']);
  expect(getFailedChecksWithMenus('all_day', 'weekend')).toEqual([]);
});
