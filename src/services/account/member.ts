import { fetchDeliveryAddressesAll } from '@/api/endpoints/addresses';
import { fetchFavouritesAll } from '@/api/endpoints/favourites';
import { fetchLoyaltyPointTransactions, fetchUserLoyaltyInformation } from '@/api/endpoints/loyalty';
import { fetchUser, updateUser } from '@/api/endpoints/users';
import type { RequestScope } from '@/api/scope';
import {
  setFavouriteAction,
  updateDeliveryAddressesAction,
  updateLoyaltyInformationAction,
  updateLoyaltyPointTransactionsAction,
  updateUserAction,
} from '@/core/actions';
import { isUnauthorized, MISSING_ARGUMENT } from '@/core/api-error';
import type { User } from '@/core/records';
import { stateStore } from '@/core/store';

type Id = number | string | null;

/** Fetches the customer's record, with the calling code in the format of phone fields. */
export async function fetchMember(id: Id, scope?: RequestScope): Promise<User> {
  if (!id) throw MISSING_ARGUMENT;
  const { user } = await fetchUser({ id }, scope);
  const digits = String(user.phoneData?.countryCallingCode ?? '').replace(/\D/g, '');
  return { ...user, countryCallingCode: digits && `+${digits}` };
}

/**
 * Returns the first page of a list, but rejects if the list is empty because the session has expired. The
 * server also returns these lists to guests, so an expired session causes an empty list instead of an error.
 */
export async function rejectIfSessionExpired<Page extends { count: number }>(
  page: Promise<Page>,
  scope: RequestScope,
) {
  const response = await page;
  const { userId: id } = stateStore.getState().login.auth;
  if (!id || response.count) return response;
  await fetchUser({ id }, scope).catch((failure) => {
    if (isUnauthorized(failure)) throw failure;
  });
  return response;
}

/** Throws the server's error for guests. Guests can reach a members' screen by skipping its sign-in. */
export function assertSignedIn() {
  if (!stateStore.getState().login.auth.userId) throw { generalError: { code: 401, message: '' } };
}

/** Saves changes to the customer's record, and merges the response into the store. */
export async function saveUser(changes: Parameters<typeof updateUser>[0]['user'], scope?: RequestScope) {
  assertSignedIn();
  const { user } = await updateUser({ user: changes }, scope);
  stateStore.dispatch(updateUserAction({ user }));
  return user;
}

export async function loadAddresses(scope?: RequestScope) {
  const { deliveryAddresses } = await fetchDeliveryAddressesAll(undefined, scope);
  stateStore.dispatch(updateDeliveryAddressesAction(deliveryAddresses));
  return deliveryAddresses;
}

/** Loads the customer's rank and points, which are not part of the customer's record. */
export async function loadPoints(id: Id, scope?: RequestScope) {
  const requests = [
    fetchLoyaltyPointTransactions({ schemaType: 'mostRecentExpiry' }, scope),
    fetchUserLoyaltyInformation({ id }, scope),
  ] as const;
  // Wait for both requests even if one fails. The checksum of a response that arrives later would reload the
  // customer, and with it these two requests, in an endless loop.
  await Promise.allSettled(requests);
  const [{ loyaltyPointTransactions }, { loyaltyInformation }] = await Promise.all(requests);
  stateStore.dispatch(updateLoyaltyPointTransactionsAction(loyaltyPointTransactions));
  stateStore.dispatch(updateLoyaltyInformationAction(loyaltyInformation));
}

/** Loads addresses and points separately, so that checkout has the addresses even if the points fail. */
export async function loadMemberData(id: Id, scope?: RequestScope) {
  await Promise.all([loadAddresses(scope), loadPoints(id, scope)]);
}

/** Loads the favourites into the store, for product lists that were fetched before the sign-in. */
export async function loadFavourites(scope?: RequestScope) {
  const { favourites } = await fetchFavouritesAll(undefined, scope);
  for (const { id, liked, favourable } of favourites) {
    if (liked && favourable)
      stateStore.dispatch(
        setFavouriteAction({ id, liked, favourable: { id: favourable.id, type: favourable.type } }),
      );
  }
}
