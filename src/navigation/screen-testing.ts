import { act, fireEvent, screen } from '@testing-library/react-native';
import { createCartIsolate } from '@/api/endpoints/checkout';
import {
  CLEAR_STORE_STATE,
  FETCH_SYSTEM_SETTINGS_SUCCESS,
  LOGIN_AUTH_TOKEN_CHANGED,
  SET_API_ENDPOINT,
} from '@/core/action-types';
import { clearCartAction, refreshOrderMethodAction, updateUserAction } from '@/core/actions';
import type { Json } from '@/core/records';
import type { DialogOptions } from '@/core/routes';
import { stateStore } from '@/core/store';
import { alertFake } from '@/platform/alert/fake';
import { shareFake } from '@/platform/share/fake';
import { fetchMember, loadMemberData } from '@/services/account/member';
import { CartService } from '@/services/cart/cart-service';
import { CacheChecksumService } from '@/services/system/cache-checksum-service';
import { DATASETS } from '@/services/system/datasets';
import { setupTestServer } from '../../shop-server/testing';
import type { renderInRoute } from './render-screen';

function setSettings(settings: Record<string, Json>) {
  const payload = Object.entries(settings).map(([name, value]) => ({ name, value }));
  stateStore.dispatch({ type: FETCH_SYSTEM_SETTINGS_SUCCESS, payload });
}

/**
 * Sets up a test file with a shop server. Before every test, resets the server's data and signs the customer
 * out.
 */
export function setupTestShop() {
  const shop = setupTestServer();
  beforeEach(async () => {
    jest.clearAllMocks();
    alertFake.reset();
    shareFake.reset();
    await shop.send('POST /dev/reset');
    stateStore.dispatch({ type: SET_API_ENDPOINT, apiEndpoint: shop.url });
    stateStore.dispatch({ type: CLEAR_STORE_STATE });
    setSettings({});
    stateStore.dispatch(refreshOrderMethodAction({ commerceChannel: 'ecom' }));
  });

  return {
    send: shop.send,
    fetchData: shop.fetchData,
    getUrl: () => shop.url,
    setSettings,
    /** Loads the server's settings and reference data into the store, as on launch, and clears all carts. */
    async loadData() {
      for (const channel of Object.keys(stateStore.getState().cart.cartIds))
        stateStore.dispatch(clearCartAction(channel));
      for (const key of [
        'systemSettings',
        'countries',
        'stores',
        'metaDefinitions',
        'commerceChannels',
        // Load the departments last, because their menu filters depend on the other data.
        'departments',
      ] as const) {
        CacheChecksumService.register({ key, fn: DATASETS[key] });
        await CacheChecksumService.refresh(`${key}Value`);
      }
    },
    /** Signs in the sample customer whose e-mail address starts with `name`. */
    async signIn(name = 'member') {
      const session = { approach: 'email', email: `${name}@example.com`, password: 'shop-server' };
      const response = await shop.fetchData('POST sessions', { body: { data: { session } } });
      const { auth_token: authToken, user_id: userId } = response.session;
      stateStore.dispatch({ type: LOGIN_AUTH_TOKEN_CHANGED, authToken, userId });
      stateStore.dispatch(updateUserAction({ user: await fetchMember(userId) }));
      await loadMemberData(userId);
    },
    /** Creates an isolated cart with one product for pickup at a store. */
    async createIsolatedCart(skuCode = 'MUG-01') {
      const skuId = (await shop.fetchData(`GET skus?code_eq=${skuCode}`)).skus[0].id;
      const pickupStoreId = (await shop.fetchData('GET stores?code_eq=S01')).stores[0].id;
      const newCart = (await CartService.createCart({ clean: true })).cart;
      const shipment = {
        id: newCart.cartShipments?.[0]?.id,
        deliveryType: 'collect_at_store',
        pickupStoreId,
      };
      const { cart } = await CartService.addCartItems({
        cartId: newCart.id,
        items: [{ skuId, quantity: 1 }],
        actions: [{ actionType: 'update_cart_shipment', ...shipment }],
      });
      return (await createCartIsolate({ id: cart.id, checksum: cart.checksum })).cart;
    },
    /** Makes the shop server delay or fail requests. The server's developer page describes the rules. */
    setRules: (...rules: object[]) => shop.send('PUT /dev/switches', { body: { rules } }),
  };
}

export const findButton = (name: string | RegExp, disabled = false) =>
  screen.findByRole('button', { name, disabled });

/** Presses a button without waiting for its handler, which may itself be waiting for a dialog. */
export async function pressButton(name: string | RegExp) {
  const button = await findButton(name);
  await act(async () => void fireEvent.press(button));
}

/** Returns the options of the last dialog that the screen opened. */
export const getLastDialog = ({ navigator }: Pick<ReturnType<typeof renderInRoute>, 'navigator'>) =>
  navigator.navigate.mock.calls.findLast(([name]) => name === 'ModalDialog')?.[1] as
    | DialogOptions
    | undefined;
