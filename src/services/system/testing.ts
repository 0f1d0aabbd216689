/*
 * Prepares the shared `stateStore` by loading data through the same `DATASETS` functions and
 * actions that the app uses. The endpoint is set before anything is requested, and old state is
 * cleared before new data arrives. Signing in comes last and is skipped for guests.
 */
import { createSession } from '@/api/endpoints/sign-in';
import { CLEAR_STORE_STATE, LOGIN_AUTH_TOKEN_CHANGED, SET_API_ENDPOINT } from '@/core/action-types';
import {
  clearCartAction,
  fetchCommerceChannelsAction,
  fetchMetaDefinitionsAction,
  fetchStoresAction,
  updateUserAction,
} from '@/core/actions';
import { stateStore } from '@/core/store';
import { fetchMember, loadMemberData } from '@/services/account/member';
import { fetchSystemSettingsAction } from '@/services/actions';
import { DATASETS } from './datasets';

/** For tests: fills the store from a shop server as the start does, for a guest or the sample member. */
export async function loadShop(apiEndpoint: string, { asMember = false } = {}) {
  const { dispatch, getState } = stateStore;
  dispatch({ type: SET_API_ENDPOINT, apiEndpoint });
  dispatch({ type: CLEAR_STORE_STATE });
  // Clears the cart of each channel that still has an entry after the reset, so that carts from an
  // earlier test don't carry over.
  for (const channel of Object.keys(getState().cart.cartIds)) dispatch(clearCartAction(channel));
  dispatch(fetchSystemSettingsAction(await DATASETS.systemSettings(undefined)));
  dispatch(fetchStoresAction(await DATASETS.stores(undefined)));
  dispatch(fetchMetaDefinitionsAction(await DATASETS.metaDefinitions(undefined)));
  dispatch(fetchCommerceChannelsAction(await DATASETS.commerceChannels()));
  if (!asMember) return;
  const { session } = await createSession({
    approach: 'email',
    email: 'member@example.com',
    password: 'shop-server',
  });
  const userId = session.userId ?? 0;
  // Store the token before fetching the member, so that the following requests can run as the
  // signed-in customer.
  dispatch({ type: LOGIN_AUTH_TOKEN_CHANGED, authToken: session.authToken ?? '', userId });
  dispatch(updateUserAction({ user: await fetchMember(userId) }));
  await loadMemberData(userId);
}
