import { fetchMetaDefinitionsAction, fetchStoresAction, refreshOrderMethodAction } from '@/core/actions';
import type { Sku, Store } from '@/core/records';
import { stateStore } from '@/core/store';
import { updateCartAction } from '../actions';
import { CheckoutService } from './checkout-service';
import type { SkuCheck } from './sku-check';

const day = (from: string, to: string) => [{ start: `2025-03-03T${from}:00`, end: `2025-03-03T${to}:00` }];
const stores: Store[] = [
  { id: 1, code: 'K01', todayOpenTimeSlots: day('10:00', '22:00') },
  { id: 2, code: 'K02', todayOpenTimeSlots: [] },
  {
    id: 3,
    code: 'K03',
    todayOpenTimeSlots: day('10:00', '22:00'),
    meta: { disableTakeAwayOrdering: true },
  },
];

const fields = (...keys: string[]) =>
  stateStore.dispatch(
    fetchMetaDefinitionsAction({
      metaDefinitions: keys.map((fieldKey, id) => ({ id, metaModelName: 'sku', fieldKey })),
    }),
  );

beforeEach(() => {
  // A Monday, in the only ordering period.
  jest.useFakeTimers({ now: new Date('2025-03-03T12:00:00') });
  stateStore.dispatch(fetchStoresAction({ stores }));
  order('K01');
  fields('menu_not_filter', 'menu_code_filter');
});
afterEach(() => void jest.useRealTimers());

const order = (code?: string, more = {}) =>
  stateStore.dispatch(
    refreshOrderMethodAction({ commerceChannel: 'take_away', store: { id: 9, code }, ...more }),
  );

const failed = (meta: Sku['meta'] = {}, check: SkuCheck = {}) =>
  Object.entries(CheckoutService.validateSku({ sku: { id: 1, stockLevel: 5, meta }, ...check }))
    .filter(([, passes]) => !passes)
    .map(([name]) => name);

test('nothing is checked of nothing, and sixteen things of a sku', () => {
  expect(CheckoutService.validateSku({ sku: null })).toEqual({});
  expect(Object.keys(CheckoutService.validateSku({ sku: { id: 1 } }))).toHaveLength(16);
});

test.each([
  ['K01', '2025-03-03T10:00:00', ['storeOpeningHours']],
  ['K01', '2025-03-03T10:01:00', []],
  ['K02', '2025-03-03T12:00:00', ['storeOpeningHours']],
  ['K03', '2025-03-03T12:00:00', ['storeSettings']],
  ['warehouse', '2025-03-03T03:00:00', []],
])('store %s at %s fails %p', (code, now, names) => {
  jest.setSystemTime(new Date(now));
  order(code);
  expect(failed()).toEqual(names);
});

test('without a chosen store the one that serves the cart has to be open', () => {
  order();
  expect(failed()).toEqual([]);
  const cartShipments = [{ id: 1, inventoryStore: { id: 2, code: 'K02' } }];
  stateStore.dispatch(updateCartAction({ id: 'c', cartShipments }));
  expect(failed()).toEqual(['storeOpeningHours']);
});

test.each<[Sku['meta'], SkuCheck, string[]]>([
  [{ menuNotFilter: ['take_away'] }, {}, ['menuNotFilterCommerceChannel']],
  [{ menuNotFilter: ['take_away'] }, { exclusions: { commerceChannel: true } }, []],
  [{ menuNotFilter: ['K01|Monday'] }, {}, ['menuNotFilterStoreDayOfWeek']],
  [{ menuNotFilter: ['K01|Monday'] }, { exclusions: { store: true } }, []],
  [{ menuNotFilter: ['K01|Tuesday', 'K02'] }, {}, []],
  [{}, { sku: { id: 1, stockLevel: 0 } }, ['stockLevel']],
  [{}, { sku: { id: 1, stockLevel: 0 }, exclusions: { stockLevel: true } }, []],
])('menu rules %j with %j fail %p', (meta, check, names) => {
  expect(failed(meta, check)).toEqual(names);
});

test('with the positive menu field a sku names everything it is sold by', () => {
  fields('menu_filter');
  expect(failed({ menuFilter: ['take_away', 'K01'] })).toEqual(['menuFilterTimeSlot', 'menuFilterDayOfWeek']);
});

test('a menu that the store serves today stands in for the day, where menus count', () => {
  const meta = { menuCodeFilter: ['weekend'], menuNotFilter: ['Monday'] };
  const serves = (...storeMenuCodes: string[]) => failed(meta, { storeMenuCodes });
  expect(serves('all_day')).toEqual(['menuNotFilterDayOfWeek']);
  order('K01', { useMenuCodeFilter: true });
  expect(serves()).toEqual(['menuNotFilterDayOfWeek']);
  expect(serves('all_day')).toEqual(['menuCodeFilter', 'menuNotFilterDayOfWeek']);
  expect(serves('all_day', 'weekend')).toEqual([]);
});
