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
import { declineOrderBeforeLeaving, isFreeOfCharge, isOrderPlaced } from '@/services/payment/order-status';
import {
  CheckoutOrderConfirmationView,
  type CheckoutOrderConfirmationViewProps,
} from './CheckoutOrderConfirmationView';
import { createOrderPreview } from './order-preview';
import { getOrderSections } from './order-sections';
import { useCreateOrder } from './use-create-order';

interface CheckoutOrderConfirmationControllerProps {
  cart: Cart;
  checkoutType?: string;
  stores: readonly Store[];
  addresses: readonly DeliveryAddress[];
}

interface OrderProgress {
  creationRequest?: Promise<Order | undefined>;
  createdOrder?: Order;
  isLeaving?: boolean;
}

// Intercept the back button, because the order has to be declined before the screen closes.
const ViewWithBackHandler = connectHandleBackButtonView<
  CheckoutOrderConfirmationViewProps & { handleBackButtonOnPress: () => void }
>(CheckoutOrderConfirmationView);

/** Declines the order if this customer created it. Other diners at the table aren't allowed to decline it. */
const declineOwnOrder = async (order?: Cart['awaitConfirmOrder']) =>
  order?.isCheckoutOperator && declineOrder(order);

/**
 * Creates an order from the cart, and shows a preview until the order exists. If the customer confirms the
 * order, the payment starts. If they leave, the order is declined.
 * A free order would be placed immediately, so it is only created after the customer has confirmed.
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
  const sendOrder = useCreateOrder(cart, schemaType);
  const [progress] = useState<OrderProgress>({});
  const createsOrderOnConfirm = isFreeOfCharge(cart);

  const openPayment = (createdOrder: Order) =>
    navigator.replace('CheckoutPayment', { order: createdOrder, checkoutType });

  async function checkOut() {
    await declineOwnOrder(cart.awaitConfirmOrder);
    if (progress.isLeaving) return undefined;
    progress.createdOrder = await sendOrder();
    return progress.createdOrder;
  }

  /**
   * Loads the order with its payment methods. If this fails for an order that is already placed, returns the
   * order without them.
   */
  async function fetchPayableOrder(createdOrder: Order) {
    try {
      return (await fetchOrder({ id: createdOrder.id, includeGroups: ['checkout'], schemaType }, scope))
        .order;
    } catch (failure) {
      if (isOrderPlaced(createdOrder)) return createdOrder;
      throw failure;
    }
  }

  async function createOrder() {
    const hasLeft = () => progress.isLeaving || scope.isClosed();
    try {
      progress.creationRequest = checkOut();
      const createdOrder = await progress.creationRequest;
      const payableOrder = createdOrder && !hasLeft() ? await fetchPayableOrder(createdOrder) : undefined;
      if (!payableOrder || hasLeft()) return;
      // If there is nothing left to pay, skip the confirmation. The payment screen then opens the completed
      // order immediately.
      if (isOrderPlaced(payableOrder) || (createsOrderOnConfirm && isFreeOfCharge(payableOrder)))
        return void openPayment(payableOrder);
      await showPriceChangeDialog(navigator, cart, payableOrder);
      if (!hasLeft()) setOrder(payableOrder);
    } catch (error) {
      if (hasLeft()) return;
      const failure = error as ApiError | undefined;
      handleFailure(failure, () => alertErrorMessage(failure?.Cart?.[0]?.message ?? failure));
      // Reload the customer's points, which may have been spent on another device.
      reloadMemberIfPointsChanged(cart);
      // Keep the sheet open if the response to a free order was lost. If the customer confirms again, the app
      // finds the existing order.
      if (!createsOrderOnConfirm || progress.createdOrder || isRejectedByServer(failure)) await onCancel();
    }
  }

  const [confirmOrder, isPlacing] = useAction(async () => {
    if (progress.isLeaving || !navigator.isFocused()) return;
    if (order) openPayment(order);
    else await createOrder();
  });

  async function onCancel() {
    if (progress.isLeaving) return;
    progress.isLeaving = true;
    setModalOpen(false);
    const creationRequest = progress.creationRequest?.catch(() => undefined);
    // A free order is placed as soon as it is created. Wait for the order and show it instead of declining
    // it.
    const createdOrder = createsOrderOnConfirm ? await creationRequest : progress.createdOrder;
    if (createdOrder && isOrderPlaced(createdOrder)) {
      navigator.replace('CheckoutComplete', getCheckoutCompleteParams(createdOrder, checkoutType));
      return;
    }
    if (!createdOrder) void creationRequest?.then(declineOwnOrder);
    else if ((order ?? createdOrder).isCheckoutOperator)
      await declineOrderBeforeLeaving(order ?? createdOrder);
    navigator.back();
  }

  // biome-ignore lint/correctness/useExhaustiveDependencies: create only one order per sheet
  useEffect(() => {
    if (!progress.creationRequest && !createsOrderOnConfirm) void createOrder();
  }, []);

  const visibleOrder = order ?? createOrderPreview(cart, { addresses, stores });
  return (
    <ViewWithBackHandler
      modalOpen={modalOpen}
      order={visibleOrder}
      isFree={isFreeOfCharge(visibleOrder)}
      sections={getOrderSections(visibleOrder, cart, stores)}
      isCreatingOrder={isPlacing || (!order && !createsOrderOnConfirm)}
      onContinue={() => void confirmOrder()}
      onModalClose={onCancel}
      handleBackButtonOnPress={onCancel}
    />
  );
}
