import { deleteSession } from '@/api/endpoints/sign-in';
import { isRejectedByServer } from '@/api/error';
import { newRequestScope, type RequestScope } from '@/api/scope';
import { withTimeout } from '@/api/with-timeout';
import {
  AUTH_INIT_APP,
  CLEAR_STORE_STATE,
  LOGIN_AUTH_TOKEN_CHANGED,
  USER_PROFILE_FETCH,
} from '@/core/action-types';
import { updateUserAction } from '@/core/actions';
import { isEmpty } from '@/core/json';
import { Locale } from '@/core/locale';
import { logger } from '@/core/logger';
import { OrderMethodService } from '@/core/order-method';
import type { Cart, Order } from '@/core/records';
import { onSignOut, stateStore, type ThunkAction } from '@/core/store';
import { refreshPushNotificationCountAction, updateCartAction } from '../actions';
import { setUserId } from '../analytics/facebook-analytics-service';
import { track } from '../analytics/track';
import { alertDroppedLines } from '../cart/cart-alerts';
import { getChannelActions, sendWithOrderMethod } from '../cart/cart-order-method';
import { CartService } from '../cart/cart-service';
import { PushNotificationManager } from '../system/push-notification-manager';
import { restartIfLocaleChanged } from '../system/restart-alert';
import { AccountService } from './account-service';
import { fetchMember, loadFavourites, loadMemberData } from './member';
import { deleteOrderDraft, restoreOrderDraft, saveOrderDraft } from './order-draft';
import { retryMemberRequest } from './retry-member-request';

const SIGN_OUT_TIMEOUT = 8000;

onSignOut(() => setUserId(null));

const logFailure = (promise: Promise<unknown>, message: string) =>
  void promise.catch((failure) => logger.warn(message, failure));

/**
 * Loads the member's cart and merges the guest cart into it. If the member's cart was restored after an
 * expired session, applies the selected order method to that cart instead.
 */
async function loadMemberCart(id: string | undefined, commerceChannel: string) {
  const { cart: currentCart } = stateStore.getState().cart;
  if (id && (currentCart.id !== id || currentCart.isGuest === false)) {
    const { cart, notCarriedOver } = await CartService.findOrCreateCart({ cart: { id } });
    const isUnlocked = isEmpty(cart.awaitConfirmOrder);
    const response = await sendWithOrderMethod(getChannelActions(cart, commerceChannel), async (actions) =>
      actions.length && isUnlocked ? CartService.updateCart({ cartId: cart.id, actions }) : { cart },
    );
    stateStore.dispatch(updateCartAction(response.cart, commerceChannel));
    alertDroppedLines(notCarriedOver);
    return;
  }
  await CartService.createCart({ id }).catch((failure) => {
    if (!id || !failure || isRejectedByServer(failure)) throw failure;
    // The server may have merged the cart even though the response was lost. Fetch the cart to find out.
    return CartService.findOrCreateCart({ cart: { id } });
  });
}

function mergeGuestCart() {
  const { commerceChannel, commerceType } = OrderMethodService.getOrderMethod();
  // Skip this at a table, where the cart belongs to the table instead of the customer.
  if (commerceType === 'dineIn') return;
  const id = stateStore.getState().cart.cartIds[commerceChannel];
  logFailure(loadMemberCart(id, commerceChannel), 'Failed to load the cart after the sign-in');
}

/**
 * Loads data in the background. After a failure, retries for a while unless the server has rejected the
 * request.
 */
function loadWithRetries(load: (scope?: RequestScope) => Promise<unknown>, message: string) {
  load().catch((failure) => {
    logger.warn(message, failure);
    if (failure && !isRejectedByServer(failure)) retryMemberRequest(newRequestScope(), load);
  });
}

/**
 * Reloads the signed-in customer and their data. If the reason is "login", also restores their order and
 * merges the guest cart.
 */
