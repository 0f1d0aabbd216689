/*
 * Reads the order method from the store, runs the follow settings hook and passes the order method
 * to the controller.
 */
import { OrderMethodService } from '@/core/order-method';
import { useAppSelector } from '@/core/store';
import { useFollowSettings } from '@/core/store/follow';
import { ShopHomeController } from './ShopHomeController';

export function ShopHomeContainer() {
  const orderMethod = useAppSelector(OrderMethodService.getOrderMethod);
  useFollowSettings();
  return <ShopHomeController orderMethod={orderMethod} />;
}
