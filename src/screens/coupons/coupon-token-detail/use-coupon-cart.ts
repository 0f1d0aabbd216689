import { fetchProducts } from '@/api/endpoints/products';
import { useRequestScope } from '@/api/scope';
import { alertCouponErrors } from '@/components/coupons/alert-coupon-errors';
import { getCouponErrorMessage } from '@/components/coupons/coupon-error-message';
import { useAction, useRecordAction } from '@/components/hooks/action';
import { useRequest } from '@/components/hooks/request';
import { useOnReturn } from '@/components/hooks/use-foreground';
import { t } from '@/core/locale';
import { useNavigator } from '@/core/navigator';
import { OrderMethodService } from '@/core/order-method';
import type { RouteParams } from '@/core/routes';
import { showDialog } from '@/helpers/show-dialog';
import { getCartCouponTokenErrors } from '@/services/cart/cart-errors';
import type { CartResponse } from '@/services/cart/cart-queue';
import { CartService } from '@/services/cart/cart-service';
import { CheckoutService } from '@/services/checkout/checkout-service';
import type { PartialToken } from './token-rules';

/**
 * Returns why the accepted coupon has no effect on the cart, or an empty string if it has one. Skips carts
 * that could not be reloaded, because they lack the coupon's errors.
 */
function findCouponError({ cart, isStale }: CartResponse, token: string) {
  const cartCouponToken = cart.cartCouponTokens?.find(({ couponToken }) => couponToken?.token === token);
  if (isStale || !cartCouponToken) return '';
  return getCouponErrorMessage(cartCouponToken, getCartCouponTokenErrors({ cart, cartCouponToken }));
}

/**
 * Adds the token to a cart or removes it. Uses the cart of the checkout that opened this screen, or else the
 * cart of the current order method.
 */
