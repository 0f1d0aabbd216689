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
import { CartService } from '../cart/cart-service';
import { sendWithOrderMethod } from '../cart/order-method-cart';
import { PushNotificationManager } from '../system/push-notification-manager';
import { restartIfLocaleChanged } from '../system/restart-alert';
import { AccountService } from './account-service';
import { forgetOrder, keepOrder, resumeOrder } from './kept-order';
import { fetchMember, loadFavourites, loadMemberData } from './member';
import { retryMemberRequest } from './member-retry';

const SIGN_OUT_TIMEOUT = 8000;

onSignOut(() => setUserId(null));

const quietly = (work: Promise<unknown>, what: string) =>
  void work.catch((failure) => logger.warn(what, failure));

/** Moves the guest's cart lines into the member's cart. Whoever signs in again has their own cart already. */
async function takeOverCart(id: string | undefined, commerceChannel: string) {
  const { cart: seen } = stateStore.getState().cart;
  if (id && (seen.id !== id || seen.isGuest === false)) {
    const { cart, notCarriedOver } = await CartService.findOrCreateCart({ cart: { id } });
    const isFree = isEmpty(cart.awaitConfirmOrder);
    const reply = await sendWithOrderMethod(cart, async (actions) =>
      actions.length && isFree ? CartService.updateCart({ cartId: cart.id, actions }) : { cart },
    );
    stateStore.dispatch(updateCartAction(reply.cart, commerceChannel));
    alertDroppedLines(notCarriedOver);
    return;
  }
  await CartService.createCart({ id }).catch((failure) => {
    if (!id || !failure || isRejectedByServer(failure)) throw failure;
    // The server may have closed the old cart all the same, which a read finds out.
    return CartService.findOrCreateCart({ cart: { id } });
  });
}

function mergeCart() {
  const { commerceChannel, commerceType } = OrderMethodService.getOrderMethod();
  // The cart of a table stays with the table.
  if (commerceType === 'dineIn') return;
  const id = stateStore.getState().cart.cartIds[commerceChannel];
  quietly(takeOverCart(id, commerceChannel), 'The cart cannot be taken over');
}

/** Runs a load in the background, and repeats it for a while unless the server has refused it. */
function persistently(load: (scope?: RequestScope) => Promise<unknown>, what: string) {
  load().catch((failure) => {
    logger.warn(what, failure);
    if (failure && !isRejectedByServer(failure)) retryMemberRequest(newRequestScope(), load);
  });
}

/** Reloads the signed-in customer and their data; the reason "login" also merges the guest's cart. */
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
      if (isSigningIn) mergeCart();
      return undefined;
    }
    const user = await fetchMember(userId, scope);
    setUserId(user.id);
    dispatch(refreshPushNotificationCountAction());
    persistently((own) => loadMemberData(userId, own), 'The data of the customer cannot be loaded');
    if (isSigningIn) {
      // Later on it takes a restart, which the account page offers and which would disturb a purchase.
      if (user.locale) quietly(Locale.setLocale(user.locale), 'The language cannot be stored');
      // Whatever goes wrong with it must not keep anybody from signing in.
      await resumeOrder(userId).catch((failure) =>
        logger.warn('The order cannot be taken up again', failure),
      );
      mergeCart();
      persistently(loadFavourites, 'The favourites cannot be loaded');
    }
    return dispatch(updateUserAction({ user }));
  };

/** For a purchase that changes points or rank: with the old ones on screen the customer might buy again. */
export const reloadMember = () =>
  persistently((scope) => stateStore.dispatch(fetchUserAction('', scope)), 'The customer cannot be reloaded');

/** For an order that has spent points, gives them back or could not be placed. */
export function reloadMemberIfPointsChanged({ priceDetails }: Pick<Order | Cart, 'priceDetails'>) {
  if (Number(priceDetails?.totalLoyaltyPoints) > 0) reloadMember();
}

export interface Login {
  authToken: string;
  userId: number;
  checkLocale?: boolean;
  /** How the customer has signed in or registered. */
  approach?: string | null;
  isRegister?: boolean;
}

/** Stores a new login and loads its customer. When that fails twice, the login is dropped and the action fails. */
export const loginSuccessAction =
  ({
    authToken,
    userId,
    checkLocale = false,
    approach = null,
    isRegister = false,
  }: Login): ThunkAction<Promise<void>> =>
  async (dispatch, getState) => {
    const oldLocale = Locale.currentLocale();
    track(isRegister ? 'trackSignUp' : 'trackLogin', { method: approach });
    dispatch({ type: LOGIN_AUTH_TOKEN_CHANGED, authToken, userId });
    AccountService.updateUserPushToken();
    const fetchProfile = () => dispatch(fetchUserAction('login'));
    const fetched = await fetchProfile()
      .catch(fetchProfile)
      .catch((failure) => {
        // A sign-out would also empty the guest's dine-in basket.
        dispatch({
          type: AUTH_INIT_APP,
          authToken: null,
          userId: null,
          cartId: getState().login.auth.cartId,
        });
        throw failure;
      });
    if (checkLocale) restartIfLocaleChanged({ oldLocale, newLocale: fetched?.user.locale });
  };

/** Forgets the customer on this device. */
export function logoutUserAction() {
  quietly(PushNotificationManager.cleanAllNotificationsAsync(), 'The notifications cannot be cleared');
  return { type: CLEAR_STORE_STATE } as const;
}

/** Ends the sign-in on the server and, whatever it answers, on the device. Only a deleted account has `isForGood`. */
export async function signOut({ isForGood = false } = {}) {
  await withTimeout(SIGN_OUT_TIMEOUT, deleteSession()).catch((failure) =>
    logger.warn('The server has not ended the sign-in', failure),
  );
  const { userId } = stateStore.getState().login.auth;
  if (isForGood) await forgetOrder(userId);
  else if (userId) await keepOrder();
  stateStore.dispatch(logoutUserAction());
  track('trackLogout');
}
