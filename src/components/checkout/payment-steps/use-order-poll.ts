import { useEffect, useRef } from 'react';
import { navigator as appNavigator, useIsFocused, useNavigator } from '@/core/navigator';
import type { Order } from '@/core/records';
import { useAppSelector } from '@/core/store';
import { handleFailure } from '@/services/account/expired-session';
import { isOrderPlaced } from '@/services/payment/order-status';
import { PaymentService } from '@/services/payment/payment-service';

interface OrderPollOptions {
  order?: Order;
  checkoutType?: string;
  isRunning: boolean;
  onStatus: (status: Order) => void;
}

/**
 * Polls the server for a payment's outcome. If the session expires, opens the sign-in and resumes polling
 * afterwards.
 */
export function useOrderPoll({ order, checkoutType, isRunning, onStatus }: OrderPollOptions) {
  const navigator = useNavigator();
  const isFocused = useIsFocused();
  const userId = useAppSelector(({ login }) => login.auth.userId);
  const pollState = useRef({ payerId: userId, isSignInRequested: false, isPlaced: false, onStatus }).current;
  pollState.onStatus = onStatus;
  const isPayer = userId === pollState.payerId;

  // biome-ignore lint/correctness/useExhaustiveDependencies: one screen polls one order
  useEffect(() => {
    // Stop polling once the order is placed. This screen stays mounted below the confirmation screen, and
    // would complete the order again after another sign-in.
    if (!order || !isRunning || !isPayer || pollState.isPlaced) return;
    return PaymentService.checkOrderStatus({
      order,
      type: checkoutType,
      success(status) {
        pollState.isPlaced = isOrderPlaced(status);
        pollState.onStatus(status);
      },
      onSessionExpired: handleFailure,
    });
  }, [isRunning, isPayer]);

  // Open the sign-in from this screen. If the checkout screen below opened the sign-in instead, the customer
  // would end up in the cart, which has already been ordered.
  useEffect(() => {
    const isSignedOut = pollState.payerId && !userId;
    if (!isSignedOut) pollState.isSignInRequested = false;
    else if (!pollState.isSignInRequested)
      pollState.isSignInRequested = navigator.navigate('LoginRegisterModal', {
        attemptedPathAndParams: { staysOnScreen: true },
      });
    // If the customer closed the sign-in, go to the home screen, because guests can't continue this payment.
    else if (isFocused) appNavigator.navigate('ShopHome');
  }, [userId, isFocused, navigator, pollState]);
}
