/*
 * Checks which order method ends up in the state store for different sets of available methods.
 * Each test registers its methods as a system setting, runs the function and reads the store back
 * as a short string. All tests share one store, so the setup before each test has to reset both
 * the setting and the store. The last test also covers what happens when the store is cleared and
 * when a valid order method is already selected.
 */
import { CLEAR_STORE_STATE } from '@/core/action-types';
import { fetchStoresAction, refreshOrderMethodAction } from '@/core/actions';
import { OrderMethodService } from '@/core/order-method';
import { SystemSettingService } from '@/core/settings';
import { stateStore } from '@/core/store';
import { autoApplyOrderMethod } from './auto-apply-order-method';

const { dispatch, getState } = stateStore;

function setAvailableOrderMethods(...availableOrderMethod: object[]) {
  const value = { availableOrderMethod };
  SystemSettingService.register({ systemSettings: [{ name: 'theme.mobile.config', value }] });
}

const SELECTABLE_UI_POSITION = 'panel|dropdown';
const retailMethod = { code: 'retail', commerceChannel: 'shop', autoApply: true };
/**
 * Joins the code, the channel and the store ID, with "-" for no store. Without an applied method
 * the code is blank, which is why ' ecom -' starts with a space.
 */
const getSelectedMethod = () => {
  const { code, commerceChannel, store } = getState().orderMethod.orderMethod;
  return [code, commerceChannel, store.id ?? '-'].join(' ');
};

beforeEach(() => {
  // Must run before the store is cleared below. Clearing reapplies the only available method, so
  // one left over from the previous test would be selected again.
  setAvailableOrderMethods();
  // Store A gets ID 1 and store B gets ID 2, hence 'retail shop 2' when only B is enabled.
  dispatch(fetchStoresAction({ stores: ['A', 'B'].map((code, index) => ({ id: index + 1, code })) }));
  dispatch({ type: CLEAR_STORE_STATE });
});

test.each([
  ['applies the only order method if it needs no store', [retailMethod], 'retail shop -'],
  [
    'selects the warehouse if the only order method sells from it',
    [{ ...retailMethod, selectStoreBy: { user: true, warehouse: true } }],
    'retail shop warehouse',
  ],
  [
    'selects the store if the only order method has a single store',
    [{ ...retailMethod, selectStoreBy: 'user', enableStores: ['B'] }],
    'retail shop 2',
  ],
  [
    'applies no order method if the customer has to select a store',
    [{ ...retailMethod, selectStoreBy: 'user' }],
    ' ecom -',
  ],
  [
    'applies no order method if the customer has to select an address',
    [{ ...retailMethod, selectStoreBy: 'deliveryAddress' }],
    ' ecom -',
  ],
  [
    "applies no order method if the customer has to scan a table's QR code",
    [{ ...retailMethod, selectStoreBy: 'qrCode' }],
    ' ecom -',
  ],
  ['applies no order method if autoApply is off', [{ ...retailMethod, autoApply: false }], ' ecom -'],
  ['applies no order method if two are available', [retailMethod, { code: 'other' }], ' ecom -'],
  [
    'applies the only selectable order method even if there is also a dine-in method',
    [
      { code: 'dineIn', uiPosition: ['panel|button', 'tabBar|qrCode'] },
      { ...retailMethod, uiPosition: SELECTABLE_UI_POSITION },
    ],
    'retail shop -',
  ],
  [
    'applies no order method if two are selectable',
    [retailMethod, { code: 'other' }].map((method) => ({ ...method, uiPosition: SELECTABLE_UI_POSITION })),
    ' ecom -',
  ],
])('%s', (_title, methods, expected) => {
  setAvailableOrderMethods(...methods);
  autoApplyOrderMethod();
  expect(getSelectedMethod()).toBe(expected);
});

test('reapplies the only order method after a sign-out', () => {
  setAvailableOrderMethods({ ...retailMethod, selectStoreBy: { user: true, warehouse: true } });
  autoApplyOrderMethod();
  // No call to `autoApplyOrderMethod` follows, so the expected method can only come from the
  // sign-out handler.
  dispatch({ type: CLEAR_STORE_STATE });
  expect([getSelectedMethod(), OrderMethodService.isValid()]).toEqual(['retail shop warehouse', true]);
  // Store 1 makes this a valid selection, which the next call must not replace with the warehouse.
  dispatch(refreshOrderMethodAction({ ...retailMethod, store: { id: 1, code: 'A' } }));
  autoApplyOrderMethod();
  expect(getSelectedMethod()).toBe('retail shop 1');
});