export const fetchUserAction =
  (
    reason = '',
    scope?: RequestScope,
  ): ThunkAction<Promise<ReturnType<typeof updateUserAction> | undefined>> =>
  async (dispatch, getState) => {
    dispatch({ type: USER_PROFILE_FETCH });
    const { userId } = getState().login.auth;
    const isSigningIn = reason === 'login';
    if (!userId) {
      if (isSigningIn) mergeGuestCart();
      return undefined;
    }
    const user = await fetchMember(userId, scope);
    setUserId(user.id);
    dispatch(refreshPushNotificationCountAction());
    loadWithRetries((retryScope) => loadMemberData(userId, retryScope), "Could not load the member's data");
    if (isSigningIn) {
      // Switch to the customer's language only at sign-in, because the change requires a restart. At any
      // other time, a restart could interrupt a purchase.
      if (user.locale) logFailure(Locale.setLocale(user.locale), 'Failed to save the language');
      // Only log this failure, because it must not prevent the sign-in.
      await restoreOrderDraft(userId).catch((failure) => logger.warn('Failed to restore the order', failure));
      mergeGuestCart();
      loadWithRetries(loadFavourites, 'Failed to load the favourites');
    }
    return dispatch(updateUserAction({ user }));
  };

/**
 * Reloads the member after a purchase that changes their points or rank. Otherwise, customers would still see
 * the old values and might buy again.
 */
export const reloadMember = () =>
  loadWithRetries(
    (scope) => stateStore.dispatch(fetchUserAction('', scope)),
    'Failed to reload the customer',
  );

/**
 * Reloads the member if the order uses loyalty points, because the order's outcome changes the points
 * balance.
 */
export function reloadMemberIfPointsChanged({ priceDetails }: Pick<Order | Cart, 'priceDetails'>) {
  if (Number(priceDetails?.totalLoyaltyPoints) > 0) reloadMember();
}

export interface SignInResult {
  authToken: string;
  userId: number;
  checkLocale?: boolean;
  /** How the customer has signed in or registered. */
  approach?: string | null;
  isRegister?: boolean;
}

/** Stores a new session and loads its customer. If loading fails twice, removes the session and rejects. */
export const loginSuccessAction =
  ({
    authToken,
    userId,
    checkLocale = false,
    approach = null,
    isRegister = false,
  }: SignInResult): ThunkAction<Promise<void>> =>
  async (dispatch, getState) => {
    const oldLocale = Locale.currentLocale();
    track(isRegister ? 'trackSignUp' : 'trackLogin', { method: approach });
    dispatch({ type: LOGIN_AUTH_TOKEN_CHANGED, authToken, userId });
    AccountService.updateUserPushToken();
    const fetchProfile = () => dispatch(fetchUserAction('login'));
    const userAction = await fetchProfile()
      .catch(fetchProfile)
      .catch((failure) => {
        // Remove only the session. `logoutUserAction` would also empty the guest's dine-in basket.
        dispatch({
          type: AUTH_INIT_APP,
          authToken: null,
          userId: null,
          cartId: getState().login.auth.cartId,
        });
        throw failure;
      });
    if (checkLocale) restartIfLocaleChanged({ oldLocale, newLocale: userAction?.user.locale });
  };

/**
 * Clears the customer's notifications, and returns the action that removes the customer's data from this
 * device.
 */
export function logoutUserAction() {
  logFailure(PushNotificationManager.cleanAllNotificationsAsync(), 'Failed to clear the notifications');
  return { type: CLEAR_STORE_STATE } as const;
}

/**
 * Signs the customer out on the server and on the device, even if the server request fails. Saves the order
 * for the next sign-in unless the account was deleted.
 */
export async function signOut({ isAccountDeleted = false } = {}) {
  await withTimeout(SIGN_OUT_TIMEOUT, deleteSession()).catch((failure) =>
    logger.warn('Failed to end the session on the server', failure),
  );
  const { userId } = stateStore.getState().login.auth;
  if (isAccountDeleted) await deleteOrderDraft(userId);
  else if (userId) await saveOrderDraft();
  stateStore.dispatch(logoutUserAction());
  track('trackLogout');
}
