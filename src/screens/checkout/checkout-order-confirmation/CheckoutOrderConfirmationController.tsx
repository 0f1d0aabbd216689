import { useEffect, useRef, useState } from 'react';
import { createCartCheckout } from '@/api/endpoints/checkout';
import { fetchOrder } from '@/api/endpoints/orders';
import { isRefusal } from '@/api/error';
import { newRequestScope, useRequestScope } from '@/api/scope';
import { completeParams } from '@/components/checkout/payment-steps/complete-order';
import { connectHandleBackButtonView } from '@/components/layout/screen-wrappers';
import type { ApiError } from '@/core/api-error';
import { useNavigator } from '@/core/navigator';
import type { Cart, Order, Store } from '@/core/records';
import { alertErrorMessage } from '@/helpers/errors';
import { declineOrder } from '@/services/cart/decline-order';
import { OrderService } from '@/services/orders/order-service';
import {
  costsNothing,
  declineBeforeLeaving,
  isOrderClosed,
  isOrderPlaced,
} from '@/services/payment/order-status';
import {
  CheckoutOrderConfirmationView,
  type CheckoutOrderConfirmationViewProps,
} from './CheckoutOrderConfirmationView';
import { orderSections } from './order-sections';

interface CheckoutOrderConfirmationControllerProps {
  cart: Cart;
  checkoutType?: string;
  stores: readonly Store[];
}

interface Progress {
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

/** An order that costs nothing is placed as it is created, even when the reply is lost, and may have spent points. */
async function findFreeOrder(cart: Cart, failure: unknown) {
  if (isRefusal(failure) || !costsNothing(cart)) throw failure;
  const found = await OrderService.findOrderByCartReferenceNumber(
    cart.referenceNumber,
    newRequestScope(),
  ).catch(() => undefined);
  if (!found || !isOrderPlaced(found.order) || isOrderClosed(found.order)) throw failure;
  return found;
}

/** Turns the cart into an order and shows it. Confirm leads on to paying; every other way out declines it. */
export function CheckoutOrderConfirmationController({
  cart,
  checkoutType,
  stores,
}: CheckoutOrderConfirmationControllerProps) {
  const navigator = useNavigator();
  const scope = useRequestScope();
  const [order, setOrder] = useState<Order>();
  const [modalOpen, setModalOpen] = useState(true);
  const progress = useRef<Progress>({}).current;
  const schemaType = checkoutType === 'membership' ? 'membership' : undefined;

  async function checkOut() {
    await decline(cart.awaitConfirmOrder);
    if (progress.isLeaving) return undefined;
    // The request outlives the sheet, since an order that it creates has to be declined even then.
    const reply = await createCartCheckout(
      { id: cart.id, checksum: cart.checksum, schemaType },
      newRequestScope(),
    ).catch((failure) => findFreeOrder(cart, failure));
    progress.created = reply.order;
    return reply.order;
  }

  async function createOrder() {
    try {
      progress.creation = checkOut();
      const created = await progress.creation;
      if (!created || progress.isLeaving) return;
      const reply = await fetchOrder({ id: created.id, includeGroups: ['checkout'], schemaType }, scope);
      if (!progress.isLeaving) setOrder(reply.order);
    } catch (reason) {
      if (progress.isLeaving || scope.closed()) return;
      const failure = reason as ApiError | undefined;
      alertErrorMessage(failure?.Cart?.[0]?.message ?? failure);
      await onCancel();
    }
  }

  async function onCancel() {
    if (progress.isLeaving) return;
    progress.isLeaving = true;
    setModalOpen(false);
    const creation = progress.creation?.catch(() => undefined);
    // An order that costs nothing is paid as it is created, and its cart is closed.
    const created = costsNothing(cart) ? await creation : progress.created;
    if (created && isOrderPlaced(created)) {
      navigator.replace('CheckoutComplete', completeParams(created, checkoutType));
      return;
    }
    if (!created) void creation?.then(decline);
    else if ((order ?? created).isCheckoutOperator) await declineBeforeLeaving(order ?? created);
    navigator.back();
  }

  // biome-ignore lint/correctness/useExhaustiveDependencies: one sheet creates one order
  useEffect(() => {
    if (!progress.creation) void createOrder();
  }, []);

  const frame = { modalOpen, onModalClose: onCancel, handleBackButtonOnPress: onCancel };
  if (!order) return <ViewWithBack {...frame} status="loading" />;
  return (
    <ViewWithBack
      {...frame}
      status="ready"
      order={order}
      sections={orderSections(order, cart, stores)}
      onContinue={() => {
        if (!progress.isLeaving && navigator.isFocused())
          navigator.replace('CheckoutPayment', { order, checkoutType });
      }}
    />
  );
}
