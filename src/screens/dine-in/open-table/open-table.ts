import type { Id } from '@/api/endpoint';
import { createCart, fetchCart } from '@/api/endpoints/cart';
import { createLocalError, isRejectedByServer } from '@/api/error';
import { newRequestScope } from '@/api/scope';
import { withTimeout } from '@/api/with-timeout';
import { type ApiError, isSignInRequired, isUnauthorized } from '@/core/api-error';
import { isEmpty } from '@/core/json';
import { navigator as appNavigator, type Navigator } from '@/core/navigator';
import { type AvailableOrderMethod, OrderMethodService } from '@/core/order-method';
import type { Cart } from '@/core/records';
import { stateStore } from '@/core/store';
import { confirmLocationChange } from '@/helpers/confirm-location-change';
import { alertErrorMessage } from '@/helpers/errors';
import { getTableCode } from '@/helpers/order-labels';
import { showDialog } from '@/helpers/show-dialog';
import { openSignInIfRequired } from '@/services/account/expired-session';
import { updateCartAction } from '@/services/actions';
import { isAutoApplied } from '@/services/cart/auto-apply-order-method';
import { refreshOrderMethod } from '@/services/cart/cart-order-method';
import { clearBasket } from '@/services/cart/clear-basket';
import { isTableClosed } from '@/services/orders/finish-meal';
import { assignmentLink, getCartField, isScannedInApp, type TableParams, tableLinkQuery } from './table-link';

const ORDER_ASSIGNMENT_REQUIRED_ERROR_CODE = 21014;
const TABLE_CLOSED_ERROR_CODES = [404, 21015];
/** Maximum milliseconds to wait for the previous table's cart, because the new table only opens afterwards. */
const PREVIOUS_CART_TIMEOUT = 8000;

/**
 * Opens the cart that a table link refers to, and switches to the dine-in order method. Returns a cleanup
 * function, which cancels the request and restores the previous order method if the table has not opened yet.
 */
