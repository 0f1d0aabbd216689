/*
 * Checks which choice the sheet opens with, whether that choice is applied at once, and which
 * store follows a change of method. The opening cases reduce each result to one string of method,
 * store and outcome. The fixtures differ in the stores they offer, so a store can be valid for one
 * method and not for another.
 */
import type { AvailableOrderMethod, OrderMethod } from '@/core/order-method';
import { openingOf, withFittingStore } from './choice';

const stores = ['A', 'B', 'C'].map((code, index) => ({ id: index + 1, code }));
const method = (code: string, approaches: string[], more = {}): AvailableOrderMethod => ({
  code,
  selectStoreApproach: Object.fromEntries(approaches.map((name) => [name, true])),
  uiPosition: { 'panel|dropdown': true },
  ...more,
});
/**
 * Without `enableStores`, this method offers all three stores besides the warehouse.
 */
const retail = method('retail', ['user', 'warehouse'], { defaultMethod: true, defaultStore: 'warehouse' });
const pickup = method('pickup', ['user'], { enableStores: ['B', 'C'] });
/**
 * The override replaces the whole `uiPosition`, so this method is a direct button and not a
 * dropdown entry.
 */
const table = method('table', ['qrCode'], { uiPosition: { 'panel|button': true } });
const auto = (approaches: string[], enableStores?: string[]) =>
  method('auto', approaches, { autoApply: true, enableStores });

// In the case with store A, `pickup` offers B and C and has no default store, so the choice falls
// back to B. The sheet is still shown, because the requested store A isn't enabled.
test.each([
  ['the default method with its default store', {}, [pickup, retail], 'retail warehouse shown'],
  [
    'the current choice',
    { current: { code: 'pickup', store: { id: 3 } } },
    [retail, pickup],
    'pickup C shown',
  ],
  ['a shortcut', { code: 'pickup', storeCode: 'C' }, [retail, pickup], 'pickup C applied'],
  [
    'a link while another way is chosen',
    { code: 'pickup', storeCode: 'C', current: { code: 'retail', store: {} } },
    [retail, pickup],
    'pickup C shown',
  ],
  [
    'a shortcut to a store that is not enabled',
    { code: 'pickup', storeCode: 'A' },
    [pickup],
    'pickup B shown',
  ],
  ['a shortcut to an unknown store', { code: 'retail', storeCode: 'X' }, [retail], 'retail warehouse shown'],
  [
    'a method with the current store',
    { code: 'pickup', current: { store: { id: 2 } } },
    [pickup],
    'pickup B applied',
  ],
  ['a method without a store', { code: 'pickup' }, [retail, pickup], 'pickup - shown'],
  ['a direct button', { code: 'table' }, [retail, table, auto([])], 'retail warehouse table'],
  ['an automatic method that needs no store', {}, [auto(['checkout'])], 'auto - applied'],
  ['an automatic method with one store', {}, [auto(['user'], ['B'])], 'auto B applied'],
  ['an automatic method with two stores', {}, [auto(['user'], ['B', 'C'])], 'auto - shown'],
  [
    'an automatic method beside the current one',
    { current: { code: 'pickup', store: {} } },
    [pickup, auto([])],
    'pickup - shown',
  ],
  [
    'an automatic method while the customer sits at a table',
    { current: { code: 'table', store: {} } },
    [table, auto([])],
    'auto - shown',
  ],
])('the sheet opens on %s', (_, given, available, expected) => {
  // A current method without a code means that none is chosen yet. The `store` object must exist,
  // because its ID is read.
  const { current = { store: {} }, ...params } = given as { current?: object };
  const { choice, direct, appliesAtOnce } = openingOf({
    ...params,
    current: current as OrderMethod,
    available,
    stores,
  });
  const outcome = direct?.code ?? (appliesAtOnce ? 'applied' : 'shown');
  expect([choice.method?.code, choice.store?.code ?? '-', outcome].join(' ')).toBe(expected);
});

// Each case starts with store A. It is kept if offered; otherwise the default store follows, then
// the first one. A method with the warehouse as its only approach ignores A altogether.
test.each([
  [{ ...pickup, defaultStore: 'C' }, 'C'],
  [{ ...pickup, defaultStore: 'X' }, 'B'],
  [retail, 'A'],
  [method('online', ['warehouse']), 'warehouse'],
])('another method takes a store that it offers', (next, code) => {
  expect(withFittingStore({ method: next, store: stores[0] }, stores).store?.code).toBe(code);
});
