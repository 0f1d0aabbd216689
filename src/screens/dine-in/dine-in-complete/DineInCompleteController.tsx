import { useEffect } from 'react';
import { useNavigator } from '@/core/navigator';
import { resetOrderMethod } from '@/services/cart/auto-apply-order-method';
import { DineInCompleteView } from './DineInCompleteView';

/** Shows that the table has been closed, and resets the order method. */
export function DineInCompleteController() {
  const navigator = useNavigator();
  useEffect(resetOrderMethod, []);
  // Replace this screen. Otherwise, the shop page would have a back button that leads to it.
  const onContinue = () => navigator.reset('ShopHome');
  return (
    <DineInCompleteView onChooseOrderMethod={() => navigator.navigate('OrderMethodModal', { onContinue })} />
  );
}
