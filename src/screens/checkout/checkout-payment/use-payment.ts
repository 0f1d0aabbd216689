import { useRef, useState } from 'react';
import { isRejectedByServer } from '@/api/error';
import { useRequestScope } from '@/api/scope';
import {
  alertOrderCancelled,
  completePayment,
  getCheckoutCompleteParams,
  openPendingOrder,
} from '@/components/checkout/payment-steps/complete-order';
import { useOrderPoll } from '@/components/checkout/payment-steps/use-order-poll';
import { isUnauthorized } from '@/core/api-error';
import { t } from '@/core/locale';
import { useIsFocused, useNavigator } from '@/core/navigator';
import type { Order } from '@/core/records';
import { alertErrorMessage } from '@/helpers/errors';
import { isManualPayment } from '@/helpers/payment-providers';
import { handleFailure } from '@/services/account/expired-session';
import {
  declineOrderBeforeLeaving,
  findOrderStatus,
  findPlacedOrder,
  getPaymentError,
  isOrderClosed,
  isOrderPlaced,
  isTooLateToPay,
  needsNoPayment,
} from '@/services/payment/order-status';
import { PaymentService, type PreparedPayment } from '@/services/payment/payment-service';
import type { PaymentMethodRow, PaymentRejection } from '@/services/payment/provider-module';

/**
 * All stages except `choosing` block the back button. `answered` means that the device has returned a result.
 */
type PaymentStage = 'choosing' | 'requesting' | 'onDevice' | 'answered' | 'confirming' | 'leaving';

interface PaymentOptions {
  order?: Order;
  checkoutType?: string;
  /** Whether the payment starts without showing the payment methods first. */
  startsAutomatically: boolean;
  /**
   * Whether there is only one payment method. Its payment page replaces this screen, because there is no list
   * to return to.
   */
  isOnlyMethod: boolean;
}

