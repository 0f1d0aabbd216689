import { CLEAR_STORE_STATE } from '@/core/action-types';
import { fetchStoresAction, refreshOrderMethodAction } from '@/core/actions';
import { OrderMethodService } from '@/core/order-method';
import { SystemSettingService } from '@/core/settings';
import { stateStore } from '@/core/store';
import { autoApplyOrderMethod } from './auto-apply-order-method';

const { dispatch, getState } = stateStore;

function offer(...availableOrderMethod: object[]) {
  const value = { availableOrderMethod };
  SystemSettingService.register({ systemSettings: [{ name: 'theme.mobile.config', value }] });
}

const LIST = 'panel|dropdown';
const retail = { code: 'retail', commerceChannel: 'shop', autoApply: true };
const chosen = () => {
  const { code, commerceChannel, store } = getState().orderMethod.orderMethod;
  return [code, commerceChannel, store.id ?? '-'].join(' ');
};

beforeEach(() => {
  offer();
  dispatch(fetchStoresAction({ stores: ['A', 'B'].map((code, index) => ({ id: index + 1, code })) }));
  dispatch({ type: CLEAR_STORE_STATE });
});

test.each([
  ['needs no store', [retail], 'retail shop -'],
  [
    'sells from the warehouse',
    [{ ...retail, selectStoreBy: { user: true, warehouse: true } }],
    'retail shop warehouse',
  ],
  ['has one store', [{ ...retail, selectStoreBy: 'user', enableStores: ['B'] }], 'retail shop 2'],
  ['has several stores', [{ ...retail, selectStoreBy: 'user' }], ' ecom -'],
  ['wants an address', [{ ...retail, selectStoreBy: 'deliveryAddress' }], ' ecom -'],
  ['is opened at a table', [{ ...retail, selectStoreBy: 'qrCode' }], ' ecom -'],
  ['is not marked', [{ ...retail, autoApply: false }], ' ecom -'],
  ['is one of two', [retail, { code: 'other' }], ' ecom -'],
  [
    'is listed beside the tables',
    [
      { code: 'dineIn', uiPosition: ['panel|button', 'tabBar|qrCode'] },
      { ...retail, uiPosition: LIST },
    ],
    'retail shop -',
  ],
  [
    'is one of two listed',
    [retail, { code: 'other' }].map((one) => ({ ...one, uiPosition: LIST })),
    ' ecom -',
  ],
])('the only method that %s', (_, methods, expected) => {
  offer(...methods);
  autoApplyOrderMethod();
  expect(chosen()).toBe(expected);
});

test('a sign-out leaves the only method in place, and a valid choice stays', () => {
  offer({ ...retail, selectStoreBy: { user: true, warehouse: true } });
  autoApplyOrderMethod();
  dispatch({ type: CLEAR_STORE_STATE });
  expect([chosen(), OrderMethodService.isValid()]).toEqual(['retail shop warehouse', true]);
  dispatch(refreshOrderMethodAction({ ...retail, store: { id: 1, code: 'A' } }));
  autoApplyOrderMethod();
  expect(chosen()).toBe('retail shop 1');
});
