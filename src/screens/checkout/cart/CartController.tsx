import { useMemo } from 'react';
import { useStableCallback } from '@/components/hooks/use-stable-callback';
import { useNavigator } from '@/core/navigator';
import { type OrderMethod, OrderMethodService } from '@/core/order-method';
import type { Store } from '@/core/records';
import { SystemSettingService } from '@/core/settings';
import { CartView } from './CartView';
import { type CartLine, cartLinesOf } from './cart-lines';
import { useCart } from './use-cart';
import { useCartValidation } from './use-cart-validation';
import { type Customer, useContinue } from './use-continue';
import { type KioskList, useKioskList } from './use-kiosk-list';
import { useLineChanges } from './use-line-changes';

interface CartControllerProps {
  /** The cart of the present commerce channel. */
  cartId?: string;
  kiosk?: KioskList;
  orderMethod: OrderMethod;
  stores: readonly Store[];
  totalItems: number;
  user: Customer;
}

export function CartController({
  cartId,
  kiosk,
  orderMethod,
  stores,
  totalItems,
  user,
}: CartControllerProps) {
  const navigator = useNavigator();
  const source = useCart(cartId, kiosk?.slugName);
  const { cart } = source;
  const lines = useMemo(() => cartLinesOf(cart), [cart]);
  const { refusals, areChangesMade, ...changes } = useLineChanges(source);
  const validate = useCartValidation(cart, orderMethod.commerceChannel);
  const { onContinue, nextScreenLoading } = useContinue({ user, source, validate, areChangesMade });
  const isAddingList = useKioskList(kiosk, source);
  const onProductPress = useStableCallback(({ sku, groupUuid }: CartLine) =>
    navigator.navigate('ProductDetail', {
      sku: { colorOption: sku?.colorOption, sizeOption: sku?.sizeOption },
      productId: sku?.product?.id,
      colorOptionId: sku?.colorOption?.id,
      groupUuid: groupUuid ?? undefined,
      fromShoppingCart: true,
    }),
  );

  const onChangeOrderMethod = useStableCallback(() =>
    navigator.navigate('OrderMethodModal', { onContinue: () => navigator.navigate('Cart') }),
  );

  if (!cart && source.failure) {
    return <CartView status="failed" failure={source.failure} onRetry={source.retry} />;
  }
  if (!cart || isAddingList) return <CartView status="loading" />;

  const refresh = { refreshing: source.reading === 'refresh', onRefresh: source.refresh };
  if (totalItems === 0) {
    const onShopNow = () =>
      navigator.navigate(OrderMethodService.isValid() ? 'ShopHome' : 'OrderMethodModal');
    return <CartView status="empty" {...refresh} onShopNow={onShopNow} />;
  }

  const { cartLineErrors, ...validation } = validate(cart);
  return (
    <CartView
      status="ready"
      {...refresh}
      {...validation}
      {...changes}
      shoppingCart={cart}
      lines={lines}
      cartLineErrors={[...refusals, ...cartLineErrors]}
      focusLoading={source.reading === 'focus'}
      nextScreenLoading={nextScreenLoading}
      isTester={user.roles?.includes('tester') ?? false}
      orderMethod={orderMethod}
      stores={stores}
      showCartOrderMethod={
        SystemSettingService.getThemeConfig('screens.cart.showCartOrderMethod') ??
        OrderMethodService.getAvailableOrderMethod().length > 1
      }
      onChangeOrderMethod={onChangeOrderMethod}
      onContinue={onContinue}
      onProductPress={onProductPress}
    />
  );
}
