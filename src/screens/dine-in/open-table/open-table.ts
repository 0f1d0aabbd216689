import { createCart, fetchCart } from '@/api/endpoints/cart';
import { notSent } from '@/api/error';
import { newRequestScope } from '@/api/scope';
import { refreshOrderMethodAction } from '@/core/actions';
import { type ApiError, isForMembers } from '@/core/api-error';
import { isEmpty } from '@/core/json';
import { navigator as appNavigator, type Navigator } from '@/core/navigator';
import { type AvailableOrderMethod, OrderMethodService } from '@/core/order-method';
import { stateStore } from '@/core/store';
import { askDialog } from '@/helpers/ask-dialog';
import { askToChangeLocation } from '@/helpers/ask-to-change-location';
import { alertErrorMessage } from '@/helpers/errors';
import { tableOf } from '@/helpers/order-labels';
import { updateCartAction } from '@/services/actions';
import { assignmentLink, cartFieldOf, type TableParams, tableLinkQuery } from './table-link';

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

  function onFailure(failure: ApiError | undefined) {
    const errorCode = failure?.generalError?.code ?? 0;
    if (isForMembers(failure)) {
      restore();
      navigator.back();
      appNavigator.navigate('LoginRegisterModal', {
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
    } else if (TABLE_CLOSED.includes(errorCode)) {
      // The end screen clears the order method, so nothing is restored.
      isSwitched = false;
      navigator.reset('DineInComplete');
    } else {
      alertErrorMessage(failure?.batchActionErrors?.[0]?.message || failure);
      onCancel();
    }
  }

  async function join(method: AvailableOrderMethod) {
    // The request takes its channel from the current order method.
    dispatch(refreshOrderMethodAction(method));
    isSwitched = true;
    const view = { schemaType: 'dineIn', type: method.commerceChannel };
    const { cart } = await (params.cartId
      ? fetchCart({ ...view, id: params.cartId, refresh: true }, scope)
      : createCart({ ...view, cart: { [cartFieldOf(params)]: tableLinkQuery(params) } }, scope));
    if (scope.closed()) return;
    // The code for the cashier names a copy of the table's cart, and dishes sent to a copy reach no kitchen.
    if (cart.state === 'isolated') throw notSent('ui.alert.qrCode.notRecognized');
    isSwitched = false;
    const store = getState().stores.stores.find(({ id }) => id === cart.physicalStoreId);
    // The store is set first, because storing a cart clears a store that differs from the cart's.
    dispatch(refreshOrderMethodAction({ ...method, store, table: tableOf(cart.meta) }));
    dispatch(updateCartAction(cart, method.commerceChannel));
    if (typeof params.onContinue === 'function') params.onContinue();
    else navigator.navigate('ShopHome');
  }

  /** Whoever made the link could otherwise lead a customer into a cart that others see and fill. */
  async function isAgreed() {
    const { code: present, commerceType } = previous;
    const isSameType = Boolean(commerceType) && commerceType === target?.commerceType;
    // In the order method sheet the customer has chosen the method already.
    const isChange = !isSameType && Boolean(target && present) && !params.orderMethodCode;
    const ownIds = Object.values(getState().cart.cartIds);
    const isForeignCart = Boolean(params.cartId) && !ownIds.includes(String(params.cartId));
    return !(isChange || isForeignCart) || askToChangeLocation(navigator, { losesBasket: false });
  }

  async function run() {
    if (isEmpty(params)) return onCancel();
    const isConfirmed = await isAgreed();
    if (scope.closed()) return;
    if (!isConfirmed) return onCancel();
    if (target) return join(target);
    await askDialog({ key: 'openTableOrderMethodDineInUnavailable' }, navigator);
    navigator.back();
  }

  run().catch((failure) => !scope.closed() && onFailure(failure));
  return () => {
    scope.close();
    stopListening();
    restore();
  };
}
