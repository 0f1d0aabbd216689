import type { AvailableOrderMethod, OrderMethod } from '@/core/order-method';
import { ensureOfferedStore, getInitialSheetState } from './order-method-choice';

const stores = ['A', 'B', 'C'].map((code, index) => ({ id: index + 1, code }));
const createMethod = (code: string, approaches: string[], overrides = {}): AvailableOrderMethod => ({
  code,
  selectStoreApproach: Object.fromEntries(approaches.map((name) => [name, true])),
  uiPosition: { 'panel|dropdown': true },
  ...overrides,
});
const retailMethod = createMethod('retail', ['user', 'warehouse'], {
  defaultMethod: true,
  defaultStore: 'warehouse',
});
const pickupMethod = createMethod('pickup', ['user'], { enableStores: ['B', 'C'] });
const tableMethod = createMethod('table', ['qrCode'], { uiPosition: { 'panel|button': true } });
const createAutoMethod = (approaches: string[], enableStores?: string[]) =>
  createMethod('auto', approaches, { autoApply: true, enableStores });

test.each([
  [
    'preselects the default method and its default store',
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
    'applies a requested method and store without showing the sheet',
    { code: 'pickup', storeCode: 'C' },
    [retailMethod, pickupMethod],
    'pickup C applied',
  ],
  [
    'shows the sheet before a link replaces the current order method',
    { code: 'pickup', storeCode: 'C', current: { code: 'retail', store: {} } },
    [retailMethod, pickupMethod],
    'pickup C shown',
  ],
  [
    'shows the sheet if the method does not offer the requested store',
    { code: 'pickup', storeCode: 'A' },
    [pickupMethod],
    'pickup B shown',
  ],
  [
    'shows the sheet if the requested store is unknown',
    { code: 'retail', storeCode: 'X' },
    [retailMethod],
    'retail warehouse shown',
  ],
  [
    'applies a requested method without showing the sheet if it offers the current store',
    { code: 'pickup', current: { store: { id: 2 } } },
    [pickupMethod],
    'pickup B applied',
  ],
  [
    'shows the sheet if the requested method still needs a store',
    { code: 'pickup' },
    [retailMethod, pickupMethod],
    'pickup - shown',
  ],
  [
    'returns the requested method as `directMethod` if it has its own button',
    { code: 'table' },
    [retailMethod, tableMethod, createAutoMethod([])],
    'retail warehouse table',
  ],
  [
    'auto-applies a method whose store is selected at checkout',
    {},
    [createAutoMethod(['checkout'])],
    'auto - applied',
  ],
  [
    'auto-applies a method that offers only one store',
    {},
    [createAutoMethod(['user'], ['B'])],
    'auto B applied',
  ],
  [
    'shows the sheet if the auto-apply method offers several stores',
    {},
    [createAutoMethod(['user'], ['B', 'C'])],
    'auto - shown',
  ],
  [
    'keeps the current method instead of auto-applying another one',
    { current: { code: 'pickup', store: {} } },
    [pickupMethod, createAutoMethod([])],
    'pickup - shown',
  ],
  [
    'shows the sheet to diners at a table instead of auto-applying another method',
    { current: { code: 'table', store: {} } },
    [tableMethod, createAutoMethod([])],
    'auto - shown',
  ],
])('%s', (_title, input, availableMethods, expected) => {
  const { current = { store: {} }, ...params } = input as { current?: object };
  const { choice, directMethod, shouldAutoConfirm } = getInitialSheetState({
    ...params,
    currentMethod: current as OrderMethod,
    availableMethods,
    stores,
  });
  const outcome = directMethod?.code ?? (shouldAutoConfirm ? 'applied' : 'shown');
  expect([choice.method?.code, choice.store?.code ?? '-', outcome].join(' ')).toBe(expected);
});

test.each([
  [
    "selects the new method's default store if the method doesn't offer the current store",
    { ...pickupMethod, defaultStore: 'C' },
    'C',
  ],
  [
    'selects the first offered store if the default store is unknown',
    { ...pickupMethod, defaultStore: 'X' },
    'B',
  ],
  ['keeps the current store if the new method offers it', retailMethod, 'A'],
  [
    'selects the warehouse if the new method offers no stores',
    createMethod('online', ['warehouse']),
    'warehouse',
  ],
])('%s', (_title, newMethod, code) => {
  expect(ensureOfferedStore({ method: newMethod, store: stores[0] }, stores).store?.code).toBe(code);
});
