/*
 * Checks how the configured order methods are normalised, merged with the customer's selection and
 * validated. The tests write to the settings service and the state store through two helpers, and
 * read the result back through `OrderMethodService`. Both are shared between tests, so the
 * clean-up after each test resets them. The last test depends on this, since it starts by
 * expecting a valid result without any configured methods.
 */
import { OrderMethodService } from './order-method';
import type { Json } from './records';
import { SystemSettingService } from './settings';
import { stateStore } from './store';

const { getAvailableOrderMethod, getOrderMethod, isValid, resolveTopLevelCategory } = OrderMethodService;

const setAvailableOrderMethods = (...availableOrderMethod: Json[]) =>
  SystemSettingService.register({
    systemSettings: [{ name: 'theme.mobile.config', value: { availableOrderMethod } }],
  });

/**
 * The fields are spread after `type`, so a selection with its own `type` field would replace the
 * action type.
 */
const selectOrderMethod = (orderMethod: Json) =>
  stateStore.dispatch({ type: 'REFRESH_ORDER_METHOD', ...orderMethod });

afterEach(() => {
  SystemSettingService.register({ systemSettings: [] });
  stateStore.dispatch({ type: 'CLEAR_ORDER_METHOD' });
});

test('accepts the flags of an order method as a string, an array or an object', () => {
  // In `a`, `selectStoreBy` takes precedence over `selectStoreApproach`, so `user` is enabled and
  // `nfc` is not.
  setAvailableOrderMethods(
    { code: 'a', selectStoreBy: 'user', selectStoreApproach: 'nfc', uiPosition: 'panel|button' },
    {
      code: 'b',
      selectStoreBy: '',
      selectStoreApproach: { nfc: true, qrCode: true },
      uiPosition: ['tabBar|qrCode'],
    },
    { code: 'c', disabled: true },
    { code: 'd', uiPosition: { 'panel|dropdown': true } },
  );
  const getEnabledFlags = (flags: Record<string, boolean>) =>
    Object.keys(flags).filter((name) => flags[name]);
  const availableOrderMethods = getAvailableOrderMethod();
  expect(
    availableOrderMethods.map((entry) => [
      entry.code,
      getEnabledFlags(entry.selectStoreApproach),
      getEnabledFlags(entry.uiPosition),
    ]),
  ).toEqual([
    ['a', ['user'], ['panel|button']],
    ['b', ['nfc', 'qrCode'], ['tabBar|qrCode']],
    ['d', [], ['panel|dropdown']],
  ]);
  const panelMethods = OrderMethodService.filterOrderMethodByUiPosition(availableOrderMethods, 'panel');
  expect(panelMethods.map(({ code }) => code)).toEqual(['a', 'd']);
});

test('merges the selected order method with its configuration for the selected store', () => {
  setAvailableOrderMethods({
    code: 'dine_in',
    commerceType: 'dineIn',
    selectStoreApproach: 'qrCode',
    enableDineInSelfCheckout: { store: ['S1'] },
    enableDineInQrCodeCheckout: true,
    topLevelCategory: [{ code: 'menu-{{storeCode}}', stores: ['S1', 'S2'] }, { code: 'menu' }],
  });
  // The configuration wins where both sides have a field, so "old" gives way to "dineIn", while
  // `table` comes from the selection alone. S2 is not in the self-checkout list, hence false.
  selectOrderMethod({ code: 'dine_in', commerceType: 'old', table: '5', store: { id: 2, code: 'S2' } });
  expect(getOrderMethod()).toMatchObject({
    commerceType: 'dineIn',
    table: '5',
    enableDineInSelfCheckout: false,
    enableDineInQrCodeCheckout: true,
    topLevelCategoryCode: 'menu-S2',
  });
  expect(getOrderMethod()).not.toHaveProperty('topLevelCategory');
  // Compares identity, not content: two reads without a change in between must return the same
  // cached object.
  expect(getOrderMethod()).toBe(getOrderMethod());

  selectOrderMethod({ code: 'dine_in', store: { id: 1, code: 'S1' } });
  expect(getOrderMethod()).toMatchObject({ enableDineInSelfCheckout: true, topLevelCategoryCode: 'menu-S1' });
});

// A store's own entry beats the general one, so S3 gets "b" and not "c". Without a store, only an
// entry that names no store can match, and an empty list counts as naming none. The code "S$&"
// checks that the store code is inserted literally: as a plain replacement string, `$&` would put
// the placeholder back and give "menu-S{{storeCode}}".
test.each([
  ['S3', [{ code: 'a', stores: ['S1'] }, { code: 'b', store: 'S3' }, { code: 'c' }], 'b'],
  [
    undefined,
    [
      { code: 'a', stores: ['S1'] },
      { code: 'b', store: 'S3' },
      { code: 'c', stores: [] },
    ],
    'c',
  ],
  ['S4', [{ code: 'a', stores: ['S1'] }], null],
  ['S4', 'all', 'all'],
  ['S$&', 'menu-{{storeCode}}', 'menu-S$&'],
  [undefined, 'menu-{{storeCode}}', null],
  ['S4', null, null],
])('returns the top-level category for store %s with the setting %j: %s', (storeCode, setting, expected) => {
  expect(resolveTopLevelCategory(storeCode, setting)).toBe(expected);
});

test('accepts an order method only if it is available and has the table, address or store that it needs', () => {
  expect(isValid()).toBe(true);
  setAvailableOrderMethods(
    { code: 'pickup', selectStoreBy: 'user' },
    { code: 'parcel', selectStoreBy: { user: true, warehouse: true } },
    { code: 'table', selectStoreBy: 'nfc' },
    { code: 'delivery', selectStoreBy: 'deliveryAddress' },
    { code: 'gone', disabled: true },
  );
  // "parcel" is valid without a store because its `warehouse` flag lifts the need that `user`
  // creates. "delivery" needs both the address and the store.
  const cases: [Json, boolean][] = [
    [{}, false],
    [{ code: 'gone' }, false],
    [{ code: 'pickup' }, false],
    [{ code: 'pickup', store: { id: 1, code: 'S1' } }, true],
    [{ code: 'parcel' }, true],
    [{ code: 'table' }, false],
    [{ code: 'table', table: '5' }, true],
    [{ code: 'delivery' }, false],
    [{ code: 'delivery', deliveryAddress: { id: 1 } }, false],
    [{ code: 'delivery', deliveryAddress: { id: 1 }, store: { id: 1, code: 'S1' } }, true],
  ];
  for (const [selection, expected] of cases) {
    selectOrderMethod(selection);
    // Compares the selection along with the result, so that a failure message shows which case
    // failed.
    expect([selection, isValid()]).toEqual([selection, expected]);
  }
});
