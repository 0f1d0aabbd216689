/*
 * Reads what the cart screen needs from the route and the store and passes it to the controller as
 * props. The cart ID depends on the selected order method, because the store keeps the IDs by
 * commerce channel.
 */
import { useRouteParams } from '@/core/navigator';
import { OrderMethodService } from '@/core/order-method';
import { useAppSelector } from '@/core/store';
import { CartController } from './CartController';

export function CartContainer() {
  const { kiosk } = useRouteParams<'CartHome'>();
  const orderMethod = useAppSelector(OrderMethodService.getOrderMethod);
  const cartId = useAppSelector(({ cart }) => cart.cartIds[orderMethod.commerceChannel]);
  const totalItems = useAppSelector(({ cart }) => cart.totalItems);
  const user = useAppSelector(({ userProfile }) => userProfile.user);
  const stores = useAppSelector(({ stores }) => stores.stores);
  return <CartController {...{ cartId, kiosk, orderMethod, stores, totalItems, user }} />;
}
