import { type ComponentType, useCallback, useRef } from 'react';
import { useFocusEffect, useNavigator } from '@/core/navigator';
import { OrderMethodService } from '@/core/order-method';

const getCommerceType = () => OrderMethodService.getOrderMethod().commerceType;

/**
 * Returns to the first screen of the stack if the order method has changed since this screen was last
 * focused, because its products may be unavailable for the new order method.
 */
export function withNavigationControlByCommerceTypeChange<Props extends object>(
  Screen: ComponentType<Props>,
) {
  return function WithCommerceType(props: Props) {
    const { popToTop } = useNavigator();
    const previousTypeRef = useRef(getCommerceType());
    useFocusEffect(
      useCallback(() => {
        if (previousTypeRef.current && previousTypeRef.current !== getCommerceType()) popToTop();
        return () => {
          previousTypeRef.current = getCommerceType();
        };
      }, [popToTop]),
    );
    return <Screen {...props} />;
  };
}
