import { useEffect, useRef, useState } from 'react';
import { fetchProducts } from '@/api/endpoints/products';
import { useRequestScope } from '@/api/scope';
import { useAction, useRecordAction } from '@/components/hooks/action';
import { useRequest } from '@/components/hooks/request';
import type { ApiError } from '@/core/api-error';
import { t } from '@/core/locale';
import { useIsFocused, useNavigator } from '@/core/navigator';
import { OrderMethodService } from '@/core/order-method';
import type { RouteParams } from '@/core/routes';
import { alertErrorMessage } from '@/helpers/errors';
import { showDialog } from '@/helpers/show-dialog';
import { handleFailure } from '@/services/account/expired-session';
import { CartService } from '@/services/cart/cart-service';
import { CheckoutService } from '@/services/checkout/checkout-service';
import type { ShownToken } from './token-rules';

/** One alert for each distinct reason that the cart gives. */
function alertRefusal(failure: unknown) {
  const errors = (failure as ApiError | undefined)?.batchActionErrors ?? [];
  if (!errors.length) return handleFailure(failure || undefined);
  const distinct = errors.filter(({ code }, index) => errors.findIndex((one) => one.code === code) === index);
  for (const { message } of distinct) alertErrorMessage(message);
}

/** Applies the token to a cart and removes it: the picker's cart, else that of the present order method. */
export function useCouponCart(
  couponToken: ShownToken,
  readTokenAgain: () => Promise<unknown>,
  params: RouteParams['CouponTokenDetail'],
  channelCartId?: string | null,
) {
  const navigator = useNavigator();
  const scope = useRequestScope();
  const knownCartId = params.cartId ?? channelCartId ?? '';
  /** What an action on this screen has changed since the cart was read. */
  const [change, setChange] = useState<{ cartId: string; isAdded: boolean }>();
  const { data, revalidate } = useRequest(
    (own) => CartService.findCart(knownCartId, { schemaType: 'couponToken' }, own),
    {
      query: knownCartId,
      enabled: knownCartId !== '',
      onData: () => setChange(undefined),
    },
  );
  const isInCart =
    data?.cart.cartCouponTokens?.some(
      (one) => String(one.couponToken?.id) === String(params.couponTokenId ?? ''),
    ) ?? false;
  const addedToCart = change?.cartId === knownCartId ? change.isAdded : isInCart;
  const token = couponToken.token ?? '';

  // The coupon may have left the cart on another screen.
  const isFocused = useIsFocused();
  const wasFocused = useRef(true);
  useEffect(() => {
    if (isFocused && !wasFocused.current) void revalidate();
    wasFocused.current = isFocused;
  }, [isFocused, revalidate]);

  async function targetId() {
    // A stored id that could not be read may name a cart that no longer exists.
    if (params.cartId || data) return knownCartId;
    return (await CartService.findOrCreateCart({ cart: { id: knownCartId } })).cart.id;
  }

  const readAgain = async () => void (await Promise.all([readTokenAgain(), revalidate()]));

  function announce(dialog: 'success' | 'removeSuccess', text: string) {
    const texts = `screens.couponTokenDetail.modalDialog.${dialog}` as const;
    const buttons = [{ text, answer: 'continue' }];
    return showDialog({ title: t(`${texts}.title`), text: t(`${texts}.text`), buttons }, navigator);
  }

  // The checkout needs the changed cart however the dialog is closed, or it would order with a stale one.
  const [handleApplyCouponToken, isApplying] = useRecordAction(
    async () => {
      const cartId = await targetId();
      const result = await CheckoutService.addCouponToken({ cartId, token });
      setChange({ cartId, isAdded: true });
      void announce('success', t('screens.couponTokenDetail.modalDialog.success.buttons.ok')).then(
        (answer) => {
          if (params.onApplyCouponTokenSuccess) params.onApplyCouponTokenSuccess(result);
          else if (answer === 'continue') navigator.navigate('CartHome');
        },
      );
    },
    readAgain,
    (failure) => {
      params.onApplyCouponTokenFailure?.(failure);
      alertRefusal(failure);
    },
  );

  const [handleRemoveCouponToken, isRemoving] = useRecordAction(
    async () => {
      const cartId = await targetId();
      const result = await CheckoutService.removeCouponToken({ cartId, token });
      setChange({ cartId, isAdded: false });
      const confirm = t('screens.couponTokenDetail.modalDialog.removeSuccess.buttons.confirm');
      void announce('removeSuccess', confirm).then(() => params.onRemoveCouponTokenSuccess?.(result));
    },
    readAgain,
    (failure) => {
      params.onRemoveCouponTokenFailure?.(failure);
      alertRefusal(failure);
    },
  );

  // The product page writes to the shopping cart, so an open checkout holds a copy without item and coupon.
  const [isCheckoutOutdated, setCheckoutOutdated] = useState(false);
  useEffect(() => {
    if (isCheckoutOutdated && isFocused) navigator.navigate('CartHome');
  }, [isCheckoutOutdated, isFocused, navigator]);

  const autoAssignItem = couponToken.coupon?.meta?.autoAssignItem;
  const [handleAutoAssignItem] = useAction(async () => {
    const chooseOrderMethod = () =>
      void navigator.navigate('OrderMethodModal', { onContinue: () => void handleAutoAssignItem() });
    if (!OrderMethodService.isValid()) return chooseOrderMethod();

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
        onContinue: chooseOrderMethod,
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
        setChange({ cartId: knownCartId, isAdded: true });
        setCheckoutOutdated(Boolean(params.cartId) && knownCartId !== channelCartId);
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
