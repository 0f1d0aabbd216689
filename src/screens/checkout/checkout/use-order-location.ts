import { type OrderMethod, OrderMethodService } from '@/core/order-method';
import { useLatest } from '@/platform/use-latest';
import { changeOrderLocation } from '@/services/cart/cart-order-method';

const getSelectionKey = ({ code, store, deliveryAddress }: OrderMethod) =>
  [code, store.id, deliveryAddress?.id].join();

/**
 * Returns a function that saves the checkout's address or store in the order method. The function does
 * nothing if the customer has left the checkout and selected another order method or location in the meantime.
 */
export function useOrderLocation(orderMethod: OrderMethod) {
  // Stops updating when the checkout closes, so that later changes can be detected.
  const latestOrderMethodRef = useLatest(orderMethod);
  return (location: Parameters<typeof changeOrderLocation>[0]) => {
    const currentMethod = OrderMethodService.getOrderMethod();
    const hasSelectionChanged =
      getSelectionKey(currentMethod) !== getSelectionKey(latestOrderMethodRef.current);
    if (hasSelectionChanged || currentMethod.code !== orderMethod.code) return;
    changeOrderLocation(location);
    latestOrderMethodRef.current = OrderMethodService.getOrderMethod();
  };
}
