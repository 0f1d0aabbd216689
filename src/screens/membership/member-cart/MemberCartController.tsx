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
import { freeTierRankCode } from '@/helpers/customer-rank';
import { alertErrorMessage } from '@/helpers/errors';
import { uuid } from '@/platform/random';
import { handleFailure } from '@/services/account/expired-session';
import { reloadMember } from '@/services/account/user-actions';
import { CartService } from '@/services/cart/cart-service';
import { findOrderByCart } from '@/services/orders/completed-order';
import { isOrderClosed, isOrderPlaced } from '@/services/payment/order-status';
import { MemberCartView } from './MemberCartView';
import { promoCodeOf, type Rank, summaryOf } from './member-cart-summary';
import { findUnpaidOrder } from './unpaid-order';

const schemaType = 'membership';

/** A fresh cart with the one sku. It never enters the store, so the shopping cart stays as it is. */
async function buildCart({ payload }: Rank, scope: RequestScope) {
  if (!payload?.id) throw MISSING_ARGUMENT;
  const { cart } = await createCart({ schemaType }, scope);
  const line: CartAction = {
    actionType: 'update_cart_line_property',
    quantity: 1,
    skuId: payload.id,
    quantityMode: 'fixed',
    productAddonId: null,
    groupUuid: uuid(),
    identifierUuid: uuid(),
    parentIdentifierUuid: null,
  };
  return (await updateCart({ id: cart.id, actions: [line], schemaType }, scope)).cart;
}

/** A refused batch says why in the error of its action. */
const reportRefusal = (failure: unknown) =>
  handleFailure(failure, () =>
    alertErrorMessage((failure as ApiError | undefined)?.batchActionErrors?.[0]?.message || failure),
  );

export function MemberCartController({ rank }: { rank: Rank }) {
  const navigator = useNavigator();
  const scope = useRequestScope();
  const [agree, setAgree] = useState(false);
  const request = useRequest((own) => buildCart(rank, own), { query: rank.payload?.id });
  useEffect(() => reportRefusal(request.failure), [request.failure]);

  /** Removes the cart's promo code, if it has one, and applies the new one, if there is one. */
  async function setPromoCode(cart: Cart, newCode?: string) {
    const oldCode = promoCodeOf(cart);
    const actions: CartAction[] = [];
    if (oldCode) actions.push({ actionType: 'remove_coupon_token', couponTokenToken: oldCode });
    if (newCode) actions.push({ actionType: 'apply_coupon_token', couponTokenToken: newCode });
    request.setData((await updateCart({ id: cart.id, actions, schemaType }, scope)).cart);
  }
  const [removePromoCode, isRemoving] = useAction((cart: Cart) => setPromoCode(cart), reportRefusal);

  /** Another device may have bought the same, or a higher rank, since this offer was opened. */
  function isOfferedTo({ currentCustomerRank }: LoyaltyInformation) {
    const sku = rank.payload;
    return Boolean(sku && canUpgradeFrom(currentCustomerRank?.code ?? freeTierRankCode(), [sku]));
  }

  const [placeOrder, footerLoading] = useAction(async (held: Cart) => {
    const { userId } = stateStore.getState().login.auth;
    if (!userId) {
      // The sign-in has ended, and the customer has skipped the next one.
      navigator.navigate('LoginRegisterModal', { attemptedPathAndParams: { staysOnScreen: true } });
      return;
    }
    const [found, { loyaltyInformation }, unpaid] = await Promise.all([
      fetchCart({ id: held.id, schemaType }, scope).then(
        (reply) => reply.cart,
        (failure) => (CartService.isCartInvalid(failure) ? undefined : Promise.reject(failure)),
      ),
      fetchUserLoyaltyInformation({ id: userId }, scope),
      findUnpaidOrder(rank.payload, scope),
    ]);
    let cart = found;
    if (!cart) {
      // An earlier try may have closed the cart by buying it, and a new cart would buy the membership twice.
      const order = await findOrderByCart(held.referenceNumber, scope);
      if (order && isOrderPlaced(order) && !isOrderClosed(order)) {
        navigator.navigate('CheckoutComplete', getCheckoutCompleteParams(order, 'membership'));
        return;
      }
    }
    if (!isOfferedTo(loyaltyInformation)) {
      // The ranks behind this screen then offer what is left.
      reloadMember();
      navigator.back();
      throw createLocalError('screens.memberCart.notOffered');
    }
    if (unpaid) {
      // It was found among the customer's own orders.
      const order = { ...unpaid, isCheckoutOperator: true };
      const { state } = await CartService.handleAwaitConfirmOrderAsync(order, schemaType);
      if (state === 'cancelled') return;
    }
    cart ??= await buildCart(rank, scope);
    request.setData(cart);
    // The confirmation makes an order, which a customer who has gone elsewhere meanwhile does not expect.
    if (!navigator.isFocused()) return;
    navigator.navigate('CheckoutOrderConfirmationModal', { checkoutType: 'membership', cart });
  }, reportRefusal);

  if (request.status === 'loading') return <MemberCartView status="loading" />;
  if (request.status === 'failed') {
    return <MemberCartView status="failed" failure={request.failure} onRetry={request.reload} />;
  }
  const cart = request.data;

  function onContinue() {
    if (agree) return void (isRemoving || placeOrder(cart));
    const texts = 'screens.memberCart.modalDialog.agree';
    navigator.navigate('ModalDialog', {
      title: t(`${texts}.title`),
      html: t(`${texts}.html`),
      buttons: [{ text: t(`${texts}.buttons.dismiss`) }],
    });
  }

  const onPressAddPromo = () =>
    navigator.navigate('ApplyCouponModal', {
      commerceType: 'membership',
      onApplyPromoCode: (token, done) =>
        setPromoCode(cart, token).then(
          () => done(),
          (failure) => {
            reportRefusal(failure);
            done(false);
          },
        ),
    });

  return (
    <MemberCartView
      status="ready"
      summary={summaryOf(cart, rank)}
      promoCode={promoCodeOf(cart)}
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
