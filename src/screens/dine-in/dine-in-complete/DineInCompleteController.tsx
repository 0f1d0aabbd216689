import { useEffect } from 'react';
import { useNavigator } from '@/core/navigator';
import { resetOrderMethod } from '@/services/cart/auto-apply-order-method';
import { DineInCompleteView } from './DineInCompleteView';

/** Ends the meal at a table that the server has closed. */
export function DineInCompleteController() {
  const navigator = useNavigator();
  useEffect(resetOrderMethod, []);
  return <DineInCompleteView onChooseOrderMethod={() => navigator.navigate('OrderMethodModal')} />;
}
