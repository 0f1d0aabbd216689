import { useRef, useState } from 'react';
import { isRejectedByServer } from '@/api/error';
import { useRequestScope } from '@/api/scope';
import {
  alertOrderClosed,
  completePayment,
  getCheckoutCompleteParams,
  openPendingOrder,
} from '@/components/checkout/payment-steps/complete-order';
import { useOrderPoll } from '@/components/checkout/payment-steps/use-order-poll';
import { isUnauthorized } from '@/core/api-error';
import { useIsFocused, useNavigator } from '@/core/navigator';
import type { Order } from '@/core/records';
import { alertErrorMessage } from '@/helpers/errors';
import { isManualPayment } from '@/helpers/payment-providers';
import { handleFailure } from '@/services/account/expired-session';
import {
  declineBeforeLeaving,
  findOrderStatus,
  findPlacedOrder,
  getPaymentError,
  isOrderClosed,
  isOrderPlaced,
  needsNoPayment,
} from '@/services/payment/order-status';
import { PaymentService, type PreparedPayment } from '@/services/payment/payment-service';
import type { PaymentMethodRow, PaymentRejection } from '@/services/payment/provider-module';

/** Back is blocked in every stage but `choosing`. */
type Stage = 'choosing' | 'requesting' | 'onDevice' | 'answered' | 'confirming' | 'leaving';

interface Options {
  order?: Order;
  checkoutType?: string;
  /** The list is not shown first. */
  startsItself: boolean;
  /** A web page then takes this screen's place, since there is no list to come back to. */
  isOnlyMethod: boolean;
}

/** One payment at a time, from the chosen method to the completed order, the list again, or the way back. */
export function usePayment({ order, checkoutType, startsItself, isOnlyMethod }: Options) {
  const navigator = useNavigator();
  const scope = useRequestScope();
  const [stage, setStage] = useState<Stage>(startsItself ? 'requesting' : 'choosing');
  // State alone would let two presses within one frame through.
  const memory = useRef({
    isBusy: false,
    hasTried: Boolean(order?.paymentRequests?.length),
    /** Carried out on the device, and not yet confirmed by the server. */
    made: undefined as PreparedPayment | undefined,
  }).current;

  function enter(next: Stage) {
    memory.isBusy = next !== 'choosing';
    setStage(next);
  }

  /** An earlier try may have gone through unnoticed, for example when its reply was lost. */
  async function completeIfPaid(order: Order) {
    const status = memory.hasTried ? await findPlacedOrder(order, checkoutType) : undefined;
    if (status && !scope.isClosed()) completePayment(navigator, order, status, checkoutType);
    return status !== undefined;
  }

  // A wallet may confirm a payment only after the customer has come back from its page to the list.
  const isChoosing = useIsFocused() && stage === 'choosing';
  useOrderPoll({
    order,
    checkoutType,
    isRunning: stage === 'confirming' || (isChoosing && memory.hasTried),
    onStatus(status) {
      if (!order) return;
      if (stage === 'confirming') return onOutcome(order, status, memory.made);
      if (memory.isBusy || !isOrderPlaced(status)) return;
      enter('leaving');
      completePayment(navigator, order, status, checkoutType);
    },
  });

  async function declineAndLeave() {
    enter('leaving');
    if (order) await declineBeforeLeaving(order);
    navigator.back();
  }

  function onOutcome(order: Order, status: Order, payment?: PreparedPayment) {
    if (isOrderPlaced(status)) return completePayment(navigator, order, status, checkoutType);
    void payment?.onAbortPayment();
    if (isOrderClosed(status)) {
      alertOrderClosed(status);
      return void declineAndLeave();
    }
    enter('choosing');
    alertErrorMessage(getPaymentError(status));
  }

  async function handlePayment(order: Order, payment: PreparedPayment) {
    if (payment.useSdk) enter('onDevice');
    try {
      // Otherwise the offer that a long payment has brought up would show for a moment.
      await payment.onCreatePayment().finally(() => payment.useSdk && enter('answered'));
    } catch (rejection) {
      const { reason, message } = (rejection ?? {}) as Partial<PaymentRejection>;
      void payment.onAbortPayment();
      if (reason !== 'CANCELLED' && (await completeIfPaid(order))) return;
      enter('choosing');
      if (reason !== 'CANCELLED') alertErrorMessage(message);
      return;
    }
    if (payment.useSdk) {
      // Cash is settled with the request itself, and the first poll comes only after some seconds.
      if (await completeIfPaid(order)) return;
      memory.made = payment;
      return enter('confirming');
    }
    enter('choosing');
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
    if (memory.isBusy || !order) return;
    enter('requesting');
    const complete = () =>
      void navigator.navigate('CheckoutComplete', getCheckoutCompleteParams(order, checkoutType));
    if (needsNoPayment(order)) return complete();
    if (!row) return enter('choosing');

    // Nobody pays twice for one order.
    if (await completeIfPaid(order)) return;
    memory.hasTried = true;
    let payment: PreparedPayment;
    try {
      payment = await PaymentService.generateRequest(
        { order, paymentProvider: row, type: checkoutType },
        scope,
      );
    } catch (failure) {
      const status = await findOrderStatus(order, checkoutType);
      if (scope.isClosed()) return;
      // It may have been paid or cancelled on another device, which the refusal does not tell.
      if (status && (isOrderPlaced(status) || isOrderClosed(status))) return onOutcome(order, status);
      if (isUnauthorized(failure)) {
        enter('choosing');
        return handleFailure(failure);
      }
      alertErrorMessage(failure);
      // Without a reply the order may have been placed all the same, which the next step finds out.
      return isRejectedByServer(failure) ? declineAndLeave() : enter('choosing');
    }
    return isManualPayment(row) ? complete() : handlePayment(order, payment);
  }

  async function goBack() {
    if (memory.isBusy) return;
    enter('leaving');
    if (!order || !(await completeIfPaid(order))) await declineAndLeave();
  }

  return {
    stage,
    handleSelectPayment,
    goBack,
    viewOrder: () => order && openPendingOrder(navigator, order, checkoutType),
  };
}