export function openTable(params: TableParams, navigator: Navigator) {
  const { dispatch, getState } = stateStore;
  const scope = newRequestScope();
  const previousOrderMethod = OrderMethodService.getOrderMethod();
  const orderMethodCode = params.orderMethodCode || 'dineIn';
  const targetOrderMethod = OrderMethodService.getAvailableOrderMethod().find(
    (method) => method.code === orderMethodCode,
  );

  function restoreOrderMethod() {
    const { code: currentCode, table } = getState().orderMethod.orderMethod;
    // Keep an order method that another link or the order method sheet has set in the meantime.
    if (currentCode === orderMethodCode && !table) refreshOrderMethod(previousOrderMethod);
  }
  const cancelRestore = scope.onClose(restoreOrderMethod);

  function onCancel() {
    restoreOrderMethod();
    if (typeof params.onCancel === 'function') params.onCancel();
    else navigator.back();
  }

  /**
   * Returns whether to ask for confirmation before a link changes the order method or the table, or opens
   * another diner's cart. Scanning the code in the app already counts as confirmation.
   */
  function needsConfirmation(cartId: Id) {
    if (isScannedInApp(params)) return false;
    const { cartIds, totalItems } = getState().cart;
    const isOwnCart = Object.values(cartIds).some((id) => id && String(id) === String(cartId));
    const hasSelectedOrderMethod =
      totalItems > 0 || (Boolean(previousOrderMethod.code) && !isAutoApplied(previousOrderMethod));
    const changesOrderMethod =
      hasSelectedOrderMethod && previousOrderMethod.commerceType !== targetOrderMethod?.commerceType;
    return changesOrderMethod || (!isOwnCart && Boolean(previousOrderMethod.table || params.cartId));
  }

  /**
   * Empties the basket if its dishes are for a previous table that has been closed in the meantime, for example
   * because somebody else has paid. Keeps the basket if the previous cart can't be loaded.
   */
  async function clearOutdatedBasket(newCart?: Cart) {
    const { cartIds, dineInTotalItems } = getState().cart;
    const { table, commerceChannel: type } = previousOrderMethod;
    const id = cartIds[type];
    if (!table || !dineInTotalItems || !id || String(id) === String(newCart?.id)) return;
    const cartRequest = fetchCart({ schemaType: 'dineIn', type, id }, scope);
    const isClosed = await withTimeout(PREVIOUS_CART_TIMEOUT, cartRequest).then(() => false, isTableClosed);
    if (isClosed && !scope.isClosed()) clearBasket();
  }

  async function onFailure(failure: ApiError | undefined) {
    const errorCode = failure?.generalError?.code ?? 0;
    if (isSignInRequired(failure) || isUnauthorized(failure)) {
      restoreOrderMethod();
      navigator.back();
      openSignInIfRequired(failure, appNavigator, {
        onSkip: typeof params.onCancel === 'function' ? params.onCancel : undefined,
        attemptedPathAndParams: { routeName: 'OpenTableModal', params },
      });
    } else if (errorCode === ORDER_ASSIGNMENT_REQUIRED_ERROR_CODE) {
      // Close this screen when the customer returns from the order assignment.
      let hasLeftScreen = false;
      scope.onClose(
        navigator.onBlur(() => {
          hasLeftScreen = true;
        }),
      );
      scope.onClose(navigator.onFocus(() => hasLeftScreen && navigator.back()));
      navigator.navigate('AssignOrderModal', { data: params.inAppCameraScanData || assignmentLink(params) });
    } else if (TABLE_CLOSED_ERROR_CODES.includes(errorCode) && !needsConfirmation(params.cartId)) {
      await clearOutdatedBasket();
      if (scope.isClosed()) return;
      navigator.reset('DineInComplete');
    } else {
      alertErrorMessage(failure?.batchActionErrors?.[0]?.message || failure);
      onCancel();
    }
  }

  async function joinTable(method: AvailableOrderMethod) {
    const cartOptions = { schemaType: 'dineIn', type: method.commerceChannel };

    /**
     * Selects the order method, from which the request takes its commerce channel. Then loads the cart with
     * this ID, or creates the table's cart if `id` is undefined.
     */
    function fetchTableCart(id: Id, asGuest: boolean) {
      refreshOrderMethod(method);
      return id
        ? fetchCart({ ...cartOptions, id, refresh: true, asGuest }, scope)
        : createCart(
            { ...cartOptions, cart: { [getCartField(params)]: tableLinkQuery(params) }, asGuest },
            scope,
          );
    }

    const getTableOrderMethod = ({ physicalStoreId, meta }: Cart) => ({
      ...method,
      store: getState().stores.stores.find(({ id }) => id === physicalStoreId),
      table: getTableCode(meta),
    });

    // The server assigns members to a table as soon as they request its cart. Send the request as a guest
    // until the customer has confirmed the change.
    let asGuest = Boolean(getState().login.auth.userId) && needsConfirmation(params.cartId);
    let { cart } = await fetchTableCart(params.cartId, asGuest).catch((failure) => {
      // Retry as a member after any error response, because members-only tables reject guests with various
      // error codes.
      if (!asGuest || !isRejectedByServer(failure)) throw failure;
      asGuest = false;
      return fetchTableCart(params.cartId, false);
    });
    // Reject the QR code that diners show to the cashier. It refers to a copy of the table's cart, and dishes
    // that are added to this copy never reach the kitchen.
    if (cart.state === 'isolated') throw createLocalError('ui.alert.qrCode.notRecognized');
    if (needsConfirmation(cart.id)) {
      // Restore the order method before asking, in case the app is terminated while the dialog is open.
      restoreOrderMethod();
      const isConfirmed = await confirmLocationChange(navigator, {
        to: getTableOrderMethod(cart),
        emptiesBasket: false,
      });
      if (scope.isClosed()) return;
      if (!isConfirmed) return onCancel();
    }
    if (asGuest) ({ cart } = await fetchTableCart(cart.id, false));
    await clearOutdatedBasket(cart);
    if (scope.isClosed()) return;
    cancelRestore();
    // Set the store first, because `updateCartAction` clears a store that differs from the cart's store.
    refreshOrderMethod(getTableOrderMethod(cart));
    dispatch(updateCartAction(cart, method.commerceChannel));
    if (typeof params.onContinue === 'function') params.onContinue();
    else navigator.navigate('ShopHome');
  }

  async function processLink() {
    if (isEmpty(params)) return onCancel();
    if (targetOrderMethod) return joinTable(targetOrderMethod);
    await showDialog({ key: 'openTableOrderMethodDineInUnavailable' }, navigator);
    navigator.back();
  }

  processLink().catch((failure) => (scope.isClosed() ? undefined : onFailure(failure)));
  return scope.close;
}
