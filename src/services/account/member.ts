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

/** The customer's record, with the calling code as phone fields show it. */
export async function fetchMember(id: Id, scope?: RequestScope): Promise<User> {
  if (!id) throw MISSING_ARGUMENT;
  const { user } = await fetchUser({ id }, scope);
  const digits = String(user.phoneData?.countryCallingCode ?? '').replace(/\D/g, '');
  return { ...user, countryCallingCode: digits && `+${digits}` };
}

/**
 * Passes on the first page of a list that the server also answers for guests. Once a sign-in has ended such a list
 * comes empty, and an empty one therefore fails as everything else of a member does.
 */
export async function rejectIfSessionExpired<Page extends { count: number }>(
  page: Promise<Page>,
  scope: RequestScope,
) {
  const reply = await page;
  const { userId: id } = stateStore.getState().login.auth;
  if (!id || reply.count) return reply;
  await fetchUser({ id }, scope).catch((failure) => {
    if (isUnauthorized(failure)) throw failure;
  });
  return reply;
}

/** Fails as the server does for a guest, who is on a member's page after skipping the sign-in that it asked for. */
export function assertSignedIn() {
  if (!stateStore.getState().login.auth.userId) throw { generalError: { code: 401, message: '' } };
}

/** Saves changes to the customer's record and merges the reply into the store. */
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

/** The customer's rank and points. The customer's own record holds neither. */
export async function loadPoints(id: Id, scope?: RequestScope) {
  const requests = [
    fetchLoyaltyPointTransactions({ schemaType: 'mostRecentExpiry' }, scope),
    fetchUserLoyaltyInformation({ id }, scope),
  ] as const;
  // After a failure the other reply's checksum has the customer fetched again: without end, if it came later.
  await Promise.allSettled(requests);
  const [{ loyaltyPointTransactions }, { loyaltyInformation }] = await Promise.all(requests);
  stateStore.dispatch(updateLoyaltyPointTransactionsAction(loyaltyPointTransactions));
  stateStore.dispatch(updateLoyaltyInformationAction(loyaltyInformation));
}

/** Addresses are stored apart from the points, so that checkout has them when the points cannot be loaded. */
export async function loadMemberData(id: Id, scope?: RequestScope) {
  await Promise.all([loadAddresses(scope), loadPoints(id, scope)]);
}

/** For the hearts of lists that were loaded before the customer signed in. */
export async function loadFavourites(scope?: RequestScope) {
  const { favourites } = await fetchFavouritesAll(undefined, scope);
  for (const { id, liked, favourable } of favourites) {
    if (liked && favourable)
      stateStore.dispatch(
        setFavouriteAction({ id, liked, favourable: { id: favourable.id, type: favourable.type } }),
      );
  }
}
