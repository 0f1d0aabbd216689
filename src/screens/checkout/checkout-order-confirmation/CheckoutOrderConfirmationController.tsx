import { useEffect, useRef, useState } from 'react';
import { fetchOrder } from '@/api/endpoints/orders';
import { isRejectedByServer } from '@/api/error';
import { useRequestScope } from '@/api/scope';
import { withTimeout } from '@/api/with-timeout';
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
import { isFreeOfCharge, isOrderPlaced, ORDER_REQUEST_TIMEOUT } from '@/services/payment/order-status';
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
  const createOrder = useCreateOrder(cart, schemaType);
  const orderRequestRef = useRef<Promise<Order>>(undefined);
  const createsOrderOnConfirm = isFreeOfCharge(cart);

  const openPayment = (payableOrder: Order) =>
    navigator.replace('CheckoutPayment', { order: payableOrder, checkoutType });

  /**
   * Loads the order with its payment methods. If this fails for an order that is already placed, returns the
   * order without them. Rejects if the customer closes the sheet.
   */
  async function fetchPayableOrder(createdOrder: Order) {
    try {
      return (await fetchOrder({ id: createdOrder.id, includeGroups: ['checkout'], schemaType }, scope))
        .order;
    } catch (failure) {
      if (!scope.isClosed() && isOrderPlaced(createdOrder)) return createdOrder;
      throw failure;
    }
  }

  async function checkOut() {
    try {
      await declineOwnOrder(cart.awaitConfirmOrder);
      if (scope.isClosed()) return;
      orderRequestRef.current = createOrder();
      const payableOrder = await fetchPayableOrder(await orderRequestRef.current);
      // If there is nothing left to pay, skip the confirmation. The payment screen then opens the completed
      // order immediately.
      if (isOrderPlaced(payableOrder) || (createsOrderOnConfirm && isFreeOfCharge(payableOrder)))
        return void openPayment(payableOrder);
      await showPriceChangeDialog(navigator, cart, payableOrder);
      setOrder(payableOrder);
    } catch (error) {
      if (scope.isClosed()) return;
      const failure = error as ApiError | undefined;
      handleFailure(failure, () => alertErrorMessage(failure?.Cart?.[0]?.message ?? failure));
      // Reload the customer's points, which may have been spent on another device.
      reloadMemberIfPointsChanged(cart);
      // Keep the sheet open only if the response to a free order was lost. If the customer confirms again, the
      // app finds the existing order.
      const createdOrder = await orderRequestRef.current?.catch(() => undefined);
      if (!createsOrderOnConfirm || createdOrder || isRejectedByServer(failure)) await closeSheet();
    }
  }

  const [confirmOrder, isPlacing] = useAction(async () => {
    if (scope.isClosed() || !navigator.isFocused()) return;
    if (order) openPayment(order);
    else await checkOut();
  });

  /** Waits for the created order. Returns it if it is already placed, and declines it otherwise. */
  async function declineUnlessPlaced() {
    const createdOrder = await orderRequestRef.current?.catch(() => undefined);
    if (createdOrder && isOrderPlaced(createdOrder)) return createdOrder;
    await declineOwnOrder(order ?? createdOrder);
  }

  /** Stops `checkOut` by closing its request scope, and declines the order before the screen closes. */
  async function closeSheet() {
    if (scope.isClosed()) return;
    scope.close();
    setModalOpen(false);
    const placedOrderRequest = declineUnlessPlaced();
    // Wait for a free order without a time limit, because it is placed as soon as it is created.
    const placedOrder = await (createsOrderOnConfirm
      ? placedOrderRequest
      : withTimeout(ORDER_REQUEST_TIMEOUT, placedOrderRequest).catch(() => undefined));
    if (!placedOrder) return navigator.back();
    navigator.replace('CheckoutComplete', getCheckoutCompleteParams(placedOrder, checkoutType));
  }

  // biome-ignore lint/correctness/useExhaustiveDependencies: create only one order per sheet
  useEffect(() => {
    if (!createsOrderOnConfirm) void checkOut();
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
      onModalClose={closeSheet}
      handleBackButtonOnPress={closeSheet}
    />
  );
}
