import { useEffect } from 'react';
import { clearOrderMethodAction } from '@/core/actions';
import { useNavigator } from '@/core/navigator';
import { useAppDispatch } from '@/core/store';
import { DineInCompleteView } from './DineInCompleteView';

/** Ends the meal at a table that the server has closed. */
export function DineInCompleteController() {
  const navigator = useNavigator();
  const dispatch = useAppDispatch();
  useEffect(() => {
    dispatch(clearOrderMethodAction());
  }, [dispatch]);
  return <DineInCompleteView onChooseOrderMethod={() => navigator.navigate('OrderMethodModal')} />;
}
