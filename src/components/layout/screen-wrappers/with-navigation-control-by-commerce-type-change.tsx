import { type ComponentType, useCallback, useRef } from 'react';
import { useFocusEffect, useNavigator } from '@/core/navigator';
import { OrderMethodService } from '@/core/order-method';

const currentType = () => OrderMethodService.getOrderMethod().commerceType;

/**
 * Returns a screen's stack to its first page when the customer comes back to it with another kind of order,
 * such as dine-in: what it shows may not be for sale there.
 */
export function withNavigationControlByCommerceTypeChange<Props extends object>(
  Screen: ComponentType<Props>,
) {
  return function WithCommerceType(props: Props) {
    const { popToTop } = useNavigator();
    const seen = useRef(currentType());
    useFocusEffect(
      useCallback(() => {
        if (seen.current && seen.current !== currentType()) popToTop();
        return () => {
          seen.current = currentType();
        };
      }, [popToTop]),
    );
    return <Screen {...props} />;
  };
}
