import { OrderMethodService } from '@/core/order-method';
import { useAppSelector } from '@/core/store';
import { LoadedScreen } from './loading/loaded-screen';

/** The cart; for who orders at a table, the dine-in basket. */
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