/** Handles the payment for an order, from the selected payment method to the completed order. */
export function usePayment({ order, checkoutType, startsAutomatically, isOnlyMethod }: PaymentOptions) {
  const navigator = useNavigator();
  const scope = useRequestScope();
  const [stage, setStage] = useState<PaymentStage>(startsAutomatically ? 'requesting' : 'choosing');
  // Use a ref, since state would only block a second press after the next render.
  const progress = useRef({
    isBusy: false,
    hasAttempted: Boolean(order?.paymentRequests?.length),
    /** The payment that was made on the device and that the server has not confirmed yet. */
    devicePayment: undefined as PreparedPayment | undefined,
  }).current;

  function enterStage(nextStage: PaymentStage) {
    progress.isBusy = nextStage !== 'choosing';
    setStage(nextStage);
  }

  /**
   * Completes the order if an earlier payment attempt was successful, and returns whether it was. The
   * response to that attempt may have been lost.
   */
  async function completeIfPaid(order: Order) {
    // Also check an outdated order, because the customer may have paid it in another tab or on another device.
    const mayBePaid = progress.hasAttempted || isTooLateToPay(order);
    const placedOrder = mayBePaid ? await findPlacedOrder(order, checkoutType) : undefined;
    if (placedOrder && !scope.isClosed()) completePayment(navigator, order, placedOrder, checkoutType);
    return placedOrder !== undefined;
  }

  // Also poll while the payment methods are visible, because a wallet may confirm the payment after the
  // customer has returned to this screen.
  const isChoosing = useIsFocused() && stage === 'choosing';
  useOrderPoll({
    order,
    checkoutType,
    isRunning: stage === 'confirming' || (isChoosing && progress.hasAttempted),
    onStatus(status) {
      if (!order) return;
      if (stage === 'confirming') return handleOutcome(order, status, progress.devicePayment);
      if (progress.isBusy || !isOrderPlaced(status)) return;
      enterStage('leaving');
      completePayment(navigator, order, status, checkoutType);
    },
  });

  async function declineAndLeave() {
    enterStage('leaving');
    if (order) await declineOrderBeforeLeaving(order);
    navigator.back();
  }

  function handleOutcome(order: Order, status: Order, payment?: PreparedPayment) {
    if (isOrderPlaced(status)) return completePayment(navigator, order, status, checkoutType);
    void payment?.onAbortPayment();
    if (isOrderClosed(status)) {
      alertOrderCancelled(status);
      return void declineAndLeave();
    }
    enterStage('choosing');
    alertErrorMessage(getPaymentError(status));
  }

  async function handlePayment(order: Order, payment: PreparedPayment) {
    if (payment.useSdk) enterStage('onDevice');
    try {
      // Hide the "View Order" button immediately. Otherwise, it would appear briefly after a long payment.
      await payment.onCreatePayment().finally(() => payment.useSdk && enterStage('answered'));
    } catch (rejection) {
      const { reason, message } = (rejection ?? {}) as Partial<PaymentRejection>;
      void payment.onAbortPayment();
      if (reason !== 'CANCELLED' && (await completeIfPaid(order))) return;
      enterStage('choosing');
      if (reason !== 'CANCELLED') alertErrorMessage(message);
      return;
    }
    if (payment.useSdk) {
      // Check the order now instead of waiting for the first poll, because cash orders are already complete.
      if (await completeIfPaid(order)) return;
      progress.devicePayment = payment;
      return enterStage('confirming');
    }
    enterStage('choosing');
    navigator[isOnlyMethod ? 'replace' : 'push']('HtmlPaymentForm', {
      order,
      checkoutType,
      htmlHeaders: payment.htmlHeaders ?? undefined,
      paymentUrl: payment.paymentUrl,
      paymentUrlMethod: payment.paymentUrlMethod,
      paymentParams: payment.paymentParams,
      shouldShowWebviewError: payment.shouldShowWebviewError,
      shouldStartLoadWithRequest: payment.shouldStartLoadWithRequest,
    });
  }

  async function handleSelectPayment(row?: PaymentMethodRow) {
    if (progress.isBusy || !order) return;
    enterStage('requesting');
    const openCompletedOrder = () =>
      void navigator.navigate('CheckoutComplete', getCheckoutCompleteParams(order, checkoutType));
    if (needsNoPayment(order)) return openCompletedOrder();

    // Prevents a second charge for the same order.
    if (await completeIfPaid(order)) return;
    if (isTooLateToPay(order)) {
      alertErrorMessage(t('screens.checkout.modalDialog.checkChoices.html'));
      return declineAndLeave();
    }
    if (!row) return enterStage('choosing');
    progress.hasAttempted = true;
    let payment: PreparedPayment;
    try {
      payment = await PaymentService.generateRequest(
        { order, paymentProvider: row, type: checkoutType },
        scope,
      );
    } catch (failure) {
      const status = await findOrderStatus(order, checkoutType);
      if (scope.isClosed()) return;
      // If the order was paid or cancelled on another device, show its status instead of the error.
      if (status && (isOrderPlaced(status) || isOrderClosed(status))) return handleOutcome(order, status);
      if (isUnauthorized(failure)) {
        enterStage('choosing');
        return handleFailure(failure);
      }
      alertErrorMessage(failure);
      // Don't decline the order if there was no response, because it may have been placed. The next payment
      // attempt checks this.
      return isRejectedByServer(failure) ? declineAndLeave() : enterStage('choosing');
    }
    return isManualPayment(row) ? openCompletedOrder() : handlePayment(order, payment);
  }

  async function goBack() {
    if (progress.isBusy) return;
    enterStage('leaving');
    if (!order || !(await completeIfPaid(order))) await declineAndLeave();
  }

  return {
    stage,
    handleSelectPayment,
    goBack,
    viewOrder: () => order && openPendingOrder(navigator, order, checkoutType),
  };
}
