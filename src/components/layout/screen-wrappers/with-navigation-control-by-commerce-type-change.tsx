import { type ComponentType, useCallback, useRef } from 'react';
import { useFocusEffect, useNavigator } from '@/core/navigator';
import { OrderMethodService } from '@/core/order-method';

const getCommerceType = () => OrderMethodService.getOrderMethod().commerceType;

/**
 * Returns to the first screen of the stack if the order method has changed since this screen was last
 * focused. The products on this screen may be unavailable for the new order method.
 */
export function withNavigationControlByCommerceTypeChange<Props extends object>(
  Screen: ComponentType<Props>,
) {
  return function WithCommerceType(props: Props) {
    const { popToTop } = useNavigator();
    const previousCommerceTypeRef = useRef(getCommerceType());
    useFocusEffect(
      useCallback(() => {
        if (previousCommerceTypeRef.current && previousCommerceTypeRef.current !== getCommerceType())
          popToTop();
        return () => {
          previousCommerceTypeRef.current = getCommerceType();
        };
      }, [popToTop]),
    );
    return <Screen {...props} />;
  };
}
