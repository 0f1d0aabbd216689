import { OrderMethodService } from '@/core/order-method';
import { useAppSelector } from '@/core/store';
import { LoadedScreen } from './loading/loaded-screen';

/** The cart, or the dine-in basket when ordering at a table. */
export function CartHomeContainer() {
  const {
    code = '',
    commerceType = '',
    extraCartMeta = '',
  } = useAppSelector(OrderMethodService.getOrderMethod);
  return (
    <LoadedScreen
      name={commerceType === 'dineIn' ? 'DineInCartScreen' : 'CartScreen'}
      commerceType={commerceType}
      orderMethodCode={code}
      extraCartMeta={extraCartMeta}
    />
  );
}
