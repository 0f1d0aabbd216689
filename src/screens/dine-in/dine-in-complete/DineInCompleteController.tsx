import { useEffect } from 'react';
import { useNavigator } from '@/core/navigator';
import { endOrderMethod } from '@/services/cart/only-order-method';
import { DineInCompleteView } from './DineInCompleteView';

/** Ends the meal at a table that the server has closed. */
export function DineInCompleteController() {
  const navigator = useNavigator();
  useEffect(endOrderMethod, []);
  return <DineInCompleteView onChooseOrderMethod={() => navigator.navigate('OrderMethodModal')} />;
}
