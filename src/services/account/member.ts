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

/**
 * Fetches the customer's record. Formats the country calling code for phone fields, for example as "+852".
 */
export async function fetchMember(id: Id, scope?: RequestScope): Promise<User> {
  if (!id) throw MISSING_ARGUMENT;
  const { user } = await fetchUser({ id }, scope);
  const digits = String(user.phoneData?.countryCallingCode ?? '').replace(/\D/g, '');
  return { ...user, countryCallingCode: digits && `+${digits}` };
}

/**
 * Returns the first page of a list, but rejects if the page is empty because the session has expired. The
 * server returns an empty list instead of an error in that case, because guests can fetch the list too.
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

/**
 * Throws a 401 error for guests, like the server. Guests can reach a members-only screen by skipping the
 * sign-in.
 */
export function assertSignedIn() {
  if (!stateStore.getState().login.auth.userId) throw { generalError: { code: 401, message: '' } };
}

/** Saves changes to the customer's record, and merges the response into the Redux store. */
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
export async function loadLoyaltyData(id: Id, scope?: RequestScope) {
  const requests = [
    fetchLoyaltyPointTransactions({ schemaType: 'mostRecentExpiry' }, scope),
    fetchUserLoyaltyInformation({ id }, scope),
  ] as const;
  // Wait for both responses, even if one request fails. `CacheChecksumService` ignores the checksums in these
  // responses only until this function has finished. A later response would make the service reload the
  // customer and call this function again, in an endless loop.
  await Promise.allSettled(requests);
  const [{ loyaltyPointTransactions }, { loyaltyInformation }] = await Promise.all(requests);
  stateStore.dispatch(updateLoyaltyPointTransactionsAction(loyaltyPointTransactions));
  stateStore.dispatch(updateLoyaltyInformationAction(loyaltyInformation));
}

/**
 * Loads addresses and loyalty data independently. If the loyalty data fails to load, checkout still has the
 * addresses.
 */
export async function loadMemberData(id: Id, scope?: RequestScope) {
  await Promise.all([loadAddresses(scope), loadLoyaltyData(id, scope)]);
}

/**
 * Loads the favourites into the Redux store. Product lists that were fetched before the sign-in don't contain
 * the member's favourites.
 */
export async function loadFavourites(scope?: RequestScope) {
  const { favourites } = await fetchFavouritesAll(undefined, scope);
  for (const { id, liked, favourable } of favourites) {
    if (liked && favourable)
      stateStore.dispatch(
        setFavouriteAction({ id, liked, favourable: { id: favourable.id, type: favourable.type } }),
      );
  }
}
