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
import { isSignInRequired, isUnauthorized } from '@/core/api-error';
import { t } from '@/core/locale';
import { useIsFocused, useNavigator } from '@/core/navigator';
import type { Order } from '@/core/records';
import { alertErrorMessage } from '@/helpers/errors';
import { isManualPayment } from '@/helpers/payment-providers';
import { handleFailure } from '@/services/account/expired-session';
import {
  declineOrderBeforeLeaving,
  findOrderStatus,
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

  /** Opens a paid order, and leaves a cancelled one. Returns whether the order was paid or cancelled. */
  function leaveIfStatusIsFinal(order: Order, status: Order) {
    if (!isOrderPlaced(status) && !isOrderClosed(status)) return false;
    // Ignore presses until the next screen covers this one.
    progress.isBusy = true;
    if (isOrderPlaced(status)) completePayment(navigator, order, status, checkoutType);
    else {
      void progress.devicePayment?.onAbortPayment();
      alertOrderCancelled(status);
      navigator.back();
    }
    return true;
  }

  /**
   * Fetches the order's status, and leaves this screen if the order has been paid or cancelled. The customer
   * may have done this in another tab, or the response to an earlier payment attempt may have been lost.
   * Returns whether the screen has been left.
   */
  async function leaveIfPaidOrCancelled(order: Order) {
    // Skip the request for a new order that nobody has tried to pay. Check outdated orders anyway, because
    // unpaid ones are declined.
    if (!progress.hasAttempted && !isTooLateToPay(order)) return false;
    const status = await findOrderStatus(order, checkoutType);
    return scope.isClosed() || (status !== undefined && leaveIfStatusIsFinal(order, status));
  }

  // Also poll while the payment methods are visible, because a wallet may confirm the payment after the
  // customer has returned to this screen.
  const isChoosing = useIsFocused() && stage === 'choosing';
  useOrderPoll({
    order,
    checkoutType,
    isRunning: stage === 'confirming' || (isChoosing && progress.hasAttempted),
    onStatus(status) {
      if (!order || leaveIfStatusIsFinal(order, status)) return;
      // Don't report a failed payment while the payment methods are visible. The customer can already retry.
      if (stage !== 'confirming') return;
      void progress.devicePayment?.onAbortPayment();
      enterStage('choosing');
      alertErrorMessage(getPaymentError(status));
    },
  });

  async function declineAndLeave() {
    enterStage('leaving');
    if (order) await declineOrderBeforeLeaving(order);
    navigator.back();
  }

  async function handlePayment(order: Order, payment: PreparedPayment) {
    if (payment.useSdk) enterStage('onDevice');
    try {
      // Hide the "View Order" button immediately. Otherwise, it would appear briefly after a long payment.
      await payment.onCreatePayment().finally(() => payment.useSdk && enterStage('answered'));
    } catch (rejection) {
      const { reason, message } = (rejection ?? {}) as Partial<PaymentRejection>;
      void payment.onAbortPayment();
      if (reason !== 'CANCELLED' && (await leaveIfPaidOrCancelled(order))) return;
      enterStage('choosing');
      if (reason !== 'CANCELLED') alertErrorMessage(message);
      return;
    }
    if (payment.useSdk) {
      // Check the order now instead of waiting for the first poll, because cash orders are already complete.
      progress.devicePayment = payment;
      if (!(await leaveIfPaidOrCancelled(order))) enterStage('confirming');
      return;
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
    if (await leaveIfPaidOrCancelled(order)) return;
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
      if (await leaveIfPaidOrCancelled(order)) return;
      handleFailure(failure);
      // Keep the order open if the customer can pay after signing in. Also keep it open if there was no
      // response, because it may have been placed. The next payment attempt checks this.
      const mustSignIn = isUnauthorized(failure) || isSignInRequired(failure);
      const canRetry = mustSignIn || !isRejectedByServer(failure);
      return canRetry ? enterStage('choosing') : declineAndLeave();
    }
    return isManualPayment(row) ? openCompletedOrder() : handlePayment(order, payment);
  }

  async function goBack() {
    if (progress.isBusy) return;
    enterStage('leaving');
    if (!order || !(await leaveIfPaidOrCancelled(order))) await declineAndLeave();
  }

  return {
    stage,
    handleSelectPayment,
    goBack,
    viewOrder: () => order && openPendingOrder(navigator, order, checkoutType),
  };
}
