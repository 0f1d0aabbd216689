import { fetchCart } from '@/api/endpoints/cart';
import { useRequest } from '@/components/hooks/request';
import { OrderMethodService } from '@/core/order-method';
import { finishMeal, isTableClosed } from '@/services/orders/finish-meal';

/**
 * Ends the meal if the table has been closed. Otherwise, the home page would still show the table's menu at
 * the customer's next visit. If the cart is missing, the app or another browser tab has already noticed that
 * the table is closed.
 */
export function useClosedTable(cartId: string | undefined, enabled: boolean) {
  return useRequest(
    async (scope) => {
      const { commerceChannel: type } = OrderMethodService.getOrderMethod();
      try {
        if (cartId) {
          await fetchCart({ schemaType: 'dineIn', type, id: cartId }, scope);
          return;
        }
      } catch (failure) {
        if (!isTableClosed(failure)) throw failure;
      }
      await finishMeal(cartId, scope);
    },
    { query: cartId, enabled },
  );
}
