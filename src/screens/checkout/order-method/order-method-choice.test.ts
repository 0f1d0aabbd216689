import type { AvailableOrderMethod, OrderMethod } from '@/core/order-method';
import { ensureOfferedStore, getInitialSheetState } from './order-method-choice';

const stores = ['A', 'B', 'C'].map((code, index) => ({ id: index + 1, code }));
const createMethod = (code: string, approaches: string[], overrides = {}): AvailableOrderMethod => ({
  code,
  selectStoreApproach: Object.fromEntries(approaches.map((name) => [name, true])),
  uiPosition: { 'panel|dropdown': true },
  ...overrides,
});
const retail = createMethod('retail', ['user', 'warehouse'], {
  defaultMethod: true,
  defaultStore: 'warehouse',
});
const pickup = createMethod('pickup', ['user'], { enableStores: ['B', 'C'] });
const table = createMethod('table', ['qrCode'], { uiPosition: { 'panel|button': true } });
const createAutoMethod = (approaches: string[], enableStores?: string[]) =>
  createMethod('auto', approaches, { autoApply: true, enableStores });

test.each([
  ['selects the default method and its default store', {}, [pickup, retail], 'retail warehouse shown'],
  [
    'selects the current order method and store',
    { current: { code: 'pickup', store: { id: 3 } } },
    [retail, pickup],
    'pickup C shown',
  ],
  [
    'applies a requested method and store without showing the sheet',
    { code: 'pickup', storeCode: 'C' },
    [retail, pickup],
    'pickup C applied',
  ],
  [
    'shows the sheet before a link replaces another order method',
    { code: 'pickup', storeCode: 'C', current: { code: 'retail', store: {} } },
    [retail, pickup],
    'pickup C shown',
  ],
  [
    'shows the sheet if the method does not offer the requested store',
    { code: 'pickup', storeCode: 'A' },
    [pickup],
    'pickup B shown',
  ],
  [
    'shows the sheet if the requested store is unknown',
    { code: 'retail', storeCode: 'X' },
    [retail],
    'retail warehouse shown',
  ],
  [
    'applies a requested method with the current store',
    { code: 'pickup', current: { store: { id: 2 } } },
    [pickup],
    'pickup B applied',
  ],
  [
    'shows the sheet if a requested method has no store yet',
    { code: 'pickup' },
    [retail, pickup],
    'pickup - shown',
  ],
  [
    'returns a requested method that has its own button',
    { code: 'table' },
    [retail, table, createAutoMethod([])],
    'retail warehouse table',
  ],
  ['applies an automatic method that needs no store', {}, [createAutoMethod(['checkout'])], 'auto - applied'],
  [
    'applies an automatic method that offers only one store',
    {},
    [createAutoMethod(['user'], ['B'])],
    'auto B applied',
  ],
  [
    'shows the sheet for an automatic method with several stores',
    {},
    [createAutoMethod(['user'], ['B', 'C'])],
    'auto - shown',
  ],
  [
    'keeps the current method instead of the automatic one',
    { current: { code: 'pickup', store: {} } },
    [pickup, createAutoMethod([])],
    'pickup - shown',
  ],
  [
    'shows the sheet instead of applying an automatic method at a table',
    { current: { code: 'table', store: {} } },
    [table, createAutoMethod([])],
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
  ['selects the default store of the new method', { ...pickup, defaultStore: 'C' }, 'C'],
  ['selects the first store if the default store is unknown', { ...pickup, defaultStore: 'X' }, 'B'],
  ['keeps the store if the new method offers it', retail, 'A'],
  [
    'selects the warehouse if the new method offers no stores',
    createMethod('online', ['warehouse']),
    'warehouse',
  ],
])('%s', (_title, newMethod, code) => {
  expect(ensureOfferedStore({ method: newMethod, store: stores[0] }, stores).store?.code).toBe(code);
});
