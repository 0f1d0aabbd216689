/*
 * Checks the initial state of the order method sheet and the store that remains after the order
 * method changes. Each case of the first table becomes one string, such as "pickup C applied",
 * which covers the method, the store and what the sheet does. A recurring rule is that the
 * customer must decide if several stores are possible and neither the current nor the default
 * store fits. The last test chains two changes, because the result of the first is the input of
 * the second.
 */
import type { AvailableOrderMethod, OrderMethod } from '@/core/order-method';
import { ensureOfferedStore, getInitialSheetState } from './order-method-choice';

/**
 * The IDs run from 1 to 3, so a current store with the ID 3 is store C.
 */
const stores = ['A', 'B', 'C'].map((code, index) => ({ id: index + 1, code }));
/**
 * Turns the approach names into flags: `['user', 'warehouse']` becomes `{ user: true, warehouse:
 * true }`. Overrides come last, so they can replace the dropdown position.
 */
const createMethod = (code: string, approaches: string[], overrides = {}): AvailableOrderMethod => ({
  code,
  selectStoreApproach: Object.fromEntries(approaches.map((name) => [name, true])),
  uiPosition: { 'panel|dropdown': true },
  ...overrides,
});
/**
 * Its default store is the warehouse, which isn't one of the `stores`. The cases can therefore
 * tell it apart from A, B and C.
 */
const retailMethod = createMethod('retail', ['user', 'warehouse'], {
  defaultMethod: true,
  defaultStore: 'warehouse',
});
/**
 * Store A is left out on purpose of the enabled stores, so that cases can request or keep a store
 * that this method doesn't offer.
 */
const pickupMethod = createMethod('pickup', ['user'], { enableStores: ['B', 'C'] });
const tableMethod = createMethod('table', ['qrCode'], { uiPosition: { 'panel|button': true } });
/**
 * Without approaches, the method needs no store. With `user`, the number of enabled stores decides
 * whether it can be applied without asking.
 */
const createAutoApplyMethod = (approaches: string[], enableStores?: string[]) =>
  createMethod('auto', approaches, { autoApply: true, enableStores });

// The third part of the expected string is "applied", "shown" or the code of a direct method. A
// "-" in second place means that no store is selected, as when `pickup` is requested with store A:
// the sheet opens without a store instead of replacing A with B or C.
test.each([
  [
    'preselects the default order method and its default store',
    {},
    [pickupMethod, retailMethod],
    'retail warehouse shown',
  ],
  [
    'preselects the current order method and store',
    { current: { code: 'pickup', store: { id: 3 } } },
    [retailMethod, pickupMethod],
    'pickup C shown',
  ],
  [
    'confirms the requested order method and store without showing the sheet if none is selected yet',
    { code: 'pickup', storeCode: 'C' },
    [retailMethod, pickupMethod],
    'pickup C applied',
  ],
  [
    'shows the order method sheet before a link replaces the current order method',
    { code: 'pickup', storeCode: 'C', current: { code: 'retail', store: {} } },
    [retailMethod, pickupMethod],
    'pickup C shown',
  ],
  [
    'shows the sheet if the requested order method does not offer the requested store',
    { code: 'pickup', storeCode: 'A' },
    [pickupMethod],
    'pickup - shown',
  ],
  [
    'shows the sheet if the requested order method does not offer the warehouse',
    { code: 'takeAway', isChosen: true, current: { code: 'retail', store: { id: 'warehouse' } } },
    [retailMethod, createMethod('takeAway', ['user'])],
    'takeAway - shown',
  ],
  [
    'shows the sheet if the requested store is unknown',
    { code: 'retail', storeCode: 'X' },
    [retailMethod],
    'retail warehouse shown',
  ],
  [
    'confirms the requested order method without showing the sheet if it offers the current store',
    { code: 'pickup', current: { store: { id: 2 } } },
    [pickupMethod],
    'pickup B applied',
  ],
  [
    'shows the sheet if the requested order method still needs a store',
    { code: 'pickup' },
    [retailMethod, pickupMethod],
    'pickup - shown',
  ],
  [
    'returns the requested order method as `directMethod` if it has its own button',
    { code: 'table' },
    [retailMethod, tableMethod, createAutoApplyMethod([])],
    'retail warehouse table',
  ],
  [
    'auto-applies an order method if customers select its store at checkout',
    {},
    [createAutoApplyMethod(['checkout'])],
    'auto - applied',
  ],
  [
    'auto-applies an order method that offers only one store',
    {},
    [createAutoApplyMethod(['user'], ['B'])],
    'auto B applied',
  ],
  [
    'shows the sheet instead of auto-applying an order method that offers several stores',
    {},
    [createAutoApplyMethod(['user'], ['B', 'C'])],
    'auto - shown',
  ],
  [
    'keeps the current order method instead of auto-applying another one',
    { current: { code: 'pickup', store: {} } },
    [pickupMethod, createAutoApplyMethod([])],
    'pickup - shown',
  ],
  [
    'shows the sheet to diners at a table instead of auto-applying another order method',
    { current: { code: 'table', store: {} } },
    [tableMethod, createAutoApplyMethod([])],
    'auto - shown',
  ],
])('%s', (_title, input, availableMethods, expected) => {
  // Cases without `current` stand for a customer who has no order method yet. The other properties
  // are passed on as route parameters would be.
  const { current = { store: {} }, ...params } = input as { current?: object };
  const { choice, directMethod, shouldAutoConfirm } = getInitialSheetState({
    ...params,
    currentMethod: current as OrderMethod,
    availableMethods,
    stores,
  });
  // The code of a direct method comes first, so such a case would not reveal whether
  // `shouldAutoConfirm` is set as well.
  const outcome = directMethod?.code ?? (shouldAutoConfirm ? 'applied' : 'shown');
  expect([choice.method?.code, choice.store?.code ?? '-', outcome].join(' ')).toBe(expected);
});

// Each case changes the method while store A is selected. An undefined code means that the
// customer has to select a store, which is expected with B and C on offer but not with B alone.
test.each([
  [
    "selects the order method's default store if the method doesn't offer the current one",
    { ...pickupMethod, defaultStore: 'C' },
    'C',
  ],
  [
    'lets the customer select a store if the new order method offers several and its default store is unknown',
    { ...pickupMethod, defaultStore: 'X' },
    undefined,
  ],
  [
    "selects the new order method's only store",
    createMethod('pickup', ['user'], { enableStores: ['B'] }),
    'B',
  ],
  ['keeps the current store if the new order method offers it', retailMethod, 'A'],
  [
    "selects the warehouse if it is the new order method's only store option",
    createMethod('online', ['warehouse']),
    'warehouse',
  ],
])('%s', (_title, newMethod, code) => {
  expect(ensureOfferedStore({ method: newMethod, store: stores[0] }, stores).store?.code).toBe(code);
});

test('selects the default store again when the customer switches back to the previous order method', () => {
  // `pickupMethod` doesn't offer the warehouse and has two other stores, so the store is cleared.
  const choice = ensureOfferedStore({ method: pickupMethod, store: { id: 'warehouse' } }, stores);
  expect(choice.store).toBeUndefined();
  // The missing store must not stay missing here: `retailMethod` has a default, and the customer
  // would otherwise have to select the warehouse again.
  expect(ensureOfferedStore({ ...choice, method: retailMethod }, stores).store?.code).toBe('warehouse');
});
