import { useEffect, useState } from 'react';
import { type CartAction, createCart, fetchCart, updateCart } from '@/api/endpoints/cart';
import { fetchUserLoyaltyInformation } from '@/api/endpoints/loyalty';
import { createLocalError } from '@/api/error';
import { type RequestScope, useRequestScope } from '@/api/scope';
import { getPaymentIcons } from '@/components/checkout/payment-icons';
import { getCheckoutCompleteParams } from '@/components/checkout/payment-steps/complete-order';
import { useAction } from '@/components/hooks/action';
import { useRequest } from '@/components/hooks/request';
import { canUpgradeFrom } from '@/components/membership/can-upgrade';
import { type ApiError, MISSING_ARGUMENT } from '@/core/api-error';
import { t } from '@/core/locale';
import { useNavigator } from '@/core/navigator';
import type { Cart, LoyaltyInformation } from '@/core/records';
import { stateStore } from '@/core/store';
import { getFreeTierRankCode } from '@/helpers/customer-rank';
import { alertErrorMessage } from '@/helpers/errors';
import { uuid } from '@/platform/random';
import { handleFailure } from '@/services/account/expired-session';
import { reloadMember } from '@/services/account/user-actions';
import { CartService } from '@/services/cart/cart-service';
import { findOrderByCart } from '@/services/orders/find-order';
import { isOrderClosed, isOrderPlaced } from '@/services/payment/order-status';
import { MemberCartView } from './MemberCartView';
import { createCartSummary, getPromoCode, type OfferedRank } from './member-cart-summary';
import { findUnpaidOrder } from './unpaid-order';

const schemaType = 'membership';

/**
 * Creates a cart that contains only the membership SKU. It is not saved in the Redux store, so the customer's
 * shopping cart stays unchanged.
 */
async function createMembershipCart({ payload }: OfferedRank, scope: RequestScope) {
  if (!payload?.id) throw MISSING_ARGUMENT;
  const { cart } = await createCart({ schemaType }, scope);
  const lineAction: CartAction = {
    actionType: 'update_cart_line_property',
    quantity: 1,
    skuId: payload.id,
    quantityMode: 'fixed',
    productAddonId: null,
    groupUuid: uuid(),
    identifierUuid: uuid(),
    parentIdentifierUuid: null,
  };
  return (await updateCart({ id: cart.id, actions: [lineAction], schemaType }, scope)).cart;
}

/** Shows why the request failed. Prefers the cart action's error message, which is more specific. */
const alertFailure = (failure: unknown) =>
  handleFailure(failure, () =>
    alertErrorMessage((failure as ApiError | undefined)?.batchActionErrors?.[0]?.message || failure),
  );

