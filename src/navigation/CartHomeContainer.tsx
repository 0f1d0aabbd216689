import { OrderMethodService } from '@/core/order-method';
import { useAppSelector } from '@/core/store';
import { LazyScreen } from './loading/lazy-screen';

/** Renders the cart, or the dine-in basket if the customer orders at a table. */
export function CartHomeContainer() {
  const {
    code = '',
    commerceType = '',
    extraCartMeta = '',
  } = useAppSelector(OrderMethodService.getOrderMethod);
  const screenName = commerceType === 'dineIn' ? 'DineInCartScreen' : 'CartScreen';
  return (
    <LazyScreen
      // Remount when the screen changes. Otherwise, `LazyScreen` would stay in its "ready" state and never
      // load the other screen.
      key={screenName}
      name={screenName}
      commerceType={commerceType}
      orderMethodCode={code}
      extraCartMeta={extraCartMeta}
    />
  );
}