export function useCouponCart(
  couponToken: PartialToken,
  reloadToken: () => Promise<unknown>,
  params: RouteParams['CouponTokenDetail'],
  channelCartId?: string | null,
) {
  const navigator = useNavigator();
  const scope = useRequestScope();
  const currentCartId = params.cartId ?? channelCartId ?? '';
  const { data, revalidate, setData } = useRequest(
    (requestScope) => CartService.findCart(currentCartId, { schemaType: 'couponToken' }, requestScope),
    { query: currentCartId, enabled: currentCartId !== '' },
  );
  const addedToCart =
    data?.cart.cartCouponTokens?.some(
      (item) => String(item.couponToken?.id) === String(couponToken.id ?? ''),
    ) ?? false;
  const token = couponToken.token ?? '';

  // Refresh the cart when the customer returns, because another screen may have added or removed the coupon.
  useOnReturn(revalidate, { includesOtherScreens: true });

  /** Shows the customer's change until the cart has been refreshed. */
  const setAddedToCart = (isAdded: boolean) =>
    setData((response) => ({
      ...response,
      cart: {
        ...response.cart,
        cartCouponTokens: isAdded ? [{ id: 0, couponToken: { id: 0, ...couponToken } }] : [],
      },
    }));

  async function getCartId() {
    // If the stored cart could not be loaded, find or create another one, because the stored cart may no
    // longer exist.
    if (params.cartId || data) return currentCartId;
    return (await CartService.findOrCreateCart({ cart: { id: currentCartId } })).cart.id;
  }

  const reloadTokenAndCart = async () => void (await Promise.all([reloadToken(), revalidate()]));

  function showResultDialog(dialog: 'success' | 'removeSuccess', text: string) {
    const keyPrefix = `screens.couponTokenDetail.modalDialog.${dialog}` as const;
    const buttons = [{ text, answer: 'continue' }];
    return showDialog({ title: t(`${keyPrefix}.title`), text: t(`${keyPrefix}.text`), buttons }, navigator);
  }

  /**
   * Confirms that the coupon has been applied. At checkout, shows the reason instead if the coupon has no
   * effect. Elsewhere, customers can still add products, and the reason may no longer apply.
   */
  function showApplyResult(result: CartResponse) {
    const couponError = params.cartId ? findCouponError(result, token) : '';
    if (!couponError)
      return showResultDialog('success', t('screens.couponTokenDetail.modalDialog.success.buttons.ok'));
    const buttons = [{ text: t('ui.alert.ok'), answer: 'continue' }];
    return showDialog({ title: t('ui.alert.sorry'), text: couponError, buttons }, navigator);
  }

  // Pass the changed cart to the checkout even if the customer dismisses the success dialog. Otherwise, the
  // checkout would use an outdated cart.
  const [handleApplyCouponToken, isApplying] = useRecordAction(
    async () => {
      const cartId = await getCartId();
      const result = await CheckoutService.addCouponToken({ cartId, token });
      setAddedToCart(true);
      void showApplyResult(result).then((answer) => {
        if (params.onApplyCouponTokenSuccess) params.onApplyCouponTokenSuccess(result);
        else if (answer === 'continue') navigator.navigate('CartHome');
      });
    },
    reloadTokenAndCart,
    (failure) => {
      params.onApplyCouponTokenFailure?.(failure);
      alertCouponErrors(failure);
    },
  );

  const [handleRemoveCouponToken, isRemoving] = useRecordAction(
    async () => {
      const cartId = await getCartId();
      const result = await CheckoutService.removeCouponToken({ cartId, token });
      setAddedToCart(false);
      const confirmText = t('screens.couponTokenDetail.modalDialog.removeSuccess.buttons.confirm');
      void showResultDialog('removeSuccess', confirmText).then(() =>
        params.onRemoveCouponTokenSuccess?.(result),
      );
    },
    reloadTokenAndCart,
    (failure) => {
      params.onRemoveCouponTokenFailure?.(failure);
      alertCouponErrors(failure);
    },
  );

  const autoAssignItem = couponToken.coupon?.meta?.autoAssignItem;
  const [handleAutoAssignItem] = useAction(async () => {
    const openOrderMethodModal = () =>
      void navigator.navigate('OrderMethodModal', { onContinue: () => void handleAutoAssignItem() });
    if (!OrderMethodService.isValid()) return openOrderMethodModal();

    const { skuCode, productCode, colorOptionCode, quantity } = autoAssignItem ?? {};
    const filters = {
      ...(skuCode && { codeEq: skuCode }),
      ...(productCode && { productCodeEq: productCode }),
      ...(colorOptionCode && { colorOptionCodeEq: colorOptionCode }),
    };
    const sku = await fetchProducts({ schemaType: 'couponAutoAssignItem', filters }, scope).then(
      ({ skus }) => skus[0],
      () => undefined,
    );
    if (scope.isClosed()) return;
    if (!sku) {
      navigator.navigate('ModalDialog', {
        key: 'couponAutoAssignItemProductNotFound',
        onContinue: openOrderMethodModal,
      });
      return;
    }
    navigator.navigate('ProductDetail', {
      sku,
      couponToken: { id: 0, ...couponToken },
      addToCartActions: [{ actionType: 'apply_coupon_token', couponTokenToken: token }],
      quantity: quantity ?? 1,
      addItemToCartSuccessAction: 'back',
      onAddToCartSuccess() {
        setAddedToCart(true);
        // At checkout, open the cart, because the checkout's copy has neither the product nor the coupon. Do
        // nothing if the customer has closed this screen in the meantime, because they may be paying.
        if (params.cartId && !scope.isClosed()) navigator.navigate('CartHome');
      },
    });
  });

  return {
    addedToCart,
    consumerUuid: data?.cart.consumer?.uuid ?? '',
    footerLoading: isApplying || isRemoving,
    onPressApply() {
      if (addedToCart) return handleRemoveCouponToken();
      const isDineIn = OrderMethodService.getOrderMethod().commerceType === 'dineIn';
      return autoAssignItem && !isDineIn ? handleAutoAssignItem() : handleApplyCouponToken();
    },
  };
}
