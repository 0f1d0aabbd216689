import { useEffect, useState } from 'react';
import { fetchOrder } from '@/api/endpoints/orders';
import { isRejectedByServer } from '@/api/error';
import { useRequestScope } from '@/api/scope';
import { getCheckoutCompleteParams } from '@/components/checkout/payment-steps/complete-order';
import { showPriceChangeDialog } from '@/components/checkout/payment-steps/price-change';
import { useAction } from '@/components/hooks/action';
import { connectHandleBackButtonView } from '@/components/layout/screen-wrappers';
import type { ApiError } from '@/core/api-error';
import { useNavigator } from '@/core/navigator';
import type { Cart, DeliveryAddress, Order, Store } from '@/core/records';
import { alertErrorMessage } from '@/helpers/errors';
import { handleFailure } from '@/services/account/expired-session';
import { reloadMemberIfPointsChanged } from '@/services/account/user-actions';
import { declineOrder } from '@/services/cart/decline-order';
import { declineBeforeLeaving, isFreeOfCharge, isOrderPlaced } from '@/services/payment/order-status';
import {
  CheckoutOrderConfirmationView,
  type CheckoutOrderConfirmationViewProps,
} from './CheckoutOrderConfirmationView';
import { newOrderMaker } from './make-order';
import { previewOrder } from './order-preview';
import { orderSections } from './order-sections';

interface CheckoutOrderConfirmationControllerProps {
  cart: Cart;
  checkoutType?: string;
  stores: readonly Store[];
  addresses: readonly DeliveryAddress[];
}

interface Progress {
  makeOrder: () => Promise<Order>;
  creation?: Promise<Order | undefined>;
  created?: Order;
  isLeaving?: boolean;
}

// The back key must not slip past the decline while the sheet is closing.
const ViewWithBack = connectHandleBackButtonView<
  CheckoutOrderConfirmationViewProps & { handleBackButtonOnPress: () => void }
>(CheckoutOrderConfirmationView);

/** Only whoever has checked an order out may take it back. */
const decline = async (order?: Cart['awaitConfirmOrder']) => order?.isCheckoutOperator && declineOrder(order);

/**
 * Turns the cart into an order and shows it. Confirm leads on to paying; every other way out declines it. An order
 * with nothing to pay is placed as it is made, so until Confirm the sheet shows the cart instead.
 */
export function CheckoutOrderConfirmationController({
  cart,
  checkoutType,
  stores,
  addresses,
}: CheckoutOrderConfirmationControllerProps) {
  const navigator = useNavigator();
  const scope = useRequestScope();
  const [order, setOrder] = useState<Order>();
  const [modalOpen, setModalOpen] = useState(true);
  const schemaType = checkoutType === 'membership' ? 'membership' : undefined;
  const [progress] = useState<Progress>(() => ({ makeOrder: newOrderMaker(cart, schemaType) }));
  const waitsForConfirm = isFreeOfCharge(cart);

  const toPayment = (made: Order) => navigator.replace('CheckoutPayment', { order: made, checkoutType });

  async function checkOut() {
    await decline(cart.awaitConfirmOrder);
    if (progress.isLeaving) return undefined;
    progress.created = await progress.makeOrder();
    return progress.created;
  }

  /** With the ways to pay for it. An order that is placed already has to be shown in any case. */
  async function withPayments(made: Order) {
    try {
      return (await fetchOrder({ id: made.id, includeGroups: ['checkout'], schemaType }, scope)).order;
    } catch (failure) {
      if (isOrderPlaced(made)) return made;
      throw failure;
    }
  }

  async function createOrder() {
    const hasLeft = () => progress.isLeaving || scope.isClosed();
    try {
      progress.creation = checkOut();
      const made = await progress.creation;
      const found = made && !hasLeft() ? await withPayments(made) : undefined;
      if (!found || hasLeft()) return;
      // The payment screen shows it as completed.
      if (isOrderPlaced(found) || (waitsForConfirm && isFreeOfCharge(found))) return void toPayment(found);
      await showPriceChangeDialog(navigator, cart, found);
      if (!hasLeft()) setOrder(found);
    } catch (reason) {
      if (hasLeft()) return;
      const failure = reason as ApiError | undefined;
      handleFailure(failure, () => alertErrorMessage(failure?.Cart?.[0]?.message ?? failure));
      // The customer may have spent the points on another device.
      reloadMemberIfPointsChanged(cart);
      // Without a reply the order may have been placed all the same, which another Confirm finds out.
      if (!waitsForConfirm || progress.created || isRejectedByServer(failure)) await onCancel();
    }
  }

  const [confirm, isPlacing] = useAction(async () => {
    if (progress.isLeaving || !navigator.isFocused()) return;
    if (order) toPayment(order);
    else await createOrder();
  });

  async function onCancel() {
    if (progress.isLeaving) return;
    progress.isLeaving = true;
    setModalOpen(false);
    const creation = progress.creation?.catch(() => undefined);
    // Once it has been confirmed, an order with nothing to pay is placed as it is made, and its cart is closed.
    const created = waitsForConfirm ? await creation : progress.created;
    if (created && isOrderPlaced(created)) {
      navigator.replace('CheckoutComplete', getCheckoutCompleteParams(created, checkoutType));
      return;
    }
    if (!created) void creation?.then(decline);
    else if ((order ?? created).isCheckoutOperator) await declineBeforeLeaving(order ?? created);
    navigator.back();
  }

  // biome-ignore lint/correctness/useExhaustiveDependencies: one sheet creates one order
  useEffect(() => {
    if (!progress.creation && !waitsForConfirm) void createOrder();
  }, []);

  const frame = { modalOpen, onModalClose: onCancel, handleBackButtonOnPress: onCancel };
  const shown = order ?? (waitsForConfirm ? previewOrder(cart, { addresses, stores }) : undefined);
  if (!shown) return <ViewWithBack {...frame} status="loading" />;
  return (
    <ViewWithBack
      {...frame}
      status="ready"
      order={shown}
      sections={orderSections(shown, cart, stores)}
      isPlacing={isPlacing}
      onContinue={() => void confirm()}
    />
  );
}
