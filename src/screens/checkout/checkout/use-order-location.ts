import { type OrderMethod, OrderMethodService } from '@/core/order-method';
import { useLatest } from '@/platform/use-latest';
import { changeLocationAtCheckout } from '@/services/checkout/checkout-copy';

const getSelectionKey = ({ code, store, deliveryAddress }: OrderMethod) =>
  [code, store.id, deliveryAddress?.id].join();

/**
 * Returns a function that saves the checkout's address or store in the order method, unless the customer has
 * selected another order method or location in the meantime.
 */
export function useOrderLocation(orderMethod: OrderMethod) {
  // Stops updating when the checkout closes, so that later changes can be detected.
  const latestOrderMethodRef = useLatest(orderMethod);
  return (location: Parameters<typeof changeLocationAtCheckout>[0]) => {
    // Also compare the codes, because a link can change the order method while the checkout is still open.
    const currentMethod = OrderMethodService.getOrderMethod();
    const hasSelectionChanged =
      getSelectionKey(currentMethod) !== getSelectionKey(latestOrderMethodRef.current);
    if (hasSelectionChanged || currentMethod.code !== orderMethod.code) return;
    changeLocationAtCheckout(location);
    latestOrderMethodRef.current = OrderMethodService.getOrderMethod();
  };
}
