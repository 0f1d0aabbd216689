import { OrderMethodService } from '@/core/order-method';
import { useAppSelector } from '@/core/store';
import { LazyScreen } from './loading/lazy-screen';

/** The cart, or the dine-in basket when ordering at a table. */
export function CartHomeContainer() {
  const {
    code = '',
    commerceType = '',
    extraCartMeta = '',
  } = useAppSelector(OrderMethodService.getOrderMethod);
  const name = commerceType === 'dineIn' ? 'DineInCartScreen' : 'CartScreen';
  return (
    <LazyScreen
      // The loader keeps the state of one screen, and would never load the other.
      key={name}
      name={name}
      commerceType={commerceType}
      orderMethodCode={code}
      extraCartMeta={extraCartMeta}
    />
  );
}
