import type { Id } from '@/api/endpoint';
import { createCart, fetchCart } from '@/api/endpoints/cart';
import { createLocalError, isRejectedByServer } from '@/api/error';
import { newRequestScope } from '@/api/scope';
import { refreshOrderMethodAction } from '@/core/actions';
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
import { assignmentLink, cartFieldOf, isScannedHere, type TableParams, tableLinkQuery } from './table-link';

const ORDER_TO_CLAIM = 21014;
const TABLE_CLOSED = [404, 21015];

/**
 * Turns a table link into the table's cart and makes dine-in the order method. Returns what to call when the
 * screen closes: it drops the request and, unless the table is open by then, restores the previous method.
 */
export function openTable(params: TableParams, navigator: Navigator) {
  const { dispatch, getState } = stateStore;
  const scope = newRequestScope();
  const previous = OrderMethodService.getOrderMethod();
  const code = params.orderMethodCode || 'dineIn';
  const target = OrderMethodService.getAvailableOrderMethod().find((method) => method.code === code);
  let isSwitched = false;
  let stopListening = () => {};

  function restore() {
    const { code: present, table } = getState().orderMethod.orderMethod;
    // Another link or the order method sheet may have changed the method meanwhile.
    if (isSwitched && present === code && !table) dispatch(refreshOrderMethodAction(previous));
    isSwitched = false;
  }

  function onCancel() {
    restore();
    if (typeof params.onCancel === 'function') params.onCancel();
    else navigator.back();
  }

  /**
   * Whether a link from outside would take the customer away from the present order method or table, or into a cart
   * that others see and fill. Whoever scans a code in the application has chosen it.
   */
  function needsConsent(cartId: Id) {
    if (isScannedHere(params)) return false;
    const { cartIds, totalItems } = getState().cart;
    const isOwnCart = Object.values(cartIds).some((id) => id && String(id) === String(cartId));
    const hasChosen = totalItems > 0 || (Boolean(previous.code) && !isAutoApplied(previous));
    const leavesMethod = hasChosen && previous.commerceType !== target?.commerceType;
    return leavesMethod || (!isOwnCart && Boolean(previous.table || params.cartId));
  }

  function onFailure(failure: ApiError | undefined) {
    const errorCode = failure?.generalError?.code ?? 0;
    if (isSignInRequired(failure) || isUnauthorized(failure)) {
      restore();
      navigator.back();
      openSignInIfRequired(failure, appNavigator, {
        onSkip: typeof params.onCancel === 'function' ? params.onCancel : undefined,
        attemptedPathAndParams: { routeName: 'OpenTableModal', params },
      });
    } else if (errorCode === ORDER_TO_CLAIM) {
      let hasLeft = false;
      const endings = [
        navigator.onBlur(() => {
          hasLeft = true;
        }),
        navigator.onFocus(() => hasLeft && navigator.back()),
      ];
      stopListening = () => {
        for (const end of endings) end();
      };
      navigator.navigate('AssignOrderModal', { data: params.inAppCameraScanData || assignmentLink(params) });
    } else if (TABLE_CLOSED.includes(errorCode) && !needsConsent(params.cartId)) {
      // The end screen clears the order method, so nothing is restored.
      isSwitched = false;
      navigator.reset('DineInComplete');
    } else {
      alertErrorMessage(failure?.batchActionErrors?.[0]?.message || failure);
      onCancel();
    }
  }

  async function join(method: AvailableOrderMethod) {
    const view = { schemaType: 'dineIn', type: method.commerceChannel };

    function prepare() {
      // The request takes its channel from the current order method.
      dispatch(refreshOrderMethodAction(method));
      isSwitched = true;
    }

    const find = (asGuest: boolean) =>
      params.cartId
        ? fetchCart({ ...view, id: params.cartId, refresh: true, asGuest }, scope)
        : createCart({ ...view, cart: { [cartFieldOf(params)]: tableLinkQuery(params) }, asGuest }, scope);

    const placeOf = ({ physicalStoreId, meta }: Cart) => ({
      ...method,
      store: getState().stores.stores.find(({ id }) => id === physicalStoreId),
      table: getTableCode(meta),
    });

    prepare();
    // The server seats the member who asks, and whoever may still decline must not sit at the table.
    let asGuest = Boolean(getState().login.auth.userId) && needsConsent(params.cartId);
    let { cart } = await find(asGuest).catch((failure) => {
      // A table or cart for members answers with one of several errors.
      if (!asGuest || !isRejectedByServer(failure)) throw failure;
      asGuest = false;
      return find(false);
    });
    if (scope.isClosed()) return;
    // The code for the cashier names a copy of the table's cart, and dishes sent to a copy reach no kitchen.
    if (cart.state === 'isolated') throw createLocalError('ui.alert.qrCode.notRecognized');
    if (needsConsent(cart.id)) {
      // An application that is closed during the question must start with the old method.
      restore();
      const isAgreed = await confirmLocationChange(navigator, { to: placeOf(cart), losesBasket: false });
      if (scope.isClosed()) return;
      if (!isAgreed) return onCancel();
    }
    if (asGuest) {
      prepare();
      ({ cart } = await fetchCart({ ...view, id: cart.id, refresh: true }, scope));
      if (scope.isClosed()) return;
    }
    isSwitched = false;
    // The store is set first, because storing a cart clears a store that differs from the cart's.
    dispatch(refreshOrderMethodAction(placeOf(cart)));
    dispatch(updateCartAction(cart, method.commerceChannel));
    if (typeof params.onContinue === 'function') params.onContinue();
    else navigator.navigate('ShopHome');
  }

  async function run() {
    if (isEmpty(params)) return onCancel();
    if (target) return join(target);
    await showDialog({ key: 'openTableOrderMethodDineInUnavailable' }, navigator);
    navigator.back();
  }

  run().catch((failure) => !scope.isClosed() && onFailure(failure));
  return () => {
    scope.close();
    stopListening();
    restore();
  };
}
