import { OrderMethodService } from '@/core/order-method';
import { useAppSelector } from '@/core/store';
import { ShopHomeController } from './ShopHomeController';

export function ShopHomeContainer() {
  const orderMethod = useAppSelector(OrderMethodService.getOrderMethod);
  useAppSelector(({ systemSetting }) => systemSetting.updatedAt);
  return <ShopHomeController orderMethod={orderMethod} />;
}
