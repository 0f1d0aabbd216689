import { useEffect, useRef } from 'react';
import { newRequestScope } from '@/api/scope';
import { navigator as appNavigator, useIsFocused, useNavigator } from '@/core/navigator';
import type { Order } from '@/core/records';
import { useAppSelector } from '@/core/store';
import { handleFailure } from '@/services/account/expired-session';
import { isOrderPlaced } from '@/services/payment/order-status';
import { PaymentService } from '@/services/payment/payment-service';

interface OrderPoll {
  order?: Order;
  checkoutType?: string;
  isRunning: boolean;
  onStatus: (status: Order) => void;
}

/**
 * Polls the order of a step of paying for its outcome. The server tells it only to the customer: when the sign-in has
 * ended, the next one opens above the payment, and the poll goes on after it.
 */
export function useOrderPoll({ order, checkoutType, isRunning, onStatus }: OrderPoll) {
  const navigator = useNavigator();
  const isFocused = useIsFocused();
  const userId = useAppSelector(({ login }) => login.auth.userId);
  const memory = useRef({ payer: userId, isAsked: false, isPlaced: false, onStatus }).current;
  memory.onStatus = onStatus;
  const isPayer = userId === memory.payer;

  // biome-ignore lint/correctness/useExhaustiveDependencies: one screen polls one order
  useEffect(() => {
    // The screen stays beneath the completed order, where a further sign-in must not complete it again.
    if (!order || !isRunning || !isPayer || memory.isPlaced) return;
    const ownerScope = newRequestScope();
    PaymentService.checkOrderStatus({
      order,
      ownerScope,
      type: checkoutType,
      success(status) {
        memory.isPlaced = isOrderPlaced(status);
        memory.onStatus(status);
      },
      onSessionExpired: handleFailure,
    });
    return ownerScope.close;
  }, [isRunning, isPayer]);

  // The checkout beneath asks for a sign-in too, but would open its cart after it, which has been ordered.
  useEffect(() => {
    const isSignedOut = memory.payer && !userId;
    if (!isSignedOut) memory.isAsked = false;
    else if (!memory.isAsked)
      memory.isAsked = navigator.navigate('LoginRegisterModal', {
        attemptedPathAndParams: { staysOnScreen: true },
      });
    // Back without a sign-in: a guest cannot go on here.
    else if (isFocused) appNavigator.navigate('ShopHome');
  }, [userId, isFocused, navigator, memory]);
}