export function MemberCartController({ rank }: { rank: OfferedRank }) {
  const navigator = useNavigator();
  const scope = useRequestScope();
  const [agree, setAgree] = useState(false);
  const cartRequest = useRequest((requestScope) => createMembershipCart(rank, requestScope), {
    query: rank.payload?.id,
  });
  useEffect(() => alertFailure(cartRequest.failure), [cartRequest.failure]);

  /** Replaces the cart's promo code with `newCode`, or only removes it if `newCode` is missing. */
  async function replacePromoCode(cart: Cart, newCode?: string) {
    const previousCode = getPromoCode(cart);
    const actions: CartAction[] = [];
    if (previousCode) actions.push({ actionType: 'remove_coupon_token', couponTokenToken: previousCode });
    if (newCode) actions.push({ actionType: 'apply_coupon_token', couponTokenToken: newCode });
    cartRequest.setData((await updateCart({ id: cart.id, actions, schemaType }, scope)).cart);
  }
  const [removePromoCode, isRemoving] = useAction((cart: Cart) => replacePromoCode(cart), alertFailure);

  /**
   * Returns whether the customer can still buy this rank. They may have bought the same or a higher rank on
   * another device.
   */
  function isStillOffered({ currentCustomerRank }: LoyaltyInformation) {
    const sku = rank.payload;
    return Boolean(sku && canUpgradeFrom(currentCustomerRank?.code ?? getFreeTierRankCode(), [sku]));
  }

  const [placeOrder, footerLoading] = useAction(async (loadedCart: Cart) => {
    const { userId } = stateStore.getState().login.auth;
    if (!userId) {
      // The customer has skipped the sign-in after their session expired, so ask them to sign in again.
      navigator.navigate('LoginRegisterModal', { attemptedPathAndParams: { staysOnScreen: true } });
      return;
    }
    const [refreshedCart, { loyaltyInformation }, unpaidOrder] = await Promise.all([
      fetchCart({ id: loadedCart.id, schemaType }, scope).then(
        (response) => response.cart,
        (failure) => (CartService.isCartInvalid(failure) ? undefined : Promise.reject(failure)),
      ),
      fetchUserLoyaltyInformation({ id: userId }, scope),
      findUnpaidOrder(rank.payload, scope),
    ]);
    let cart = refreshedCart;
    if (!cart) {
      // An earlier attempt may have ordered this cart. Look for its order, because ordering a new cart would
      // charge the customer twice.
      const order = await findOrderByCart(loadedCart.referenceNumber, scope);
      if (order && isOrderPlaced(order) && !isOrderClosed(order)) {
        navigator.navigate('CheckoutComplete', getCheckoutCompleteParams(order, 'membership'));
        return;
      }
    }
    if (!isStillOffered(loyaltyInformation)) {
      // Reload the customer's rank, so that the screen below shows only the ranks that are still available.
      reloadMember();
      navigator.back();
      throw createLocalError('screens.memberCart.notOffered');
    }
    if (unpaidOrder) {
      // Set `isCheckoutOperator`, because only the customer who started a payment can pay for or decline the
      // order. For a membership order, that is always this customer.
      const order = { ...unpaidOrder, isCheckoutOperator: true };
      const { state } = await CartService.handleAwaitConfirmOrderAsync(order, schemaType);
      if (state === 'cancelled') return;
    }
    cart ??= await createMembershipCart(rank, scope);
    cartRequest.setData(cart);
    // Stop if the customer has left this screen, because opening the order confirmation creates an order.
    if (!navigator.isFocused()) return;
    navigator.navigate('CheckoutOrderConfirmationModal', { checkoutType: 'membership', cart });
  }, alertFailure);

  if (cartRequest.status === 'loading') return <MemberCartView status="loading" />;
  if (cartRequest.status === 'failed') {
    return <MemberCartView status="failed" failure={cartRequest.failure} onRetry={cartRequest.reload} />;
  }
  const cart = cartRequest.data;

  function onContinue() {
    if (agree) return void (isRemoving || placeOrder(cart));
    const keyPrefix = 'screens.memberCart.modalDialog.agree';
    navigator.navigate('ModalDialog', {
      title: t(`${keyPrefix}.title`),
      html: t(`${keyPrefix}.html`),
      buttons: [{ text: t(`${keyPrefix}.buttons.dismiss`) }],
    });
  }

  const onPressAddPromo = () =>
    navigator.navigate('ApplyCouponModal', {
      commerceType: 'membership',
      onApplyPromoCode: (token, done) =>
        replacePromoCode(cart, token).then(
          () => done(),
          (failure) => {
            alertFailure(failure);
            done(false);
          },
        ),
    });

  return (
    <MemberCartView
      status="ready"
      summary={createCartSummary(cart, rank)}
      promoCode={getPromoCode(cart)}
      paymentIcons={getPaymentIcons('memberCart')}
      agree={agree}
      isBusy={isRemoving || footerLoading}
      footerLoading={footerLoading}
      onCheckAgree={setAgree}
      onContinue={onContinue}
      onLinkPress={({ url }) => navigator.navigate('PageModal', { slug: url })}
      onPressAddPromo={onPressAddPromo}
      onPressRemovePromo={() => void removePromoCode(cart)}
    />
  );
}
